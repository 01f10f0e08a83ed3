// How a partner grows: levels, limits, stars and the skill.
#include <algorithm>

#include "engine/graphics/Image.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/script/Lua.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/Toggle.hpp"

#include "game/commerce/items/CostHelper.hpp"
#include "game/commerce/pay/PrivilegeHelper.hpp"
#include "game/foundation/AudioManager.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/Player.hpp"
#include "game/model/Setting.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/ICard.hpp"
#include "game/model/rows/ICard_advanced.hpp"
#include "game/model/rows/ICard_grow.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/model/rows/ISkill.hpp"
#include "game/network/Net_Helps.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Partners.hpp"
#include "game/network/records/Player.hpp"
#include "game/partners/cards/PartnerRoleInfoUIForm.hpp"
#include "game/ui/UIHelps.hpp"

namespace View {

using Control::CostHelper;
using Control::PrivilegeHelper;
using Global::AudioManager;
using Global::SysDefine;
using Global::SysHelper;
using Model::Player;
using Model::Row;
using Network::Requests;
using UIFW::UIHelps;

namespace {

void ShowCost(Engine::Image& icon, Engine::Label& text, const std::vector<std::int32_t>& cost) {
  const auto item = cost.size() < 2 ? nullptr : Row<Model::IItem>(cost[0]);
  if (!item) return;
  UIHelps::SetIcon(icon, item->icon);
  CostHelper::Show(text, item->id, cost[1], CostHelper::Order::NeededFirst, CostHelper::Ground::Dark);
}

std::int32_t LevelIn(const Model::IdMap<std::int32_t>& levels, std::int32_t card) {
  const auto* level = levels.Find(card);
  return level ? *level : 1;
}

}  // namespace

void PartnerRoleInfoUIForm::CultureInfoUpdate() {
  HOTFIX(this);
  const auto quality = LevelIn(Player().DicQuality, card->id);
  const auto level = LevelIn(Player().DicCardLevel, card->id);
  next_card_Advanced = Row<Model::ICard_advanced>(quality + 1);
  next_card_Grow = Row<Model::ICard_grow>(level + 1);
  const auto texts = SysHelper::GetLanguage();
  tex_quality->text = SysHelper::GetQualityStrInfo(quality);
  tex_level->text = std::to_string(level) + texts->language1015;
  tex_good_at->text = card->good_at;
  FindSkill();
  ShowSkill();
  if (next_card_Grow) {
    auto cost = next_card_Grow->lvlup_cost;
    for (int more = GetUpgradeCardLevelCount(level); more > 1; --more) {
      const auto next = Row<Model::ICard_grow>(level + more);
      if (cost.size() > 1 && next->lvlup_cost.size() > 1) cost[1] += next->lvlup_cost[1];
    }
    ShowCost(*img_CardUpgrade, *tex_CardUpgrade, cost);
  }
  CardUpgradeBtnTipsUpdate();
  cardAscend_bg->SetActive(next_card_Advanced != nullptr);
  ascendText->text = next_card_Advanced ? texts->language2928 : texts->language2914;
  if (next_card_Advanced) ShowCost(*img_CardAscend, *tex_CardAscend, next_card_Advanced->lvlup_cost);
}

void PartnerRoleInfoUIForm::FindSkill() {
  HOTFIX(this);
  SysDefine::selectCardSkill = nullptr;
  skillFullLevel = false;
  const auto& group = card->skill_group;
  for (const auto id : group) {
    if (!std::ranges::count(Player().cardSkillsLevel, id)) continue;
    SysDefine::selectCardSkill = Row<Model::ISkill>(id);
    skillFullLevel = id == group.back();
  }
  if (SysDefine::selectCardSkill || skillsAskedFor == card->id) return;
  skillsAskedFor = card->id;  // once: the reply leads here again, and may lack this partner, too
  Network::Net_Helps::SendMsgCardSkillsLevel();
}

void PartnerRoleInfoUIForm::ShowSkill() {
  HOTFIX(this);
  const auto& skill = SysDefine::selectCardSkill;
  skill_bg->SetActive(skill != nullptr);
  if (!skill) return;
  const auto texts = SysHelper::GetLanguage();
  tex_upgrade->text = skillFullLevel ? texts->language2908 : texts->language1014;
  tex_skillName->text = skill->name;
  tex_currInfo->text = texts->language2910 + "：" + skill->desc;
  UIHelps::SetIcon(*img_skill, skill->skill_icon);
  skillCost->SetActive(!skill->update_cost.empty());
  ShowCost(*img_UpgCondition, *tex_upgCondition, skill->update_cost);
}

void PartnerRoleInfoUIForm::CardUpgradeBtnTipsUpdate() {
  HOTFIX(this);
  const auto texts = SysHelper::GetLanguage();
  const bool isPlain = next_card_Grow && next_card_Grow->revolution.empty();
  tex_card_upgrade->text = isPlain          ? texts->language1014
                           : next_card_Grow ? texts->language2913
                                            : texts->language2914;
  cardUpgrade_bg->SetActive(isPlain);
  atTop->SetActive(!next_card_Grow);
}

bool PartnerRoleInfoUIForm::IsGrowing() const {
  HOTFIX_RETURN(bool, this);
  return Requests::IsUnderWay<Network::C2S_CardLvUp>() || Requests::IsUnderWay<Network::C2S_CardAdvUp>() ||
         Requests::IsUnderWay<Network::C2S_UpgradeCardSkill>() ||
         Requests::IsUnderWay<Network::C2S_UserCardInfo>() || Requests::IsUnderWay<Network::C2S_Backpack>();
}

// Levels.

void PartnerRoleInfoUIForm::OnClickCardUpgrade() {
  HOTFIX(this);
  if (IsGrowing()) return;
  if (!next_card_Grow) return SysHelper::Tips(SysHelper::GetLanguage()->language2915);
  if (!next_card_Grow->break_cost.empty()) return ShowCardBreakPanel();
  const int level = next_card_Grow->level - 1, count = GetUpgradeCardLevelCount(level);
  if (CheckUpgradeCard(level, count)) CultureBtn_CardUpgradeFunction(count);
}

/// How many levels one request raises: fast, several, but none past the next limit.
int PartnerRoleInfoUIForm::GetUpgradeCardLevelCount(int level) const {
  HOTFIX_RETURN(int, this, level);
  const int most = SysDefine::isCardUpgradeFast ? Model::Setting("card_levels_at_once", 1) : 1;
  int count = 0;
  while (count < most) {
    const auto next = Row<Model::ICard_grow>(level + count + 1);
    if (!next || !next->break_cost.empty()) break;
    ++count;
  }
  return count;
}

bool PartnerRoleInfoUIForm::CheckUpgradeCard(int level, int count) {
  HOTFIX_RETURN(bool, this, level, count);
  Model::IdMap<std::int64_t> sums;  // in the order in which the levels name the items
  const auto add = [&sums](const std::vector<std::int32_t>& cost) {
    if (cost.size() > 1) sums[cost[0]] += cost[1];
  };
  for (int i = 1; i <= count; ++i) {
    const auto next = Row<Model::ICard_grow>(level + i);
    if (!next) break;
    add(next->lvlup_cost);
    std::ranges::for_each(next->break_cost, add);
  }
  return std::ranges::all_of(
      sums, [this](const auto& sum) { return CostHelper::CheckCost(this, sum.first, sum.second); });
}

void PartnerRoleInfoUIForm::CultureBtn_CardUpgradeFunction(int count) {
  HOTFIX(this, count);
  SysDefine::cardUpgradeCount = count;
  lastTotalScore = Player().TotalScore;
  Requests::SendOnce(Network::C2S_CardLvUp{Player().Pid, card->id, count});
}

void PartnerRoleInfoUIForm::OnClickCardUpgradeFast(bool isOn) {
  HOTFIX(this, isOn);
  if (isOn && !PrivilegeHelper::CheckPrivilege(cardUpgradeFastFunc)) {
    PrivilegeHelper::GotoPrivilege(this, cardUpgradeFastFunc, true);
    return cardUpgradeFastToggle->SetOn(false);
  }
  SysDefine::isCardUpgradeFast = isOn;
  CultureInfoUpdate();
}

// A limit, which takes more to pass.

void PartnerRoleInfoUIForm::ShowCardBreakPanel() {
  HOTFIX(this);
  CloseBreachPage();
  breach_mask->SetActive(true);
  const auto& levels = next_card_Grow->revolution;
  tex_level_min->text = levels.empty() ? "" : std::to_string(levels.front());
  tex_level_max->text = levels.empty() ? "" : std::to_string(levels.back());
  for (const auto& cost : next_card_Grow->break_cost) {
    const auto item = cost.size() < 2 ? nullptr : Row<Model::IItem>(cost[0]);
    if (!item) continue;
    auto& cell = _lisBreachObj.Add();
    UIHelps::ColorAssiForItem(*item, *cell.Get<Engine::Image>());
    ShowCost(*UIHelps::GetTheChildNodeComponentScripts<Engine::Image>(cell, "Img_icon"),
             *UIHelps::GetTheChildNodeComponentScripts<Engine::Label>(cell, "Tex_breach"), cost);
  }
}

void PartnerRoleInfoUIForm::CloseBreachPage() {
  HOTFIX(this);
  breach_mask->SetActive(false);
  _lisBreachObj.Clear();
}

void PartnerRoleInfoUIForm::OnClickBreach() {
  HOTFIX(this);
  CloseBreachPage();
  if (next_card_Grow && !IsGrowing() && CheckUpgradeCard(next_card_Grow->level - 1, 1))
    CultureBtn_CardUpgradeFunction(1);
}

// Stars and the skill.

void PartnerRoleInfoUIForm::CultureBtn_CardAscendFunction() {
  HOTFIX(this);
  if (IsGrowing()) return;
  if (!next_card_Advanced) return SysHelper::Tips(SysHelper::GetLanguage()->language2915);
  if (!CostHelper::CheckCosts(this, {next_card_Advanced->lvlup_cost})) return;
  lastTotalScore = Player().TotalScore;
  Requests::SendOnce(Network::C2S_CardAdvUp{Player().Pid, card->id});
}

void PartnerRoleInfoUIForm::CultureBtn_UpgradeFunction() {
  HOTFIX(this);
  if (IsGrowing() || !SysDefine::selectCardSkill) return;
  if (skillFullLevel) return SysHelper::Tips(SysHelper::GetLanguage()->language2908);
  Requests::SendOnce(Network::C2S_UpgradeCardSkill{Player().Pid, SysDefine::selectCardSkill->id});
}

void PartnerRoleInfoUIForm::OnMsgUpgradeSkillFail() {
  HOTFIX(this);
  const auto& skill = SysDefine::selectCardSkill;
  if (skill && !CostHelper::CheckCosts(this, {skill->update_cost})) return;
  SysHelper::Tips(SysHelper::GetLanguage()->language114);
}

// What follows.

void PartnerRoleInfoUIForm::OnMsgMainItemRefresh() {
  HOTFIX(this);
  if (SysDefine::patnerWhereLis == CultureSurface) UpdateRedDot();
}

void PartnerRoleInfoUIForm::OnMsgRaised(UIFW::Payload raised) {
  HOTFIX(this, raised);
  const auto who = raised ? Row<Model::ICard>(raised->Values.As<std::int32_t>()) : nullptr;
  if (!who) return;
  raisedCards.push_back(who);
  if (GetActiveSelf() && card && who->id == card->id) Celebrate(tex_level->GetNode());
}

void PartnerRoleInfoUIForm::OnMsgSkillRaised() {
  HOTFIX(this);
  Celebrate(img_skill->GetNode());
}

void PartnerRoleInfoUIForm::Celebrate(Engine::Node& what) {
  HOTFIX(this, what);
  AudioManager::PlayAudioSource_1(SysDefine::MUSIC_EF_SKILL);
  pride.Complete();
  pride = Engine::Tween(what).Scale(1.4f, 0.08f).Scale(1, 0.25f).Ease(Engine::Ease::OutBack);
  JumpForJoy();
}

void PartnerRoleInfoUIForm::JumpForJoy() {
  HOTFIX(this);
  joy.Complete();
  if (_lisDisplayBox.size() < 2) return;
  joy = Engine::Tween(*_lisDisplayBox[1]).Scale(1.13f, 0.08f).Scale(1.1f, 0.25f).Ease(Engine::Ease::OutBack);
}

}  // namespace View
