#include "game/restaurant/npc/NPCHelper.hpp"

#include <algorithm>

#include "engine/core/Contains.hpp"
#include "engine/reflect/Hotfix.hpp"

#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/MainTaskData.hpp"
#include "game/model/PlayerKernalData.hpp"
#include "game/model/rows/IMainTask.hpp"
#include "game/model/rows/INPCSpawn.hpp"
#include "game/restaurant/npc/NPCSpawnCondition.hpp"
#include "game/restaurant/npc/NPCSpawnData.hpp"

namespace Control {

using Global::SysDefine;
using Model::NPCSpawnCondition;
using Model::PlayerKernalData;
using UIFW::MessageCenter;

std::vector<std::string> NPCHelper::MessagesOf(const Model::INPCSpawn& data) {
  HOTFIX_RETURN(std::vector<std::string>, data);
  std::vector<std::string> messages;
  for (const auto& condition : data.condition)
    for (const auto& message : GetMsgNPCSpawnCondition(condition.at(0)))
      if (!Engine::Contains(messages, message)) messages.push_back(message);
  return messages;
}

void NPCHelper::ReceiveNPCSpawnMsg(const Model::NPCSpawnData& data) {
  HOTFIX(data);
  for (const auto& message : MessagesOf(*data.staticData))
    MessageCenter::AddMsgListener(message, data.handle);
}

void NPCHelper::RemoveNPCSpawnMsg(const Model::NPCSpawnData& data) {
  HOTFIX(data);
  for (const auto& message : MessagesOf(*data.staticData))
    MessageCenter::RemoveMsgListener(message, data.handle);
}

std::vector<std::string> NPCHelper::GetMsgNPCSpawnCondition(std::int32_t condition) {
  HOTFIX_RETURN(std::vector<std::string>, condition);
  switch (static_cast<NPCSpawnCondition>(condition)) {
    case NPCSpawnCondition::FinishGuideGroup:
      return {SysDefine::MSG_GUIDE_GROUP_FINISH};
    case NPCSpawnCondition::FinishMainTask:
      return {SysDefine::MSG_GET_MAIN_TASK};
    case NPCSpawnCondition::Level:
      return {SysDefine::MSG_UPGRADE_LEVEL};
  }
  return {};
}

bool NPCHelper::CheckBeginNPCSpawn(const Model::NPCSpawnData& data) {
  HOTFIX_RETURN(bool, data);
  return std::ranges::all_of(data.staticData->condition, &NPCHelper::CheckNPCSpawnCondition);
}

bool NPCHelper::CheckNPCSpawnCondition(const std::vector<std::int32_t>& condition) {
  HOTFIX_RETURN(bool, condition);
  const auto& player = PlayerKernalData::GetInstance();
  const std::int32_t key = condition.at(1);
  switch (static_cast<NPCSpawnCondition>(condition[0])) {
    case NPCSpawnCondition::FinishGuideGroup:
      return player.GuideGroupMap.contains(key);
    case NPCSpawnCondition::FinishMainTask:
      return !player.MainTask || player.MainTask->staticData->id >= key;
    case NPCSpawnCondition::Level:
      return player.Level >= key;
  }
  return true;
}

std::int32_t NPCHelper::GetNextSpawnTime(const Model::INPCSpawn& data) {
  HOTFIX_RETURN(std::int32_t, data);
  return PlayerKernalData::GetInstance().Timestamp() +
         Global::SysHelper::GetRandomNext(data.time.at(0), data.time.at(1));
}

}  // namespace Control
