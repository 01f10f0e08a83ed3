#include "game/commerce/backpack/PopBackpackSysUIForm.hpp"

#include <algorithm>

#include "engine/core/Format.hpp"
#include "engine/graphics/Image.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/commerce/pay/PrivilegeHelper.hpp"
#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/Player.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/network/Net_Helps.hpp"
#include "game/network/Replies.hpp"
#include "game/network/Requests.hpp"
#include "game/partners/equipment/EquipData.hpp"
#include "game/partners/equipment/EquipHelper.hpp"

namespace View {

using Control::EquipHelper;
using Global::BlackBoard;
using Global::SysDefine;
using Global::SysHelper;
using Model::Player;
using Model::Row;
using Network::Requests;
using UIFW::UIHelps;

void PopBackpackSysUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::Normal, Mask::Penetrate);
  UIFW::UIHelps::AdjustTopByNotch(*Child("Page"));
  for (auto& item : Model::Rows<Model::IItem>())
    if (!item->combine.empty()) _lisComblineItem.push_back(std::move(item));
  const auto texts = SysHelper::GetLanguage();
  const std::pair<Engine::Ref<Engine::Button>, std::string> tabs[] = {{propsBtn, texts->language1611},
                                                                      {equipmentBtn, texts->language1612},
                                                                      {synthesisBtn, texts->language1613}};
  for (const auto& [button, name] : tabs)
    UIHelps::GetTheChildNodeComponentScripts<Engine::Label>(button->GetNode(), "Tex_btn_name")->text = name;
  propTitle->text = texts->language1611;
  recoveryTitle->text = texts->language1617;
  synthesisTitle->text = texts->language1613;
  choiceTitle->text = texts->language1615;

  benefitTips->text = texts->language1619 + ":";

  propAmount->onChanged.Add({this, &PopBackpackSysUIForm::ShowCounts});
  combineAmount->onChanged.Add({this, &PopBackpackSysUIForm::ShowCounts});

  whileAlive.Hear<Network::S2C_BackpackSystem>({this, &PopBackpackSysUIForm::OnMsgBackpackSys});
  whileAlive.Hear<Network::S2C_PropRecycling>({this, &PopBackpackSysUIForm::OnMsgPropRecycling});
  whileAlive.Hear<Network::S2C_PropSynthesis>({this, &PopBackpackSysUIForm::OnMsgPropSynthesis});
  whileAlive.Hear<Network::S2C_PropUse_Card>({this, &PopBackpackSysUIForm::OnMsgPropUseCard});
  whileAlive.Hear<Network::S2C_UseDrop>({this, &PopBackpackSysUIForm::OnMsgPropUseDrop});
  whileAlive.Hear(SysDefine::actNormalHandle, {this, &PopBackpackSysUIForm::CardSoreForm});
  whileAlive.Hear(SysDefine::actStrHandle, {this, &PopBackpackSysUIForm::OnMsgPropUse});
}

void PopBackpackSysUIForm::Shown() {
  HOTFIX(this);
  BlackBoard::Instance().canWaiterDelivery = false;
  lastTotalScore = Player().TotalScore;
  for (const char* change : {SysDefine::MSG_EQUIP_RECYCLE_FINISH, SysDefine::MSG_CAUGHT_UP})
    whileShown.Hear(change, {this, &PopBackpackSysUIForm::SendMsgBackpackSys});
  whileShown.Hear(SysDefine::MSG_UPDATE_TOTAL_SCORE, {this, &PopBackpackSysUIForm::OnMsgTotalScore});
  whileShown.Hear(SysDefine::MSG_GET_USE_FOOD_COUNT, {this, &PopBackpackSysUIForm::ShowFoodUsesLeft});
}

void PopBackpackSysUIForm::Opened() {
  HOTFIX(this);
  UseEffectConfirm();
  for (const auto& panel : {propPanel, recoveryConfirm, propSynthesis, usePropCardConfirmPanel})
    panel->SetActive(false);
  IniBackpackSys(_iniPropType);
  SendMsgBackpackSys();
}

