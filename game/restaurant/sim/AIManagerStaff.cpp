// Who works in the restaurant: the partners that the player put on its posts.
#include <algorithm>
#include <optional>

#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Node.hpp"

#include "game/foundation/Order.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/model/PlayerKernalData.hpp"
#include "game/model/rows/ICard.hpp"
#include "game/model/rows/IFood.hpp"
#include "game/model/rows/IMisc_conf.hpp"
#include "game/model/rows/IRole_grow.hpp"
#include "game/partners/cards/PartnerHelper.hpp"
#include "game/restaurant/npc/CashierController.hpp"
#include "game/restaurant/npc/CashierData.hpp"
#include "game/restaurant/npc/CookController.hpp"
#include "game/restaurant/npc/CookData.hpp"
#include "game/restaurant/npc/PromoterController.hpp"
#include "game/restaurant/npc/PromoterData.hpp"
#include "game/restaurant/npc/WaiterController.hpp"
#include "game/restaurant/npc/WaiterData.hpp"
#include "game/restaurant/sim/AIManager.hpp"
#include "game/restaurant/sim/KnownIds.hpp"
#include "game/restaurant/sim/ShopData.hpp"
#include "game/ui/MessageCenter.hpp"

namespace Control {

using Global::SysDefine;
using Model::AIDirection;

namespace {

using Cards = std::vector<std::int32_t>;

using Post = AIManager::AIType;

/// The partners for whom a post has places; none when the player's staff hasn't come yet.
std::optional<Cards> CardsOf(Engine::Lua& lua, const Model::ShopData& shop, Post post) {
  const auto* staff = Model::PlayerKernalData::GetInstance().StaffMap.Find(shop.shopPid);
  if (!staff) return std::nullopt;
  const auto* cards = staff->Find(static_cast<std::int32_t>(post));
  // The staff has come but nobody is on this post. Unlike the missing answer above, this empty
  // list means that whoever works there has to go.
  if (!cards) return Cards();
  auto known = KnownIds<Model::ICard>(lua, *cards);
  const auto& places = shop.role_Grow->person_pos.at(static_cast<std::size_t>(post));
  const auto& ways = shop.role_Grow->person_direct.at(static_cast<std::size_t>(post));
  // Cut to the shortest of the three: 5 cards, 4 places and 3 directions leave 3 cards.
  // ForEachPlace reads both tables by the index of the card and depends on this.
  known.resize(std::min({known.size(), places.size(), ways.size()}));
  return known;
}

/// Whether others work there than should. The order of the cards doesn't count.
template <class T>
bool Differs(const std::optional<Cards>& cards, const Model::IdMap<Engine::Ref<T>>& staff) {
  // As long as the staff is unknown nothing counts as changed, so those who are there stay.
  if (!cards) return false;
  const auto works = [&](std::int32_t card) { return staff.contains(card); };
  // The sizes have to be compared too: with cards 7 and 9 wanted and 7, 8 and 9 at work, every
  // wanted card is found, yet one is too many.
  return cards->size() != staff.size() || !std::ranges::all_of(*cards, works);
}

/// Calls `make` for each card with its place and the way to look.
template <class F>
void ForEachPlace(const Model::IRole_grow& growth, Post post, const Cards& cards, F make) {
  const auto& places = growth.person_pos.at(static_cast<std::size_t>(post));
  const auto& ways = growth.person_direct.at(static_cast<std::size_t>(post));
  for (std::size_t i = 0; i < cards.size(); ++i)
    make(cards[i], places.at(i), static_cast<AIDirection>(ways.at(i)));
}

}  // namespace

// All anew.

void AIManager::InitStaff() {
  HOTFIX(this);
  InitRandomBusiness();
  InitBusinessEvent();
  // One question is enough for all posts, because whether there is an answer depends on the shop
  // and not on the post. The lists below can thus be read without asking again, and nobody is
  // dismissed before it is known who follows.
  if (!CardsOf(*_luaEnv, Shop(), Post::Cook)) return;
  // On each post the old ones go before the new ones come. The maps are keyed by card and emptied
  // as a whole, so the other order would throw out the new staff as well.
  DestroyCooks();
  GenerateCook(*CardsOf(*_luaEnv, Shop(), Post::Cook));
  DestroyWaiters();
  GenerateWaiter(*CardsOf(*_luaEnv, Shop(), Post::Waiter));
  DestroyCashier();
  // There is a single cashier, so only the first card counts.
  if (const auto cards = CardsOf(*_luaEnv, Shop(), Post::Cashier); !cards->empty())
    GenerateCashier(cards->front());
  DestroyPromoters();
  GeneratePromoter(*CardsOf(*_luaEnv, Shop(), Post::Promoter));
}

void AIManager::DestroyCooks() {
  HOTFIX(this);
  for (const auto& [card, cook] : allCookMap) {
    if (const auto& food = cook->data()->food)
      ++Shop().dicUnassiMakeList[food->id];  // somebody else will make it
    cook->Dismiss();
  }
  allCookMap.clear();
  // Cleared along with allCookMap, because TickCookTask compares the sizes of the two to see
  // whether everybody is busy.
  cookingMap.clear();
}

// Orders that the waiters hold go with them. Whoever wants to keep those has to take them back
// first, as AdjustWaiterStaff does.
void AIManager::DestroyWaiters() {
  HOTFIX(this);
  for (const auto& [card, waiter] : allWaiterMap) waiter->Dismiss();
  allWaiterMap.clear();
  waiterWorkingMap.clear();
}

void AIManager::DestroyCashier() {
  HOTFIX(this);
  if (currentCashier) currentCashier->Dismiss();
  // AdjustCashierStaff tells by this whether the post is vacant.
  currentCashier = nullptr;
}

void AIManager::DestroyPromoters() {
  HOTFIX(this);
  for (const auto& [card, promoter] : allPromoterMap) promoter->Dismiss();
  allPromoterMap.clear();
}

// Post by post, after the player has changed them.

void AIManager::OnMsgAdjustStaff() {
  HOTFIX(this);
  // Each of these looks for itself whether its post has changed, so a new waiter doesn't interrupt
  // the cooks.
  AdjustCookStaff();
  AdjustWaiterStaff();
  AdjustCashierStaff();
  AdjustPromoterStaff();
}

bool AIManager::CheckAdjustCookStaff() const {
  HOTFIX_RETURN(bool, this);
  return Differs(CardsOf(*_luaEnv, Shop(), Post::Cook), allCookMap);
}

bool AIManager::CheckAdjustWaiterStaff() const {
  HOTFIX_RETURN(bool, this);
  return Differs(CardsOf(*_luaEnv, Shop(), Post::Waiter), allWaiterMap);
}

bool AIManager::CheckAdjustPromoterStaff() const {
  HOTFIX_RETURN(bool, this);
  return Differs(CardsOf(*_luaEnv, Shop(), Post::Promoter), allPromoterMap);
}

// If anybody differs, the whole post is made anew, including cooks who stay.
void AIManager::AdjustCookStaff() {
  HOTFIX(this);
  if (!CheckAdjustCookStaff()) return;
  DestroyCooks();
  GenerateCook(*CardsOf(*_luaEnv, Shop(), Post::Cook));
  // The new cooks are idle and the dishes of the old ones are unassigned again, so work is handed
  // out at once.
  TickCookTask();
}

// Like the cooks, all waiters are replaced if one differs. Their open orders are saved first, as
// DestroyWaiters would lose them.
void AIManager::AdjustWaiterStaff() {
  HOTFIX(this);
  if (!CheckAdjustWaiterStaff()) return;
  bool isReturned = false;
  for (const auto& [card, waiter] : allWaiterMap) {
    const auto order = waiter->data()->order;
    if (!order) continue;
    // The demand has to be back before AutoMakeFood looks at it, or nothing would be queued for
    // this order.
    RestoreDemand(*order);
    AutoMakeFood();
    // The order joins the end of the list, behind those that nobody has taken yet.
    orderList.push_back(order);
    isReturned = true;
  }
  DestroyWaiters();
  GenerateWaiter(*CardsOf(*_luaEnv, Shop(), Post::Waiter));
  // Sent once for all the returned orders, and only when the new waiters are in place.
  if (isReturned) UIFW::MessageCenter::SendMessage(SysDefine::MSG_UPDATE_ORDER);
}

void AIManager::AdjustCashierStaff() {
  HOTFIX(this);
  const auto cards = CardsOf(*_luaEnv, Shop(), Post::Cashier);
  if (!cards) return;
  // Zero stands for nobody on both sides, so an empty post that stays empty counts as no change.
  // With cards 5 and 8, card 5 is wanted; if 8 is at the till, it is replaced.
  const std::int32_t wanted = cards->empty() ? 0 : cards->front();
  const std::int32_t present = currentCashier ? currentCashier->data()->card->id : 0;
  if (wanted == present) return;
  DestroyCashier();
  if (wanted != 0) GenerateCashier(wanted);
}

// Nothing has to be saved here before the old ones go, unlike with cooks and waiters.
void AIManager::AdjustPromoterStaff() {
  HOTFIX(this);
  if (!CheckAdjustPromoterStaff()) return;
  DestroyPromoters();
  GeneratePromoter(*CardsOf(*_luaEnv, Shop(), Post::Promoter));
}

// Somebody on a post.

void AIManager::GenerateCook(const std::vector<std::int32_t>& cardList) {
  HOTFIX(this, cardList);
  // The list has to come from CardsOf, which cuts it to the places there are; a longer one would
  // run past them.
  ForEachPlace(*Shop().role_Grow, Post::Cook, cardList,
               [&](std::int32_t card, const std::string& place, AIDirection way) {
                 const auto cook = CreateCook(CreateCookData(GenerateAI(), card, place, way));
                 cook->SetIdleState();
                 // Stored by card, since Differs compares the cards on the post with these keys.
                 // The identity from GenerateAI is another number and serves as the key of
                 // cookingMap.
                 allCookMap[card] = cook;
               });
}

void AIManager::GenerateWaiter(const std::vector<std::int32_t>& cardList) {
  HOTFIX(this, cardList);
  ForEachPlace(*Shop().role_Grow, Post::Waiter, cardList,
               [&](std::int32_t card, const std::string& place, AIDirection way) {
                 const auto waiter = CreateWaiter(CreateWaiterData(GenerateAI(), card, place, way));
                 waiter->SetIdleState();
                 // By card again, for the comparison in CheckAdjustWaiterStaff.
                 allWaiterMap[card] = waiter;
               });
}

void AIManager::GenerateCashier(std::int32_t cardId) {
  HOTFIX(this, cardId);
  // A list of one, so the cashier always gets the first place of the post.
  ForEachPlace(*Shop().role_Grow, Post::Cashier, {cardId},
               [&](std::int32_t card, const std::string& place, AIDirection way) {
                 currentCashier = CreateCashier(CreateCashierData(GenerateAI(), card, place, way));
                 currentCashier->SetIdleState();
               });
}

void AIManager::GeneratePromoter(const std::vector<std::int32_t>& cardList) {
  HOTFIX(this, cardList);
  ForEachPlace(*Shop().role_Grow, Post::Promoter, cardList,
               [&](std::int32_t card, const std::string& place, AIDirection way) {
                 const auto promoter = CreatePromoter(CreatePromoterData(GenerateAI(), card, place, way));
                 promoter->SetIdleState();
                 // As with cooks and waiters, the card is the key, and CheckAdjustPromoterStaff
                 // looks for it.
                 allPromoterMap[card] = promoter;
               });
}

std::shared_ptr<Model::CookData> AIManager::CreateCookData(std::int32_t identity, std::int32_t cardId,
                                                           const std::string& bornPos, AIDirection idleDir) {
  HOTFIX_RETURN(std::shared_ptr<Model::CookData>, this, identity, cardId, bornPos, idleDir);
  const auto data = std::make_shared<Model::CookData>(identity);
  data->shopId = shopId;
  data->card = _luaEnv->Row<Model::ICard>(cardId);
  // CookComparer reads these values when the work is handed out.
  data->attributtion = PartnerHelper::GetCardAttributtion(*_luaEnv, cardId);
  data->bornPos = bornPos;
  data->idleDir = idleDir;
  // Only the rush sets this; otherwise the value that CookData starts with stays. As it is set
  // once, at creation, InitFever has to make the cooks anew at both ends of the rush.
  if (isFever()) data->defaultCookSpeed = static_cast<float>(SysDefine::feverCookTime->value.at(0));
  return data;
}

std::shared_ptr<Model::WaiterData> AIManager::CreateWaiterData(std::int32_t identity, std::int32_t cardId,
                                                               const std::string& bornPos,
                                                               AIDirection idleDir) {
  HOTFIX_RETURN(std::shared_ptr<Model::WaiterData>, this, identity, cardId, bornPos, idleDir);
  const auto data = std::make_shared<Model::WaiterData>(identity);
  data->shopId = shopId;
  data->card = _luaEnv->Row<Model::ICard>(cardId);
  data->attributtion = PartnerHelper::GetCardAttributtion(*_luaEnv, cardId);
  data->bornPos = bornPos;
  data->idleDir = idleDir;
  // Fixed at creation as well, with the same choice of speed as for customers in
  // CreateCustomerSaleData.
  data->moveSpeed = (isFever() ? SysDefine::feverMoveSpeed : miscSpeed)->value.at(0);
  return data;
}

// A cashier gets neither attributes nor a speed, only a card, a place and a direction.
std::shared_ptr<Model::CashierData> AIManager::CreateCashierData(std::int32_t identity, std::int32_t cardId,
                                                                 const std::string& bornPos,
                                                                 AIDirection idleDir) {
  HOTFIX_RETURN(std::shared_ptr<Model::CashierData>, this, identity, cardId, bornPos, idleDir);
  const auto data = std::make_shared<Model::CashierData>(identity);
  data->shopId = shopId;
  data->card = _luaEnv->Row<Model::ICard>(cardId);
  data->bornPos = bornPos;
  data->idleDir = idleDir;
  return data;
}

// Promoters get attributes from their card but, unlike cooks and waiters, nothing that depends on
// the rush.
std::shared_ptr<Model::PromoterData> AIManager::CreatePromoterData(std::int32_t identity, std::int32_t cardId,
                                                                   const std::string& bornPos,
                                                                   AIDirection idleDir) {
  HOTFIX_RETURN(std::shared_ptr<Model::PromoterData>, this, identity, cardId, bornPos, idleDir);
  const auto data = std::make_shared<Model::PromoterData>(identity);
  data->shopId = shopId;
  data->card = _luaEnv->Row<Model::ICard>(cardId);
  data->attributtion = PartnerHelper::GetCardAttributtion(*_luaEnv, cardId);
  data->bornPos = bornPos;
  data->idleDir = idleDir;
  return data;
}

// The card's prefab gives the figure, and the controller is added to it. Init has to run before
// the caller sets the first state, since it is what hands over the data and `message`.
Engine::Ref<CookController> AIManager::CreateCook(const std::shared_ptr<Model::CookData>& data) {
  HOTFIX_RETURN(Engine::Ref<CookController>, this, data);
  auto& cook = CreateFigure(data->card->prefab)->Add<CookController>();
  cook.Init(data, message);
  return cook;
}

// The same steps as for a cook, and GenerateWaiter likewise sets the idle state only afterwards.
Engine::Ref<WaiterController> AIManager::CreateWaiter(const std::shared_ptr<Model::WaiterData>& data) {
  HOTFIX_RETURN(Engine::Ref<WaiterController>, this, data);
  auto& waiter = CreateFigure(data->card->prefab)->Add<WaiterController>();
  waiter.Init(data, message);
  return waiter;
}

// Returns the cashier without storing it; GenerateCashier puts it into currentCashier, which
// DestroyCashier must have emptied before.
Engine::Ref<CashierController> AIManager::CreateCashier(const std::shared_ptr<Model::CashierData>& data) {
  HOTFIX_RETURN(Engine::Ref<CashierController>, this, data);
  auto& made = CreateFigure(data->card->prefab)->Add<CashierController>();
  made.Init(data, message);
  return made;
}

// The promoter isn't in allPromoterMap yet when this returns; GeneratePromoter enters it there,
// and only then can DestroyPromoters reach it.
Engine::Ref<PromoterController> AIManager::CreatePromoter(const std::shared_ptr<Model::PromoterData>& data) {
  HOTFIX_RETURN(Engine::Ref<PromoterController>, this, data);
  auto& promoter = CreateFigure(data->card->prefab)->Add<PromoterController>();
  promoter.Init(data, message);
  return promoter;
}

}  // namespace Control
