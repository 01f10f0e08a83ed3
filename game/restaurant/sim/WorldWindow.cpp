#include "game/restaurant/sim/WorldWindow.hpp"

#include "engine/core/Contains.hpp"
#include "engine/graphics/FadeGroup.hpp"
#include "engine/graphics/SpriteRenderer.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Rect.hpp"

#include "game/foundation/AB_Define.hpp"
#include "game/foundation/AssetBundleMgr.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/restaurant/sim/AI_Helper.hpp"
#include "game/ui/UIManager.hpp"
#include "game/ui/UI_Define.hpp"

namespace Control {

using AssetBundleFW::AssetBundleMgr;
using Global::SysDefine;
using UIFW::UI_Define;

namespace {
std::vector<const WorldWindow*> openWindows;  // the latest last
}

WorldWindow::~WorldWindow() { Close(); }

void WorldWindow::Open() {
  HOTFIX(this);
  hasHole = false;
  Begin();
}

void WorldWindow::Open(Engine::Vec2 size, Engine::Vec2 middle) {
  HOTFIX(this, size, middle);
  hasHole = true;
  holeSize = size;
  holeMiddle = middle;
  Begin();
}

void WorldWindow::Begin() {
  HOTFIX(this);
  if (root) root->Destroy();
  root = Engine::Node::Create("world", SysDefine::_environment.Get());
  std::erase(openWindows, this);
  openWindows.push_back(this);
  ShowLatest();
}

void WorldWindow::Close() {
  HOTFIX(this);
  if (!IsOpen()) return;
  std::erase(openWindows, this);
  if (root) root->Destroy();
  root = nullptr;
  ShowLatest();
}

bool WorldWindow::IsOpen() const {
  HOTFIX_RETURN(bool, this);
  return Engine::Contains(openWindows, this);
}

bool WorldWindow::IsAnyOpen() {
  HOTFIX_RETURN(bool);
  return !openWindows.empty();
}

void WorldWindow::ShowLatest() {
  HOTFIX();
  const auto* latest = openWindows.empty() ? nullptr : openWindows.back();
  AI_Helper::HideOrShow_AI_Item(!latest);
  const bool hasHole = latest && latest->hasHole;
  if (const auto hole = UI_Define::goMaskRever) {
    if (hasHole) {
      hole->GetRect()->SetSize(latest->holeSize);
      hole->GetRect()->SetAnchoredPosition(latest->holeMiddle);
    }
    hole->SetActive(hasHole);
  }
  if (const auto hub = UIFW::UIManager::GetInstance().GetBaseUIForm(SysDefine::UI_PREFABS_MAIN_CITY_INFO)) {
    auto& fade = hub->GetNode().GetOrAdd<Engine::FadeGroup>();
    fade.alpha = hasHole ? 0 : 1;
    fade.catchesTouches = !hasHole;
  }
}

Engine::Ref<Engine::Node> WorldWindow::Add(const std::string& bundle, const std::string& asset,
                                           Engine::Vec2 place) {
  HOTFIX_RETURN(Engine::Ref<Engine::Node>, this, bundle, asset, place);
  const auto node = AssetBundleMgr::GetInstance().LoadAssetObjAndInstance(bundle, asset, false,
                                                                          &AI_Helper::LoadAssetReportErrors);
  if (!node) return nullptr;
  node->SetParent(root.Get());
  node->SetLocalPosition({place.x, place.y, node->LocalPosition().z});
  return node;
}

Engine::Ref<Engine::Node> WorldWindow::AddFigure(Engine::Node& parent, const std::string& prefab,
                                                 std::int32_t sortingOrder) {
  HOTFIX_RETURN(Engine::Ref<Engine::Node>, parent, prefab, sortingOrder);
  const auto figure = AssetBundleMgr::GetInstance().LoadAssetObjAndInstance(
      AssetBundleFW::AB_Define::AB_PRE_Q_ROLE_ANI, prefab, false, &AI_Helper::LoadAssetReportErrors);
  if (!figure) return nullptr;
  figure->SetParent(&parent);
  if (const auto sprite = figure->Get<Engine::SpriteRenderer>()) sprite->sortingOrder = sortingOrder;
  return figure;
}

}  // namespace Control
