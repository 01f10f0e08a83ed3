#include "game/kitchen/fair/PopExhibitionUIForm.hpp"

#include <algorithm>

#include "engine/core/Contains.hpp"
#include "engine/core/Format.hpp"
#include "engine/graphics/Image.hpp"
#include "engine/input/Input.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Rect.hpp"
#include "engine/script/Lua.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/commerce/items/CostHelper.hpp"
#include "game/foundation/Debugger.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/model/Player.hpp"
#include "game/model/Setting.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/model/rows/IMisc_conf.hpp"
#include "game/network/Net_Define.hpp"
#include "game/network/Replies.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Customers.hpp"

namespace View {

using Control::CostHelper;
using Global::Debugger;
using Global::SysDefine;
using Global::SysHelper;
using Model::Player;
using Model::Row;
using UIFW::UIHelps;

void PopExhibitionUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp, Mask::Translucence, Mode::ReverseChange);
  whileAlive.Hear<Network::S2C_ExhibitionRefresh>({this, &PopExhibitionUIForm::OnMsgExhibitionRefresh});
  _refreshTime = Model::Setting(SysDefine::TABLE_DAILY_TIME);
  fair_refresh = Row<Model::IMisc_conf>(SysDefine::TABLE_FAIR_REFRESH);
  IniExhibitionPanel();
}

void PopExhibitionUIForm::IniExhibitionPanel() {
  HOTFIX(this);
  const bool isForSale = fair_refresh && fair_refresh->value.size() > 1;
  btn_Refresh->GetNode().SetActive(isForSale);
  if (!isForSale) return;
  if (const auto price = Row<Model::IItem>(fair_refresh->value[0]))
    UIHelps::SetIcon(*img_consumeIcon, price->icon);
  CostHelper::Show(*tex_consumNum, fair_refresh->value[0], fair_refresh->value[1],
                   CostHelper::Order::NeededOnly);
}

void PopExhibitionUIForm::Shown() {
  HOTFIX(this);
  whileShown.Hear(Network::Net_Define::ID_S2C_CONNECT_SUCC,
                  [this](const std::string&) { StartRoutine(RefreshExhibition()); });
  whileShown.Hear(SysDefine::MSG_NEW_DAY, {this, &PopExhibitionUIForm::OnMsgNewDay});
}

void PopExhibitionUIForm::Opened() {
  HOTFIX(this);
  if (HasDayTurned()) _lisExhibitionModule.Clear();
  empty_DetailContents->GetRect()->SetAnchoredPosition({});  // back to the top
  StartRoutine(AutoRefreshTime());
  SendMsgExhibitionRefresh(Refresh::Current);
}

void PopExhibitionUIForm::Hidden() {
  HOTFIX(this);
  _lisExhibitionModule.LeavePicture();
}

// The themes.

void PopExhibitionUIForm::OnClickRefresh() {
  HOTFIX(this);
  // nobody has seen these yet
  if (_lisExhibitionModule.rows.empty() || Network::Requests::IsUnderWay<Network::C2S_ExhibitionRefresh>())
    return;
  SendMsgExhibitionRefresh(Refresh::Paid);
}

void PopExhibitionUIForm::SendMsgExhibitionRefresh(std::int32_t isRefresh) {
  HOTFIX(this, isRefresh);
  Debugger::Log("测试展会主题是否为接收：" + std::to_string(isRefresh));
  const Network::C2S_ExhibitionRefresh request{Player().Pid, isRefresh};
  if (isRefresh != Refresh::Paid) return Network::Requests::Send(request);
  const auto& price = fair_refresh->value;
  if (CostHelper::CheckCost(this, price[0], price[1])) Network::Requests::SendOnce(request);
}

void PopExhibitionUIForm::AskForThemes() {
  HOTFIX();
  Network::Requests::Send(Network::C2S_ExhibitionRefresh{Player().Pid, Refresh::Current});
}

void PopExhibitionUIForm::OnMsgExhibitionRefresh(const std::string& message) {
  HOTFIX(this, message);
  const auto reply = Network::Read<Network::S2C_ExhibitionRefresh>(message);
  if (!Network::Succeeded(reply)) return Debugger::Log(reply ? std::string(reply->Msg) : "");
  Player().TicketNum = reply->TicketNum;
  tex_ticket->text = std::to_string(reply->TicketNum);
  _lisExhibitionModule.Clear();
  if (!GetActiveSelf()) return;
  Engine::Input::Current().CountLastTapOnce();
  const auto& open = reply->ExhibitionsID;
  const auto& held = reply->ExhibitedID;
  for (const auto id : open)
    if (!Engine::Contains(held, id)) IniModule(id, false);
  for (const auto id : held) IniModule(id, true);
  const auto& themes = open.empty() ? held : open;
  const auto first = themes.empty() ? nullptr : Row<Model::IFair>(themes[0]);
  if (!first || first->cost_1.empty()) return;
  const auto ticket = Row<Model::IItem>(first->cost_1[0]);
  if (ticket) UIHelps::SetIcon(*img_ticket, ticket->icon);
}

void PopExhibitionUIForm::IniModule(std::int32_t fairId, bool isExhibited) {
  HOTFIX(this, fairId, isExhibited);
  const auto fair = Row<Model::IFair>(fairId);
  if (!fair) return;
  auto& card = _lisExhibitionModule.Add();
  card.Load(fair);
  card.ShowHeld(isExhibited);
  card.onSelect = {this, &PopExhibitionUIForm::OpenExhibition};
}

void PopExhibitionUIForm::OpenExhibition(const std::shared_ptr<Model::IFair>& fair) {
  HOTFIX(this, fair);
  SysDefine::currFair = fair;
  OpenUIForm(SysDefine::UI_PRE_POP_HOLD_CONSUM_UIFORM);
}

bool PopExhibitionUIForm::Offers(std::int32_t fairId) const {
  HOTFIX_RETURN(bool, this, fairId);
  return std::ranges::any_of(_lisExhibitionModule.rows,
                             [fairId](const auto& card) { return card->data->fair_id == fairId; });
}

// The next day.

Engine::Routine PopExhibitionUIForm::AutoRefreshTime() {
  HOTFIX_TASK(this);
  while (true) {
    ComputeRefreshTime();
    co_await Engine::RealSeconds(30);
  }
}

void PopExhibitionUIForm::ComputeRefreshTime() {
  HOTFIX(this);
  const auto now = Player().Timestamp();
  const auto left = (UIHelps::NextDay(now) - now + 59) / 60;
  refreshTime->text = Engine::Format("<color=#FF7200>{0}:{1:d2}</color><color=#746549>{2}</color>", left / 60,
                                     left % 60, SysHelper::GetLanguage()->language2103);
}

void PopExhibitionUIForm::OnMsgNewDay() {
  HOTFIX(this);
  ComputeRefreshTime();
  AskForThemes();
}

Engine::Routine PopExhibitionUIForm::RefreshExhibition() {
  HOTFIX_TASK(this);
  co_await Engine::RealSeconds(1);
  SendMsgExhibitionRefresh(Refresh::Current);
  Debugger::Log("系统刷新展销会。。。");
}

}  // namespace View
