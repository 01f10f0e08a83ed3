#include <algorithm>
#include <string>

#include "engine/graphics/SpriteRenderer.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Rect.hpp"

#include "game/adventure/map/AttackEffectHideHandle.hpp"
#include "game/adventure/map/PopAdventureLevelUIForm.hpp"
#include "game/adventure/map/RoleAventureControl.hpp"
#include "game/foundation/AB_Define.hpp"
#include "game/foundation/AssetBundleMgr.hpp"
#include "game/foundation/Debugger.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/model/Player.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/ICard.hpp"
#include "game/model/rows/IChains.hpp"
#include "game/model/rows/IMain_chapter.hpp"
#include "game/model/rows/ISkill.hpp"
#include "game/network/Net_Helps.hpp"
#include "game/network/Replies.hpp"
#include "game/network/records/Partners.hpp"
#include "game/premises/shops/ShopInfoData.hpp"
#include "game/ui/UIHelps.hpp"

namespace View {

using AssetBundleFW::AB_Define;
using Control::WorldWindow;
using Global::SysDefine;
using Model::Player;

namespace {
constexpr Engine::Vec2 holeSize{932, 490}, holeMiddle{0, -65};  // the scroll's window
}

void PopAdventureLevelUIForm::GenerateMap() {
  HOTFIX(this);
  ClearMapDate();
  // Once everybody has been visited, the party stays where it came last.
  const auto place =
      main_Chapter ? main_Chapter : Model::Row<Model::IMain_chapter>(Player().AdventureLevel.chapterID - 1);
  if (!place) return;
  world.Open(holeSize, holeMiddle);
  world.Add(AB_Define::AB_PRE_ADVENTURE, "AttackTrigger", {1, 0});
  world.Add(AB_Define::AB_PRE_ADVENTURE, "WallCollider", {0.5f, 0});
  for (const float x : {0.0f, 12.0f}) {
    const auto tile = world.Add(AB_Define::AB_PRE_ADVENTURE, "AdventureMap", {x, -0.5f});
    if (!tile) continue;
    const auto sprite = tile->Get<Engine::SpriteRenderer>();
    sprite->sortingOrder = 10;
    sprite->picture = AssetBundleFW::AssetBundleMgr::GetInstance().LoadAssetSprite(
        AB_Define::AB_TEXTURES_COMBAT, place->map_pic, false, &LoadAssetReportErrors);
  }
  CacheAttackEffect();
  SysDefine::actNormalHandle(SysDefine::DEL_START_ADVENTURE_MAP_MOVING);
  Network::Net_Helps::SendMsgUserCardInfo();
}

/// Until the server says where the party is, the scroll shows blank paper, not the restaurant.
void PopAdventureLevelUIForm::ShowBlankScroll() {
  HOTFIX(this);
  world.Open(holeSize, holeMiddle);
  world.Add(AB_Define::AB_PRE_ADVENTURE, "AdventureMap", {0, -0.5f});
}

void PopAdventureLevelUIForm::ClearMapDate() {
  HOTFIX(this);
  SysDefine::actNormalHandle("DestroyAllAventureRole");
  world.Close();
  for (const auto& label : {forwardReward_bg, forwardReward2_bg}) {
    if (!label) continue;  // the form itself ends
    label->SetActive(false);
    label->GetRect()->SetAnchoredPosition({label->GetRect()->AnchoredPosition().x, 415});
  }
  isGeneraRole = true;
  _isConfigureStaff = false;
}

void PopAdventureLevelUIForm::CacheAttackEffect() {
  HOTFIX(this);
  SysDefine::attackEffect = world.Add(AB_Define::AB_PRE_PARTICLE_EFFECT, "attack_01", {0.75f, -1.5f});
  if (!SysDefine::attackEffect) return;
  SysDefine::attackEffect->Add<Control::AttackEffectHideHandle>();
  SysDefine::attackEffect->Get<Engine::SpriteRenderer>()->sortingOrder = 11;
  SysDefine::attackEffect->SetActive(false);
}

/// In front walks who runs the first of the shops; behind, those whose skills come first in duels.
void PopAdventureLevelUIForm::GenerateCardRole(const Network::S2C_UserSkillSort& reply) {
  HOTFIX(this, reply);
  constexpr std::size_t SHOW_CARD_MAX = 4;
  _isConfigureStaff = !Player().OwnedCards().empty();
  if (!_isConfigureStaff) return Global::Debugger::Log("尚未配置员工！");

  const auto leader = Model::Row<Model::ICard>(FindLeader());
  if (leader) PlaceRole(leader->prefab, -0.25f, false);
  std::size_t placed = leader ? 1 : 0;
  const std::size_t limit = std::min(SHOW_CARD_MAX, reply.SkillsSort.size());
  float x = -0.95f;
  std::string first = leader ? leader->icon : "";
  for (const auto id : reply.SkillsSort) {
    if (placed >= limit) break;
    if (leader && std::ranges::find(leader->skill_group, id) != leader->skill_group.end()) continue;
    const auto skillRow = Model::Row<Model::ISkill>(id);
    const auto card = skillRow ? Model::Row<Model::ICard>(skillRow->group) : nullptr;
    if (!card) continue;
    PlaceRole(card->prefab, x, false);
    if (first.empty()) first = card->icon;
    x -= 0.7f;
    ++placed;
  }
  UIFW::UIHelps::SetIcon(*img_leader, first);
}

/// The card that keeps the till of the first shop with one, in the order of the chain; 0 for none.
std::int32_t PopAdventureLevelUIForm::FindLeader() const {
  HOTFIX_RETURN(std::int32_t, this);
  constexpr std::int32_t shopOwner = 4;
  for (const auto& name : Model::Config().Names("chainsIds")) {
    const auto chain = Model::Row<Model::IChains>(name);
    const auto shop = std::ranges::find_if(
        Player().shopInfoList, [&](const auto& info) { return chain && info->chainsId == chain->id; });
    if (shop == Player().shopInfoList.end()) continue;
    const auto* staff = Player().StaffMap.Find((*shop)->shopId);
    const auto* owners = staff ? staff->Find(shopOwner) : nullptr;
    if (owners && !owners->empty()) return owners->front();
  }
  return 0;
}

void PopAdventureLevelUIForm::PlaceRole(const std::string& prefab, float x, bool isEnemy) {
  HOTFIX(this, prefab, x, isEnemy);
  constexpr std::int32_t beforeTheMap = 11;
  const auto figure = world.IsOpen() ? WorldWindow::AddFigure(*world.root, prefab, beforeTheMap) : nullptr;
  if (!figure) return;
  figure->SetLocalPosition({x, -1, 0});
  figure->Add<Control::RoleAventureControl>().SetRole(isEnemy);
  if (isEnemy) ++_currEnemyNum;
}

Engine::Routine PopAdventureLevelUIForm::GenerateEnemy() {
  HOTFIX_TASK(this);
  const auto passersBy = main_Chapter ? main_Chapter->Q_Pre : std::vector<std::string>{};
  for (const auto& prefab : passersBy) {
    PlaceRole(prefab, 5.7f, true);
    co_await Engine::Seconds(0.5);
  }
  if (_currEnemyNum == 0 && !_isRequestOver) EndStep();  // nobody looks as the table says
}

}  // namespace View