void PopBackpackSysUIForm::Hidden() {
  HOTFIX(this);
  _iniPropType = Props;
  BlackBoard::Instance().canWaiterDelivery = true;
}

void PopBackpackSysUIForm::FinishUp() {
  HOTFIX(this);
  Requests::Tell(Network::C2S_Backpack{Player().Pid});  // for the city, where nobody waits for it
}

// Lists.

void PopBackpackSysUIForm::SendMsgBackpackSys() {
  HOTFIX(this);
  Requests::Send(Network::C2S_BackpackSystem{Player().Pid});
}

void PopBackpackSysUIForm::OnMsgBackpackSys(const std::string& message) {
  HOTFIX(this, message);
  auto reply = Network::Read<Network::S2C_BackpackSystem>(message);
  if (!reply) return;
  if (reply->Before > 0 && backpackSystem) {
    auto& pieces = backpackSystem->Equipments;
    pieces.insert(pieces.end(), reply->Equipments.begin(), reply->Equipments.end());
  } else {
    backpackSystem = std::move(reply);
  }
  if (IsShown()) IniBackpackSys(_iniPropType);
}

void PopBackpackSysUIForm::OnClickProps() {
  HOTFIX(this);
  IniBackpackSys(Props);
}

void PopBackpackSysUIForm::OnClickEquipment() {
  HOTFIX(this);
  IniBackpackSys(Equipment);
}

void PopBackpackSysUIForm::OnClickSynthesis() {
  HOTFIX(this);
  IniBackpackSys(Synthesis);
}

void PopBackpackSysUIForm::OnClickExitBar() {
  HOTFIX(this);
  UIHelps::GotoTargetUIForm(this, Control::PrivilegeHelper::FindFunction("main"));
}

void PopBackpackSysUIForm::IniBackpackSys(std::int32_t tab) {
  HOTFIX(this, tab);
  _iniPropType = tab;
  std::int32_t i = Props;
  for (const auto& button : {propsBtn, equipmentBtn, synthesisBtn})
    UIHelps::FindTheChildNode(button->GetNode(), "Btn_base")->SetActive(i++ == tab);
  props.Clear();
  equipments.Clear();
  emptyPanel->SetActive(false);
  if (!backpackSystem) return;  // the lists come with the reply
  if (tab == Equipment) return ShowEquipments();

  std::vector<Model::ItemData> items;
  if (tab == Synthesis) {
    for (const auto& item : _lisComblineItem) items.push_back({item, OwnedNum(item->id)});
  } else {
    for (const auto& prop : backpackSystem->Props)
      if (const auto item = Row<Model::IItem>(prop.PropId); item && prop.Number != 0)
        items.push_back({item, prop.Number});
  }
  emptyPanel->SetActive(items.empty());
  const auto count = items.size();
  props.Show(count, [this, items = std::move(items)](InfoItem& cell, std::size_t i) {
    cell.Load(std::make_shared<Model::ItemData>(items[i]));
    cell.sourceCallback = [this, item = items[i].staticData, owned = items[i].itemValue] {
      OnClickProp(item, owned);
    };
  });
}

void PopBackpackSysUIForm::OnClickProp(const std::shared_ptr<Model::IItem>& item, std::int64_t owned) {
  HOTFIX(this, item, owned);
  if (_iniPropType == Synthesis) return CombinePanel(item, owned);
  if (item->const_id == "energyPill")
    return UIHelps::GotoTargetUIForm(this, Control::PrivilegeHelper::FindFunction("raise"));
  PropPanel(item, owned);
}

void PopBackpackSysUIForm::ShowEquipments() {
  HOTFIX(this);
  auto pieces = backpackSystem->Equipments;
  std::erase_if(pieces, [](const auto& piece) { return !Row<Model::IItem>(piece.Id); });
  emptyPanel->SetActive(pieces.empty());
  const auto isNew = [](const auto& piece) { return !EquipHelper::FindPiece(piece.Eid); };
  if (std::ranges::any_of(pieces, isNew)) Network::Net_Helps::SendGetAllEquipRequest();
  const auto count = pieces.size();
  equipments.Show(count, [this, pieces = std::move(pieces)](InfoItem& cell, std::size_t i) {
    LoadEquipment(cell, pieces[i]);
  });
}

