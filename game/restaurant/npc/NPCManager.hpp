#pragma once
#include <cstdint>
#include <memory>
#include <vector>

#include "engine/scene/Component.hpp"

#include "game/ui/KeyValuesUpdate.hpp"

namespace Model {
struct INPCSpawn;
struct NPCSpawnData;
}  // namespace Model

namespace Control {

/// Sends visitors who aren't guests to the player's restaurants from time to time: a thief, a rich man, a
/// mess on the floor.
class NPCManager : public Engine::Component {
 public:
  void InitManager();

 protected:
  void Wake() override;
  void Update() override;
  void Destroyed() override;

 private:
  void DropRules();
  void AddRule(const std::shared_ptr<Model::INPCSpawn>& row);
  /// Begins with a rule once its conditions hold.
  void Enrol(const std::shared_ptr<Model::NPCSpawnData>& data);
  void DoSpawn(Model::NPCSpawnData& data);
  void OnMsgDestoryNPC(UIFW::Payload kv);

  std::vector<std::shared_ptr<Model::NPCSpawnData>> allList;
  std::vector<std::shared_ptr<Model::NPCSpawnData>> spawnList;  // those whose conditions hold
  bool isInit = false;
  std::int32_t lastTime = 0;
};

}  // namespace Control
