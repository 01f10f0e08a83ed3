#pragma once
#include <memory>
#include <string>
#include <vector>

#include "game/commerce/items/InfoItem.hpp"
#include "game/commerce/rewards/InfoSurvey.hpp"
#include "game/ui/BaseUIForm.hpp"

namespace View {

/// The book of opinions. Whoever answers its questions gets a present, once.
class SurveyUIForm : public UIFW::BaseUIForm {
 protected:
  void Wake() override;
  void Opened() override;
  void OnClickExit() override;

 private:
  void LoadRewards();
  void UpdateUI();
  void UpdateSubmitUI();
  void OnClickShowRewardsPanel();
  void OnClickExitRewardsPanel();
  void OnClickSubmit();
  void OnClickSubmited();
  void SendSubmitSurvery();
  void OnMsgSubmitSurvery(const std::string& message);

  std::vector<std::shared_ptr<Model::SurveyData>> surveyDatas;
  std::vector<std::vector<std::int64_t>> rewardData;

  Bound<> surveyRoot, surveyModule, rewardsPanel, itemRoot, itemModule;
  Bound<Engine::Button> blackBtn{this, &SurveyUIForm::OnClickExit};
  Bound<Engine::Button> submitBtn{this, &SurveyUIForm::OnClickSubmit};
  Bound<Engine::Button> submitedBtn{this, &SurveyUIForm::OnClickSubmited};
  Bound<Engine::Button> rewardsShowBtn{this, &SurveyUIForm::OnClickShowRewardsPanel};
  Bound<Engine::Button> rewardsExitBtn{this, &SurveyUIForm::OnClickExitRewardsPanel};
  UIFW::RowList<InfoSurvey> infoSurveyList{surveyModule, surveyRoot};
  UIFW::RowList<InfoItem> rewards{itemModule, itemRoot};
};

}  // namespace View
