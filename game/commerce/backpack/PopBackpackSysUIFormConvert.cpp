#include "engine/graphics/Image.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/text/Label.hpp"

#include "game/commerce/backpack/PopBackpackSysUIForm.hpp"
#include "game/commerce/items/CostHelper.hpp"
#include "game/foundation/Debugger.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/Player.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/network/Net_Helps.hpp"
#include "game/network/Replies.hpp"
#include "game/network/Requests.hpp"

namespace View {

using Global::SysHelper;
using Model::Player;
using Network::Requests;
using UIFW::UIHelps;

// An item is given away for what its row names.

void PopBackpackSysUIForm::PropRecycle() {
  HOTFIX(this);
  const auto& gain = _selectPropItem->recycle;
  const auto item = gain.size() > 1 ? Model::Row<Model::IItem>(gain[0]) : nullptr;
  if (!item) return;
  if (propAmount->Amount() < 1) return SysHelper::Tips(SysHelper::GetLanguage()->language2225);
  HidePropRecoveryAndUse();
  recoveryConfirm->SetActive(true);
  UIHelps::SetIcon(*benefitIcon, item->icon);
  benefitNum->text = std::to_string(gain[1] * propAmount->Amount());
}

void PopBackpackSysUIForm::PropRecoveryCancel() {
  HOTFIX(this);
  recoveryConfirm->SetActive(false);
  propPanel->SetActive(true);
}

void PopBackpackSysUIForm::PropRecoveryConfirm() {
  HOTFIX(this);
  SendMsgPropRecycling(_selectPropItem->id, static_cast<std::int32_t>(propAmount->Amount()));
  recoveryConfirm->SetActive(false);
  HidePropRecoveryAndUse();
}

void PopBackpackSysUIForm::SendMsgPropRecycling(std::int32_t itemId, std::int32_t count) {
  HOTFIX(this, itemId, count);
  Requests::SendOnce(Network::C2S_PropRecycling{Player().Pid, itemId, count});
}

void PopBackpackSysUIForm::OnMsgPropRecycling(const std::string& message) {
  HOTFIX(this, message);
  const auto reply = Network::Read<Network::S2C_PropRecycling>(message);
  if (!Network::Succeeded(reply))
    return Global::Debugger::Log("错误：" + std::string(reply ? reply->Msg : ""));
  SendMsgBackpackSys();
  SysHelper::Tips(SysHelper::GetLanguage()->language1603);
}

// An item is made of its material.

void PopBackpackSysUIForm::CombinePanel(const std::shared_ptr<Model::IItem>& item, std::int64_t ownNum) {
  HOTFIX(this, item, ownNum);
  const auto stuff = item->combine.size() > 1 ? Model::Row<Model::IItem>(item->combine[0]) : nullptr;
  if (!stuff) return;
  _combineItem = item;
  propSynthesis->SetActive(true);
  targetName->text = item->name;
  UIHelps::ColorAssiForItem(*item, *targetQuality);
  UIHelps::SetIcon(*targetIcon, item->icon);
  haveTargetNum->text = Line(SysHelper::GetLanguage()->language1606, std::to_string(ownNum));

  UIHelps::ColorAssiForItem(*stuff, *stuffQuality);
  UIHelps::SetIcon(*stuffIcon, stuff->icon);
  const std::int32_t owned = Model::CountOf(Player().DicMaterials, stuff->id), needed = item->combine[1];
  Control::CostHelper::Show(*stuffNum, stuff->id, needed);
  const std::int32_t most = needed > 0 ? owned / needed : 0;
  combineAmount->Offer(0, most, std::min(most, 1));
  ShowCounts();
}

void PopBackpackSysUIForm::HidePropSynthesis() {
  HOTFIX(this);
  propSynthesis->SetActive(false);
}

void PopBackpackSysUIForm::PropSynthesis() {
  HOTFIX(this);
  HidePropSynthesis();
  SendMsgPropSynthesis(_combineItem->id, static_cast<std::int32_t>(combineAmount->Amount()));
}

void PopBackpackSysUIForm::SendMsgPropSynthesis(std::int32_t itemId, std::int32_t count) {
  HOTFIX(this, itemId, count);
  if (count < 1) return SysHelper::Tips(SysHelper::GetLanguage()->language1604);
  Requests::SendOnce(Network::C2S_PropSynthesis{Player().Pid, itemId, count});
}

void PopBackpackSysUIForm::OnMsgPropSynthesis(const std::string& message) {
  HOTFIX(this, message);
  const auto reply = Network::Read<Network::S2C_PropSynthesis>(message);
  if (!Network::Succeeded(reply))
    return Global::Debugger::Log("合成错误：" + std::string(reply ? reply->Msg : ""));
  Network::Net_Helps::SendMsgBackpack();
  SendMsgBackpackSys();
  SysHelper::Tips(SysHelper::GetLanguage()->language1605);
}

}  // namespace View