void PopBackpackSysUIForm::LoadEquipment(InfoItem& cell, const Network::PB_Equipment& piece) {
  HOTFIX(this, cell, piece);
  cell.Load(std::make_shared<Model::ItemData>(Model::ItemData{Row<Model::IItem>(piece.Id), 1}));
  cell.sourceCallback = [this, piece] { EquipmentsPanel(piece); };
  Engine::Node& node = cell.GetNode();
  UIHelps::GetTheChildNodeComponentScripts<Engine::Label>(node, "Tex_strengtLvl")->text =
      std::to_string(piece.StrengthenLvl);
  const auto stars = UIHelps::FindTheChildNode(node, "StarLvl_empty");
  for (int i = 0; i < stars->ChildCount(); ++i) stars->Child(i).SetActive(i < piece.StarLvl);
}

std::int64_t PopBackpackSysUIForm::OwnedNum(std::int32_t itemId) const {
  HOTFIX_RETURN(std::int64_t, this, itemId);
  const auto& all = backpackSystem->Props;
  const auto found = std::ranges::find(all, itemId, &Network::PB_Prop::PropId);
  return found == all.end() ? 0 : found->Number;
}

// The panel of one item.

std::string PopBackpackSysUIForm::Line(const std::string& word, const std::string& value) {
  HOTFIX_RETURN(std::string, word, value);
  return "<color=#6B564A>" + word + "：</color><color=#CC4E00>" + value + "</color>";
}

/// How many of an item are to be used or made.
void PopBackpackSysUIForm::ShowCounts() {
  HOTFIX(this);
  propNumber->text = CountText(propAmount->Amount(), propAmount->Most());
  combineNumber->text = CountText(combineAmount->Amount(), combineAmount->Most());
}

std::string PopBackpackSysUIForm::CountText(std::int64_t count, std::int64_t most) {
  HOTFIX_RETURN(std::string, count, most);
  return Line(SysHelper::GetLanguage()->language1610, std::to_string(count) + "/" + std::to_string(most));
}

void PopBackpackSysUIForm::PropPanel(const std::shared_ptr<Model::IItem>& item, std::int64_t ownNum) {
  HOTFIX(this, item, ownNum);
  _selectPropItem = item;
  propPanel->SetActive(true);
  propName->text = item->name;
  propDesc->text = item->desc;
  propNum->text = Line(SysHelper::GetLanguage()->language1606, std::to_string(ownNum));
  UIHelps::ColorAssiForItem(*item, *propQuality);
  UIHelps::SetIcon(*propIcon, item->icon);

  const bool canRecycle = !item->recycle.empty(), canUse = !item->use.empty();
  recoveryBtn->GetNode().SetActive(canRecycle || canUse);
  recoveryBtn->interactable = canRecycle;
  useBtn->GetNode().SetActive(canRecycle || canUse);
  useBtn->interactable = canUse;
  choicePropNum->SetActive(canRecycle || canUse);
  determineBtn->GetNode().SetActive(!canRecycle && !canUse);
  propAmount->Offer(0, ownNum, 1);
  ShowCounts();
}

void PopBackpackSysUIForm::HidePropRecoveryAndUse() {
  HOTFIX(this);
  isUseAsked = false;  // or the next item looked at would be used
  propPanel->SetActive(false);
}

void PopBackpackSysUIForm::EquipmentsPanel(const Network::PB_Equipment& piece) {
  HOTFIX(this, piece);
  BlackBoard::Instance().equipDetailData = EquipHelper::FindPiece(piece.Eid);  // with whoever wears it
  if (!BlackBoard::Instance().equipDetailData) return;
  BlackBoard::Instance().isShowRecycleBtn = true;
  OpenUIForm("EquipDetailUIForm");
}

}  // namespace View
