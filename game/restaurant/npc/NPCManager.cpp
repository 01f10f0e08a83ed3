#include "game/restaurant/npc/NPCManager.hpp"

#include <algorithm>

#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Scene.hpp"
#include "engine/script/Lua.hpp"

#include "game/foundation/LuaHelper.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/PlayerKernalData.hpp"
#include "game/model/rows/INPC.hpp"
#include "game/model/rows/INPCSpawn.hpp"
#include "game/model/rows/IRole_grow.hpp"
#include "game/premises/shops/ShopInfoData.hpp"
#include "game/restaurant/npc/NPCData.hpp"
#include "game/restaurant/npc/NPCHelper.hpp"
#include "game/restaurant/npc/NPCSpawnData.hpp"
#include "game/restaurant/sim/ShopData.hpp"
#include "game/ui/MessageCenter.hpp"

namespace Control {

using Global::SysDefine;
using Global::SysHelper;
using Model::NPCSpawnData;
using Model::PlayerKernalData;
using UIFW::MessageCenter;

void NPCManager::Wake() {
  HOTFIX(this);
  MessageCenter::AddMsgListener(SysDefine::MSG_DESTORY_NPC, {this, &NPCManager::OnMsgDestoryNPC});
}

void NPCManager::Destroyed() {
  HOTFIX(this);
  MessageCenter::RemoveMsgListener(SysDefine::MSG_DESTORY_NPC, {this, &NPCManager::OnMsgDestoryNPC});
  DropRules();
}

void NPCManager::DropRules() {
  HOTFIX(this);
  for (const auto& rule : allList)
    if (rule->handle) NPCHelper::RemoveNPCSpawnMsg(*rule);
  allList.clear();
  spawnList.clear();
}

void NPCManager::InitManager() {
  HOTFIX(this);
  DropRules();
  auto& lua = *LuaFW::LuaHelper::GetInstance().GetLuaEnv();
  // One that the tables spoil mustn't keep the player out of the game.
  for (const auto& row : lua.Rows<Model::INPCSpawn>())
    Engine::Scene::Guard("npc_spawn" + std::to_string(row->id), [&] { AddRule(row); });
  isInit = true;
}

void NPCManager::AddRule(const std::shared_ptr<Model::INPCSpawn>& row) {
  HOTFIX(this, row);
  const auto rule = std::make_shared<NPCSpawnData>(row);
  rule->handle = [this, weak = std::weak_ptr(rule)](const UIFW::Payload&) {
    if (const auto held = weak.lock()) Enrol(held);
  };
  NPCHelper::ReceiveNPCSpawnMsg(*rule);
  allList.push_back(rule);
  rule->handle(nullptr);
}

void NPCManager::Enrol(const std::shared_ptr<NPCSpawnData>& data) {
  HOTFIX(this, data);
  if (!NPCHelper::CheckBeginNPCSpawn(*data)) return;
  NPCHelper::RemoveNPCSpawnMsg(*data);
  data->handle = nullptr;
  data->nextSpawnTime = NPCHelper::GetNextSpawnTime(*data->staticData);
  spawnList.push_back(data);
}

void NPCManager::Update() {
  HOTFIX(this);
  if (!isInit || spawnList.empty()) return;
  const auto now = PlayerKernalData::GetInstance().Timestamp();
  if (now - lastTime < 1) return;
  lastTime = now;
  for (const auto& rule : spawnList) {
    if (rule->spawnNum >= rule->staticData->max || now < rule->nextSpawnTime) continue;
    rule->nextSpawnTime = NPCHelper::GetNextSpawnTime(*rule->staticData);
    DoSpawn(*rule);
  }
}

void NPCManager::DoSpawn(NPCSpawnData& data) {
  HOTFIX(this, data);
  const auto draw = [](const auto& list) -> const auto& {
    return list.at(static_cast<std::size_t>(SysHelper::GetRandomNext(0, static_cast<int>(list.size()))));
  };
  const auto& player = PlayerKernalData::GetInstance();
  const auto& group = draw(data.staticData->npc_group);
  const auto& shop = *draw(player.shopInfoList);
  const auto* scene = SysDefine::dicShops.Find(shop.shopId);
  if (!scene || (*scene)->isFever) return;
  // The room that stands there counts: the next level's may still be on its way.
  const std::int32_t id = group.at(static_cast<std::size_t>((*scene)->level - 1));
  if (id == 0) return;

  auto& lua = *LuaFW::LuaHelper::GetInstance().GetLuaEnv();
  const auto row = lua.Row<Model::INPC>(id);
  if (!row) return;
  const auto npc = std::make_shared<Model::NPCData>(row);
  npc->shopId = shop.shopId;
  npc->spawnTime = player.Timestamp();
  npc->spawnId = data.staticData->id;
  ++data.spawnNum;
  MessageCenter::SendMessage(SysDefine::MSG_SPAWN_NPC, std::make_shared<UIFW::KeyValuesUpdate>(nullptr, npc));
}

void NPCManager::OnMsgDestoryNPC(UIFW::Payload kv) {
  HOTFIX(this, kv);
  const auto npc = kv->Values.As<std::shared_ptr<Model::NPCData>>();
  const auto rule =
      std::ranges::find_if(spawnList, [&](const auto& one) { return one->staticData->id == npc->spawnId; });
  if (rule == spawnList.end()) return;
  auto& data = **rule;
  if (data.spawnNum == data.staticData->max)
    data.nextSpawnTime = NPCHelper::GetNextSpawnTime(*data.staticData);
  --data.spawnNum;
}

}  // namespace Control
