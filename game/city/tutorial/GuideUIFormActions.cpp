#include <algorithm>

#include "engine/core/Clock.hpp"
#include "engine/graphics/Camera.hpp"
#include "engine/graphics/FadeGroup.hpp"
#include "engine/graphics/SpriteRenderer.hpp"
#include "engine/input/Input.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Rect.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/ScrollView.hpp"

#include "game/city/tutorial/GuideData.hpp"
#include "game/city/tutorial/GuideHelper.hpp"
#include "game/city/tutorial/GuideUIForm.hpp"
#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/model/PlayerKernalData.hpp"
#include "game/model/rows/IGuide.hpp"
#include "game/model/rows/IMisc_conf.hpp"
#include "game/premises/furniture/FurnitureComp.hpp"
#include "game/restaurant/npc/BusinessEventController.hpp"
#include "game/restaurant/npc/CookController.hpp"
#include "game/restaurant/npc/CustomerController.hpp"
#include "game/restaurant/sim/AIManager.hpp"
#include "game/restaurant/sim/AI_Helper.hpp"
#include "game/restaurant/sim/DragZoom.hpp"
#include "game/restaurant/sim/Gold.hpp"
#include "game/restaurant/sim/ShopData.hpp"
#include "game/restaurant/sim/TimeEffect.hpp"
#include "game/ui/UIManager.hpp"
#include "game/ui/UI_Define.hpp"

