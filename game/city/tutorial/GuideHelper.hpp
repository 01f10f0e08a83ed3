#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "engine/core/Delegate.hpp"
#include "engine/core/Ref.hpp"
#include "engine/reflect/OrNone.hpp"

namespace Engine {
class Lua;
class Node;
}  // namespace Engine
namespace Model {
struct GuideData;
struct GuideGroupData;
struct IGuideGroup;
struct IMisc_conf;
}  // namespace Model

namespace Control {

class GuideEventTrigger;

/// What the tutorial is made of: when its groups of steps begin, what their steps wait for and point at.
/// Other features ask it whether something has been taught.
class GuideHelper {
 public:
  using Keys = std::vector<std::string>;  // of local messages

  /// Whether the player has finished every group that a setting lists.
  static bool CheckGuideCompleted(const Engine::OrNone<std::shared_ptr<Model::IMisc_conf>>& guideGroups);

  // Groups.

  static bool CheckBeginGuideGroup(Engine::Lua& lua, const Model::IGuideGroup& group);
  /// A condition is its kind and what that is about.
  static bool CheckBeginCondition(Engine::Lua& lua, const std::vector<std::int32_t>& condition);
  /// Whether it can never hold again, for the main task has gone on.
  static bool IsPast(const std::vector<std::int32_t>& condition);
  /// What may change a condition of that kind.
  static Keys GetMsgByGuideGroupBeginType(std::int32_t type);
  static void ReceiveGuideGroupMsg(const Model::GuideGroupData& group);
  static void RemoveGuideGroupMsg(const Model::GuideGroupData& group);
  /// Whether the group has no step left.
  static bool CheckFinishGuideGroup(const Model::GuideGroupData& group);

  // Steps. None is made when its row is missing.

  static Engine::OrNone<std::shared_ptr<Model::GuideData>> CreateNextGuideData(
      Engine::Lua& lua, const std::shared_ptr<Model::GuideGroupData>& group);
  static void ReceiveGuideMsg(const Model::GuideData& guide);
  static void RemoveGuideMsg(const Model::GuideData& guide);
  static Keys GetMsgByGuideStartType(std::int32_t type);
  static void ReceiveGuideStartMsg(const Model::GuideData& guide);
  static void RemoveGuideStartMsg(const Model::GuideData& guide);
  static Keys GetMsgByGuideEndType(std::int32_t type);
  static void ReceiveGuideEndMsg(const Model::GuideData& guide);
  static void RemoveGuideEndMsg(const Model::GuideData& guide);

  // Targets.

  /// The object at a path within a loaded form: names between bars, ":2" for the third child, or "Row[Dot]"
  /// for the first row that shows its dot. None if there isn't one.
  static Engine::Ref<Engine::Node> FindGuideTarget(const std::string& form, const std::string& path);
  static void AddGuideClickCallback(GuideEventTrigger& trigger, const Engine::Delegate<void()>& callback);
  static void RemoveGuideClickCallback(GuideEventTrigger& trigger, const Engine::Delegate<void()>& callback);
};

}  // namespace Control
