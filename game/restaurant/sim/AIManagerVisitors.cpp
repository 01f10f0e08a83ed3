// Those who turn up by themselves: a merchant, a business event's visitor, thieves, rich men, and garbage.
#include <algorithm>
#include <cmath>

#include "engine/animation/Animator.hpp"
#include "engine/core/Geometry.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Node.hpp"
#include "engine/script/Lua.hpp"

#include "game/city/tutorial/GuideHelper.hpp"
#include "game/foundation/AssetBundleMgr.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/PlayerKernalData.hpp"
#include "game/model/rows/IBusiness_event.hpp"
#include "game/model/rows/IFunction.hpp"
#include "game/model/rows/IMap.hpp"
#include "game/model/rows/IMisc_conf.hpp"
#include "game/model/rows/INPC.hpp"
#include "game/restaurant/npc/BusinessController.hpp"
#include "game/restaurant/npc/BusinessData.hpp"
#include "game/restaurant/npc/BusinessEventController.hpp"
#include "game/restaurant/npc/BusinessEventData.hpp"
#include "game/restaurant/npc/GarbageController.hpp"
#include "game/restaurant/npc/GarbageData.hpp"
#include "game/restaurant/npc/NPCData.hpp"
#include "game/restaurant/npc/NPCType.hpp"
#include "game/restaurant/npc/RichManController.hpp"
#include "game/restaurant/npc/RichManData.hpp"
#include "game/restaurant/npc/ThiefController.hpp"
#include "game/restaurant/npc/ThiefData.hpp"
#include "game/restaurant/sim/AIManager.hpp"
#include "game/restaurant/sim/AI_Helper.hpp"
#include "game/restaurant/sim/Gold.hpp"
#include "game/restaurant/sim/MapNode.hpp"
#include "game/restaurant/sim/ShopData.hpp"
#include "game/ui/MessageCenter.hpp"

