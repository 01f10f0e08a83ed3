// The frame that the surfaces share: opening and closing, the score, what is worn, red dots.
#include "game/partners/cards/PartnerRoleInfoUIForm.hpp"

#include <algorithm>
#include <utility>

#include "engine/core/Format.hpp"
#include "engine/graphics/Image.hpp"
#include "engine/input/Input.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Rect.hpp"
#include "engine/script/Lua.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/Toggle.hpp"

#include "game/commerce/items/InfoItem.hpp"
#include "game/commerce/pay/PrivilegeHelper.hpp"
#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/OnButtonPress.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/Player.hpp"
#include "game/model/Setting.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IAttribution.hpp"
#include "game/model/rows/ICamp_affect.hpp"
#include "game/model/rows/ICard.hpp"
#include "game/model/rows/ICard_advanced.hpp"
#include "game/model/rows/ICard_grow.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/network/Net_Helps.hpp"
#include "game/network/records/Commerce.hpp"
#include "game/network/records/Partners.hpp"
#include "game/network/records/Player.hpp"
#include "game/partners/cards/PartnerHelper.hpp"
#include "game/partners/equipment/EquipData.hpp"
#include "game/partners/equipment/EquipHelper.hpp"
#include "game/partners/equipment/InfoEquip.hpp"
#include "game/ui/UIHelps.hpp"

namespace View {

using Control::PartnerHelper;
using Global::SysDefine;
using Global::SysHelper;
using Model::Config;
using Model::Player;
using UIFW::UIHelps;

void PartnerRoleInfoUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp, Mask::Penetrate);
  for (const auto& title : {titleName_bg, showExit_T, cultureExit_T}) UIHelps::MoveByNotch(title->GetNode());
  cardUpgradeFastFunc = Control::PrivilegeHelper::FindFunction(SysDefine::CONST_FUNC_CARD_UPGRADE_FAST);
  cardUpgradeFastToggle->onChanged.Add({this, &PartnerRoleInfoUIForm::OnClickCardUpgradeFast});
  auto& press = btn_CardUpgrade->GetNode().GetOrAdd<Global::OnButtonPress>();
  press.button = btn_CardUpgrade;
  press.BtnIniSet(true, 0.2f);
  gifts = Model::Settings("present_list");
  FindExchanges();
  // Replies that change what the player has count even when they come after the page was closed.
  whileAlive.Hear<Network::S2C_UpgradeCardSkill>(&Network::Net_Helps::OnMsgUpgradeCardSkill);
  whileAlive.Hear<Network::S2C_PropExchange>({this, &PartnerRoleInfoUIForm::OnMsgShopExchange});
  whileAlive.Hear(SysDefine::MSG_ADD_CARD_FAVOR, {this, &PartnerRoleInfoUIForm::OnMsgAddCardFavor});
  whileAlive.Hear(SysDefine::actStrHandle, {this, &PartnerRoleInfoUIForm::OnPropUse});
  for (const char* raise : {SysDefine::MSG_UPGRADE_CARD, SysDefine::MSG_UPGRADE_CARD_ADVANCED})
    whileAlive.Hear(raise, {this, &PartnerRoleInfoUIForm::OnMsgRaised});
  whileAlive.Hear(SysDefine::MSG_GET_CARD_SCORE, {this, &PartnerRoleInfoUIForm::OnMsgGetCardScore});
}

