/*
 * Finds the camera of the map and that of the interface, and uses both to carry points from one to
 * the other. It also tells which way one grid node lies from another, and hides or shows what
 * floats over the map. The cameras are kept once found, so a conversion seldom has to look them
 * up.
 */
#include "game/restaurant/sim/AI_Helper.hpp"

#include "engine/graphics/Camera.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Scene.hpp"

#include "game/foundation/Debugger.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/restaurant/sim/DragZoom.hpp"
#include "game/restaurant/sim/MapNode.hpp"
#include "game/restaurant/sim/ShopData.hpp"
#include "game/ui/MessageCenter.hpp"
#include "game/ui/UI_Define.hpp"

namespace Control {

using Global::SysDefine;
using UIFW::UI_Define;

void AI_Helper::LoadAssetReportErrors() {
  HOTFIX();
  Global::Debugger::LogError("指定 AB 包未加载，请检查!");
}

Engine::Ref<Engine::Camera> AI_Helper::MainCamera() {
  HOTFIX_RETURN(Engine::Ref<Engine::Camera>);
  static Engine::Ref<Engine::Camera> camera;  // whatever floats over the map asks for it in every frame
  if (!SysDefine::dragZoom) return nullptr;
  // A DragZoom on another node makes the kept camera stale, so it is fetched again.
  if (!camera || &camera->GetNode() != &SysDefine::dragZoom->GetNode())
    camera = SysDefine::dragZoom->GetNode().Get<Engine::Camera>();
  return camera;
}

Engine::Ref<Engine::Camera> AI_Helper::UICamera() {
  HOTFIX_RETURN(Engine::Ref<Engine::Camera>);
  if (SysDefine::UI_Camera) return SysDefine::UI_Camera;
  if (const auto node = Engine::Scene::Current().FindTag(UI_Define::SYS_TAG_UI_CAMERA))
    SysDefine::UI_Camera = node->Get<Engine::Camera>();
  return SysDefine::UI_Camera;
}

Engine::Vec3 AI_Helper::WorldSysToUISys(const Engine::Ref<Engine::Node>& mapPos) {
  HOTFIX_RETURN(Engine::Vec3, mapPos);
  const auto interface = UICamera(), map = MainCamera();
  // A missing camera or node gives the zero point, which looks the same as a real place at the
  // origin.
  if (!interface || !map || !mapPos) return {};
  // The screen is the common ground: the map's camera projects onto it, and the interface's camera
  // turns that point into one of its own world.
  return interface->ToWorld(map->ToScreen(mapPos->WorldPosition()));
}

Engine::Vec3 AI_Helper::UISystemToWorldSystem(const Engine::Ref<Engine::Node>& convertObj) {
  HOTFIX_RETURN(Engine::Vec3, convertObj);
  const auto interface = UICamera(), map = MainCamera();
  if (!interface || !map || !convertObj) return {};
  return map->ToWorld(interface->ToScreen(convertObj->WorldPosition()));
}

Model::AIDirection AI_Helper::GetDirection(const Model::MapNode& origin, const Model::MapNode& target) {
  HOTFIX_RETURN(Model::AIDirection, origin, target);
  using Model::AIDirection;
  if (origin.x == target.x) return target.y > origin.y ? AIDirection::Down : AIDirection::Up;
  // A difference in x outweighs y: from (2, 3) to (4, 1) gives Right. Equal nodes end at the line
  // above and give Up.
  return target.x > origin.x ? AIDirection::Right : AIDirection::Left;
}

void AI_Helper::HideOrShow_AI_Item(bool active) {
  HOTFIX(active);
  // Hiding sets the normal size, at which MapScale is 1; showing goes back to currCamSize.
  if (const auto camera = MainCamera())
    camera->halfHeight = active ? SysDefine::currCamSize : SysDefine::normalCamSize;
  for (const auto& root : {UI_Define::AI_ItemRoot, UI_Define::AI_DialogueRoot})
    if (root) root->SetActive(active);
  UIFW::MessageCenter::SendMessage(SysDefine::MSG_UPDATE_AI_ITEM);
}

}  // namespace Control
