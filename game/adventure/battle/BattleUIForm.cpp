#include "game/adventure/battle/BattleUIForm.hpp"

#include <algorithm>
#include <cmath>
#include <utility>

#include "engine/animation/Animator.hpp"
#include "engine/core/Format.hpp"
#include "engine/graphics/Camera.hpp"
#include "engine/graphics/Image.hpp"
#include "engine/graphics/SpriteRenderer.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Rect.hpp"
#include "engine/script/Lua.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/adventure/battle/BattleData.hpp"
#include "game/adventure/battle/BattleHeroControl.hpp"
#include "game/commerce/pay/PrivilegeHelper.hpp"
#include "game/foundation/AB_Define.hpp"
#include "game/foundation/AssetBundleMgr.hpp"
#include "game/foundation/AudioManager.hpp"
#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/model/Player.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/ICamp_affect.hpp"
#include "game/model/rows/IFunction.hpp"
#include "game/model/rows/IMonster.hpp"
#include "game/model/rows/IStory.hpp"
#include "game/network/Replies.hpp"
#include "game/network/records/Partners.hpp"
#include "game/restaurant/sim/AI_Helper.hpp"
#include "game/ui/UIHelps.hpp"
#include "game/ui/UI_Define.hpp"

namespace View {

using AssetBundleFW::AB_Define;
using AssetBundleFW::AssetBundleMgr;
using Control::BattleHeroState;
using Control::WorldWindow;
using Engine::Vec2;
using Global::AudioManager;
using Global::SysDefine;
using Global::SysHelper;
using Model::BattlePostion;

namespace {

/// Where those on the left stand; those on the right stand opposite.
constexpr std::array<Vec2, 49> teamSortPos{{
    {0, 0},      {-1, 0.5f},  {-1, -0.5f}, {-2, 0.5f},  {-2, -0.5f}, {-3, 0.5f},  {-3, -0.5f},
    {-4, 0.5f},  {-4, -0.5f}, {-1, 1.5f},  {-1, -1.5f}, {-2, 1.5f},  {-2, -1.5f}, {-3, 1.5f},
    {-3, -1.5f}, {0, 1},      {0, -1},     {-1, 2.5f},  {-1, -2.5f}, {-2, 2.5f},  {-2, -2.5f},
    {-3, 2.5f},  {-3, -2.5f}, {-4, 1.5f},  {-4, -1.5f}, {-1, 3.5f},  {-1, -3.5f}, {0, 2},
    {0, -2},     {-2, 3.5f},  {-2, -3.5f}, {-3, 3.5f},  {-3, -3.5f}, {-4, 2.5f},  {-4, -2.5f},
    {-1, 4.5f},  {-1, -4.5f}, {0, 3},      {0, -3},     {-2, 4.5f},  {-2, -4.5f}, {-3, 4.5f},
    {-3, -4.5f}, {-4, 3.5f},  {-4, -3.5f}, {0, 4},      {0, -4},     {-4, 4.5f},  {-4, -4.5f},
}};

/// Many draw closer together, so that everybody is in sight and on the cloth.
float CampScale(std::size_t count) {
  float scale = 0.9f;
  for (std::size_t i = 0; i < count; ++i) {
    const auto [x, y] = teamSortPos[i];
    if (x != 0) scale = std::min(scale, 3.35f / std::abs(x));
    if (y != 0) scale = std::min(scale, 1.9f / std::abs(y));
  }
  return scale;
}

}  // namespace

void BattleUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::Normal, Mask::Penetrate, Mode::HideOther);
  sides[0] = {.isLeft = true,
              .home = -1.4f,
              .sect = user_Sect,
              .face = userFace,
              .call = userSkillName_bg,
              .bar = userBlue,
              .name = tex_UserName,
              .number = tex_UserBlu,
              .callText = tex_UserSkillName};
  sides[1] = {.isLeft = false,
              .home = 1.4f,
              .sect = monster_Sect,
              .face = monsterFace,
              .call = monsterSkillName_bg,
              .bar = monsterBlue,
              .name = tex_MonsterName,
              .number = tex_MonsterBlu,
              .callText = tex_MosterSkillName};
  for (const auto& side : sides) {
    RigisterButton(side.sect, [this, &side](Engine::Node*) { OnClickSect(side); });
    for (const auto& [kind, icon] :
         {std::pair{1, "Img_warriorIcon"}, {2, "Img_wisdomIcon"}, {3, "Img_kingIcon"}})
      if (const auto row = Model::Row<Model::ICamp_affect>(kind))
        UIFW::UIHelps::SetIcon(*side.sect->Find(icon)->Get<Engine::Image>(), row->icon_min);
  }
  RigisterButton(userAttribute, [this](Engine::Node*) { userAttribute->SetActive(false); });
  _blueBarWidth = userBlue->SizeDelta().x;  // as laid out, it is full
  battleSkipFunc = Control::PrivilegeHelper::FindFunction(SysDefine::CONST_FUNC_BATTLE_SKIP);
}