void PartnerRoleInfoUIForm::Shown() {
  HOTFIX(this);
  using Form = PartnerRoleInfoUIForm;
  whileShown.Hear(SysDefine::actNormalHandle, {this, &Form::OnHook});
  whileShown.Hear(SysDefine::MSG_EQUIP_RECYCLE_FINISH, {this, &Form::OnMsgEquipRecycle});
  for (const char* change :
       {SysDefine::MSG_REFRESH_EQUIP_REFINING_FINISH, SysDefine::MSG_UPGRADE_EQUIP_ENHANCE_FINISH,
        SysDefine::MSG_UPGRADE_EQUIP_STAR_FINISH, SysDefine::MSG_EQUIP_PUT_ON, SysDefine::MSG_EQUIP_PUT_OFF})
    whileShown.Hear(change, {this, &Form::UpdateEquip});
  whileShown.Hear(SysDefine::MSG_CAUGHT_UP, {this, &Form::CultureInfoDisplay});
  whileShown.Hear(SysDefine::MSG_GET_STORY_COMPLETED, {this, &Form::UpdateStoryRedDot});
  whileShown.Hear(SysDefine::MSG_UPDATE_TOTAL_SCORE, {this, &Form::OnMsgUpdateTotalScore});
  whileShown.Hear(SysDefine::MSG_FINSIH_QUICK_BUY, {this, &Form::UpdateGiftNum});
  whileShown.Hear(SysDefine::MSG_UPGRADE_SKILL_FAIL, {this, &Form::OnMsgUpgradeSkillFail});
  whileShown.Hear(SysDefine::MSG_MAIN_ITEM_REFRESH, {this, &Form::OnMsgMainItemRefresh});
  whileShown.Hear(SysDefine::MSG_UPGRADE_CARD_SKILL, {this, &Form::OnMsgSkillRaised});
}

void PartnerRoleInfoUIForm::Opened() {
  HOTFIX(this);
  card = Model::Row<Model::ICard>(SysDefine::patnerSelectCardID);
  if (!card) return CloseUIForm();
  lastTotalScore = Player().TotalScore;
  skillsAskedFor = 0;
  HideGifts();
  HideAttributes();
  CloseBreachPage();
  Say("");
  HideUnchecked();
  InitStart();
}

void PartnerRoleInfoUIForm::InitStart() {
  HOTFIX(this);
  IniDetailsDisplay();
  if (std::exchange(SysDefine::isAutoSwitchCulture, false)) {
    CultureFunction();
  } else {
    CultureInfoDisplay();
  }
  UpdateGiftRedDot();
}

void PartnerRoleInfoUIForm::Hidden() {
  HOTFIX(this);
  isStartSwich = false;
  usedGift.reset();
  heartbeat.Kill();
}

void PartnerRoleInfoUIForm::Update() {
  HOTFIX(this);
  if (isStartSwich) DisplayBoxMove();
}

// The surfaces.

void PartnerRoleInfoUIForm::HideUnchecked() {
  HOTFIX(this);
  counterSlide.Complete();
  const auto surface = SysDefine::patnerWhereLis;
  card_Info_bg->SetActive(surface != ShowSurface);
  const auto& place = surface == InfoSurface ? cardInfoPos : cardInfoCulturePos;
  if (surface != ShowSurface)
    card_Info_bg->GetRect()->SetAnchoredPosition(place->GetRect()->AnchoredPosition());
  cardInfo_bg->SetActive(surface == InfoSurface);
  culture_bg->SetActive(surface == CultureSurface);
  cardShow_bg->SetActive(surface == ShowSurface);
  for (const auto& hint : _lisInteracObjTips.rows) hint->SetActive(surface == InfoSurface);
}

void PartnerRoleInfoUIForm::SlideCounter(Engine::Node& counter, Engine::Rect& from) {
  HOTFIX(this, counter, from);
  Engine::Rect &sheet = *counter.GetRect(), &head = *card_Info_bg->GetRect();
  const auto at = head.AnchoredPosition();
  const auto place = [&sheet, &head, at](float above) {
    sheet.SetAnchoredPosition({0, above});
    head.SetAnchoredPosition({at.x, at.y + above});
  };
  const float way = from.AnchoredPosition().y - at.y;
  place(way);
  counterSlide = Engine::Tween(*this).Count(way, 0, 0.22f, place).Ease(Engine::Ease::OutQuad);
}

void PartnerRoleInfoUIForm::CultureFunction() {
  HOTFIX(this);
  SysDefine::patnerWhereLis = CultureSurface;
  Say("");
  HideGifts();
  HideUnchecked();
  SlideCounter(*cultureCounter, *cardInfoPos->GetRect());
  CultureInfoDisplay();
}

void PartnerRoleInfoUIForm::CultureExitFunction() {
  HOTFIX(this);
  SysDefine::patnerWhereLis = InfoSurface;
  Engine::Input::Current().ForgetLastTap();  // two quick taps lead back to the list
  HideUnchecked();
  SlideCounter(*infoCounter, *cardInfoCulturePos->GetRect());
  CultureInfoDisplay();
}

