#include "game/premises/buildings/BuildingArenaController.hpp"

#include <algorithm>
#include <iterator>

#include "engine/animation/Animator.hpp"
#include "engine/graphics/SpriteRenderer.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/script/Lua.hpp"

#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/kitchen/staff/ManageHelper.hpp"
#include "game/kitchen/staff/Posts.hpp"
#include "game/model/Player.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/ICard.hpp"
#include "game/restaurant/sim/WorldWindow.hpp"

namespace Control {

using Global::SysHelper;

void BuildingArenaController::StartArenaTween(const Engine::Ref<Engine::SpriteRenderer>& background) {
  HOTFIX(this, background);
  buildingMapBG = background;
  StopArenaTween();
  left = {leftPreparePos, leftEnterPos, leftExitPos, leftBattlePos, leftCenterPos, nullptr, "tri_run_2", {}};
  right = {rightPreparePos, rightEnterPos, rightExitPos, rightBattlePos,
           rightCenterPos,  nullptr,       "tri_run_3",  {}};
  EnterArena(left);
  EnterArena(right);
}

void BuildingArenaController::StopArenaTween() {
  HOTFIX(this);
  for (auto* side : {&left, &right}) {
    side->tween.Kill();
    if (side->role) side->role->Destroy();
    side->role = nullptr;
  }
}

void BuildingArenaController::Destroyed() {
  HOTFIX(this);
  StopArenaTween();
}

std::int32_t BuildingArenaController::NextRole() {
  HOTFIX_RETURN(std::int32_t, this);
  const auto work = ManageHelper::GetCardWorkMap();
  const auto isElsewhere = [this, &work](std::int32_t card) {
    const auto* post = work.Find(card);
    return card == lastRole || (post && *post == View::Post::inBuilding);
  };
  if (std::ranges::all_of(cardList, isElsewhere)) {
    cardList.clear();
    for (const auto& card : Model::Player().OwnedCards())
      cardList.insert(cardList.begin() + SysHelper::GetRandomNext(0, static_cast<int>(cardList.size()) + 1),
                      card.cardId);
  }
  if (cardList.empty()) return 0;
  auto next = std::ranges::find_if_not(cardList.rbegin(), cardList.rend(), isElsewhere);
  if (next == cardList.rend()) next = cardList.rbegin();  // there is nobody else
  lastRole = *next;
  cardList.erase(std::next(next).base());
  return lastRole;
}

Engine::Ref<Engine::Node> BuildingArenaController::CreateRole(std::int32_t cardId) {
  HOTFIX_RETURN(Engine::Ref<Engine::Node>, this, cardId);
  const auto card = Model::Row<Model::ICard>(cardId);
  const auto role =
      card ? WorldWindow::AddFigure(*GetNode().Parent(), card->prefab, buildingMapBG->sortingOrder + 1)
           : nullptr;
  if (!role) return nullptr;
  role->SetLocalScale(GetNode().LocalScale());  // as large as suits the map
  return role;
}

void BuildingArenaController::Jump(Side& side, Engine::Vec3 from, Engine::Vec3 to) {
  HOTFIX(this, side, from, to);
  const auto place = [role = side.role, from, to](float t) {
    if (role) role->SetWorldPosition(SysHelper::Parabola(from, to, TWEEN_HEGITH, t));
  };
  side.tween = Engine::Tween(*side.role).Count(0, 1, 0.5f, place).Ease(Engine::Ease::Linear);
}

void BuildingArenaController::EnterArena(Side& side) {
  HOTFIX(this, side);
  if (!buildingMapBG) return;  // the map goes away in this very frame
  side.role = CreateRole(NextRole());
  if (!side.role) return;
  side.role->SetWorldPosition(side.prepare->WorldPosition());
  if (const auto animator = side.role->Get<Engine::Animator>()) animator->SetTrigger(side.run);
  Jump(side, side.prepare->WorldPosition(), side.enter->WorldPosition());
  side.tween.OnDone([this, &side] { BattleArena(side); });
}

void BuildingArenaController::BattleArena(Side& side) {
  HOTFIX(this, side);
  const float away = side.battle->WorldPosition().x, centre = side.centre->WorldPosition().x,
              start = side.role->WorldPosition().x;
  side.tween = Engine::Tween(*side.role)
                   .MoveWorldX(away, 1)
                   .Ease(Engine::Ease::Linear)
                   .MoveWorldX(start, 1)
                   .Ease(Engine::Ease::Linear)
                   .MoveWorldX(centre, 0.25f)
                   .Ease(Engine::Ease::InBack)
                   .MoveWorldX(away, 0.5f)
                   .Ease(Engine::Ease::OutBack)
                   .MoveWorldX(centre, 0.25f)
                   .Ease(Engine::Ease::InBack)
                   .OnDone([this, &side] { ExitArena(side); });
}

void BuildingArenaController::ExitArena(Side& side) {
  HOTFIX(this, side);
  if (const auto animator = side.role->Get<Engine::Animator>()) animator->SetTrigger("injuryRotate_3");
  Jump(side, side.centre->WorldPosition(), side.exit->WorldPosition());
  side.tween.OnDone([this, &side] {
    if (side.role) side.role->Destroy();
    EnterArena(side);
  });
}

}  // namespace Control
