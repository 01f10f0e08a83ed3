/*
 * Keeps one mask panel directly beneath the pop-up in front and gives it the look that pop-up asks
 * for. SetMaskWindow is told the form; CancelMaskWindow has to find it, which FrontForm does by
 * the order of siblings. Both call LeaveFor while the mask still lies in its old place, because
 * that place is read there, then move the mask and end in ShowMask. The nodes they share are
 * looked up once, in Wake.
 */
#include "game/ui/UIMaskMgr.hpp"

#include <algorithm>
#include <utility>

#include "engine/graphics/Camera.hpp"
#include "engine/graphics/FadeGroup.hpp"
#include "engine/graphics/Image.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Scene.hpp"

#include "game/foundation/Debugger.hpp"
#include "game/ui/BaseUIForm.hpp"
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
    // The constant is 9, so min brings it down to 1, full black. Penetrate lands here too, but
    // ShowMask applies no colour for it.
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
  maskBefore = UIHelps::FindTheChildNode(*_goTopPanel, "_UIMaskBefore");
  UI_Define::goMaskRever = UIHelps::FindTheChildNode(*_goTopPanel, UI_Define::SYS_MASK_RVERSE);
  if (!UI_Define::UICamera) return Global::Debugger::Log("UI 摄像机为空，请检查！");
  _originaUICameraDepth = UI_Define::UICamera->depth;
}

void UIMaskMgr::SetMaskWindow(Engine::Node& form, UIFormLucenyType type) {
  HOTFIX(this, form, type);
  LeaveFor(form);
  if (_goMaskPanel) _goMaskPanel->SetAsLastSibling();
  form.SetAsLastSibling();
  ShowMask(type);
}

void UIMaskMgr::CancelMaskWindow() {
  HOTFIX(this);
  // ShowMask adds 100 each time it runs, so the depth goes back first: from an original 1, a close
  // ends at 101, not 201.
  if (UI_Define::UICamera) UI_Define::UICamera->depth = _originaUICameraDepth;
  const auto front = FrontForm();
  LeaveFor(front ? &front->GetNode() : nullptr);
  // FrontForm searches the mask's own parent, so a form found here means that there is a mask
  // panel.
  if (front) {
    _goMaskPanel->SetAsFirstSibling();  // so that the form's place is the one above the mask's
    // With [other, form, mask], the line above gives [mask, other, form]. The form is now at 2, so
    // the mask goes to 1: [other, mask, form].
    _goMaskPanel->SetSiblingIndex(front->GetNode().SiblingIndex() - 1);
    return ShowMask(front->CurrentUIType.UIForm_LucenyType);
  }
  if (_goTopPanel) _goTopPanel->SetAsFirstSibling();
  // LeaveFor returns early when no form was masked before, so the mask is switched off here in any
  // case.
  if (_goMaskPanel) _goMaskPanel->SetActive(false);
}

Engine::Ref<BaseUIForm> UIMaskMgr::FrontForm() const {
  HOTFIX_RETURN(Engine::Ref<BaseUIForm>, this);
  const auto popUps = _goMaskPanel ? _goMaskPanel->Parent() : nullptr;
  for (int i = popUps ? popUps->ChildCount() : 0; i-- > 0;) {
    const auto& node = popUps->Child(i);
    const auto form = node.IsActiveSelf() ? node.Get<BaseUIForm>() : nullptr;
    if (form) return form;
  }
  return nullptr;
}

void UIMaskMgr::LeaveFor(const Engine::Ref<Engine::Node>& form) {
  HOTFIX(this, form);
  // The exchange records the new form even when the rest is skipped. For the same form the mask
  // just stays on.
  if (std::exchange(masked, form) == form || !_goMaskPanel || !_goMaskPanel->IsActiveSelf()) return;
  const auto mask = _goMaskPanel->Get<Engine::FadeGroup>();
  _goMaskPanel->SetActive(false);
  if (mask->alpha <= 0) return;  // nobody has seen it there
  maskBefore->SetSiblingIndex(_goMaskPanel->SiblingIndex());
  maskBefore->Get<Engine::FadeGroup>()->glow = std::move(mask->glow);
}

void UIMaskMgr::ShowMask(UIFormLucenyType type) {
  HOTFIX(this, type);
  if (_goTopPanel) _goTopPanel->SetAsLastSibling();
  if (UI_Define::UICamera) UI_Define::UICamera->depth += 100;
  if (!_goMaskPanel) return;
  _goMaskPanel->SetActive(type != UIFormLucenyType::Penetrate);
  if (const auto image = _goMaskPanel->Get<Engine::Image>(); image && type != UIFormLucenyType::Penetrate)
    image->color = ColorOf(type);
}

Engine::Ref<Engine::Node> UIMaskMgr::ReturnMaskPanel() const {
  HOTFIX_RETURN(Engine::Ref<Engine::Node>, this);
  return _goMaskPanel;
}

}  // namespace UIFW
