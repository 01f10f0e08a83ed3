#pragma once
#include <memory>

#include "engine/core/Object.hpp"
#include "engine/reflect/Property.hpp"
#include "engine/scene/Node.hpp"

#include "game/model/IdMap.hpp"
#include "game/ui/MessageCenter.hpp"

namespace Engine {
class Lua;
}
namespace Model {
struct GuideData;
struct GuideGroupData;
}  // namespace Model

namespace Control {

/// The director of the tutorial. It begins a group of steps when its conditions hold, takes the player
/// through it, and tells the server when it is finished. Of the groups that take the player by the hand only
/// one runs at a time.
class GuideManager final : public Engine::Object {
 public:
  GuideManager();
  static Engine::Property<GuideManager&> Instance();
  /// A new director for the next login.
  static void ResetData();
  /// Arms what the player hasn't finished yet.
  void InitManager();
  /// Whether the player is taken by the hand. The map leaves taps to the tutorial meanwhile.
  bool CheckExecutingGuide() const;
  /// Whether its hand shows what to tap. Others wait meanwhile.
  bool IsPointing() const;
  /// After the screens that it was about are gone.
  void BeginAgain();
  /// Takes everything off the screen and forgets all groups.
  void Clear();

 private:
  using Group = std::shared_ptr<Model::GuideGroupData>;
  using Guide = std::shared_ptr<Model::GuideData>;

  /// A group whose task is done already counts as finished, or nothing that comes after it would ever begin.
  void TryBegin(const Group& guideGroup);
  bool CheckGuideGroup(const Model::GuideGroupData& guideGroup) const;
  /// Goes on after a step; without one the group begins.
  void DoGuideGroup(const Group& guideGroup, const Guide& guide);
  void DoNextStepGuide(const Group& guideGroup);
  /// Shows the step as soon as its form is in front.
  void WaitForForm(const Guide& guide);
  void StopWaiting(Model::GuideData& guide);
  void OnMsgForm(const Guide& guide);
  void ExecuteGuide(const Group& guideGroup, const Guide& guide);
  /// A hand on the step's target, and nothing else.
  void ShowHint(const Group& guideGroup, const Guide& guide);
  /// Whether it can't begin any more because the player's task has gone on.
  bool IsOutdated(const Model::GuideGroupData& guideGroup) const;
  void FinishGuideGroup(const Group& guideGroup);
  void ReportFinished(const Model::GuideGroupData& guideGroup);
  /// Whatever a step did to time and camera, the player goes on playing as before.
  static void RestoreScene();
  void OnMsgGuideFinish(const UIFW::Payload& kv);
  void OnMsgGuideGroupSkip(const UIFW::Payload& kv);

  Engine::Lua* _luaEnv = nullptr;
  Model::IdMap<Group> guideGroups;  // not finished at login
  Group currentData;
  Engine::Ref<Engine::Node> hint;     // the latest
  Model::IdMap<Guide> waitingGuides;  // for their forms, by group
};

}  // namespace Control
