#pragma once
#include <cstdint>
#include <string>
#include <vector>

namespace Model {
struct INPCSpawn;
struct NPCSpawnData;
}  // namespace Model

namespace Control {

/// When the rules by which visitors come begin to hold.
class NPCHelper {
 public:
  /// The rule's handler hears of everything that may change its conditions, and later no more.
  static void ReceiveNPCSpawnMsg(const Model::NPCSpawnData& data);
  static void RemoveNPCSpawnMsg(const Model::NPCSpawnData& data);
  /// The local messages after which a kind of condition may hold.
  static std::vector<std::string> GetMsgNPCSpawnCondition(std::int32_t condition);
  static bool CheckBeginNPCSpawn(const Model::NPCSpawnData& data);
  /// A kind of condition and what it asks for.
  static bool CheckNPCSpawnCondition(const std::vector<std::int32_t>& condition);
  static std::int32_t GetNextSpawnTime(const Model::INPCSpawn& data);

 private:
  static std::vector<std::string> MessagesOf(const Model::INPCSpawn& data);
};

}  // namespace Control
