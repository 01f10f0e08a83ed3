#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "game/social/ranks/InfoRank.hpp"
#include "game/ui/BaseUIForm.hpp"
#include "game/ui/RowList.hpp"

namespace Engine {
class Toggle;
}

namespace View {

enum class RankType : std::int32_t { Force, Score, Fever, Comfort };

/// The town's boards. Three of them have a small present once a day for whoever looks at them. The hub asks
/// for two of the lists too; only what this form has asked for is shown here.
class RankUIForm : public UIFW::BaseUIForm {
 public:
  using RankData = InfoRank::RankData;

 protected:
  void Wake() override;
  void Shown() override;
  void Opened() override;

 private:
  void StartInit();
  void OnClickRankForcePage(bool isOn);
  void OnClickRankScorePage(bool isOn);
  void OnClickRankFeverPage(bool isOn);
  void OnClickRankComfortPage(bool isOn);
  void UpdateUI(RankType type);

  // The boards. The sender is remembered by what the form has asked for itself.
  void SendRankList(Engine::Object* sender);
  void SendRankScoreList(Engine::Object* sender);
  void SendFeverRankList(Engine::Object* sender);
  void SendComfortRankList(Engine::Object* sender);
  void SendBoard(RankType type, Engine::Object* sender);
  /// Whether a reply answers what this form has asked for last.
  bool IsAwaited(RankType type) const;
  void OnMsgRankList(const std::string& message);
  void OnMsgRankScoreList(const std::string& message);
  void OnMsgGetFeverRankList(const std::string& message);
  void OnMsgGetComfortRankList(const std::string& message);
  void CreateRankList(const RankData& own, const std::vector<RankData>& shown, bool canVisit, bool showVisit);
  void OnClickRank(std::int32_t pid);

  // The present.
  void OnClickVisit();
  void OnMsgVisit(const std::string& message);
  void OnMsgVisitScore(const std::string& message);
  void OnMsgVisitComfort(const std::string& message);
  void TakeVisit(RankType type, bool hasSucceeded);
  void ChangVisitBtn(bool canVisit, bool showVisit);
  void ShowVisitReward();

  // The rules.
  void OnClickDetail();
  void HideDetail();
  void HideReward();

  RankType currentRankType = RankType::Comfort;

  Bound<Engine::Toggle> rankForcePage, rankScorePage, rankFeverPage, rankComfortPage;
  Bound<Engine::Label> titleRankValueText;
  Bound<> rankInfoModule, rankListContent;
  UIFW::RowList<InfoRank> rankInfoList{rankInfoModule, rankListContent};
  Bound<Engine::Label> userRankText, userNameText, userRankValueText;
  Bound<Engine::Button> rankVisitBtn{this, &RankUIForm::OnClickVisit};
  Bound<> rankVisitedBtn, rankVisitRewardPanel, rankDetailPanel;
  Bound<Engine::Label> rankDetailText;
  Bound<Engine::Button> rankVisitRewardPanelCloseBtn{this, &RankUIForm::HideReward};
  Bound<Engine::Button> rankDetailBtn{this, &RankUIForm::OnClickDetail};
  Bound<Engine::Button> rankDetailPanelCloseBtn{this, &RankUIForm::HideDetail};
};

}  // namespace View
