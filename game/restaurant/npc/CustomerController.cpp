/*
 * The Set...State methods prepare what the next state will read, such as a route, a node or a
 * direction, and then hand that state to stateHandle. What the group shares, such as whether it is
 * coming in and its answer to a tap, lives in the leader's record, so members reach it through
 * data()->leader. Two tweens run beside the states: fade changes the sprite's opacity, and steps
 * moves a customer who has just been put somewhere else. While steps runs, the normal update is
 * held back.
 */
#include "game/restaurant/npc/CustomerController.hpp"

#include <algorithm>
#include <utility>

#include "engine/graphics/SpriteRenderer.hpp"
#include "engine/picking/BoxCollider.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Node.hpp"

#include "game/model/rows/ICustomer.hpp"
#include "game/model/rows/IFurniture.hpp"
#include "game/model/rows/IMap.hpp"
#include "game/restaurant/npc/CustomerData.hpp"
#include "game/restaurant/npc/CustomerStates.hpp"
#include "game/restaurant/sim/AI_Helper.hpp"
#include "game/restaurant/sim/FurnitureData.hpp"
#include "game/restaurant/sim/MapNode.hpp"
#include "game/restaurant/sim/ShopData.hpp"

namespace Control {

Model::CustomerData* CustomerController::data() const {
  HOTFIX_RETURN(Model::CustomerData*, this);
  return Model::RecordAs<Model::CustomerData>(dataBase.get());
}

void CustomerController::Init(std::shared_ptr<Model::AIDataBase> _data, std::shared_ptr<AIMessage> _message) {
  HOTFIX(this, _data, _message);
  AIController::Init(std::move(_data), std::move(_message));
  GetNode().Add<Engine::BoxCollider>();
}

// Skipping the base update also stops the timers that states count down in UpdateState, so nothing
// runs out during the short walk.
void CustomerController::Update() {
  HOTFIX(this);
  if (!steps) AIController::Update();
}

// On the way.

void CustomerController::SetPatrolState(const std::vector<std::string>& mapPosList) {
  HOTFIX(this, mapPosList);
  WalkTo(ConvertMapNode(mapPosList));
  stateHandle->SetNextState(std::make_shared<CustomerPatrol>(*this));
}

// Without a sprite there is nothing to fade. Otherwise the alpha drops to 0 first, so that the
// half-second fade starts from invisible.
void CustomerController::Emerge() {
  HOTFIX(this);
  const auto figure = GetNode().Get<Engine::SpriteRenderer>();
  if (!figure) return;
  figure->color.a = 0;
  fade = Engine::Tween(*this).Fade(1, 0.5f);
}

// Progress is read from the leader's path, so members judge by the same point on the way. With a
// path of 10 nodes, indices 0 to 6 return early and the fade starts at index 7. A fade that is
// still held, or a group that is already coming in, also returns early.
void CustomerController::VanishAtEnd() {
  HOTFIX(this);
  constexpr std::size_t steps = 3;
  const auto& way = *data()->leader->dataBase;
  if (fade || !CheckConsume() || static_cast<std::size_t>(way.currentPathIndex) + steps < way.path.size())
    return;
  if (GetNode().Get<Engine::SpriteRenderer>()) fade = Engine::Tween(*this).Fade(0, 0.7f).Keep();
}

void CustomerController::StayVisible() {
  HOTFIX(this);
  // The tween has to go first, or it would keep writing over the alpha set below.
  fade.Kill();
  if (const auto figure = GetNode().Get<Engine::SpriteRenderer>()) figure->color.a = 1;
}

void CustomerController::SetConsumeState() {
  HOTFIX(this);
  WalkTo({ConvertMapNode(Shop().map->gate_pos.at(0))});
  stateHandle->SetNextState(std::make_shared<CustomerConsume>(*this));
}

void CustomerController::SetLineUpState(const std::shared_ptr<Model::MapNode>& node) {
  HOTFIX(this, node);
  WalkTo({node});
  stateHandle->SetNextState(std::make_shared<CustomerLineUp>(*this));
}

void CustomerController::SetDequeueState(const std::shared_ptr<Model::MapNode>& node) {
  HOTFIX(this, node);
  WalkTo({node});
  stateHandle->SetNextState(std::make_shared<CustomerDequeue>(*this));
}

void CustomerController::SetToFurnitureState(const std::string& furniturePos) {
  HOTFIX(this, furniturePos);
  WalkTo({ConvertMapNode(furniturePos)});
  stateHandle->SetNextState(std::make_shared<CustomerToFurniture>(*this));
}

void CustomerController::SetCheckoutState() {
  HOTFIX(this);
  WalkTo(ConvertMapNode(Shop().map->check_out));
  stateHandle->SetNextState(std::make_shared<CustomerCheckout>(*this));
}

void CustomerController::SetLeaveState(const std::vector<std::string>& mapPosList) {
  HOTFIX(this, mapPosList);
  WalkTo(ConvertMapNode(mapPosList));
  stateHandle->SetNextState(std::make_shared<CustomerLeave>(*this));
}

void CustomerController::SetFollowState(const Nodes& path) {
  HOTFIX(this, path);
  Nodes way = path;  // it may be the very path that is reset
  ResetPath();
  dataBase->path = std::move(way);
  stateHandle->SetNextState(std::make_shared<CustomerFollow>(*this));
}

// In one place.

void CustomerController::SetIdleState(const std::shared_ptr<Model::MapNode>& node) {
  HOTFIX(this, node);
  StandOn(node);
  stateHandle->SetNextState(std::make_shared<CustomerIdle>(*this));
}

void CustomerController::SetIdleState(Model::AIDirection direction) {
  HOTFIX(this, direction);
  ResetPath();
  // CustomerIdle picks its animation from the recorded direction, so this must be stored before
  // the state is set.
  dataBase->direction = direction;
  stateHandle->SetNextState(std::make_shared<CustomerIdle>(*this));
}

void CustomerController::SetIdleState() {
  HOTFIX(this);
  SetIdleState(dataBase->direction);
}

// The old node and position are taken before the seat replaces them. ComeFrom goes last because it
// reads the seated position and pose as its goal, then walks the customer there from the old
// place. The table and sitIndex must be set beforehand.
void CustomerController::SetSitState() {
  HOTFIX(this);
  ResetPath();
  const auto before = dataBase->currentMapNode;
  const Engine::Vec3 place = GetNode().LocalPosition();
  const auto& seats = data()->furniture->staticData->sit;
  dataBase->currentMapNode = ConvertMapNode(seats.at(static_cast<std::size_t>(data()->sitIndex)));
  stateHandle->SetNextState(std::make_shared<CustomerSit>(*this));
  ComeFrom(*before, place);
}

void CustomerController::SetOrderState() {
  HOTFIX(this);
  ResetPath();
  stateHandle->SetNextState(std::make_shared<CustomerOrder>(*this));
}

void CustomerController::SetHaveMealState() {
  HOTFIX(this);
  stateHandle->SetNextState(std::make_shared<CustomerHaveMeal>(*this));
}

// Both old values are read before StandOn changes them; ComeFrom needs them as its starting point.
void CustomerController::SetMapPos(const std::shared_ptr<Model::MapNode>& node) {
  HOTFIX(this, node);
  const auto before = dataBase->currentMapNode;
  const Engine::Vec3 place = GetNode().LocalPosition();
  StandOn(node);
  ComeFrom(*before, place);
}

// Walks in at most two straight legs that meet at a corner node. From (2,5) to (4,3) the corner is
// (2,3), or (4,5) if (2,3) is not empty. The customer must already stand at the goal when this is
// called, since the final position and pose are read from the node and the record.
void CustomerController::ComeFrom(const Model::MapNode& node, Engine::Vec3 place) {
  HOTFIX(this, node, place);
  constexpr float seconds = 0.2f;  // for each side of the table
  steps.Kill();
  if (!node.gameObject) return;  // that was in the room before this one
  const auto& end = *dataBase->currentMapNode;
  const auto& grid = Shop().allMapNode;
  const auto at = [&](std::int32_t x, std::int32_t y) {
    return grid.at(static_cast<std::size_t>(x)).at(static_cast<std::size_t>(y));
  };
  auto corner = at(node.x, end.y);
  if (corner->status != Model::MapStatus::Empty) corner = at(end.x, node.y);
  // Keeps the customer's offset: the turning point lies as far from the corner as the old place
  // lay from its node.
  const auto turn = place + corner->gameObject->WorldPosition() - node.gameObject->WorldPosition();
  const auto there = GetNode().LocalPosition();
  const auto pose = dataBase->animState;
  // Seats lie deeper than whoever stands.
  GetNode().SetLocalPosition({place.x, place.y, std::min(place.z, there.z)});
  steps = Engine::Tween(*this);
  const auto walk = [&](const Model::MapNode& from, const Model::MapNode& to, Engine::Vec2 target) {
    // A move along one row or column needs a single leg. From (2,5) to (2,3) the corner is one of
    // the two ends, so the leg between equal nodes is dropped here. The test compares addresses,
    // which works because nodes come from the shared grid.
    if (&from == &to) return;
    const auto pace = GetMoveAnim(AI_Helper::GetDirection(from, to));
    steps.Then([this, pace] { PlayAnim(pace); }).Move(target, seconds);
  };
  walk(node, *corner, turn.XY());
  walk(*corner, end, there.XY());
  // Move only takes x and y, so the last step restores the full position with its depth, and the
  // pose that the walking animation replaced.
  steps.Then([this, there, pose] {
    GetNode().SetLocalPosition(there);
    PlayAnim(pose);
  });
}

// The group.

std::string CustomerController::GetLine(Model::CustomerTalk talk) const {
  HOTFIX_RETURN(std::string, this, talk);
  const auto& lines = data()->customer->status_result;
  const auto occasion = static_cast<std::size_t>(talk);
  // Only the first line of an occasion is used. An occasion beyond the list, or one without lines,
  // gives an empty string.
  return occasion < lines.size() && !lines[occasion].empty() ? lines[occasion][0] : "";
}

// The text comes from the leader's record, which the leader's states fill on entry and clear on
// exit.
void CustomerController::ShowCustomerDialogue() {
  HOTFIX(this);
  ShowCustomerDialogue(data()->leader->data()->FailContent);
}

void CustomerController::ShowCustomerDialogue(const std::string& content) {
  HOTFIX(this, content);
  data()->leader->ShowDialogue(content);
}

// True until SetToConsume marks the leader's record, after which the whole group gets false.
bool CustomerController::CheckConsume() const {
  HOTFIX_RETURN(bool, this);
  return !data()->leader->data()->isConsume;
}

void CustomerController::SetToConsume() {
  HOTFIX(this);
  data()->leader->data()->isConsume = true;
}

void CustomerController::ShowModel(bool show) {
  HOTFIX(this, show);
  // Only the sprite is switched, so the node and its state keep running.
  sprite->SetEnabled(show);
}

bool CustomerController::IsShowModel() const {
  HOTFIX_RETURN(bool, this);
  return sprite->IsEnabled();
}

}  // namespace Control
