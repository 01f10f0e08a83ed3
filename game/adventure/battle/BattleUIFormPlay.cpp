// What happens in a duel, action by action. The outcome is the server's; this only paces and draws it.
#include <algorithm>
#include <utility>

#include "engine/core/Format.hpp"
#include "engine/graphics/Image.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Rect.hpp"
#include "engine/script/Lua.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/adventure/battle/BattleData.hpp"
#include "game/adventure/battle/BattleHeroControl.hpp"
#include "game/adventure/battle/BattleUIForm.hpp"
#include "game/adventure/battle/CombatValueMove.hpp"
#include "game/adventure/battle/Fanfare.hpp"
#include "game/commerce/pay/PrivilegeHelper.hpp"
#include "game/foundation/AB_Define.hpp"
#include "game/foundation/AssetBundleMgr.hpp"
#include "game/foundation/AudioManager.hpp"
#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/Debugger.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/ISkill.hpp"
#include "game/network/Replies.hpp"
#include "game/ui/UIHelps.hpp"

namespace View {

using AssetBundleFW::AB_Define;
using Control::BattleHeroState;
using Engine::Seconds;
using Global::AudioManager;
using Global::Debugger;
using Global::SysDefine;
using Global::SysHelper;
using Model::BattleAction;
using Model::BattleActionType;

namespace {

constexpr float darkest = 0.65f;  // the opacity of the dark cover

bool IsGreat(const BattleAction& action) {
  return action.type == BattleActionType::Skill || action.type == BattleActionType::Crit;
}

}  // namespace

void BattleUIForm::BeginBattle() {
  HOTFIX(this);
  if (std::exchange(isBegun, true)) return;
  AudioManager::PlayAudioSource_0(SysDefine::MUSIC_BG_COMBAT);  // a story before it is told quietly
  playing = {StartRoutine(Control::Fanfare::TurnRays(img_effect_base)),
             StartRoutine(Control::Fanfare::LandTitle(font_bg)), StartRoutine(PlayCombatProcess())};
}

Engine::Routine BattleUIForm::PlayCombatProcess() {
  HOTFIX_TASK(this);
  dark_bg->color = {0, 0, 0, darkest};
  dark_bg->GetNode().SetActive(true);
  img_goBattleIcon->SetActive(true);
  co_await Seconds(1);
  const auto& actions = battleData->actions;
  // Before a great one it would only grow dark again.
  dark_bg->GetNode().SetActive(!actions.empty() && IsGreat(actions.front()));
  img_goBattleIcon->SetActive(false);
  playing[0].Stop();
  playing[1].Stop();
  Debugger::Log("开始播放战斗动画。。。");
  for (std::size_t i = 0; i < actions.size(); ++i) {
    tex_RoundNum->text = std::to_string(i / 2 + 1);
    co_await PlayAction(actions[i]);
  }
  BattleEnd();
}

Engine::Routine BattleUIForm::PlayAction(BattleAction action) {
  HOTFIX_TASK(this, action);
  if (!battleData->attributeMap.contains(action.subject)) co_return;
  const bool byLeft = action.subject == sides[0].role->enemyId;
  Side &actor = sides[byLeft ? 0 : 1], &target = sides[byLeft ? 1 : 0];

  if (IsGreat(action)) {
    co_await GatherFire(byLeft);
  } else {
    co_await Seconds(byLeft ? 0.5 : 0.3);
  }

  PlayAni(actor, BattleHeroState::run_2, BattleHeroState::run_3);
  MoveCamp(actor, 0);
  co_await Engine::Until([&actor] { return !actor.move; });

  PlayAni(actor, BattleHeroState::attack_1, BattleHeroState::attack_2);
  const auto skill = Model::Row<Model::ISkill>(action.skillId);
  if (skill) DisplaySkillInfo(actor, skill->name);
  co_await Seconds(1);

  PlayAni(actor, BattleHeroState::idle_1, BattleHeroState::idle_2);
  Hit(actor, target, action);
  co_await Seconds(1);

  PlayAni(target, BattleHeroState::idle_1, BattleHeroState::idle_2);
  if (action.beDodge) {
    DisplaySkillInfo(target, SysHelper::GetLanguage()->language1411);
  } else {
    ShowOutcome(actor, target, action);
  }
  co_await Seconds(1);

  AttackEffect(actor, true, action.cure, false);
  ShowBlood(actor, byLeft ? action.HP : action.enemyHP);
  MoveCamp(actor, actor.home);
  co_await Engine::Until([&actor] { return !actor.move; });
}

/// What costs more effort is announced: it grows dark, and a fire burns behind the actor.
Engine::Routine BattleUIForm::GatherFire(bool byLeft) {
  HOTFIX_TASK(this, byLeft);
  _goTherGas = world.Add(AB_Define::AB_PRE_PARTICLE_EFFECT, "gatherGas", {byLeft ? -1.0f : 1.0f, -1});
  AudioManager::PlayAudioSource_1(SysDefine::MUSIC_EF_SKILL);
  float _alphaDark = dark_bg->GetNode().IsActive() ? dark_bg->color.a : 0;
  dark_bg->GetNode().SetActive(true);
  while (_alphaDark < darkest) {
    _alphaDark += 0.03f;
    dark_bg->color = {0, 0, 0, _alphaDark};
    co_await Engine::NextFrame();
  }
  co_await Seconds(byLeft ? 0.3 : 0.5);
  constexpr float fading = 0.15f;
  if (_goTherGas) Engine::Tween(*_goTherGas).Fade(0, fading).With().On(dark_bg->GetNode()).Fade(0, fading);
  co_await Seconds(fading);
  PutOutFire();
  co_await Seconds((byLeft ? 0.5 : 0.3) - fading);
}

void BattleUIForm::Hit(const Side& actor, const Side& target, const BattleAction& action) {
  HOTFIX(this, actor, target, action);
  AudioManager::PlayAudioSource_1(SysDefine::MUSIC_EF_HIT);
  if (action.beDodge) return PlayAni(target, BattleHeroState::injuryNor_1, BattleHeroState::injuryNor_2);
  if (IsGreat(action))
    return PlayAni(target, BattleHeroState::injuryRotate_4, BattleHeroState::injuryRotate_4);
  if (action.type != BattleActionType::Normal) return;
  PlayAni(target, BattleHeroState::injuryRotate_3, BattleHeroState::injuryRotate_3);
  const Engine::Vec2 from = target.camp->WorldPosition().XY() + Engine::Vec2{target.isLeft ? -1.0f : 1.0f, 0};
  for (const auto& hero : target.heroes) {
    if (!hero) continue;
    const Engine::Vec2 away = hero->GetNode().WorldPosition().XY() - from;
    const float distance = away.Length();
    if (distance == 0) continue;
    Engine::Tween(*hero).MoveWorld(away * (0.25f / distance), 0.5f).Relative().BackAndForth(2);
  }
}

void BattleUIForm::ShowOutcome(Side& actor, Side& target, const BattleAction& action) {
  HOTFIX(this, actor, target, action);
  AttackEffect(target, false, action.hurt, action.type == BattleActionType::Crit);
  ShowBlood(target, target.isLeft ? action.HP : action.enemyHP);
  AttackEffect(actor, false, action.rehurt, false);
  if (action.rehurt != 0) ShowBlood(actor, std::max(0, actor.blood - action.rehurt));
  AttackEffect(actor, true, action.blood, false);
  if (action.blood != 0) ShowBlood(actor, std::min(actor.blood + action.blood, actor.role->initHP));
}

void BattleUIForm::ShowBlood(Side& side, std::int32_t value, bool isAtOnce) {
  HOTFIX(this, side, value, isAtOnce);
  const std::int32_t full = side.role->initHP, before = std::exchange(side.blood, value);
  side.number->text = std::to_string(value);
  const float left = static_cast<float>(value) / static_cast<float>(std::max(full, 1));
  for (const auto& hero : side.heroes)
    if (hero) hero->ShowMood(left);
  if (side.portrait) side.portrait->ShowMood(left);

  const auto show = [width = _blueBarWidth, full, bar = side.bar, isLeft = side.isLeft](std::int64_t shown) {
    UIFW::UIHelps::RectTransformSetUp(*bar, width, static_cast<std::int32_t>(shown), full, !isLeft);
  };
  side.barMove.Kill();
  if (isAtOnce) return show(value);
  side.barMove = Engine::Tween(*side.bar).CountWhole(std::clamp(before, 0, full), std::clamp(value, 0, full),
                                                     0.3f, show);
}

void BattleUIForm::AttackEffect(const Side& side, bool isBloodReturn, std::int32_t value, bool isCrit) {
  HOTFIX(this, side, isBloodReturn, value, isCrit);
  if (value == 0) return;
  Debugger::Log(std::string("----------------------------- 掉血回血展示 isCrit：") +
                (isCrit ? "True" : "False"));
  const auto number = AssetBundleFW::AssetBundleMgr::GetInstance().LoadAssetObjAndInstance(
      AB_Define::AB_PRE_ADVENTURE, "CombatEffect", false, &LoadAssetReportErrors);
  if (!number) return;
  number->SetParent(&GetNode());
  std::erase(_lisCombatEffectObj, nullptr);
  _lisCombatEffectObj.push_back(number);
  number->Add<Control::CombatValueMove>().CombatValueShow(isBloodReturn, value, isCrit,
                                                          side.isLeft ? -180.0f : 290.0f, 0);
}

void BattleUIForm::DisplaySkillInfo(const Side& side, const std::string& text) {
  HOTFIX(this, side, text);
  side.callText->text = text;
  side.call->SetActive(true);
  StartRoutine(HideSkillInfo(side.call));
}

Engine::Routine BattleUIForm::HideSkillInfo(Engine::Ref<Engine::Node> call) {
  HOTFIX_TASK(this, call);
  co_await Seconds(2);
  call->SetActive(false);
}

void BattleUIForm::MoveCamp(Side& side, float x) {
  HOTFIX(this, side, x);
  side.move.Kill();
  side.move = Engine::Tween(*side.camp).MoveWorldX(x, 0.2f).Ease(Engine::Ease::Linear);
}

void BattleUIForm::PlayAni(const Side& side, BattleHeroState onLeft, BattleHeroState onRight) {
  HOTFIX(side, onLeft, onRight);
  for (const auto& hero : side.heroes)
    if (hero) hero->PlayAni(side.isLeft ? onLeft : onRight);
}

void BattleUIForm::PutOutFire() {
  HOTFIX(this);
  if (_goTherGas) _goTherGas->Destroy();
  dark_bg->GetNode().SetActive(false);
}

/// What actions may leave behind.
void BattleUIForm::ClearEffects() {
  HOTFIX(this);
  PutOutFire();
  img_goBattleIcon->SetActive(false);
  for (const auto& number : _lisCombatEffectObj)
    if (number) number->Destroy();
  _lisCombatEffectObj.clear();
}

void BattleUIForm::OnClickSkip() {
  HOTFIX(this);
  if (Control::PrivilegeHelper::CheckPrivilege(battleSkipFunc)) return SkipBattle();
  Control::PrivilegeHelper::GotoPrivilege(this, battleSkipFunc, false);
}

void BattleUIForm::SkipBattle() {
  HOTFIX(this);
  if (isEnded) return;
  isBegun = true;
  for (const auto& routine : playing) routine.Stop();
  for (auto& side : sides) {
    side.call->SetActive(false);
    if (side.camp->WorldPosition().x != side.home) MoveCamp(side, side.home);
    if (battleData->actions.empty()) continue;
    const auto& last = battleData->actions.back();
    ShowBlood(side, side.isLeft ? last.HP : last.enemyHP, true);
  }
  BattleEnd();
}

void BattleUIForm::BattleEnd() {
  HOTFIX(this);
  isEnded = true;
  ClearEffects();
  userAttribute->SetActive(false);
  if (UIFW::UIHelps::CheckOpenUIForm(SysDefine::UI_PRE_PRIVILEGE_CONFIRM_UIFORM))  // how to skip it
    CloseUIForm(SysDefine::UI_PRE_PRIVILEGE_CONFIRM_UIFORM);
  Global::BlackBoard::Instance().battleData = battleData;
  OpenUIForm(SysDefine::UI_PRE_POP_SETTLEMENT_UIFORM);
  const bool leftWon = battleData->battleResult == Model::BattleResult::Win;
  const Side &winner = sides[leftWon ? 0 : 1], &loser = sides[leftWon ? 1 : 0];
  for (const auto& hero : winner.heroes)
    if (hero) hero->EndMood();
  PlayAni(winner, BattleHeroState::injuryRotate_4, BattleHeroState::injuryRotate_4);
  PlayAni(loser, BattleHeroState::death_1, BattleHeroState::death_2);
  StartRoutine(RemoveLosers(loser.camp));
}

Engine::Routine BattleUIForm::RemoveLosers(Engine::Ref<Engine::Node> camp) {
  HOTFIX_TASK(this, camp);
  co_await Seconds(60);  // whoever reads the result may look at them, too
  camp->Destroy();
}

}  // namespace View