void PartnerRoleInfoUIForm::RoleExitFunction() {
  HOTFIX(this);
  ClearTouchTips();
  SysDefine::lisSortDownCard.clear();
  CloseUIForm();
}

void PartnerRoleInfoUIForm::OnHook(const std::string& key) {
  HOTFIX(this, key);
  if (key == SysDefine::DEL_PARTNER_ROLE_INFO_UIFORM_DISPLAY) CultureInfoDisplay();
  if (key == SysDefine::DEL_PARTNER_ROLE_UPDATE_GIFT) UpdateGiftNum();
  if (key == SysDefine::DEL_CARD_FAVORS_UPDATE) CardFavorsUpdate();
}

void PartnerRoleInfoUIForm::CultureInfoDisplay() {
  HOTFIX(this);
  card = Model::Row<Model::ICard>(SysDefine::patnerSelectCardID);
  if (!card) return;
  UpdateRedDot();
  if (SysDefine::patnerWhereLis == ShowSurface) return IntrodutionInfoUpdate();
  CardScore();
  UpdateEquip();
  if (SysDefine::patnerWhereLis == CultureSurface) return CultureInfoUpdate();
  tex_btnNotice->text = std::to_string(Model::CountOf(Player().DicCardFavors, card->id));
}

void PartnerRoleInfoUIForm::OnClickStory() {
  HOTFIX(this);
  OpenUIForm(SysDefine::UI_PREFABS_PARTNER_ROLE_INFO_Pop_UIFORM);
}

void PartnerRoleInfoUIForm::Say(const std::string& words) {
  HOTFIX(this, words);
  bubble.Kill();
  tex_Dialogue->text = words;
  dialogue_bg->SetActive(!words.empty());
  if (words.empty()) return;
  bubble = Engine::Tween(*this).Wait(2).Then([this] { Say(""); });
}

// Red dots.

void PartnerRoleInfoUIForm::UpdateRedDot() {
  HOTFIX(this);
  const bool level = PartnerHelper::CheckUpgradeLevel(Config(), card->id);
  const bool advanced = PartnerHelper::CheckUpgradeAdvanced(Config(), card->id);
  const bool skill = PartnerHelper::CheckUpgradeCardSkill(Config(), card->id);
  upgradeLevelRedDot->SetActive(level);
  upgradeAdvancedRedDot->SetActive(advanced);
  upgradeSkillRedDot->SetActive(skill);
  cultureRedDot->SetActive(level || advanced || skill);
  const auto touches = SysDefine::dailyInteractionNum;
  dailyInteractionRedDot->SetActive(touches >= Model::Setting("card_interact_time", touches + 1) &&
                                    SysDefine::patnerWhereLis == InfoSurface);
  UpdateStoryRedDot();
}

void PartnerRoleInfoUIForm::UpdateStoryRedDot() {
  HOTFIX(this);
  storyRedDot->SetActive(PartnerHelper::CheckHasUnreadStory(Config(), SysDefine::patnerSelectCardID));
}

// The score, and what it is made of.

void PartnerRoleInfoUIForm::CardScore() {
  HOTFIX(this);
  auto values = PartnerHelper::GetCardAttributtion(Config(), SysDefine::patnerSelectCardID);
  if (!values.empty()) cardAttrMap = std::move(values);
  if (cardAttrMap.empty()) return;
  const auto score = std::to_string(SysHelper::CalculateCardSorce(cardAttrMap));
  tex_score->text = score;
  tex_CardScore->text = score;
}

void PartnerRoleInfoUIForm::OnMsgGetCardScore() {
  HOTFIX(this);
  auto changed = std::exchange(raisedCards, {});
  if (GetActiveSelf() && card) {
    CardScore();
    if (!std::ranges::count(changed, card)) changed.push_back(card);
  }
  for (const auto& one : changed) SendMessage(SysDefine::MSG_UPDATE_CARD_ATTR, "", one);
}

void PartnerRoleInfoUIForm::OnMsgUpdateTotalScore() {
  HOTFIX(this);
  const auto before = std::exchange(lastTotalScore, Player().TotalScore);
  if (!UIHelps::CheckOpenUIForm("EquipUIForm"))
    UIHelps::ShowScoreChange(this, before, Player().TotalScore - before);
}