namespace Control {

using AssetBundleFW::AssetBundleMgr;
using Global::SysDefine;
using Global::SysHelper;
using Model::NPCData;
using Model::PlayerKernalData;
using UIFW::MessageCenter;

namespace {

/// Takes a visitor away, and lets another one come.
void SendAway(AIController& visitor, const std::shared_ptr<NPCData>& npc) {
  visitor.Dismiss();
  // The payload carries the NPCData itself, the same kind of value that OnMsgSpawnNPC takes out of
  // its message.
  MessageCenter::SendMessage(SysDefine::MSG_DESTORY_NPC, std::make_shared<UIFW::KeyValuesUpdate>("", npc));
}

/// The way that a thief moves, `index` as the table has them. Without one he keeps that of his figure.
void SetAnimation(const ThiefController& thief, std::size_t index) {
  // An entry of animCtrl is a pair: element 0 names the bundle below "animation/", element 1 the
  // asset inside it.
  const auto& sets = thief.data()->npc->staticData->animCtrl;
  if (index >= sets.size() || !thief.animator) return;
  thief.animator->SetController(
      std::dynamic_pointer_cast<Engine::AnimationController>(AssetBundleMgr::GetInstance().LoadAssetObj(
          "animation/" + sets[index].at(0), sets[index].at(1), false, &AI_Helper::LoadAssetReportErrors)));
}

}  // namespace

// A message without NPCData, or with that of another shop, is passed over. A type that has no case
// here spawns nothing.
void AIManager::OnMsgSpawnNPC(UIFW::Payload kv) {
  HOTFIX(this, kv);
  const auto npc = kv ? kv->Values.As<std::shared_ptr<NPCData>>() : nullptr;
  if (!npc || npc->shopId != shopId) return;
  switch (static_cast<Model::NPCType>(npc->staticData->type)) {
    case Model::NPCType::Thief:
      return GenerateThief(npc);
    case Model::NPCType::RichMan:
      return GenerateRichMan(npc);
    case Model::NPCType::Garbage:
      return GenerateGarbage(npc);
  }
}

// The merchant.

void AIManager::InitRandomBusiness() {
  HOTFIX(this);
  // The old merchant goes before anything is checked. Calling this again therefore never leaves
  // two of them, and when a condition below fails the shop is left with none.
  if (currentBusiness) currentBusiness->Dismiss();
  currentBusiness = nullptr;
  // The first lesson has one guest, and nobody walks in front of him.
  if (!GuideHelper::CheckGuideCompleted(SysDefine::mainGuideGroupMisc)) return;
  const auto& player = PlayerKernalData::GetInstance();
  const auto feature = Feature("randomShop");
  // All of it must hold: the feature has a row, the buy count is at least 1, the player has
  // reached the row's level, and the merchant's shop is this one.
  if (feature && player.randomShopBuyCount >= 1 && player.Level >= feature->lvl_limit &&
      player.randomShopIndex == shopId)
    GenerateBusiness();
}

void AIManager::GenerateBusiness() {
  HOTFIX(this);
  // The first point of the route is also the birthplace, so the map row needs at least one point;
  // the patrol gets the whole route.
  const auto& route = Shop().map->business_born_pos;
  currentBusiness = CreateBusiness(CreateBusinessData(GenerateAI(), route.at(0)));
  currentBusiness->SetPatrolState(route);
}

std::shared_ptr<Model::BusinessData> AIManager::CreateBusinessData(std::int32_t identity,
                                                                   const std::string& bornPos) {
  HOTFIX_RETURN(std::shared_ptr<Model::BusinessData>, this, identity, bornPos);
  const auto data = std::make_shared<Model::BusinessData>(identity);
  data->shopId = shopId;
  data->bornPos = bornPos;
  // The merchant, the event's visitor, thieves and rich men all take their speed from this first
  // value of miscSpeed, so a change there moves them all.
  data->moveSpeed = miscSpeed->value.at(0);
  return data;
}

Engine::Ref<BusinessController> AIManager::CreateBusiness(const std::shared_ptr<Model::BusinessData>& data) {
  HOTFIX_RETURN(Engine::Ref<BusinessController>, this, data);
  auto& merchant = CreateFigure("Business")->Add<BusinessController>();
  merchant.Init(data, message);
  return merchant;
}

void AIManager::OnMsgUpdateRandomShop() {
  HOTFIX(this);
  // During a fever the call does nothing, and a merchant who is already here stays.
  if (!isFever()) InitRandomBusiness();
}

/// Whoever has sold her pack comes back with the next one.
void AIManager::OnMsgRefreshRandomShopFinish() {
  HOTFIX(this);
  // A merchant who is still here is left alone. Otherwise the usual way is taken, so the fever and
  // the conditions of InitRandomBusiness count here too.
  if (!currentBusiness) OnMsgUpdateRandomShop();
}

// The visitor of a business event.

void AIManager::InitBusinessEvent() {
  HOTFIX(this);
  // As with the merchant, the old visitor leaves first, whether or not a new one follows.
  DestroyBusinessEventAI();
  const auto& player = PlayerKernalData::GetInstance();
  // The test for currentEvent matters further on: CreateBusinessEvent reads the event through it
  // without asking again.
  if (player.businessEventAIIndex == shopId && player.businessEventState.currentEvent)
    GenerateBusinessEvent();
}

void AIManager::DestroyBusinessEventAI() {
  HOTFIX(this);
  if (currentBusinessEvent) currentBusinessEvent->Dismiss();
  currentBusinessEvent = nullptr;
}

void AIManager::GenerateBusinessEvent() {
  HOTFIX(this);
  const auto& route = Shop().map->event_born_pos;
  currentBusinessEvent = CreateBusinessEvent(CreateBusinessEventData(GenerateAI(), route.at(0)));
  currentBusinessEvent->SetMoveState(route);
  // Sent last, when currentBusinessEvent is set and its figure is already on the way, so that a
  // listener can rely on both.
  MessageCenter::SendMessage(SysDefine::MSG_FINISH_GEN_BUSINESS_EVENT_AI);
}

std::shared_ptr<Model::BusinessEventData> AIManager::CreateBusinessEventData(std::int32_t identity,
                                                                             const std::string& bornPos) {
  HOTFIX_RETURN(std::shared_ptr<Model::BusinessEventData>, this, identity, bornPos);
  const auto data = std::make_shared<Model::BusinessEventData>(identity);
  data->shopId = shopId;
  data->bornPos = bornPos;
  data->moveSpeed = miscSpeed->value.at(0);
  return data;
}

Engine::Ref<BusinessEventController> AIManager::CreateBusinessEvent(
    const std::shared_ptr<Model::BusinessEventData>& data) {
  HOTFIX_RETURN(Engine::Ref<BusinessEventController>, this, data);
  // The figure comes from the event, not from the data handed in; InitBusinessEvent has made sure
  // that there is an event.
  const auto& event = *PlayerKernalData::GetInstance().businessEventState.currentEvent;
  auto& visitor = CreateFigure(event.npc)->Add<BusinessEventController>();
  visitor.Init(data, message);
  return visitor;
}

void AIManager::OnMsgArriveBusinessEventEndPoint() {
  HOTFIX(this);
  currentBusinessEvent->SetIdleState(Model::AIDirection::Left);
  MessageCenter::SendMessage(SysDefine::MSG_ARRIVE_BUSINESS_EVENT_END_POINT);
}

void AIManager::OnMsgGenBusinessEventAI() {
  HOTFIX(this);
  // The shop is compared here although InitBusinessEvent does it as well, because that method
  // dismisses the present visitor before it compares. Without this test, a message meant for
  // another shop would send this shop's visitor away.
  if (PlayerKernalData::GetInstance().businessEventAIIndex == shopId && !isFever()) InitBusinessEvent();
}

void AIManager::OnMsgClearBusinessEvnetAI() {
  HOTFIX(this);
  DestroyBusinessEventAI();
}

// Thieves.

void AIManager::GenerateThief(const std::shared_ptr<NPCData>& npc) {
  // currentThief is merely the latest one; thiefList holds all who are in the shop. DestoryThief
  // has to keep both in step.
  HOTFIX(this, npc);
  currentThief = CreateThief(CreateThiefData(GenerateAI(), npc));
  thiefList.push_back(currentThief);
  currentThief->SetEntryState();
}

std::shared_ptr<Model::ThiefData> AIManager::CreateThiefData(std::int32_t identity,
                                                             const std::shared_ptr<NPCData>& npc) {
  HOTFIX_RETURN(std::shared_ptr<Model::ThiefData>, this, identity, npc);
  const auto data = std::make_shared<Model::ThiefData>(identity);
  data->shopId = shopId;
  data->bornPos = npc->staticData->born_pos.at(0);
  data->moveSpeed = miscSpeed->value.at(0);
  data->npc = npc;
  // The first number of the row is the thief's strength. OnMsgFinishThiefEntry reads it back for
  // his slider.
  data->beAttackCount = npc->staticData->value.at(0);
  return data;
}

Engine::Ref<ThiefController> AIManager::CreateThief(const std::shared_ptr<Model::ThiefData>& data) {
  HOTFIX_RETURN(Engine::Ref<ThiefController>, this, data);
  auto& thief = CreateFigure(data->npc->staticData->prefab)->Add<ThiefController>();
  thief.Init(data, message);
  // Set 0 is for coming in; once he is inside, OnMsgFinishThiefEntry changes to set 1.
  SetAnimation(thief, 0);
  return thief;
}

void AIManager::DestoryThief(const Engine::Ref<ThiefController>& thief) {
  HOTFIX(this, thief);
  const auto gone = thief;  // it may be the list's own
  // Erasing moves the later elements forward, so a reference into the list would then name another
  // thief or none. The copy above still holds the one who is meant, and keeps him at hand for
  // SendAway.
  std::erase(thiefList, gone);
  if (currentThief == gone) currentThief = nullptr;
  if (gone) SendAway(*gone, gone->data()->npc);
}

// Takes the first drop in the order of lisGolds that exists and is not experience, however far
// away it lies. Null means that there is nothing to steal.
Engine::Ref<Gold> AIManager::GetTheifPickGold() const {
  HOTFIX_RETURN(Engine::Ref<Gold>, this);
  for (const auto& drop : Shop().lisGolds)
    if (drop && drop->goldType != GoldType::Exp) return drop;
  return nullptr;
}

void AIManager::OnMsgFinishThiefEntry(ThiefController& thief) {
  HOTFIX(this, thief);
  SetAnimation(thief, 1);
  thief.dataBase->animState = Model::AnimState::None;
  const std::int32_t strength = thief.data()->beAttackCount;
  // Both numbers are the same at the start: a thief with a beAttackCount of 5 is shown with 5 and
  // 5.
  thief.ShowSlider(strength, strength);
  thief.SetPatrolState();
}

void AIManager::OnMsgFinishThiefPatrol(ThiefController& thief) {
  HOTFIX(this, thief);
  // The end of one patrol begins the next, so he walks about until another message gives him a
  // different state.
  thief.SetPatrolState();
}

void AIManager::OnMsgTheifMoveToGold(ThiefController& thief) {
  HOTFIX(this, thief);
  // The drop is looked up at this moment, not remembered from before, since the shop's gold may
  // have changed. If none is left he goes back to his patrol.
  const auto drop = GetTheifPickGold();
  if (drop)
    thief.SetMoveGoldSate(drop);
  else
    thief.SetPatrolState();
}

void AIManager::OnMsgTheifPickUpGold(ThiefController& thief) {
  HOTFIX(this, thief);
  thief.SetPickUpState();
}

void AIManager::OnMsgTheifFinishPickUpGold(ThiefController& thief) {
  HOTFIX(this, thief);
  // This is the player's Timestamp(), not the game clock by which orders are timed; the two must
  // not be compared. It is noted before the patrol starts, so that the patrol finds the new time.
  thief.data()->lastPickUpTime = PlayerKernalData::GetInstance().Timestamp();
  thief.SetPatrolState();
}

// Leaving has two steps: this one sends him off without his slider, and OnMsgFinishThiefLeave
// removes him when he is out. Until then he remains in thiefList.
void AIManager::OnMsgThiefLeave(ThiefController& thief) {
  HOTFIX(this, thief);
  thief.HideSlider();
  thief.SetLeaveState();
}

void AIManager::OnMsgFinishThiefLeave(ThiefController& thief) {
  HOTFIX(this, thief);
  DestoryThief(thief);
}

// Rich men.

void AIManager::GenerateRichMan(const std::shared_ptr<NPCData>& npc) {
  // Built like GenerateThief: currentRichMan is the latest, richManList has them all, and the
  // entry state comes once he is in the list.
  HOTFIX(this, npc);
  currentRichMan = CreateRichMan(CreateRichManData(GenerateAI(), npc));
  richManList.push_back(currentRichMan);
  currentRichMan->SetEntryState();
}

std::shared_ptr<Model::RichManData> AIManager::CreateRichManData(std::int32_t identity,
                                                                 const std::shared_ptr<NPCData>& npc) {
  HOTFIX_RETURN(std::shared_ptr<Model::RichManData>, this, identity, npc);
  const auto data = std::make_shared<Model::RichManData>(identity);
  data->shopId = shopId;
  data->bornPos = npc->staticData->born_pos.at(0);
  data->moveSpeed = miscSpeed->value.at(0);
  data->npc = npc;
  // A rich man's row is read in two places: value 0 is the drop count here, and value 1 is the
  // percentage in OnMsgBeAttacked.
  data->dropCount = npc->staticData->value.at(0);
  return data;
}

Engine::Ref<RichManController> AIManager::CreateRichMan(const std::shared_ptr<Model::RichManData>& data) {
  HOTFIX_RETURN(Engine::Ref<RichManController>, this, data);
  auto& richMan = CreateFigure(data->npc->staticData->prefab)->Add<RichManController>();
  richMan.Init(data, message);
  return richMan;
}

void AIManager::DestoryRichMan(const Engine::Ref<RichManController>& richMan) {
  HOTFIX(this, richMan);
  const auto gone = richMan;  // it may be the list's own
  std::erase(richManList, gone);
  // Cleared just when the one who goes is the latest; an older rich man who leaves does not touch
  // the reference to a newer one.
  if (currentRichMan == gone) currentRichMan = nullptr;
  if (gone) SendAway(*gone, gone->data()->npc);
}

// A hit pays a percentage of the cheapest dish developed in this shop, rounded down, at the node
// where he stands. With 50 percent and dishes at 30 and 25, the cheapest is 25, half of it is
// 12.5, and 12 coins are paid.
void AIManager::OnMsgBeAttacked(RichManController& richMan) {
  HOTFIX(this, richMan);
  // Zero means that no price has been seen yet, so the first dish is taken whatever it costs. In a
  // shop without developed dishes it stays zero, and the sum is zero too.
  std::int32_t cheapest = 0;
  if (const auto* dishes = PlayerKernalData::GetInstance().dicDevelopFoodsLev.Find(shopId))
    for (const auto& [dish, level] : *dishes)
      if (const auto price = PriceOf(dish); cheapest == 0 || price < cheapest) cheapest = price;
  const auto percent = static_cast<float>(richMan.data()->npc->staticData->value.at(1));
  PayAtOnce(std::floor(percent / 100 * static_cast<float>(cheapest)),
            richMan.dataBase->currentMapNode->gameObject->name);
}

void AIManager::PayAtOnce(float coins, const std::string& mapPos) {
  HOTFIX(this, coins, mapPos);
  // GenerateGold may return no drop, and then there is nothing to guide. The fixed value type goes
  // with sums already worked out by the caller, for rich men and garbage alike.
  if (const auto drop = GenerateGold(SysDefine::TAG_AI_GOLD, coins, mapPos, GoldType::FixValue, false))
    drop->GoldGuide();
}

void AIManager::OnMsgFinishRichManEntry(RichManController& richMan) {
  HOTFIX(this, richMan);
  richMan.SetPatrolState();
}

void AIManager::OnMsgFinishRichManPatrol(RichManController& richMan) {
  HOTFIX(this, richMan);
  // Like a thief, he starts over after every round, until OnMsgRichManLeave sends him out.
  richMan.SetPatrolState();
}

void AIManager::OnMsgRichManLeave(RichManController& richMan) {
  HOTFIX(this, richMan);
  // He only sets off here; DestoryRichMan follows when OnMsgFinishRichManLeave reports that he is
  // out.
  richMan.SetLeaveState();
}

void AIManager::OnMsgFinishRichManLeave(RichManController& richMan) {
  HOTFIX(this, richMan);
  DestoryRichMan(richMan);
}

// Garbage.

void AIManager::GenerateGarbage(const std::shared_ptr<NPCData>& npc) {
  HOTFIX(this, npc);
  const auto garbage = CreateGarbage(CreateGarbageData(GenerateAI(), npc));
  // Garbage has no entry and no patrol: it lies idle at its birthplace from the start, until it is
  // cleared.
  garbage->SetIdleState();
  garbageList.push_back(garbage);
}

std::shared_ptr<Model::GarbageData> AIManager::CreateGarbageData(std::int32_t identity,
                                                                 const std::shared_ptr<NPCData>& npc) {
  HOTFIX_RETURN(std::shared_ptr<Model::GarbageData>, this, identity, npc);
  const auto& places = npc->staticData->born_pos;
  // One of the birthplaces is drawn, whereas thieves and rich men use the first of theirs. The row
  // needs at least one place, or the lookup below fails.
  const auto drawn = SysHelper::GetRandomNext(0, static_cast<int>(places.size()));
  const auto data = std::make_shared<Model::GarbageData>(identity);
  data->shopId = shopId;
  data->bornPos = places.at(static_cast<std::size_t>(drawn));
  data->npc = npc;
  return data;
}

Engine::Ref<GarbageController> AIManager::CreateGarbage(const std::shared_ptr<Model::GarbageData>& data) {
  HOTFIX_RETURN(Engine::Ref<GarbageController>, this, data);
  auto& garbage = CreateFigure(data->npc->staticData->prefab)->Add<GarbageController>();
  garbage.Init(data, message);
  return garbage;
}

void AIManager::OnMsgFinishClearGarbage(GarbageController& garbage) {
  HOTFIX(this, garbage);
  const auto& value = garbage.data()->npc->staticData->value;
  // The reward is drawn between values 1 and 2 of the row and dropped at the birthplace, which is
  // where the garbage still lies because it does not move.
  PayAtOnce(static_cast<float>(SysHelper::GetRandomNext(value.at(1), value.at(2))),
            garbage.dataBase->bornPos);
  // Destroyed last, since the payment above reads both the row and the birthplace through this
  // garbage.
  DestoryGarbage(garbage);
}

void AIManager::DestoryGarbage(const Engine::Ref<GarbageController>& garbage) {
  HOTFIX(this, garbage);
  // DestoryAllGarbage hands in the front element of garbageList itself, so without this copy the
  // erasing below would change what the parameter refers to.
  const auto gone = garbage;  // it may be the list's own
  std::erase(garbageList, gone);
  if (gone) SendAway(*gone, gone->data()->npc);
}

// Each round erases the front entry, so the list shrinks until it is empty; a null entry is erased
// as well and cannot hold up the loop. Every piece goes through SendAway, so its message is sent
// one by one.
void AIManager::DestoryAllGarbage() {
  HOTFIX(this);
  while (!garbageList.empty()) DestoryGarbage(garbageList.front());
}

}  // namespace Control
