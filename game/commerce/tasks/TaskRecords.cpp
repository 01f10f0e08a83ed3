/*
 * Turns the server's task entries into records by joining each with its table rows, its judged
 * state and its rewards. Both builders use IsReached to tell a finished task from an unfinished
 * one, and Reward to turn a raw award list into an item. Daily starts from one entry, while
 * Achievements starts from the chains in SysDefine::achievementMap and looks for an entry for
 * each. Nothing is kept between calls, so records must be built again when the server's data
 * changes.
 */
#include "game/commerce/tasks/TaskRecords.hpp"

#include <algorithm>

#include "engine/core/Contains.hpp"
#include "engine/reflect/Hotfix.hpp"

#include "game/commerce/tasks/AchievementTaskData.hpp"
#include "game/commerce/tasks/DailyTaskData.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/model/ItemData.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IAchievementTask.hpp"
#include "game/model/rows/IDailyTask.hpp"
#include "game/model/rows/IFunction.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/model/rows/ITaskType.hpp"
#include "game/network/records/Commerce.hpp"

namespace Control {

using Model::AchievementTaskState;
using Model::DailyTaskState;
using Model::Row;

namespace {

/// Some kinds are finished by values that are small enough.
bool IsReached(std::int64_t value, std::int64_t wanted, const std::shared_ptr<Model::ITaskType>& type) {
  // The factor turns the comparison round when it is negative. With -1 and wanted 5, a value of 3
  // passes since -3 >= -5, and 8 fails since -8 < -5. Without a type row, larger values count as
  // better.
  const std::int64_t compare = type ? type->compare : 1;
  // Zero is ruled out first. With a negative factor it would otherwise pass: for wanted 5, 0 >= -5
  // holds.
  return value != 0 && value * compare >= wanted * compare;
}

std::shared_ptr<Model::ItemData> Reward(const std::vector<std::int64_t>& award) {
  // A usable award has the item's id first and its amount second; a shorter list gives no reward
  // instead of reading past its end.
  if (award.size() < 2) return nullptr;
  return std::make_shared<Model::ItemData>(Row<Model::IItem>(static_cast<std::int32_t>(award[0])), award[1]);
}

}  // namespace

std::shared_ptr<Model::DailyTaskData> TaskRecords::Daily(const Network::PB_TASK_TaskData& entry,
                                                         const std::vector<std::int32_t>& claimed) {
  HOTFIX_RETURN(std::shared_ptr<Model::DailyTaskData>, entry, claimed);
  const auto row = Row<Model::IDailyTask>(entry.Id);
  if (!row || row->level.size() < 2) return nullptr;
  const auto task = std::make_shared<Model::DailyTaskData>();
  task->staticData = row;
  task->value = entry.Value;
  task->taskType = Row<Model::ITaskType>(row->judge);
  task->func = Row<Model::IFunction>(row->function_id);
  task->reward = Reward(row->award);
  // The claimed list is asked first, so a paid task stays Received whatever value the entry still
  // carries.
  task->state = Engine::Contains(claimed, row->id)                       ? DailyTaskState::Received
                : IsReached(entry.Value, row->condition, task->taskType) ? DailyTaskState::ToReceive
                                                                         : DailyTaskState::NotComplete;
  return task;
}

std::vector<std::shared_ptr<Model::AchievementTaskData>> TaskRecords::Achievements(
    const std::vector<Network::PB_TASK_TaskData>& entries) {
  HOTFIX_RETURN(std::vector<std::shared_ptr<Model::AchievementTaskData>>, entries);
  std::vector<std::shared_ptr<Model::AchievementTaskData>> tasks;
  for (const auto& [group, rows] : Global::SysDefine::achievementMap) {
    // The first entry of a group decides; further ones of the same group, and groups outside the
    // map, are ignored.
    const auto entry = std::ranges::find(entries, group, &Network::PB_TASK_TaskData::GroupId);
    const bool isOver = entry == entries.end();
    // A finished chain shows its last row, so each list in the map needs at least one.
    const auto row = isOver ? rows.back() : Row<Model::IAchievementTask>(entry->Id);
    if (!row) continue;
    const auto task = std::make_shared<Model::AchievementTaskData>();
    task->staticData = row;
    // A finished chain has no entry to read a value from, so it takes the wanted one and shows as
    // full.
    task->value = isOver ? row->condition : entry->Value;
    task->taskType = Row<Model::ITaskType>(row->judge);
    task->func = Row<Model::IFunction>(row->function_id);
    task->state = isOver ? AchievementTaskState::Received
                  : IsReached(task->value, row->condition, task->taskType)
                      ? AchievementTaskState::ToReceive
                      : AchievementTaskState::NotComplete;
    // An award that is too short still adds an empty place, which keeps the rewards in step with
    // the row's awards.
    for (const auto& award : row->award) task->rewards.push_back(Reward(award));
    tasks.push_back(task);
  }
  return tasks;
}

}  // namespace Control