void PartnerRoleInfoUIForm::CardAttributesAssi() {
  HOTFIX(this);
  cardAttributeDetails->SetActive(true);
  const auto name = [](std::int32_t id) {
    const auto* attribution = SysDefine::attributionMap.Find(id);
    return attribution ? (*attribution)->name : std::string();
  };
  const auto write = [this](const char* label, const std::string& text) {
    if (const auto found = Find<Engine::Label>(label)) found->text = text;
  };
  const auto value = [this](std::int32_t id) { return Model::CountOf(cardAttrMap, id); };
  if (cardAttrMap.empty()) return;

  constexpr std::pair<int, const char*> alone[] = {
      {5, "Tex_FightPower"}, {7, "Tex_warrior"}, {8, "Tex_king"}, {9, "Tex_wisdom"}};
  constexpr std::pair<int, const char*> named[] = {{1, "Tex_sale_time"}, {2, "Tex_cook_speed"},
                                                   {3, "Tex_tips_rate"}, {10, "Tex_speed"},
                                                   {11, "Tex_hedge"},    {12, "Tex_defense"}};
  constexpr const char* rates[] = {"Tex_crit_rate",     "Tex_crit_damage",    "Tex_reflex_rate",
                                   "Tex_reflex_damage", "Tex_recover_damage", "Tex_vam_rate",
                                   "Tex_vam_damage",    "Tex_hedge_ignore",   "Tex_defense_ignore",
                                   "Tex_reflex_ignore", "Tex_abuse_damage"};
  for (const auto& [id, label] : alone) write(label, std::to_string(value(id)));
  for (const auto& [id, label] : named) write(label, name(id) + "：" + std::to_string(value(id)));
  write("Tex_collect_limit",
        name(4) + "：" + std::to_string(value(4)) + SysHelper::GetLanguage()->language2720);
  std::int32_t camp = 0;
  for (const auto& image : {img_warrior, img_wisdom, img_king})
    if (const auto row = Model::Row<Model::ICamp_affect>(++camp)) UIHelps::SetIcon(*image, row->icon);
  std::int32_t id = 13;
  for (const char* label : rates) {
    write(label, Engine::Format("{0}：{1}%", name(id), static_cast<float>(value(id)) / 100));
    ++id;
  }
}

void PartnerRoleInfoUIForm::HideAttributes() {
  HOTFIX(this);
  cardAttributeDetails->SetActive(false);
}

// What is worn.

void PartnerRoleInfoUIForm::UpdateEquip() {
  HOTFIX(this);
  const auto& pieces = Player().EquipDatas;
  const auto worn = std::ranges::find(pieces, SysDefine::patnerSelectCardID, &Model::EquipData::cardId);
  const bool wears = worn != pieces.end();
  for (const auto& slot : {infoEquip, cultureInfoEquip}) {
    slot->GetNode().SetActive(wears);
    if (wears) slot->Load(*worn);
  }
  for (const auto& empty : {img_decorateIcon, img_CultureDecorateIcon}) empty->SetActive(!wears);
  const bool canWear = Control::EquipHelper::CheckCardPutOnEquip(SysDefine::patnerSelectCardID);
  equipRedDot->SetActive(canWear);
  equipRedDot2->SetActive(canWear);
}

void PartnerRoleInfoUIForm::OnClickEquip() {
  HOTFIX(this);
  Global::BlackBoard::Instance().selectEquipCardId = SysDefine::patnerSelectCardID;
  OpenUIForm("EquipUIForm");
}

void PartnerRoleInfoUIForm::OnMsgEquipRecycle(UIFW::Payload recycled) {
  HOTFIX(this, recycled);
  if (!recycled || !infoEquip->data || !infoEquip->GetNode().IsActiveSelf()) return;
  using Pieces = std::vector<std::shared_ptr<Model::EquipData>>;
  const auto pieces = recycled->Values.As<Pieces>();
  if (std::ranges::find(pieces, infoEquip->data->eid, &Model::EquipData::eid) == pieces.end()) return;
  for (const auto& slot : {infoEquip, cultureInfoEquip}) slot->GetNode().SetActive(false);
  for (const auto& empty : {img_decorateIcon, img_CultureDecorateIcon}) empty->SetActive(true);
}

}  // namespace View