void BattleUIForm::Opened() {
  HOTFIX(this);
  whileShown.Hear(SysDefine::MSG_STORY_COMPLETED, {this, &BattleUIForm::OnMsgStoryCompleted});
  whileShown.Hear(SysDefine::MSG_CLOSE_UIFORM, {this, &BattleUIForm::OnMsgCloseUIForm});
  whileShown.HearAnswer<Network::C2S_LineupAttributes>({this, &BattleUIForm::OnMsgLineupAttributes}, this);
  InitBattleData();
}

void BattleUIForm::Hidden() {
  HOTFIX(this);
  ClearBattle();
}

void BattleUIForm::InitBattleData() {
  HOTFIX(this);
  battleData = std::exchange(Global::BlackBoard::Instance().battleData, nullptr);
  if (!battleData) return CloseUIForm();
  isBegun = isEnded = false;
  LoadDetails();
  IniUserData();
  if (!battleData->story || Model::Player().StoryMap.contains(battleData->story->id)) return BeginBattle();
  Global::BlackBoard::Instance().storyData = battleData->story;
  OpenUIForm(SysDefine::UI_PREFABS_STORY_UIFORM);
}

void BattleUIForm::IniUserData() {
  HOTFIX(this);
  tex_skip->text = Control::PrivilegeHelper::CheckPrivilege(battleSkipFunc)
                       ? SysHelper::GetLanguage()->language1021
                       : Engine::Format(SysHelper::GetLanguage()->language2215,
                                        battleSkipFunc ? battleSkipFunc->lvl_limit : 0);
  const auto music = AudioManager::GetAppointAudioSource(Global::PlayMusicType::BgMusic);
  musicBefore = music ? music->clip : nullptr;
  GenerateField();
  for (auto& side : sides) {
    const auto postion = side.isLeft ? BattlePostion::Left : BattlePostion::Right;
    side.role = &battleData->attributeMap.at(battleData->enemyIDMap.at(postion));
    side.name->text = side.role->name;
    for (const auto& [kind, value] :
         {std::pair{"warrior", side.role->warrior}, {"wisdom", side.role->wisdom}, {"king", side.role->king}})
      side.sect->Find(std::string("Tex_") + kind)->Get<Engine::Label>()->text = std::to_string(value);
    GenerateCamp(side);
    GeneratePortrait(side);
    ShowBlood(side, side.role->combat, true);
  }
}

void BattleUIForm::GenerateField() {
  HOTFIX(this);
  world.Open();
  SetWorldVisible(true);
  _battleMap = world.Add(AB_Define::AB_PRE_ADVENTURE, "BattleMap");
  if (!_battleMap) _battleMap = Engine::Node::Create("BattleMap", world.root.Get());
  auto& sprite = _battleMap->GetOrAdd<Engine::SpriteRenderer>();
  sprite.sortingOrder = 10;
  sprite.picture = AssetBundleMgr::GetInstance().LoadAssetSprite(
      AB_Define::AB_TEXTURES_COMBAT, battleData->battleBackground, false, &LoadAssetReportErrors);
}

