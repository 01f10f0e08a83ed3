#include "game/restaurant/sim/NpcStatus.hpp"

#include <utility>

#include "engine/graphics/Image.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Rect.hpp"

#include "game/foundation/AB_Define.hpp"
#include "game/foundation/AssetBundleMgr.hpp"
#include "game/restaurant/sim/AI_Helper.hpp"
#include "game/ui/UIHelps.hpp"
#include "game/ui/UI_Define.hpp"

namespace Control {

using AssetBundleFW::AB_Define;
using AssetBundleFW::AssetBundleMgr;

Engine::Ref<Engine::Node> NpcStatus::CreateStatus(const std::string& assetName,
                                                  const Engine::Ref<Engine::Node>& root) {
  HOTFIX_RETURN(Engine::Ref<Engine::Node>, assetName, root);
  const auto status = AssetBundleMgr::GetInstance().LoadAssetObjAndInstance(
      AB_Define::AB_PRE_MAP_PROP, assetName, false, &AI_Helper::LoadAssetReportErrors);
  if (status) status->SetParent(root.Get());
  return status;
}

Engine::Ref<NpcStatus> NpcStatus::CreateIcon(Engine::Node& person, float y_offset,
                                             const std::string& iconName) {
  HOTFIX_RETURN(Engine::Ref<NpcStatus>, person, y_offset, iconName);
  const auto icon = CreateStatus("AI_Status", UIFW::UI_Define::AI_ItemRoot);
  if (!icon) return nullptr;
  icon->SetAsFirstSibling();
  auto& status = icon->Add<NpcStatus>();
  status.SetStatus(person, 0, y_offset, iconName);
  return status;
}

void NpcStatus::Wake() {
  HOTFIX(this);
  if (!handObj) return;
  const auto place = handObj->LocalPosition();
  handObj->SetLocalPosition({place.x, 0, place.z});
  handTween = Engine::Tween(*handObj)
                  .MoveLocalY(place.y, 0.5f)
                  .Ease(Engine::Ease::Linear)
                  .BackAndForth()
                  .RealTime()
                  .Pause();
}

void NpcStatus::SetStatus(Engine::Ref<Engine::Node> displayObj, float x_offset, float y_offset,
                          const std::string& iconName) {
  HOTFIX(this, displayObj, x_offset, y_offset, iconName);
  Awaken();  // while the map's overlays are hidden, it wouldn't yet
  _displayObj = std::move(displayObj);
  _x_offset = x_offset;
  _y_offset = y_offset;
  _statusName = iconName;
  isInit = true;
}

void NpcStatus::Start() {
  HOTFIX(this);
  if (const auto image = GetNode().Get<Engine::Image>()) UIFW::UIHelps::SetIcon(*image, _statusName);
  StartFollow();
}

void NpcStatus::Shown() {
  HOTFIX(this);
  if (isInit) StartFollow();
}

void NpcStatus::StartFollow() {
  HOTFIX(this);
  followRoutine.Stop();
  followRoutine = StartRoutine(Follow());
}

/// The last thing in a frame, after everybody and the map have moved.
Engine::Routine NpcStatus::Follow() {
  HOTFIX_TASK(this);
  while (true) {
    Place();
    co_await Engine::EndOfFrame();
  }
}

void NpcStatus::Place() {
  HOTFIX(this);
  constexpr float over = 100;  // where the layouts show their things, above their own place
  const float map = AI_Helper::MapScale(), own = AI_Helper::OverlayScale();
  GetNode().SetWorldPosition(AI_Helper::WorldSysToUISys(_displayObj));
  GetNode().SetLocalScale({own, own, 1});
  auto& rect = *GetNode().GetRect();
  rect.SetAnchoredPosition(rect.AnchoredPosition() +
                           Engine::Vec2{_x_offset * map, (_y_offset + lift + over) * map - over * own});
}

void NpcStatus::ShowHandTween(bool isShow) {
  HOTFIX(this, isShow);
  if (!handObj) return;
  if (isShow)
    handTween.Play();
  else
    handTween.Pause();
  handObj->SetActive(isShow);
}

}  // namespace Control
