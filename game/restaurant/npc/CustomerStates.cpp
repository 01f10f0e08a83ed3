/*
 * Holds the behaviour of restaurant customers, from passing by through queueing, sitting, ordering
 * and eating to the till and the way out. A state sets up speed, lines, animation or props on
 * entry, works in UpdateState and undoes its temporary changes on exit. Progress is reported with
 * Emit, and the states here do not choose their successors. They share the customer's record, and
 * group matters such as speed to follow or whether to come in are read from the leader.
 */
#include "game/restaurant/npc/CustomerStates.hpp"

#include "engine/animation/Animator.hpp"
#include "engine/graphics/Image.hpp"
#include "engine/graphics/SpriteRenderer.hpp"

#include "game/city/tutorial/GuideManager.hpp"
#include "game/foundation/AB_Define.hpp"
#include "game/foundation/AssetBundleMgr.hpp"
#include "game/foundation/Order.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/PlayerKernalData.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IFood.hpp"
#include "game/model/rows/IFurniture.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/model/rows/IMisc_conf.hpp"
#include "game/restaurant/npc/CustomerData.hpp"
#include "game/restaurant/sim/AI_Define.hpp"
#include "game/restaurant/sim/AI_Helper.hpp"
#include "game/restaurant/sim/FloorSounds.hpp"
#include "game/restaurant/sim/FurnitureData.hpp"
#include "game/restaurant/sim/MapNode.hpp"
#include "game/restaurant/sim/NpcStatus.hpp"
#include "game/restaurant/sim/ShopData.hpp"
#include "game/restaurant/sim/TimeEffect.hpp"
#include "game/ui/MessageCenter.hpp"
#include "game/ui/UIHelps.hpp"
#include "game/ui/UI_Define.hpp"