// Whoever or whatever a step means may not be there: then it does nothing.
namespace View {

using Control::AI_Helper;
using Control::GuideHelper;
using Engine::Node;
using Engine::Ref;
using Global::SysDefine;

void GuideUIForm::ExecuteGuideActions() {
  HOTFIX(this);
  const auto shop = Shop();
  const Ref<Node> map = shop ? &shop->bg_map->GetNode() : nullptr;
  const auto before = map ? map->WorldPosition() : Engine::Vec3();
  for (const auto& action : data->staticData->actions) ExecuteGuideAction(action);
  if (!map || !SysDefine::dragZoom || map->WorldPosition() == before) return;
  const auto place = map->WorldPosition().XY();
  map->SetWorldPosition(before);
  SysDefine::dragZoom->ReturnTo(place, 0);
}

void GuideUIForm::ExecuteGuideAction(const std::vector<std::int32_t>& action) {
  HOTFIX(this, action);
  using Type = Model::GuideActionType;
  const auto argument = [&](std::size_t i) { return i < action.size() ? action[i] : 0; };
  const auto shop = Shop();
  switch (static_cast<Type>(argument(0))) {
    case Type::FocusPath:
      return FocusPath();
    case Type::GenerateCustomer:
      return GenerateCustomer(argument(1));
    case Type::TimeScale:
      return Engine::Clock::Shared().SetScale(static_cast<float>(argument(1)));
    case Type::FocusCustomer:
      return FocusCustomer();
    case Type::FocusGold:
      return FocusDrop(SysDefine::TAG_AI_GOLD);
    case Type::FocusMenu:
      return FocusMenu();
    case Type::AdjustScorll:
      return AdjustScorll();
    case Type::FollowCustomer:
      return Follow(FirstCustomer(), argument(1) >= 1);
    case Type::FocusExp:
      return FocusDrop(SysDefine::TAG_AI_EXP);
    case Type::ScaleCamera:
      return ScaleCamera(argument(1), argument(2));
    case Type::GenerateBusinessEvent:
      return SendMessage(SysDefine::MSG_START_BUSINESS_EVENT);
    case Type::FocusBusinessEvent:
      return FocusBusinessEvent();
    case Type::FollowBusinessEvent: {
      const auto visitor = shop ? shop->aiManager->currentBusinessEvent : nullptr;
      return Follow(visitor ? &visitor->GetNode() : nullptr, argument(1) >= 1);
    }
    case Type::LockClickTarget:
      return SetOtherClick([this] {
        if (const auto target = GetPathTarget()) Engine::Input::Current().Tap(*target);
      });
    case Type::FocusCook:
      return FocusCook();
    case Type::FocusFurniture:
      return FocusFurniture(argument(1));
  }
}

void GuideUIForm::SetOtherClick(const Engine::Delegate<void()>& callback) {
  HOTFIX(this, callback);
  otherClickCallback = callback;
  otherClickBtn->GetNode().SetWorldPosition(mask->GetNode().WorldPosition());
  otherClickBtn->GetNode().GetRect()->SetSize(mask->Size());
  otherClickBtn->GetNode().SetActive(true);
}

// On the forms.

/// The hole is as large as the target, so that nothing beside it can be tapped.
void GuideUIForm::FocusPath() {
  HOTFIX(this);
  constexpr float margin = 24;
  const auto target = GetPathTarget();
  if (!target) return;
  if (const auto* rect = target->GetRect()) {
    const auto size = rect->Size();
    mask->SetSize({size.x + margin, size.y + margin});
    const auto middle = rect->Bounds().Center();
    return ShowFocus(target->World().Point({middle.x, middle.y, 0}));
  }
  ShowFocus(target->WorldPosition());
}

void GuideUIForm::AdjustScorll() {
  HOTFIX(this);
  const auto list = GuideHelper::FindGuideTarget(data->staticData->form, data->staticData->scrollPath);
  const auto scroll = list ? list->Get<Engine::ScrollView>() : nullptr;
  if (const auto target = GetPathTarget(); scroll && target) scroll->ScrollTo(*target);
}

// On the map.

std::shared_ptr<Model::ShopData> GuideUIForm::Shop() {
  HOTFIX_RETURN(std::shared_ptr<Model::ShopData>);
  const auto* shop = SysDefine::dicShops.Find(SysDefine::currShopPid);
  return shop ? *shop : nullptr;
}

Ref<Node> GuideUIForm::FirstCustomer() {
  HOTFIX_RETURN(Ref<Node>);
  const auto shop = Shop();
  if (!shop || shop->aiManager->customerMap.empty()) return nullptr;
  const auto& [identity, customer] = *shop->aiManager->customerMap.begin();
  return customer ? &customer->GetNode() : nullptr;
}

/// What the step waits for may have come while the one before was read.
bool GuideUIForm::HasBegun() {
  HOTFIX_RETURN(bool, this);
  const auto shop = Shop();
  if (!shop ||
      data->staticData->startCondition != static_cast<std::int32_t>(Model::GuideStartType::GenerateGold))
    return false;
  return std::ranges::any_of(
      shop->lisGolds, [](const auto& drop) { return drop && drop->GetNode().tag == SysDefine::TAG_AI_GOLD; });
}

void GuideUIForm::MoveMap(float x, float y) {
  HOTFIX(this, x, y);
  const auto shop = Shop();
  if (!shop) return;
  if (const auto& view = SysDefine::dragZoom) {
    view->StopReturn();
    view->StopFollowCustomer();
  }
  auto& map = shop->bg_map->GetNode();
  map.SetWorldPosition({std::clamp(x, -shop->mapMoveX, shop->mapMoveX), y, map.WorldPosition().z});
  SendMessage(SysDefine::MSG_UPDATE_AI_ITEM);
}

void GuideUIForm::FocusOnMap(const Ref<Node>& target) {
  HOTFIX(this, target);
  constexpr float height = 1.6f;  // of people, and of what they sit at
  const auto y = Shop()->bg_map->GetNode().WorldPosition().y;
  MoveMap(0, y);
  MoveMap(-target->WorldPosition().x, y);
  auto middle = AI_Helper::WorldSysToUISys(target);
  middle.y += height / 2 * AI_Helper::MapScale();
  ShowFocus(middle);
}

void GuideUIForm::GenerateCustomer(std::int32_t count) {
  HOTFIX(this, count);
  const auto shop = Shop();
  if (!shop || !SysDefine::customerGuideBornPos || SysDefine::customerGuideBornPos->desc.empty()) return;
  const std::vector<std::string> path(SysDefine::customerGuideBornPos->desc.begin(),
                                      SysDefine::customerGuideBornPos->desc.end());
  shop->aiManager->GenerateNextCustomerGroup(count, {path.front()}, path, false);
}

void GuideUIForm::FocusCustomer() {
  HOTFIX(this);
  const auto customer = FirstCustomer();
  if (!customer) return;
  FocusOnMap(customer);
  SetOtherClick([customer] {
    if (customer && SysDefine::dragZoom)
      SysDefine::dragZoom->ManualCustomerConsume(*customer->Get<Control::CustomerController>());
  });
}

void GuideUIForm::FocusDrop(const std::string& tag) {
  HOTFIX(this, tag);
  const auto shop = Shop();
  if (!shop) return;
  const auto& drops = shop->lisGolds;
  const auto found =
      std::ranges::find_if(drops, [&](const auto& drop) { return drop && drop->GetNode().tag == tag; });
  if (found == drops.end()) return;
  const auto drop = *found;
  const auto y = shop->bg_map->GetNode().WorldPosition().y;
  MoveMap(0, y);
  drop->PosLocation();
  MoveMap(-AI_Helper::UISystemToWorldSystem(&drop->GetNode()).x, y);
  drop->PosLocation();
  ShowFocus(drop->GetNode().WorldPosition());
  SetOtherClick([drop] {
    if (drop) drop->GetNode().Get<Engine::Button>()->Click();
  });
}

void GuideUIForm::FocusMenu() {
  HOTFIX(this);
  const auto customer = FirstCustomer();
  if (!customer || !UIFW::UI_Define::AI_Node) return;
  MoveMap(0, 0);
  const auto at = customer->WorldPosition();
  MoveMap(-at.x, -at.y);
  const auto rings = UIFW::UI_Define::AI_Node->GetInChildren<Global::TimeEffect>();
  if (rings.empty()) return;
  rings.front()->PosLocation();
  ShowFocus(rings.front()->GetNode().WorldPosition());
}

void GuideUIForm::FocusBusinessEvent() {
  HOTFIX(this);
  const auto shop = Shop();
  const auto visitor = shop ? shop->aiManager->currentBusinessEvent : nullptr;
  if (!visitor) return;
  FocusOnMap(&visitor->GetNode());
  SetOtherClick([this] {
    OpenUIForm(SysDefine::UI_PRE_BUSINESS_EVENTS_UIFORM);
    SendMessage(SysDefine::MSG_FINISH_CLICK_BUSINESS_EVENT);
  });
}

void GuideUIForm::FocusCook() {
  HOTFIX(this);
  const auto shop = Shop();
  if (!shop) return;
  for (const auto& [identity, cook] : shop->aiManager->GetAllCookMap()) {
    if (!cook) continue;
    FocusOnMap(&cook->GetNode());
    return SetOtherClick([this] { OpenUIForm(SysDefine::UI_PREFABS_POP_WORKTOP_UIFORM); });
  }
}

void GuideUIForm::FocusFurniture(std::int32_t mapPos) {
  HOTFIX(this, mapPos);
  const auto shop = Shop();
  const auto* place = shop ? shop->dicPosFurniture.Find(std::to_string(mapPos)) : nullptr;
  const auto piece = place && *place ? (*place)->Get<Control::FurnitureComp>() : nullptr;
  if (!piece) return;
  FocusOnMap(&piece->GetNode());
  SetOtherClick([this, piece] {
    if (!piece) return;
    auto& board = Global::BlackBoard::Instance();
    const auto* places = Model::PlayerKernalData::GetInstance().dicUserFurniture.Find(SysDefine::currShopPid);
    const auto* furniture = places ? places->Find(piece->mapPos) : nullptr;
    if (furniture && furniture->usingFurni != 0) {
      board.furnitureComp = piece;
      return OpenUIForm(SysDefine::UI_PRE_FURNITURE_QUICK_UIFORM);
    }
    board.furnJumpMapPos = piece->mapPos;
    OpenUIForm(SysDefine::UI_PREFABS_FURNITURE_UIFORM);
  });
}

// The camera.

void GuideUIForm::Follow(const Ref<Node>& somebody, bool isOn) {
  HOTFIX(this, somebody, isOn);
  ShowBars(isOn);
  if (!SysDefine::dragZoom) return;
  if (isOn && somebody) return SysDefine::dragZoom->StartFollowCustomer(somebody, 0.8f);
  SysDefine::dragZoom->StopFollowCustomer();
}

void GuideUIForm::ShowBars(bool isShow) {
  HOTFIX(this, isShow);
  const auto move = [](Engine::Tween& tween, Node& bar, Node& to) {
    tween.Kill();
    tween = Engine::Tween(bar).MoveY(to.GetRect()->AnchoredPosition().y, 1).RealTime();
  };
  move(topTween, *blackTop, isShow ? *blackTopEndPos : *blackTopBeginPos);
  move(bottomTween, *blackBottom, isShow ? *blackBottomEndPos : *blackBottomBeginPos);

  const auto hub = UIFW::UIManager::GetInstance().GetBaseUIForm(SysDefine::UI_PREFABS_MAIN_CITY_INFO);
  if (!hub) return;
  hub->GetNode().GetOrAdd<Engine::FadeGroup>();
  hubTween.Kill();
  hubTween = Engine::Tween(hub->GetNode()).Fade(isShow ? 0 : 1, 0.5f).RealTime();
}

void GuideUIForm::ScaleCamera(std::int32_t size, std::int32_t time) {
  HOTFIX(this, size, time);
  const auto shop = Shop();
  if (!shop || !SysDefine::dragZoom) return;
  SysDefine::dragZoom->targetObjTran = shop->targetObjTran;  // what floats over the map goes along
  const auto wanted =
      std::clamp(static_cast<float>(size) / 100, SysDefine::minCamSize, SysDefine::defaultCamSize);
  Engine::Tween(*SysDefine::dragZoom).Zoom(wanted, static_cast<float>(time) / 100).RealTime().OnDone([] {
    if (SysDefine::dragZoom) SysDefine::dragZoom->targetObjTran = nullptr;
    UIFW::MessageCenter::SendMessage(SysDefine::MSG_FINISH_GUIDE_SCALE_CAREMA);
  });
}

}  // namespace View
