#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "engine/scene/Component.hpp"

#include "game/restaurant/sim/AIDataBase.hpp"
#include "game/restaurant/sim/AIDirection.hpp"
#include "game/restaurant/sim/AIMessage.hpp"
#include "game/restaurant/sim/AnimState.hpp"
#include "game/restaurant/sim/StateHandle.hpp"

namespace Engine {
class Animator;
class SpriteRenderer;
}  // namespace Engine
namespace Model {
struct ICard;
class MapNode;
struct ShopData;
}  // namespace Model

namespace Control {

class NPCDialogue;

/// Somebody or something that acts in a restaurant. The director makes it, calls Init at once, and then sets
/// each of its states.
class AIController : public Engine::Component {
 public:
  using Nodes = std::vector<std::shared_ptr<Model::MapNode>>;

  std::shared_ptr<Model::AIDataBase> dataBase;
  Engine::Ref<Engine::Animator> animator;
  std::shared_ptr<AIMessage> message;
  std::shared_ptr<StateHandle> stateHandle;
  Engine::Ref<Engine::SpriteRenderer> sprite;
  Engine::Ref<NPCDialogue> dialogue;
  double lastSpoke = 0;  // game time

  virtual void Init(std::shared_ptr<Model::AIDataBase> _dataBase, std::shared_ptr<AIMessage> _message);

  /// Takes it out of the restaurant. Its state ends at once, so that it hears nothing any more;
  /// only its figure may be seen for a moment longer.
  void Dismiss(float fadeTime = 0);

  /// One step towards the next node of the path, and never beyond it.
  void Move(float dt, std::int32_t speed);
  /// Says a line. An empty one only makes sure that there is a bubble.
  void ShowDialogue(const std::string& content);
  bool IsSpeaking() const;
  /// Counts down to the next line of somebody who waits, and says it when nobody close by is speaking.
  void TickTalk(float& timer, float dt, const Model::ICard& card, const std::string& content);

  /// What a partner says while waiting at a post: 0 cashier, 1 cook, 2 waiter, 3 promoter.
  static std::string GetStandbyLine(const Model::ICard& card, std::size_t post);

  void PlayAnim(Model::AnimState animation);
  Model::AnimState GetMoveAnim(Model::AIDirection direction) const;
  Model::AnimState GetIdleAnim(Model::AIDirection direction) const;
  /// By the way that a seat looks: 1 left, 2 up, 3 right, 4 down.
  Model::AnimState GetSitAnim(std::int32_t sitDir) const;
  /// Only who looks down or left is seen to blink.
  Model::AnimState GetBlinkAnim(Model::AIDirection direction) const;
  Model::AnimState GetSitBlinkAnim(Model::AIDirection direction) const;
  /// Seconds until the next time.
  std::int32_t GetBlinkTime() const;
  /// Counts down to the next time, and then blinks.
  void TickBlink(float& blinkTimer, float dt, Model::AnimState blink);

 protected:
  bool IsOtherSpeakingNearby() const;
  void Update() override;
  void Destroyed() override;

  void ResetPath();
  /// The path begins where it stands and goes through the targets.
  void WalkTo(const Nodes& targets);
  /// Stands there at once, without a path.
  void StandOn(const std::shared_ptr<Model::MapNode>& node);
  std::shared_ptr<Model::MapNode> ConvertMapNode(const std::string& mapNodeStr) const;
  Nodes ConvertMapNode(const std::vector<std::string>& mapNodeStrList) const;
  Model::ShopData& Shop() const;
};

}  // namespace Control