void BattleUIForm::GenerateCamp(Side& side) {
  HOTFIX(this, side);
  const auto& prefabs = side.role->cardPrefabs;
  const auto monster = side.role->enemyType == Model::EnemyType::Monster
                           ? Model::Row<Model::IMonster>(side.role->enemyId)
                           : nullptr;
  side.camp = Engine::Node::Create(side.isLeft ? "selfCamp" : "EnemyCamp", _battleMap.Get());
  const std::size_t count = std::min(prefabs.size(), teamSortPos.size());
  for (std::size_t i = 0; i < count; ++i) {
    const auto figure = WorldWindow::AddFigure(*side.camp, prefabs[i], 11);
    if (!figure) continue;
    const float scale =
        monster && i < monster->scale.size() ? static_cast<float>(monster->scale[i]) / 100 : 1;
    figure->SetLocalScale({scale, scale, 1});
    const auto [x, y] = teamSortPos[i];
    figure->SetWorldPosition({side.isLeft ? x : -x, y, 0});
    if (const auto animator = figure->Get<Engine::Animator>())
      animator->speed =
          1 + std::fmod(static_cast<float>(i + 1) * 0.618f, 1.0f) * 0.22f;  // a crowd, no ballet
    side.heroes.push_back(figure->Add<Control::BattleHeroControl>());
  }
  PlayAni(side, BattleHeroState::idle_1, BattleHeroState::idle_2);
  side.camp->SetWorldPosition({side.home, -1, 0});
  const float scale = CampScale(count);
  side.camp->SetLocalScale({scale, scale, 1});
}

void BattleUIForm::GeneratePortrait(Side& side) {
  HOTFIX(this, side);
  if (side.role->cardPrefabs.empty()) return;
  const auto figure = WorldWindow::AddFigure(*side.face, side.role->cardPrefabs.front());
  if (!figure) return;
  constexpr float size = 1.28f, faceBelowTop = 0.62f;
  const auto reach = figure->Get<Engine::SpriteRenderer>()->reach;
  figure->SetLocalScale({size, size, 1});
  figure->SetLocalPosition({side.isLeft ? -0.05f : 0.05f, -size * (reach.Top() - faceBelowTop), 0});
  side.portrait = figure->Add<Control::BattleHeroControl>();
  side.portrait->PlayAni(side.isLeft ? BattleHeroState::idle_1 : BattleHeroState::idle_2);
}

/// The duel is drawn by the interface's camera, which otherwise sees forms only. The map's would draw it
/// again.
void BattleUIForm::SetWorldVisible(bool isVisible) {
  HOTFIX(this, isVisible);
  constexpr int worldLayers = 1 << 0 | 1 << 1;
  if (std::exchange(seesWorld, isVisible) == isVisible || !UIFW::UI_Define::UICamera) return;
  UIFW::UI_Define::UICamera->layers += isVisible ? worldLayers : -worldLayers;
  if (const auto map = Control::AI_Helper::MainCamera()) map->SetEnabled(!isVisible);
}

void BattleUIForm::ClearBattle() {
  HOTFIX(this);
  if (!world.IsOpen()) return;
  SetWorldVisible(false);
  world.Close();
  if (musicBefore) {
    AudioManager::PlayAudioSource_0(musicBefore);
  } else {
    AudioManager::StopAudioSource(Global::PlayMusicType::BgMusic);
  }
  if (!IsAlive() || !userAttribute) return;  // the game ends
  ClearEffects();
  for (auto& side : sides) {
    side.barMove.Kill();
    side.call->SetActive(false);
    if (side.portrait) side.portrait->GetNode().Destroy();
    side.heroes.clear();
    side.role = nullptr;
  }
  userAttribute->SetActive(false);
  tex_RoundNum->text.clear();
}

// The story before it.

void BattleUIForm::OnMsgStoryCompleted() {
  HOTFIX(this);
  BeginBattle();
}

/// A story that is closed before its end doesn't keep the duel waiting.
void BattleUIForm::OnMsgCloseUIForm() {
  HOTFIX(this);
  if (!isBegun && battleData && !UIFW::UIHelps::CheckOpenUIForm(SysDefine::UI_PREFABS_STORY_UIFORM))
    BeginBattle();
}

}  // namespace View
