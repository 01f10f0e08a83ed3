#include "game/ui/UIMaskMgr.hpp"

#include <algorithm>

#include "engine/graphics/Camera.hpp"
#include "engine/graphics/Image.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Scene.hpp"

#include "game/foundation/Debugger.hpp"
#include "game/ui/UIHelps.hpp"
#include "game/ui/UI_Define.hpp"

namespace UIFW {
namespace {

Engine::Color ColorOf(UIFormLucenyType type) {
  switch (type) {
    case UIFormLucenyType::Lucency:
      return {1, 1, 1, UI_Define::SYS_ALPHA_LUCENCY};
    case UIFormLucenyType::Translucence:
      return {0, 0, 0, UI_Define::SYS_ALPHA_TRANSLUCENCE};
    default:
      return {0, 0, 0, std::min(UI_Define::SYS_ALPHA_IM_PENETRABLE, 1.0f)};
  }
}

}  // namespace

Engine::Ref<UIMaskMgr> UIMaskMgr::_Instance;

UIMaskMgr& UIMaskMgr::GetInstance() {
  HOTFIX_RETURN(UIMaskMgr&);
  if (!_Instance) _Instance = Engine::Node::Create("_UIMaskMgr").Add<UIMaskMgr>();
  return *_Instance;
}

void UIMaskMgr::Wake() {
  HOTFIX(this);
  _goTopPanel = Engine::Scene::Current().FindTag(UI_Define::SYS_TAG_CANBAS);
  if (!_goTopPanel)
    return Global::Debugger::LogError("no node has the tag " + std::string(UI_Define::SYS_TAG_CANBAS));
  if (const auto home = UIHelps::FindTheChildNode(*_goTopPanel, UI_Define::SYS_SCRIPT_MANAGER_NODE))
    UIHelps::AddChildNodeToParentNode(*home, GetNode());
  _goMaskPanel = UIHelps::FindTheChildNode(*_goTopPanel, UI_Define::SYS_UI_MASK_PANEL);
  UI_Define::goMaskRever = UIHelps::FindTheChildNode(*_goTopPanel, UI_Define::SYS_MASK_RVERSE);
  if (!UI_Define::UICamera) return Global::Debugger::Log("UI 摄像机为空，请检查！");
  _originaUICameraDepth = UI_Define::UICamera->depth;
}

void UIMaskMgr::SetMaskWindow(Engine::Node& form, UIFormLucenyType type) {
  HOTFIX(this, form, type);
  if (_goTopPanel) _goTopPanel->SetAsLastSibling();
  if (_goMaskPanel) {
    _goMaskPanel->SetActive(type != UIFormLucenyType::Penetrate);
    if (const auto image = _goMaskPanel->Get<Engine::Image>(); image && type != UIFormLucenyType::Penetrate)
      image->color = ColorOf(type);
    _goMaskPanel->SetAsLastSibling();
  }
  form.SetAsLastSibling();
  if (UI_Define::UICamera) UI_Define::UICamera->depth += 100;
}

void UIMaskMgr::CancelMaskWindow() {
  HOTFIX(this);
  if (_goTopPanel) _goTopPanel->SetAsFirstSibling();
  if (_goMaskPanel) _goMaskPanel->SetActive(false);
  if (UI_Define::UICamera) UI_Define::UICamera->depth = _originaUICameraDepth;
}

Engine::Ref<Engine::Node> UIMaskMgr::ReturnMaskPanel() const {
  HOTFIX_RETURN(Engine::Ref<Engine::Node>, this);
  return _goMaskPanel;
}

}  // namespace UIFW
