#include "game/commerce/popups/UsePropUIForm.hpp"

#include <algorithm>
#include <utility>

#include "engine/core/Format.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/network/Net_Helps.hpp"
#include "game/network/Replies.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Player.hpp"
#include "game/ui/UIManager.hpp"

namespace View {

using Global::BlackBoard;
using Global::SysDefine;
using Global::SysHelper;
using Network::Requests;

void UsePropUIForm::Offer(const std::shared_ptr<Model::IItem>& item, std::int32_t position) {
  HOTFIX(item, position);
  auto& board = BlackBoard::Instance();
  board.usePropData = std::make_shared<Model::ItemData>(item, SysHelper::GetAppointPropNum(item->id));
  board.usePropPosition = position;
  UIFW::UIManager::GetInstance().ShowUIForm_("UsePropUIForm");
}

void UsePropUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp);
  whileAlive.Hear(amount->onChanged, {this, &UsePropUIForm::ShowCount});
  whileAlive.Hear(SysDefine::actStrHandle, {this, &UsePropUIForm::OnMsgPropUse});
  whileAlive.Hear(SysDefine::MSG_CAUGHT_UP, {this, &UsePropUIForm::OnMsgCaughtUp});
}

void UsePropUIForm::Opened() {
  HOTFIX(this);
  auto& board = BlackBoard::Instance();
  data = std::exchange(board.usePropData, nullptr);
  position = std::exchange(board.usePropPosition, 0);
  if (!data || !data->staticData) return CloseUIForm();
  ShowStock(1);
}

void UsePropUIForm::OnMsgCaughtUp() {
  HOTFIX(this);
  if (!IsShown() || !data) return;
  data->itemValue = SysHelper::GetAppointPropNum(data->staticData->id);
  ShowStock(amount->Amount());
}

void UsePropUIForm::ShowStock(std::int64_t chosen) {
  HOTFIX(this, chosen);
  infoItem->Load(data);
  amount->Offer(0, data->itemValue, std::min<std::int64_t>(data->itemValue, chosen));
  ShowCount(amount->Amount());
}

void UsePropUIForm::ShowCount(std::int64_t count) {
  HOTFIX(this, count);
  usePropCountText->text = Engine::Format(SysHelper::GetLanguage()->language3402, count, data->itemValue);
}

void UsePropUIForm::OnClickUse() {
  HOTFIX(this);
  const auto count = static_cast<std::int32_t>(amount->Amount());
  if (count == 0) return CloseUIForm();
  if (Requests::IsUnderWay<Network::C2S_PropUse>()) return;
  Network::Net_Helps::SendMsgPropUse(data->staticData->id, count, 0, position, this);
}

/// Others use things, too. What came of it the game asks for itself.
void UsePropUIForm::OnMsgPropUse(const std::string& key, const std::string& message) {
  HOTFIX(this, key, message);
  if (key != SysDefine::DEL_PROP_USE || !Requests::IsAnswerTo(*this)) return;
  const auto request = Requests::Answered<Network::C2S_PropUse>();
  if (!Network::ReadOrTip<Network::S2C_PropUse>(message) || !request) return;
  SysHelper::SetAppointPropNum(request->PropId, -request->PropNum);
  if (IsShown()) CloseUIForm();
}

}  // namespace View
