#include "game/account/SetPortraitUIForm.hpp"

#include <algorithm>

#include "engine/reflect/Hotfix.hpp"
#include "engine/script/Lua.hpp"
#include "engine/ui/Toggle.hpp"

#include "game/foundation/SysDefine.hpp"
#include "game/model/Player.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IHead.hpp"
#include "game/network/Replies.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Account.hpp"

namespace View {

using Model::HeadState;
using Model::Player;
using Model::Row;

void SetPortraitUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp, Mask::Penetrate);
  for (auto& row : Model::Rows<Model::IHead>())
    headDatas.push_back(std::make_shared<Model::HeadData>(std::move(row)));
  whileAlive.Hear<Network::S2C_SET_PORTRAIT>({this, &SetPortraitUIForm::OnMsgSetPortrait});
}

void SetPortraitUIForm::Shown() {
  HOTFIX(this);
  whileShown.Hear(Global::SysDefine::MSG_UPDATE_USER_INFO, {this, &SetPortraitUIForm::UpdateUI});
}

void SetPortraitUIForm::Opened() {
  HOTFIX(this);
  UpdateUI();
  for (const auto& cell : infoHeads.rows) cell->toggle->SetOn(cell->data->state == HeadState::InUse);
}

/// Each keeps its place, and so whether it is chosen.
void SetPortraitUIForm::UpdateUI() {
  HOTFIX(this);
  constexpr std::int32_t everybodys = 1;
  infoHeads.Clear();
  for (const auto& head : headDatas) {
    head->state = GetHeadState(*head->staticData);
    auto& cell = infoHeads.AddTo(head->staticData->icon_type == everybodys ? defaultRoot : root);
    cell.GetNode().name = head->staticData->icon;
    cell.Load(head);
    if (head->state == HeadState::InUse) currentHead->Load(head);
  }
}

HeadState SetPortraitUIForm::GetHeadState(const Model::IHead& row) const {
  HOTFIX_RETURN(HeadState, this, row);
  if (row.icon == Player().HeadImgID) return HeadState::InUse;
  if (row.unlock.size() < 2) return HeadState::Unlock;
  const auto value = row.unlock[1];
  const bool free = row.unlock[0] == 1   ? Player().Level >= value
                    : row.unlock[0] == 2 ? Player().DicMultipleNature.contains(value)
                    : row.unlock[0] == 3 ? Player().DicCustomer.contains(value)
                                         : true;
  return free ? HeadState::Unlock : HeadState::Lock;
}

void SetPortraitUIForm::OnClickConfirm() {
  HOTFIX(this);
  const auto& cells = infoHeads.rows;
  const auto chosen = std::ranges::find_if(cells, [](const auto& cell) { return cell->toggle->IsOn(); });
  if (chosen == cells.end() || (*chosen)->data->state != HeadState::Unlock) return;
  selectData = (*chosen)->data;
  SendSetPortrait(selectData->staticData->icon);
}

void SetPortraitUIForm::SendSetPortrait(const std::string& icon) {
  HOTFIX(this, icon);
  Network::Requests::Send(Network::C2S_SET_PORTRAIT{Player().Pid, icon});
}

void SetPortraitUIForm::OnMsgSetPortrait(const std::string& message) {
  HOTFIX(this, message);
  if (!Network::ReadOrTip<Network::S2C_SET_PORTRAIT>(message)) return;
  const auto request = Network::Requests::Answered<Network::C2S_SET_PORTRAIT>();
  if (!request && !selectData) return;  // nobody asked
  Player().HeadImgID = request ? std::string(request->portrait) : selectData->staticData->icon;
  SendMessage(Global::SysDefine::MSG_UPDATE_USER_INFO);
}

}  // namespace View
