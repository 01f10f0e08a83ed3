#include "game/restaurant/sim/AIController.hpp"

#include <algorithm>
#include <array>
#include <cmath>
#include <utility>

#include "engine/animation/Animator.hpp"
#include "engine/animation/Tween.hpp"
#include "engine/core/Clock.hpp"
#include "engine/graphics/SpriteRenderer.hpp"
#include "engine/reflect/Hotfix.hpp"

#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/rows/ICard.hpp"
#include "game/model/rows/IMisc_conf.hpp"
#include "game/restaurant/sim/AI_Helper.hpp"
#include "game/restaurant/sim/AStarHelper.hpp"
#include "game/restaurant/sim/MapNode.hpp"
#include "game/restaurant/sim/NPCDialogue.hpp"
#include "game/restaurant/sim/ShopData.hpp"
#include "game/ui/UI_Define.hpp"

namespace Control {

using Global::SysDefine;
using Model::AIDirection;
using Model::AnimState;

void AIController::Init(std::shared_ptr<Model::AIDataBase> _dataBase, std::shared_ptr<AIMessage> _message) {
  HOTFIX(this, _dataBase, _message);
  dataBase = std::move(_dataBase);
  message = std::move(_message);
  stateHandle = std::make_shared<StateHandle>();
  StandOn(ConvertMapNode(dataBase->bornPos));
  animator = GetNode().Get<Engine::Animator>();
  sprite = GetNode().Get<Engine::SpriteRenderer>();
  dataBase->direction = AIDirection::Down;
}

void AIController::Update() {
  HOTFIX(this);
  if (!stateHandle) return;
  // Between the new room and the director's word, nobody knows where he stands.
  if (dataBase->currentMapNode && !dataBase->currentMapNode->gameObject) return;
  stateHandle->UpdateState(Engine::Clock::Shared().GameStep());
}

void AIController::Destroyed() {
  HOTFIX(this);
  if (stateHandle) stateHandle->SetNextState(nullptr);
  if (dialogue) dialogue->GetNode().Destroy();  // some say something as they leave a state
}

void AIController::Dismiss(float fadeTime) {
  HOTFIX(this, fadeTime);
  stateHandle->SetNextState(nullptr);
  stateHandle->state = nullptr;
  if (fadeTime <= 0 || !sprite) return GetNode().Destroy();
  GetNode().tag.clear();  // taps find nobody
  if (dialogue) dialogue->GetNode().Destroy();
  Engine::Tween(*this).Fade(0, fadeTime).OnDone([this] { GetNode().Destroy(); });
}

// Walking.

void AIController::Move(float dt, std::int32_t speed) {
  HOTFIX(this, dt, speed);
  const auto& next = *dataBase->nextMapNode;
  auto place = GetNode().WorldPosition();
  const auto target = next.gameObject->WorldPosition();
  const Engine::Vec2 way{target.x - place.x, target.y - place.y};
  const float distance = std::hypot(way.x, way.y);
  if (distance > 0) {
    const float part = std::min(static_cast<float>(speed) * dt / distance, 1.0f);
    place.x += way.x * part;
    place.y += way.y * part;
    GetNode().SetWorldPosition(place);
  }
  // At 2 units a second feet and floor keep together.
  if (animator) animator->speed = 0.3f + 0.35f * static_cast<float>(speed);
  const auto heading = AI_Helper::GetDirection(*dataBase->currentMapNode, next);
  const auto shown = GetMoveAnim(heading);
  if (shown == dataBase->animState) return;
  PlayAnim(shown);
  dataBase->direction = heading;
}

void AIController::ResetPath() {
  HOTFIX(this);
  dataBase->path.clear();
  dataBase->currentPathIndex = 0;
  dataBase->nextMapNode = nullptr;
}

void AIController::WalkTo(const Nodes& targets) {
  HOTFIX(this, targets);
  ResetPath();
  dataBase->path = AStarHelper::FindPath(Shop().allMapNode, dataBase->currentMapNode, targets);
  dataBase->path.insert(dataBase->path.begin(), dataBase->currentMapNode);
}

void AIController::StandOn(const std::shared_ptr<Model::MapNode>& node) {
  HOTFIX(this, node);
  ResetPath();
  dataBase->currentMapNode = node;
  GetNode().SetWorldPosition(node->gameObject->WorldPosition());
}

Model::ShopData& AIController::Shop() const {
  HOTFIX_RETURN(Model::ShopData&, this);
  return *SysDefine::dicShops.at(dataBase->shopId);
}

std::shared_ptr<Model::MapNode> AIController::ConvertMapNode(const std::string& mapNodeStr) const {
  HOTFIX_RETURN(std::shared_ptr<Model::MapNode>, this, mapNodeStr);
  return Shop().dicMapNode.at(mapNodeStr);
}

AIController::Nodes AIController::ConvertMapNode(const std::vector<std::string>& mapNodeStrList) const {
  HOTFIX_RETURN(Nodes, this, mapNodeStrList);
  Nodes nodes;
  for (const auto& place : mapNodeStrList) nodes.push_back(ConvertMapNode(place));
  return nodes;
}

// What is seen and heard of it.

void AIController::PlayAnim(AnimState animation) {
  HOTFIX(this, animation);
  static constexpr std::array<const char*, 22> triggers{
      nullptr,          "tri_idle_4",     "tri_idle_1",      "tri_idle_2",      "tri_idle_3", "tri_run_4",
      "tri_run_2",      "tri_run_3",      "tri_run_1",       "tri_sit_2",       "tri_sit_4",  "tri_sit_1",
      "tri_sit_3",      nullptr,          "tri_idle1_blink", "tri_idle2_blink", nullptr,      nullptr,
      "tri_sit4_blink", "tri_sit1_blink", nullptr,           "death_1"};
  if (animation == AnimState::None) return;
  const char* trigger = triggers.at(static_cast<std::size_t>(animation));
  if (trigger && animator) animator->SetTrigger(trigger);
  dataBase->animState = animation;
}

AnimState AIController::GetMoveAnim(AIDirection direction) const {
  HOTFIX_RETURN(AnimState, this, direction);
  switch (direction) {
    case AIDirection::Up:
      return AnimState::MoveUp;
    case AIDirection::Down:
      return AnimState::MoveDown;
    case AIDirection::Left:
      return AnimState::MoveLeft;
    case AIDirection::Right:
      return AnimState::MoveRight;
  }
  return AnimState::None;
}

AnimState AIController::GetIdleAnim(AIDirection direction) const {
  HOTFIX_RETURN(AnimState, this, direction);
  switch (direction) {
    case AIDirection::Up:
      return AnimState::IdleUp;
    case AIDirection::Down:
      return AnimState::IdleDown;
    case AIDirection::Left:
      return AnimState::IdleLeft;
    case AIDirection::Right:
      return AnimState::IdleRight;
  }
  return AnimState::None;
}

AnimState AIController::GetSitAnim(std::int32_t sitDir) const {
  HOTFIX_RETURN(AnimState, this, sitDir);
  switch (sitDir) {
    case 1:
      return AnimState::SitLeft;
    case 2:
      return AnimState::SitUp;
    case 3:
      return AnimState::SitRight;
    case 4:
      return AnimState::SitDown;
    default:
      return AnimState::None;
  }
}

AnimState AIController::GetBlinkAnim(AIDirection direction) const {
  HOTFIX_RETURN(AnimState, this, direction);
  if (direction == AIDirection::Down) return AnimState::BlinkDown;
  return direction == AIDirection::Left ? AnimState::BlinkLeft : AnimState::None;
}

AnimState AIController::GetSitBlinkAnim(AIDirection direction) const {
  HOTFIX_RETURN(AnimState, this, direction);
  if (direction == AIDirection::Down) return AnimState::SitBlinkDown;
  return direction == AIDirection::Left ? AnimState::SitBlinkLeft : AnimState::None;
}

std::int32_t AIController::GetBlinkTime() const {
  HOTFIX_RETURN(std::int32_t, this);
  const auto& range = SysDefine::blinkTime->value;
  return Global::SysHelper::GetRandomNext(range.at(0), range.at(1));
}

void AIController::TickBlink(float& blinkTimer, float dt, AnimState blink) {
  HOTFIX(this, blinkTimer, dt, blink);
  blinkTimer -= dt;
  if (blinkTimer > 0) return;
  blinkTimer = static_cast<float>(GetBlinkTime());
  PlayAnim(blink);
}

std::string AIController::GetStandbyLine(const Model::ICard& card, std::size_t post) {
  HOTFIX_RETURN(std::string, card, post);
  const auto& lines = card.standby_dia;
  return post < lines.size() && !lines[post].empty() ? lines[post][0] : "";
}

void AIController::ShowDialogue(const std::string& content) {
  HOTFIX(this, content);
  if (!IsShown()) return;  // gone already; its last state is only being left
  if (!dialogue) {
    const auto bubble = NpcStatus::CreateStatus("AI_Dialogue", UIFW::UI_Define::AI_DialogueRoot);
    if (!bubble) return;
    dialogue = bubble->Add<NPCDialogue>();
    dialogue->SetStatus(GetNode(), 0, 80, {});
    bubble->SetActive(false);
  }
  if (content.empty()) return;
  dialogue->ShowDialogue(content);
  lastSpoke = Engine::Clock::Shared().Game();
}

void AIController::TickTalk(float& timer, float dt, const Model::ICard& card, const std::string& content) {
  HOTFIX(this, timer, dt, card, content);
  timer -= dt;
  if (timer > 0) return;
  if (IsOtherSpeakingNearby()) {
    timer = 1;
    return;
  }
  timer = static_cast<float>(card.interval);
  ShowDialogue(content);
}

bool AIController::IsOtherSpeakingNearby() const {
  HOTFIX_RETURN(bool, this);
  constexpr float near = 3;  // about as wide as a bubble
  const auto* people = GetNode().Parent();
  const auto own = GetNode().WorldPosition();
  for (int i = 0; people && i < people->ChildCount(); ++i) {
    const auto other = people->Child(i).Get<AIController>();
    if (!other || other == this || !other->IsSpeaking()) continue;
    const auto place = other->GetNode().WorldPosition();
    if (std::hypot(place.x - own.x, place.y - own.y) < near) return true;
  }
  return false;
}

bool AIController::IsSpeaking() const {
  HOTFIX_RETURN(bool, this);
  return dialogue && dialogue->GetNode().IsActiveSelf();
}

}  // namespace Control