namespace Control {

using AssetBundleFW::AB_Define;
using AssetBundleFW::AssetBundleMgr;
using Engine::Tween;
using Engine::Vec3;
using Global::SysDefine;
using Model::CustomerTalk;
using UIFW::MessageCenter;

namespace {

/// Whoever is expected walks faster.
void Hurry(CustomerController& customer) { customer.data()->moveSpeed = customer.data()->consumeSpeed; }
// Undoes Hurry. States that hurry call it on exit, so the faster pace does not carry over into the
// next state.
void Stroll(CustomerController& customer) { customer.data()->moveSpeed = customer.data()->normalSpeed; }

}  // namespace

// Past the restaurant.

CustomerPatrol::CustomerPatrol(CustomerController& _subject) : AIState(_subject) { HOTFIX(this, _subject); }

// The first talk value is the pause in seconds before each remark, the second the number of
// remarks. With 5 and 2 the customer speaks after about 5 and 10 seconds and then stays silent.
void CustomerPatrol::EnterState() {
  HOTFIX(this);
  const auto& talk = SysDefine::customerTalk->value;
  content = subject->GetLine(CustomerTalk::Patrol);
  timer = static_cast<float>(talk.at(0));
  timerCount = static_cast<float>(talk.at(1));
  guideHand = AssetBundleMgr::GetInstance().LoadAssetObjAndInstance(AB_Define::AB_PRE_Q_ROLE_ANI, "Guide",
                                                                    false, &AI_Helper::LoadAssetReportErrors);
  // Without the hand the patrol still works; the other methods check for it.
  if (!guideHand) return;
  guideHand->SetParent(&subject->GetNode());
  const Vec3 place = guideHand->LocalPosition();
  guideHand->SetLocalPosition({place.x, 1.5f, place.z});
  // Swings the hand between heights 1.5 and 1, half a second each way.
  handTween = Tween(*guideHand).MoveLocalY(1, 0.5f).Ease(Engine::Ease::Linear).BackAndForth().RealTime();
}

void CustomerPatrol::ExitState() {
  HOTFIX(this);
  // The tween moves the hand, so it is stopped before its node is destroyed.
  handTween.Kill();
  if (guideHand) guideHand->Destroy();
}

void CustomerPatrol::UpdateState(float dt) {
  HOTFIX(this, dt);
  timer -= dt;
  // A remark that falls due while the customer is still speaking is not lost: the timer stays at
  // or below zero until the speech ends.
  if (timer <= 0 && timerCount > 0 && !subject->IsSpeaking()) {
    --timerCount;
    timer = static_cast<float>(SysDefine::customerTalk->value.at(0));
    subject->ShowDialogue(content);
  }
  // Hides this hand while the guide itself is pointing, so that two pointers do not compete.
  if (guideHand) guideHand->SetActive(!GuideManager::Instance().IsPointing());
  subject->VanishAtEnd();
  Move(dt);
}

// The group's decision is checked only when a node is reached, so the turn towards the gate starts
// from a node and not from between two.
void CustomerPatrol::NextMapNode() {
  HOTFIX(this);
  AIState::NextMapNode();
  if (!subject->CheckConsume()) Emit(AI_Define::MSG_TO_CONSUME);
}

void CustomerPatrol::OnArriveEnd() {
  HOTFIX(this);
  Emit(AI_Define::MSG_FINISH_PATROL);
}

// In and out.

CustomerConsume::CustomerConsume(CustomerController& _subject) : AIState(_subject) { HOTFIX(this, _subject); }

void CustomerConsume::EnterState() {
  HOTFIX(this);
  subject->data()->FailContent = subject->GetLine(CustomerTalk::ReadyEnterRoom);
  // The group may have begun to fade at the end of its patrol; this makes it visible again before
  // it comes in.
  subject->StayVisible();
  Hurry(*subject);
}

void CustomerConsume::ExitState() {
  HOTFIX(this);
  subject->data()->FailContent.clear();
  Stroll(*subject);
}

void CustomerConsume::UpdateState(float dt) {
  HOTFIX(this, dt);
  Move(dt);
}

void CustomerConsume::OnArriveEnd() {
  HOTFIX(this);
  Emit(AI_Define::MSG_ARRIVE_ENTRANCE);
}

CustomerFollow::CustomerFollow(CustomerController& _subject) : AIState(_subject) { HOTFIX(this, _subject); }

// The leader's speed is copied once, on entry. The leader must therefore already have its new pace
// when followers enter this state, since later changes do not reach them.
void CustomerFollow::EnterState() {
  HOTFIX(this);
  subject->data()->moveSpeed = subject->data()->leader->data()->moveSpeed;
  if (!subject->CheckConsume()) subject->StayVisible();
}

void CustomerFollow::ExitState() {
  HOTFIX(this);
  Stroll(*subject);
}

void CustomerFollow::UpdateState(float dt) {
  HOTFIX(this, dt);
  // Followers test the leader's path, so they fade by the leader's progress and not by their own.
  subject->VanishAtEnd();
  Move(dt);
}

CustomerLeave::CustomerLeave(CustomerController& _subject) : AIState(_subject) { HOTFIX(this, _subject); }

void CustomerLeave::EnterState() {
  HOTFIX(this);
  // A tap on a group that is going gets this answer until the state ends.
  subject->data()->FailContent = subject->GetLine(CustomerTalk::Leave);
}

void CustomerLeave::ExitState() {
  HOTFIX(this);
  subject->data()->FailContent.clear();
}

void CustomerLeave::UpdateState(float dt) {
  HOTFIX(this, dt);
  Move(dt);
}

void CustomerLeave::OnArriveEnd() {
  HOTFIX(this);
  Emit(AI_Define::MSG_ARRIVE_LEAVE_POINT);
}

// The queue.

CustomerLineUp::CustomerLineUp(CustomerController& _subject) : AIState(_subject) { HOTFIX(this, _subject); }

void CustomerLineUp::EnterState() {
  HOTFIX(this);
  Hurry(*subject);
}

void CustomerLineUp::ExitState() {
  HOTFIX(this);
  Stroll(*subject);
}

void CustomerLineUp::UpdateState(float dt) {
  HOTFIX(this, dt);
  Move(dt);
}

void CustomerLineUp::OnArriveEnd() {
  HOTFIX(this);
  Emit(AI_Define::MSG_FINISH_LINE_UP);
}

CustomerIdle::CustomerIdle(CustomerController& _subject) : AIState(_subject) { HOTFIX(this, _subject); }

void CustomerIdle::EnterState() {
  HOTFIX(this);
  // Uses the direction that the controller stored before setting this state.
  subject->PlayAnim(subject->GetIdleAnim(subject->data()->direction));
  blinkTimer = static_cast<float>(subject->GetBlinkTime());
}

void CustomerIdle::ExitState() { HOTFIX(this); }

void CustomerIdle::UpdateState(float dt) {
  HOTFIX(this, dt);
  subject->TickBlink(blinkTimer, dt, subject->GetBlinkAnim(subject->data()->direction));
}

CustomerDequeue::CustomerDequeue(CustomerController& _subject) : AIState(_subject) { HOTFIX(this, _subject); }

void CustomerDequeue::EnterState() {
  HOTFIX(this);
  Hurry(*subject);
}

void CustomerDequeue::ExitState() {
  HOTFIX(this);
  Stroll(*subject);
}

void CustomerDequeue::UpdateState(float dt) {
  HOTFIX(this, dt);
  Move(dt);
}

void CustomerDequeue::OnArriveEnd() {
  HOTFIX(this);
  Emit(AI_Define::MSG_FINISH_DEQUEUE);
}

// The table.

CustomerToFurniture::CustomerToFurniture(CustomerController& _subject) : AIState(_subject) {
  HOTFIX(this, _subject);
}

void CustomerToFurniture::EnterState() {
  HOTFIX(this);
  subject->data()->FailContent = subject->GetLine(CustomerTalk::ReadyEnterRoom);
  Hurry(*subject);
}

void CustomerToFurniture::ExitState() {
  HOTFIX(this);
  subject->data()->FailContent.clear();
  Stroll(*subject);
}

void CustomerToFurniture::UpdateState(float dt) {
  HOTFIX(this, dt);
  Move(dt);
}

void CustomerToFurniture::OnArriveEnd() {
  HOTFIX(this);
  Emit(AI_Define::MSG_ARRIVE_FURNITURE);
}

CustomerSit::CustomerSit(CustomerController& _subject) : AIState(_subject) { HOTFIX(this, _subject); }

// Listens for furniture changes while seated, because moving the table moves its seats too.
void CustomerSit::EnterState() {
  HOTFIX(this);
  subject->PlayAnim(subject->GetSitAnim(SeatDirection()));
  TakeSeat();
  FloorSounds::Play(subject->data()->shopId, FloorSounds::SEAT);
  blinkTimer = static_cast<float>(subject->GetBlinkTime());
  subject->message->On(AI_Define::MSG_UPDATE_FURNITURE_DATA, {this, &CustomerSit::UpdateFurnData});
}

void CustomerSit::ExitState() {
  HOTFIX(this);
  // Must match the registration in EnterState, or the message would still call a state that has
  // been left.
  subject->message->Off(AI_Define::MSG_UPDATE_FURNITURE_DATA, {this, &CustomerSit::UpdateFurnData});
}

void CustomerSit::UpdateState(float dt) {
  HOTFIX(this, dt);
  subject->TickBlink(blinkTimer, dt, subject->GetSitBlinkAnim(subject->data()->direction));
}

// sitIndex selects the same seat in the table's lists of directions and positions, so those lists
// must run in parallel.
std::int32_t CustomerSit::SeatDirection() const {
  HOTFIX_RETURN(std::int32_t, this);
  const auto& data = *subject->data();
  return data.furniture->staticData->sit_direction.at(static_cast<std::size_t>(data.sitIndex));
}

// Starts from the seat's map position every time, so it can run again after a furniture change
// without adding the offsets twice. Seats without an entry in chair_pos_fix get no extra
// correction.
void CustomerSit::TakeSeat() {
  HOTFIX(this);
  const auto& data = *subject->data();
  const auto seat = static_cast<std::size_t>(data.sitIndex);
  const auto& shop = *SysDefine::dicShops.at(data.shopId);
  const auto& chairs = data.furniture->furnItem->chair_pos_fix;
  const Vec3 fix = seat < chairs.size() ? Vec3{chairs[seat].at(0), chairs[seat].at(1), 0} : Vec3();
  subject->GetNode().SetWorldPosition(
      shop.dicMapPosObj.at(data.furniture->staticData->sit.at(seat))->WorldPosition());
  Sit(subject->GetNode(), subject->sprite, SeatDirection(), fix);
}

// Directions 1 to 4 pick entries 0 to 3 of the table. Its x and y are added to the position, but
// its z replaces the old depth: for direction 2, a person at (4, 1, 7) gets depth 0.6 before
// posFix is added. Any other direction leaves the position as it is, apart from posFix.
void CustomerSit::Sit(Engine::Node& person, const Engine::Ref<Engine::SpriteRenderer>& sprite,
                      std::int32_t sitDir, Vec3 posFix) {
  HOTFIX(this, person, sprite, sitDir, posFix);
  static constexpr Vec3 seats[] = {{AI_Define::sit_dir_1_x, AI_Define::sit_dir_1_y, 0.5f},
                                   {AI_Define::sit_dir_2_x, AI_Define::sit_dir_2_y, 0.6f},
                                   {AI_Define::sit_dir_3_x, AI_Define::sit_dir_3_y, 0.6f},
                                   {AI_Define::sit_dir_4_x, AI_Define::sit_dir_4_y, 0.5f}};
  Vec3 place = person.WorldPosition();
  if (sitDir >= 1 && sitDir <= 4) {
    const Vec3& seat = seats[sitDir - 1];
    place = {place.x + seat.x, place.y + seat.y, seat.z};
  }
  person.SetWorldPosition(place + posFix);
}

void CustomerSit::UpdateFurnData(const Engine::Any& furniture) {
  HOTFIX(this, furniture);
  // The message can concern any piece of furniture; only a change to this customer's own table
  // matters. The comparison is by shared object, not by content.
  if (furniture.As<std::shared_ptr<Model::FurnitureData>>() == subject->data()->furniture) TakeSeat();
}

// The order and the meal.

CustomerOrder::CustomerOrder(CustomerController& _subject) : AIState(_subject) { HOTFIX(this, _subject); }

void CustomerOrder::EnterState() { HOTFIX(this); }

// hasMenu is set before anything can fail, so the menu is tried only once. If the ring cannot be
// created, the order is generated at once, so the customer does not get stuck.
void CustomerOrder::ShowMenu() {
  HOTFIX(this);
  hasMenu = true;
  const auto& data = *subject->data();
  const auto node = NpcStatus::CreateStatus("AI_TimeEffect", UIFW::UI_Define::AI_ItemRoot);
  if (!node) return GenerateOrder();
  auto& ring = node->Add<Global::TimeEffect>();
  // The ring may outlast this state.
  const auto order = [state = weak_from_this()] {
    // The callback holds only a weak reference: it does nothing once the state is gone, and the
    // lock keeps the state alive while it runs.
    if (const auto held = state.lock()) static_cast<CustomerOrder&>(*held).GenerateOrder();
  };
  ring.Init(data.shopId, data.furniture->staticData->order_pos.at(0), data.orderTime, order);
  MessageCenter::SendMessage(SysDefine::MSG_GENERATE_MENU);
  // With automatic ordering the ring is submitted straight away, except while the shop is in
  // fever.
  if (Model::PlayerKernalData::GetInstance().autoOrder && !SysDefine::dicShops.at(data.shopId)->isFever)
    ring.SubmitOrder();
}

void CustomerOrder::ExitState() {
  HOTFIX(this);
  // The wish exists only if the customer has waited long enough, hence the check.
  if (wish) wish->Destroy();
}

void CustomerOrder::UpdateState(float dt) {
  HOTFIX(this, dt);
  if (!hasMenu) return ShowMenu();  // first he sits down
  constexpr float patience = 3;
  // Waiting counts only once there is an order, because the addition is skipped without one. The
  // limit must be exceeded: with steps of 0.5 seconds, six updates reach exactly 3 and the seventh
  // shows the wish.
  if (subject->data()->order && (waited += dt) > patience) ShowWish();
}

// Called on every update after the wait, so it returns early unless the dish has changed. The wish
// node is created once and then only gets a new picture. Since wished is stored first, a failed
// creation is tried again only when the dish changes.
void CustomerOrder::ShowWish() {
  HOTFIX(this);
  const auto dish = MissingDish();
  if (dish == wished) return;
  wished = dish;
  if (!wish) {
    wish = NpcStatus::CreateStatus("AI_Wish", UIFW::UI_Define::AI_ItemRoot);
    if (!wish) return;
    wish->SetAsFirstSibling();
    wish->Add<NpcStatus>().SetStatus(&subject->GetNode(), 0, 40, "");
  }
  const auto picture = UIFW::UIHelps::GetTheChildNodeComponentScripts<Engine::Image>(*wish, "Dish");
  // If the dish has no row or the node has no image, the previous picture stays.
  if (const auto food = Model::Row<Model::IFood>(dish); food && picture)
    UIFW::UIHelps::SetIcon(*picture, food->icon);
}

// Keeps the present wish while it is still short, so the picture does not jump about. Say two of
// dish 7 and one of dish 9 are ordered, and 7 is shown. With one 7 in stock it stays; with two,
// the wish moves to 9 if that is short. Once nothing is short, the last wish remains, or the
// order's main food if there was none.
std::int32_t CustomerOrder::MissingDish() const {
  HOTFIX_RETURN(std::int32_t, this);
  const auto& order = *subject->data()->order;
  const auto isMissing = [&](std::int32_t dish) {
    return Global::SysHelper::GetAppointPropNum(dish) < Model::CountOf(order.dicOrderContent, dish);
  };
  if (isMissing(wished)) return wished;
  for (const auto& [dish, portions] : order.dicOrderContent)
    if (isMissing(dish)) return dish;
  return wished != 0 ? wished : order.food->id;
}

void CustomerOrder::GenerateOrder() {
  HOTFIX(this);
  // The ring can call back late, so the customer is checked before the message is sent.
  if (subject) Emit(AI_Define::MSG_GENERATE_ORDER);
}

CustomerHaveMeal::CustomerHaveMeal(CustomerController& _subject) : AIState(_subject) {
  HOTFIX(this, _subject);
}

// Only a customer whose record holds the order puts a dish on the table and moves the hands; the
// others just speak and count down.
void CustomerHaveMeal::EnterState() {
  HOTFIX(this);
  mealTime = static_cast<float>(subject->data()->mealTime);
  if (subject->data()->order) ServeDish();
  subject->ShowDialogue(subject->GetLine(CustomerTalk::Meal));
  MoveHands("tri_eat");
}

void CustomerHaveMeal::ServeDish() {
  HOTFIX(this);
  auto& bundles = AssetBundleMgr::GetInstance();
  foodObj = bundles.LoadAssetObjAndInstance(AB_Define::AB_PRE_MAP_PROP, "MapPropDisplay.prefab", false,
                                            &AI_Helper::LoadAssetReportErrors);
  if (!foodObj) return;
  const auto& data = *subject->data();
  const auto& shop = *SysDefine::dicShops.at(data.shopId);
  const auto sprite = foodObj->Get<Engine::SpriteRenderer>();
  sprite->picture = bundles.LoadAssetSprite(AB_Define::AB_TEXTURES_ICON, data.order->food->icon, false,
                                            &AI_Helper::LoadAssetReportErrors);
  // With a fit of (0.1, 0.3) the dish is raised by 0.3 and its sorting offset is -0.31, which
  // cancels the raise and goes 0.01 beyond it.
  const auto& fix = data.furniture->staticData->food_pos_fit;
  sprite->sortingOffset = {0, -fix.at(1) - 0.01f, 0};  // on the table, behind whatever stands nearer
  foodObj->SetWorldPosition(shop.dicMapNode.at(data.furniture->pos)->gameObject->WorldPosition() +
                            Vec3{fix.at(0), fix.at(1), 0});
  foodObj->SetParent(&shop.bg_map->GetNode(), true);
  // The setting is a percentage, so 80 gives a scale of 0.8. It is applied after parenting because
  // it is relative to the map.
  const float scale = static_cast<float>(SysDefine::foodScale->value.at(0)) / 100;
  foodObj->SetLocalScale({scale, scale, 1});
  FloorSounds::Play(data.shopId, FloorSounds::DISH_SERVED);
}

// Goes through the order's customers, so one call animates the whole group. Entries without a
// customer or an animator are skipped.
void CustomerHaveMeal::MoveHands(const std::string& trigger) {
  HOTFIX(this, trigger);
  if (!subject->data()->order) return;
  for (const auto& dish : subject->data()->order->customerOrder)
    if (dish.customer && dish.customer->animator) dish.customer->animator->SetTrigger(trigger);
}

void CustomerHaveMeal::ExitState() {
  HOTFIX(this);
  // There is no dish if the customer held no order or the prefab did not load.
  if (foodObj) foodObj->Destroy();
  MoveHands("tri_free");
}

void CustomerHaveMeal::UpdateState(float dt) {
  HOTFIX(this, dt);
  // The state may stay active after the meal is over; this flag keeps the message from being sent
  // again on each later update.
  if (isFinished) return;
  mealTime -= dt;
  if (mealTime > 0) return;
  isFinished = true;
  Emit(AI_Define::MSG_FINISH_MEAL);
}

// The till.

CustomerCheckout::CustomerCheckout(CustomerController& _subject) : AIState(_subject) {
  HOTFIX(this, _subject);
}

void CustomerCheckout::EnterState() { HOTFIX(this); }

void CustomerCheckout::ExitState() {
  HOTFIX(this);
  // Said on leaving the state, so the farewell comes when the checkout ends and not on arrival at
  // the till.
  subject->ShowDialogue(subject->GetLine(CustomerTalk::ExitRoom));
}

void CustomerCheckout::UpdateState(float dt) {
  HOTFIX(this, dt);
  Move(dt);
}

void CustomerCheckout::OnArriveEnd() {
  HOTFIX(this);
  Emit(AI_Define::MSG_ARRIVE_CHECKOUT_POINT);
}

}  // namespace Control
