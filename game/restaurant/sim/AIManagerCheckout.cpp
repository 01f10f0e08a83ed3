// Paying, and the money and experience that lie about.
#include <algorithm>

#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Node.hpp"

#include "game/city/tutorial/GuideHelper.hpp"
#include "game/foundation/Order.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/PlayerKernalData.hpp"
#include "game/model/rows/IComfortLevel.hpp"
#include "game/model/rows/IFurniture.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/model/rows/IMap.hpp"
#include "game/model/rows/IMisc_conf.hpp"
#include "game/model/rows/IRole_grow.hpp"
#include "game/network/Net_Helps.hpp"
#include "game/network/records/Restaurant.hpp"
#include "game/restaurant/npc/CashierController.hpp"
#include "game/restaurant/npc/CustomerController.hpp"
#include "game/restaurant/npc/CustomerData.hpp"
#include "game/restaurant/sim/AIManager.hpp"
#include "game/restaurant/sim/FurnitureData.hpp"
#include "game/restaurant/sim/Gold.hpp"
#include "game/restaurant/sim/NpcStatus.hpp"
#include "game/restaurant/sim/ShopData.hpp"
#include "game/ui/MessageCenter.hpp"
#include "game/ui/UI_Define.hpp"

namespace Control {

using Global::SysDefine;
using Global::SysHelper;
using Model::PlayerKernalData;
using Network::Net_Helps;
using UIFW::MessageCenter;

// From the table to the till, one group at a time.

void AIManager::OnMsgFinishMeal(CustomerController& customer) {
  HOTFIX(this, customer);
  checkoutQueue.push_back(customer.data()->groupId);
}

void AIManager::TickCheckoutQueue() {
  HOTFIX(this);
  if (!currentCashier || currentCheckoutGroup || checkoutQueue.empty()) return;
  const std::int32_t groupId = checkoutQueue.front();
  checkoutQueue.pop_front();
  const Group group = customerGroupMap.at(groupId);
  currentCheckoutGroup = true;
  LeaveTable(group);
  ComplainOfComfort(*group.at(0));
  group.at(0)->SetCheckoutState();
  FollowLeader(group);
  AdjustCustomerQuene();
}

void AIManager::LeaveTable(const Group& group) {
  HOTFIX(this, group);
  const auto& table = *group.at(0)->data()->furniture->staticData;
  for (std::size_t i = 0; i < group.size(); ++i) {
    group[i]->dataBase->animState = Model::AnimState::None;
    group[i]->SetMapPos(NodeAt(table.leave_pos.at(i)));
  }
  furnInUseMap.erase(table.sit_pos_index);
}

void AIManager::ComplainOfComfort(CustomerController& leader) {
  HOTFIX(this, leader);
  const auto& player = PlayerKernalData::GetInstance();
  const std::int32_t now = player.Timestamp();
  if (now <= lastComfortDialogueTime + SysDefine::comfortDialogueTimeMisc->value.at(0)) return;
  lastComfortDialogueTime = now;
  if (player.comfortLevel && player.comfort < player.comfortLevel->comfort)
    leader.ShowDialogue(SysHelper::GetLanguage()->language4302);
}

void AIManager::OnMsgArriveCheckoutPoint(CustomerController& customer) {
  HOTFIX(this, customer);
  currentCheckoutGroup = false;
  const auto& shop = Shop();
  DropGold(CalculateGold(*customer.data()->leader->data()->order), shop.map->cashier_gold_pos,
           GoldType::Normal);
  if (!shop.isFever) {
    auto& player = PlayerKernalData::GetInstance();
    if (player.Timestamp() - player.lastDropExpTime >= SysDefine::miscDropExpTime->value.at(0)) {
      player.lastDropExpTime = player.Timestamp();
      Net_Helps::SenMsgExpIncomeTimes(shopId);
    }
    Net_Helps::SendMsgDropGold(shopId);
  }
  LeaveRestaurant(GroupOf(customer));
}

void AIManager::OnMsgArriveArriveLeavePoint(CustomerController& customer) {
  HOTFIX(this, customer);
  DestroyCustomerGroup(customer.data()->groupId);
}

float AIManager::CalculateGold(const Global::Order& order) const {
  HOTFIX_RETURN(float, this, order);
  float sum = 0;
  for (const auto& [dish, portions] : order.dicOrderContent)
    sum += static_cast<float>(portions * PriceOf(dish));
  return sum;
}

// What lies about.

void AIManager::DropGold(float goldNum, const std::string& mapPos, GoldType type) {
  HOTFIX(this, goldNum, mapPos, type);
  GenerateGold(SysDefine::TAG_AI_GOLD, goldNum, mapPos, type, true);
  MessageCenter::SendMessage(SysDefine::MSG_GENERATE_GOLD);
}

Engine::Ref<Gold> AIManager::GenerateGold(const std::string& tag, float goldNum, const std::string& mapPos,
                                          GoldType type, bool playTween) {
  HOTFIX_RETURN(Engine::Ref<Gold>, this, tag, goldNum, mapPos, type, playTween);
  if (const auto pile = playTween ? PileAt(tag, mapPos, type) : nullptr) {
    pile->PileUp(goldNum);
    return pile;
  }
  const auto drop = NpcStatus::CreateStatus("AI_Drop", UIFW::UI_Define::AI_ItemRoot);
  if (!drop) return nullptr;
  drop->tag = tag;
  drop->SetAsFirstSibling();
  Engine::Ref<Gold> gold = drop->Add<Gold>();
  gold->Init(shopId, goldNum, mapPos, type, playTween);
  Shop().lisGolds.push_back(gold);
  if (CheckGuideGold()) SetNextGuideGold();
  return gold;
}

Engine::Ref<Gold> AIManager::PileAt(const std::string& tag, const std::string& mapPos, GoldType type) const {
  HOTFIX_RETURN(Engine::Ref<Gold>, this, tag, mapPos, type);
  constexpr int beside = 4;       // each other, before they pile up
  if (isFever()) return nullptr;  // there each one is a tap
  int count = 0;
  for (const auto& drop : Shop().lisGolds)
    if (drop && drop->mapPos == mapPos && drop->goldType == type && drop->GetNode().tag == tag &&
        ++count == beside)
      return drop;
  return nullptr;
}

std::int32_t AIManager::StarsLying() const {
  HOTFIX_RETURN(std::int32_t, this);
  std::int32_t stars = 0;
  for (const auto& drop : Shop().lisGolds)
    if (drop && drop->goldType == GoldType::Exp) stars += drop->PieceCount();
  return stars;
}

void AIManager::OnMsgClickGold(UIFW::Payload kv) {
  HOTFIX(this, kv);
  if (!kv) return;
  const auto taken = kv->Values.As<ShopGold>();
  if (taken.Key != shopId) return;
  auto& shop = Shop();
  std::erase(shop.lisGolds, taken.Value);
  if (shop.guideGold != taken.Value) return;
  shop.guideGold->StopGuideTween();
  shop.guideGold = nullptr;
  if (CheckGuideGold()) SetNextGuideGold();
}

void AIManager::OnMsgGetExpIncomeTimes(UIFW::Payload kv) {
  HOTFIX(this, kv);
  if (!kv) return;
  const auto reply = kv->Values.As<Network::S2C_ExpIncomeTimes>();
  const auto& shop = Shop();
  // Those that lie there bring something today, too.
  if (reply.ShopId != shopId || reply.IncomeTimes + StarsLying() >= shop.role_Grow->exp_drop) return;
  GenerateGold(SysDefine::TAG_AI_EXP, 0, shop.map->exp_pos, GoldType::Exp, true);
  MessageCenter::SendMessage(SysDefine::MSG_GENERATE_EXP);
}

// The hand that shows new players what to tap.

bool AIManager::CheckGuideGold() const {
  HOTFIX_RETURN(bool, this);
  const auto& shop = Shop();
  return PlayerKernalData::GetInstance().Level < SysDefine::goldGuideEndMisc->value.at(0) &&
         GuideHelper::CheckGuideCompleted(SysDefine::goldGuideBeginMisc) && !shop.guideGold &&
         !shop.lisGolds.empty();
}

void AIManager::SetNextGuideGold() {
  HOTFIX(this);
  auto& shop = Shop();
  shop.guideGold = shop.lisGolds.at(0);
  shop.guideGold->StartGuideTween();
  shop.guideGold->GetNode().SetAsLastSibling();
}

void AIManager::OnMsgUpgradeLevel() {
  HOTFIX(this);
  auto& shop = Shop();
  if (!shop.guideGold) return;
  shop.guideGold->StopGuideTween();
  shop.guideGold = nullptr;
}

void AIManager::OnMsgFinishGuideGroup() {
  HOTFIX(this);
  if (!currentBusiness) OnMsgUpdateRandomShop();  // the merchant has waited for the first lesson's end
  if (CheckGuideGold()) SetNextGuideGold();
}

}  // namespace Control
