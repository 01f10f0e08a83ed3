#include "game/adventure/explore/PopExploreUIForm.hpp"

#include <algorithm>

#include "engine/core/Format.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/adventure/explore/InfoExploreMap.hpp"
#include "game/adventure/explore/PopEnterExploreUIForm.hpp"
#include "game/commerce/items/CostHelper.hpp"
#include "game/foundation/Debugger.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/model/ItemIds.hpp"
#include "game/model/Player.hpp"
#include "game/model/Setting.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IExplore.hpp"
#include "game/network/Replies.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Adventure.hpp"
#include "game/ui/Question.hpp"
#include "game/ui/UIHelps.hpp"

namespace View {

using Control::CostHelper;
using Global::Debugger;
using Global::SysDefine;
using Global::SysHelper;
using Model::Player;
using Network::Requests;

void PopExploreUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp, Mask::Translucence, Mode::ReverseChange);
  whileAlive.Hear<Network::S2C_Explore>({this, &PopExploreUIForm::OnMsgExplor});
  whileAlive.Hear<Network::S2C_DailyExplorNum>({this, &PopExploreUIForm::OnMsgDailyExplor});
  whileAlive.Hear<Network::S2C_BUY_DAILY_EXPLOR_EXTRA>({this, &PopExploreUIForm::OnMsgBuyDailyExplorExtra});
}

void PopExploreUIForm::Shown() {
  HOTFIX(this);
  for (const char* change : {SysDefine::MSG_NEW_DAY, SysDefine::MSG_CAUGHT_UP})
    whileShown.Hear(change, {this, &PopExploreUIForm::SendMsgDailyExplor});
}

void PopExploreUIForm::Opened() {
  HOTFIX(this);
  CloseExploreBuyPanel();
  SendMsgDailyExplor();
  StartRoutine(IniExplorePanel());
}

void PopExploreUIForm::Hidden() {
  HOTFIX(this);
  _lisExplore.Clear();
  _selectItem = nullptr;
}

// The places.

Engine::Routine PopExploreUIForm::IniExplorePanel() {
  HOTFIX_TASK(this);
  _selectItem = nullptr;
  tex_SumCard->text = Engine::Format(SysHelper::GetLanguage()->language2203, Player().OwnedCards().size());
  const auto count = static_cast<std::int32_t>(Model::Config().Names("exploreIds").size());
  for (std::int32_t i = 1; i <= count; ++i) {
    co_await Engine::EndOfFrame();
    const auto explore = Model::Row<Model::IExplore>(i);
    if (!explore || explore->cost.size() < 2 || explore->drop2.size() < 2) continue;
    auto& row = _lisExplore.Add();
    row.Load(explore);
    row.selectCallback = [this, &row] { SelectScenesHandle(row); };
  }
}

void PopExploreUIForm::SelectScenesHandle(InfoExploreMap& row) {
  HOTFIX(this, row);
  if (_selectItem.Get() == &row) return;
  if (_selectItem) _selectItem->ShowSelected(false);
  row.ShowSelected(true);
  _selectItem = row;
  SysDefine::explore = row.data;
}

void PopExploreUIForm::OpenExplorGame() {
  HOTFIX(this);
  const auto& texts = *SysHelper::GetLanguage();
  if (!SysDefine::explore || !_selectItem) {
    Debugger::Log("未选择探索场景，请选择！");
    return SysHelper::Tips(texts.language2214);
  }
  if (_residueExploreNum < 1 && !Requests::IsUnderWay<Network::C2S_DailyExplorNum>()) {
    Debugger::Log("今日探索次数用完。。");
    return Network::TipNothing<Network::C2S_DailyExplorNum>(texts.language2205);
  }
  const auto& cost = SysDefine::explore->cost;
  if (CostHelper::CheckCost(this, cost[0], cost[1]))
    Requests::SendOnce(Network::C2S_Explore{Player().Pid, SysDefine::explore->explore_id}, this);
}

void PopExploreUIForm::OnMsgExplor(const std::string& message) {
  HOTFIX(this, message);
  const auto reply = Network::Read<Network::S2C_Explore>(message);
  if (!reply) return;
  SysDefine::lisMultiProp.clear();
  if (reply->Result == 2) {
    Debugger::Log("错误：探索失败");
    SysHelper::Tips(SysHelper::GetLanguage(reply->langId));
  }
  if (reply->Result != 1) return;
  SysDefine::lisMultiProp = reply->MultiProps;
  // What was found is where one was sent, whatever has been chosen since.
  if (const auto asked = Requests::Answered<Network::C2S_Explore>())
    SysDefine::explore = Model::Row<Model::IExplore>(asked->MapID);
  SendMessage(SysDefine::MSG_EXPLORE);
  if (!IsShown()) return PopEnterExploreUIForm::CountFinds();  // who has left watches no walk
  CloseUIForm();
  OpenUIForm(SysDefine::UI_PRE_POP_ENTER_EXPLORE_UIFORM);
}

