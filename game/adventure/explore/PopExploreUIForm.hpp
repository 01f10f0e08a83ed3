#pragma once
#include <cstdint>
#include <string>

#include "game/ui/BaseUIForm.hpp"
#include "game/ui/RowList.hpp"

namespace Engine {
class Button;
class Label;
}  // namespace Engine

namespace View {

class InfoExploreMap;

/// Where to go for a walk, and how often one still can today.
class PopExploreUIForm : public UIFW::BaseUIForm {
 protected:
  void Wake() override;
  void Shown() override;
  void Opened() override;
  void Hidden() override;

 private:
  Engine::Routine IniExplorePanel();
  void SelectScenesHandle(InfoExploreMap& row);
  void OpenExplorGame();
  void OnMsgExplor(const std::string& message);

  // How often one can.
  void SendMsgDailyExplor();
  void OnMsgDailyExplor(const std::string& message);
  std::int32_t DailyAllowance() const;
  void ShowTries();
  void UpdateRefreshTime();
  bool CheckeRefreshTime() const;
  void StartTickRefreshTime();
  Engine::Routine TickRefreshTime();

  // Once more, for diamonds.
  void OnClickExploreBuy();
  void ShowExploreBuyPanel();
  void CloseExploreBuyPanel();
  void OnClickConfirm();
  void SendBuyDailyExplorExtra();
  void OnMsgBuyDailyExplorExtra(const std::string& message);

  Engine::Ref<InfoExploreMap> _selectItem;
  std::int32_t _residueExploreNum = 0, exploreBuyCount = 0;
  std::int32_t nextRefreshTime = 0;  // by the server's clock; 0 when none is missing
  Engine::RoutineHandle timeCoroutine;

  Bound<Engine::Label> tex_SumCard, tex_EverydayNum, refreshTimeText;
  Bound<Engine::Label> contentText{"BuyExplorNumPanel/Content"};
  Bound<> buyExplorNumPanel, exploreMapModule, empty_DetailContents;
  UIFW::RowList<InfoExploreMap> _lisExplore{exploreMapModule, empty_DetailContents};
  Bound<Engine::Button> btn_explore{this, &PopExploreUIForm::OpenExplorGame};
  Bound<Engine::Button> exploreBuyBtn{this, &PopExploreUIForm::OnClickExploreBuy};
  Bound<Engine::Button> exitExploreBuyBtn{this, &PopExploreUIForm::CloseExploreBuyPanel,
                                          "BuyExplorNumPanel/ExitBtn"};
  Bound<Engine::Button> cancelBtn{this, &PopExploreUIForm::CloseExploreBuyPanel};
  Bound<Engine::Button> confirmBtn{this, &PopExploreUIForm::OnClickConfirm};
};

}  // namespace View