// How often one can.

void PopExploreUIForm::SendMsgDailyExplor() {
  HOTFIX(this);
  Requests::Send(Network::C2S_DailyExplorNum{Player().Pid});
}

void PopExploreUIForm::OnMsgDailyExplor(const std::string& message) {
  HOTFIX(this, message);
  const auto reply = Network::Read<Network::S2C_DailyExplorNum>(message);
  if (!Network::Succeeded(reply)) return Debugger::Log("错误：");
  _residueExploreNum = reply->ExplorNum;
  exploreBuyCount = reply->explorExtraCount;
  nextRefreshTime = reply->next_recover_time;
  ShowTries();
  if (buyExplorNumPanel->IsActiveSelf()) ShowExploreBuyPanel();  // others can be bought on another day
  UpdateRefreshTime();
  if (nextRefreshTime != 0) StartTickRefreshTime();
}

std::int32_t PopExploreUIForm::DailyAllowance() const {
  HOTFIX_RETURN(std::int32_t, this);
  return Model::Setting(SysDefine::TABLE_EXPLORE) * static_cast<std::int32_t>(Player().shopInfoList.size());
}

void PopExploreUIForm::ShowTries() {
  HOTFIX(this);
  tex_EverydayNum->text = std::to_string(_residueExploreNum) + "/" + std::to_string(DailyAllowance());
}

void PopExploreUIForm::UpdateRefreshTime() {
  HOTFIX(this);
  const bool isMissing = _residueExploreNum < DailyAllowance() && nextRefreshTime != 0;
  refreshTimeText->GetNode().SetActive(isMissing);
  const auto left = std::max(0, nextRefreshTime - Player().Timestamp());
  const auto format = left < 3600 ? "{1:D2}:{2:D2}" : "{0:D2}:{1:D2}:{2:D2}";
  refreshTimeText->text =
      Engine::Format(SysHelper::GetLanguage()->language2216, UIFW::UIHelps::TimeFormatConvert(left, format));
}

bool PopExploreUIForm::CheckeRefreshTime() const {
  HOTFIX_RETURN(bool, this);
  return Player().Timestamp() >= nextRefreshTime;
}

void PopExploreUIForm::StartTickRefreshTime() {
  HOTFIX(this);
  if (IsShown() && !timeCoroutine.IsRunning()) timeCoroutine = StartRoutine(TickRefreshTime());
}

Engine::Routine PopExploreUIForm::TickRefreshTime() {
  HOTFIX_TASK(this);
  do {
    UpdateRefreshTime();
    co_await Engine::RealSeconds(1);
  } while (!CheckeRefreshTime());
  UpdateRefreshTime();
  SendMsgDailyExplor();
}

// Once more, for diamonds.

void PopExploreUIForm::OnClickExploreBuy() {
  HOTFIX(this);
  if (exploreBuyCount < 1)
    return Network::TipNothing<Network::C2S_DailyExplorNum>(SysHelper::GetLanguage()->language2213);
  ShowExploreBuyPanel();
}

void PopExploreUIForm::ShowExploreBuyPanel() {
  HOTFIX(this);
  UIFW::Question::Ask(*buyExplorNumPanel, [this] { return exploreBuyCount > 0; });
  contentText->text = Engine::Format(SysHelper::GetLanguage()->language2212,
                                     Model::Setting(SysDefine::TABLE_EXPLORE_BUY), exploreBuyCount);
}

void PopExploreUIForm::CloseExploreBuyPanel() {
  HOTFIX(this);
  buyExplorNumPanel->SetActive(false);
}

void PopExploreUIForm::OnClickConfirm() {
  HOTFIX(this);
  if (CostHelper::CheckCost(this, Model::ItemIds::diamond, Model::Setting(SysDefine::TABLE_EXPLORE_BUY)))
    SendBuyDailyExplorExtra();
}

void PopExploreUIForm::SendBuyDailyExplorExtra() {
  HOTFIX(this);
  Requests::SendOnce(Network::C2S_BUY_DAILY_EXPLOR_EXTRA{Player().Pid}, this);
}

void PopExploreUIForm::OnMsgBuyDailyExplorExtra(const std::string& message) {
  HOTFIX(this, message);
  if (!Network::ReadOrTip<Network::S2C_BUY_DAILY_EXPLOR_EXTRA>(message)) return;
  SysHelper::Tips(SysHelper::GetLanguage()->language130);
  ++_residueExploreNum;
  --exploreBuyCount;
  ShowTries();
  CloseExploreBuyPanel();
}

}  // namespace View
