/*
 * Loads, shows and closes forms by name. ShowUIForm_ puts the name in front of
 * UI_Define::lisOpenedUIForm, takes the form from _dicAllUIForms or loads it, and shows it by its
 * mode; CloseUIForms undoes this but keeps the form loaded. _lisCurrShowUIForms holds the forms in
 * the order they were shown, those covered by another included, and _stackCurrPopUIForms the
 * pop-ups that freeze one another. If a bundle isn't there yet, the name stays in the open list
 * and ShowUIForm_ is called again when the load completes.
 */
#include "game/ui/UIManager.hpp"

#include <sstream>

#include "engine/core/Contains.hpp"
#include "engine/graphics/Camera.hpp"
#include "engine/input/Input.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/reflect/Registry.hpp"
#include "engine/scene/Scene.hpp"

#include "game/foundation/AssetBundleMgr.hpp"
#include "game/foundation/Debugger.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/ui/ConfigMgrByJson.hpp"
#include "game/ui/LuaBehaviour.hpp"
#include "game/ui/UIHelps.hpp"
#include "game/ui/UI_Define.hpp"

namespace UIFW {

using Global::Debugger;
using Global::SysDefine;

namespace {

/// The text without its ending; empty when it ends otherwise.
std::string Without(const std::string& ending, const std::string& text) {
  // For the ending .lua, Shop.lua gives Shop, while Shop.cs gives an empty text, by which
  // AddScript tells the kinds apart.
  return text.ends_with(ending) ? text.substr(0, text.size() - ending.size()) : "";
}

// Input is told of each change, but the message is held back during a jump, for which
// UIHelps::GotoUIForm sends one of its own.
void Announce(const char* message) {
  Engine::Input::Current().ScreenChanged();
  if (!UI_Define::isJumping) MessageCenter::SendMessage(message);
}

}  // namespace

UIManager& UIManager::GetInstance() {
  HOTFIX_RETURN(UIManager&);
  static UIManager instance;
  return instance;
}

UIManager::UIManager() {
  HOTFIX(this);
  _dicFormsPaths = ConfigMgrByJson().AppSetting;
}

void UIManager::ShowUIForm_(const std::string& uiFormName, bool isRedirection) {
  HOTFIX(this, uiFormName, isRedirection);
  if (uiFormName.empty() || isResetting) return;
  Engine::Input::Current().ScreenChanged();  // the player waits for what the form asks for at once
  auto& open = UI_Define::lisOpenedUIForm;
  // A form asked for again moves to the front instead of being listed twice. The name is entered
  // before loading, because a late load checks this list to see whether the form is still wanted.
  std::erase(open, uiFormName);
  open.insert(open.begin(), uiFormName);

  // Null when the form can't be loaded or its bundle is still to come. Its name stays listed and
  // the opening is announced even so.
  if (const auto form = LoadFormsToAllUIFormsCatch(uiFormName, isRedirection)) {
    const auto mode = form->CurrentUIType.UIForm_ShowMode;
    // EnterUIFormAndHideOther hides what VisibleForms finds in _lisCurrShowUIForms, so stacked
    // forms are taken out of that list first.
    if (isRedirection)  // what is on the stack stays in sight
      for (const auto& stacked : _stackCurrPopUIForms) std::erase(_lisCurrShowUIForms, stacked);
    if (isRedirection || form->CurrentUIType.isClearStack) _stackCurrPopUIForms.clear();
    // A redirection hides the others whatever the form's own mode says.
    if (isRedirection || mode == UIFormShowMode::HideOther) {
      EnterUIFormAndHideOther(*form);
    } else if (mode == UIFormShowMode::ReverseChange) {
      PushUIFormToStack(*form);
    } else {
      LoadUIToCurrentCache(*form);
    }
  }
  Announce(SysDefine::MSG_OPEN_UIFORM);
}

void UIManager::CloseUIForms(const std::string& uiFormName) {
  HOTFIX(this, uiFormName);
  // Comes before the checks, so that closing a form that is still loading also keeps it from being
  // shown later.
  std::erase(UI_Define::lisOpenedUIForm, uiFormName);
  if (uiFormName.empty()) return Debugger::Log("窗体名称不存在！");
  const auto form = GetBaseUIForm(uiFormName);
  if (!form) return Debugger::Log("窗体不存在！");
  if (form->CurrentUIType.UIForm_ShowMode == UIFormShowMode::HideOther) {
    ExitUIFormsAndDisplayOther(*form);
  } else {
    ExitUIForms(*form);
  }
  Announce(SysDefine::MSG_CLOSE_UIFORM);
}

Engine::Ref<BaseUIForm> UIManager::GetBaseUIForm(const std::string& uiFormName) const {
  HOTFIX_RETURN(Engine::Ref<BaseUIForm>, this, uiFormName);
  const auto* form = _dicAllUIForms.Find(uiFormName);
  return form ? *form : nullptr;
}

void UIManager::ResetManager() {
  HOTFIX(this);
  // Hiding a form can run code that asks for another; ShowUIForm_ turns such requests down until
  // this is false again.
  isResetting = true;
  for (auto& [name, form] : Forms(_dicAllUIForms)) {
    if (form) form->GetNode().SetActive(false);  // now, while everything around it still stands
    // Checked anew, since hiding the form may have emptied the reference.
    if (form) form->GetNode().Destroy();
  }
  isResetting = false;
  _dicAllUIForms.clear();
  _lisCurrShowUIForms.clear();
  _stackCurrPopUIForms.clear();
}

bool UIManager::IsResetting() const {
  HOTFIX_RETURN(bool, this);
  return isResetting;
}

// Loading.

UIManager::ABPara UIManager::FindPath(const std::string& uiFormName) const {
  HOTFIX_RETURN(ABPara, this, uiFormName);
  ABPara para;
  const auto* path = _dicFormsPaths.Find(uiFormName);
  // A name without an entry gives empty parts, and LoadUIForm stops at the empty asset name.
  if (!path) {
    Debugger::LogError("严重错误：UI窗体路径参数找不到，请检查Json文件是否定义！" + uiFormName);
    return para;
  }
  // An entry holds bundle, asset and script, parted by upright bars. Parts missing at the end stay
  // empty.
  std::istringstream fields(*path);
  std::getline(fields, para.assetBundleName, '|');
  std::getline(fields, para.assetName, '|');
  std::getline(fields, para.scriptName, '|');
  return para;
}

bool UIManager::InitRootCanvas(const AssetBundleFW::DelLoadComplete& tryAgain) {
  HOTFIX_RETURN(bool, this, tryAgain);
  // The lookups below run once; while the canvas exists, later calls end here.
  if (_traCanvasTransfrom) return true;
  const ABPara root = FindPath(UI_Define::ROOT_UIFORM);
  // The canvas is then looked up by its tag, not taken from this call. If it isn't in the scene
  // yet, the caller gets false, and tryAgain repeats the request once the load is complete.
  AssetBundleFW::AssetBundleMgr::GetInstance().LoadAssetObjAndInstance(root.assetBundleName, root.assetName,
                                                                       false, tryAgain);
  auto& scene = Engine::Scene::Current();
  _traCanvasTransfrom = scene.FindTag(UI_Define::SYS_TAG_CANBAS);
  if (!_traCanvasTransfrom) return false;
  _traNormal = UIHelps::FindTheChildNode(*_traCanvasTransfrom, UI_Define::SYS_NORMAL_NODE);
  _traFixed = UIHelps::FindTheChildNode(*_traCanvasTransfrom, UI_Define::SYS_FIXED_NODE);
  _traPopUp = UIHelps::FindTheChildNode(*_traCanvasTransfrom, UI_Define::SYS_POPUP_NODE);
  UI_Define::UICamera =
      UIHelps::GetTheChildNodeComponentScripts<Engine::Camera>(*_traCanvasTransfrom, "UICamera");
  UI_Define::AI_Node = scene.FindTag(UI_Define::TAG_AI_PANEL);
  // This panel may be absent; the canvas counts as ready without it.
  if (UI_Define::AI_Node) {
    UI_Define::AI_DialogueRoot = UIHelps::FindTheChildNode(*UI_Define::AI_Node, "DialogueRoot");
    UI_Define::AI_ItemRoot = UIHelps::FindTheChildNode(*UI_Define::AI_Node, "ItemRoot");
  }
  return true;
}

Engine::Ref<BaseUIForm> UIManager::LoadFormsToAllUIFormsCatch(const std::string& uiFormName,
                                                              bool isRedirection) {
  HOTFIX_RETURN(Engine::Ref<BaseUIForm>, this, uiFormName, isRedirection);
  // An empty reference in the cache counts as not loaded, so such a form is loaded anew.
  if (const auto form = GetBaseUIForm(uiFormName)) return form;
  return LoadUIForm(uiFormName, isRedirection);
}

Engine::Ref<BaseUIForm> UIManager::LoadUIForm(const std::string& uiFormName, bool isRedirection) {
  HOTFIX_RETURN(Engine::Ref<BaseUIForm>, this, uiFormName, isRedirection);
  // a bundle that comes in later still shows its form, unless that was closed meanwhile
  const AssetBundleFW::DelLoadComplete showLater = [uiFormName, isRedirection] {
    // Name and flag are captured as copies, because the caller's string may be gone when this
    // runs.
    if (UIHelps::CheckOpenUIForm(uiFormName)) GetInstance().ShowUIForm_(uiFormName, isRedirection);
  };
  if (!InitRootCanvas(showLater)) return nullptr;
  const ABPara para = FindPath(uiFormName);
  if (para.assetName.empty()) return nullptr;
  const auto instance = AssetBundleFW::AssetBundleMgr::GetInstance().LoadAssetObjAndInstance(
      para.assetBundleName, para.assetName, false, showLater);
  if (!instance) return nullptr;

  // a form that fails to wake is shown all the same, so the player can close it
  Engine::Scene::Guard(uiFormName, [&] { AddScript(*instance, para.scriptName); });
  // Looked up by the base class, so it doesn't matter which script the entry named.
  const auto form = instance->Get<BaseUIForm>();
  if (!form) {
    Debugger::LogError(
        "baseUiForm == null! ,请先确认窗体预设对象上是否加载了baseUIForm的子类脚本！ 参数 uiFormName=" +
        uiFormName);
    // Without a BaseUIForm nothing could show or close this node by name, so it isn't kept.
    instance->Destroy();
    return nullptr;
  }
  instance->SetParent(ParentOf(*form).Get());
  // Entered only after the checks have passed, so a failed load is tried again at the next
  // request.
  _dicAllUIForms[uiFormName] = form;
  return form;
}

void UIManager::AddScript(Engine::Node& instance, const std::string& scriptName) {
  HOTFIX(instance, scriptName);
  // The ending decides: .lua adds a LuaBehaviour that runs the module, .cs a component that the
  // registry makes by its name. If the registry makes none, nothing is added.
  if (const std::string module = Without(".lua", scriptName); !module.empty()) {
    instance.Add<LuaBehaviour>().SetLuaBehaviour(module);
  } else if (auto component = reflect::MakeComponent(Without(".cs", scriptName))) {
    instance.Attach(std::move(component));
  }
}

Engine::Ref<Engine::Node> UIManager::ParentOf(const BaseUIForm& form) const {
  HOTFIX_RETURN(Engine::Ref<Engine::Node>, this, form);
  switch (form.CurrentUIType.UIForm_Type) {
    case UIFormType::PopUp:
      return _traPopUp;
    case UIFormType::Fixed:
      return _traFixed;
    // Leaves the switch for the return below, which also serves a value outside the enum.
    case UIFormType::Normal:
      break;
  }
  return _traNormal;
}

// Showing and closing, by the forms' modes.

void UIManager::LoadUIToCurrentCache(BaseUIForm& form) {
  HOTFIX(this, form);
  // Taken out and added at the end, so a form is listed once and the latest stands last. Whether
  // it was listed, even if covered, decides between Redisplay and Display.
  const bool isShown = std::erase(_lisCurrShowUIForms, &form) > 0;
  _lisCurrShowUIForms.push_back(form);
  if (isShown)
    form.Redisplay();
  else
    form.Display();
}

void UIManager::PushUIFormToStack(BaseUIForm& form) {
  HOTFIX(this, form);
  // Taken out first, so that a pop-up shown again moves to the top and isn't frozen as the one
  // beneath itself.
  std::erase(_stackCurrPopUIForms, &form);
  // one that a battle hides stays hidden
  if (!_stackCurrPopUIForms.empty() && _stackCurrPopUIForms.back()->GetActiveSelf())
    _stackCurrPopUIForms.back()->Freeze();
  _stackCurrPopUIForms.push_back(form);
  LoadUIToCurrentCache(form);
}

void UIManager::EnterUIFormAndHideOther(BaseUIForm& form) {
  HOTFIX(this, form);
  // A list of its own, so the loop holds even if Hiding changes the shown forms. They are hidden
  // from the latest back, but stay in _lisCurrShowUIForms, where ExitUIFormsAndDisplayOther finds
  // them again. If the form itself is among them, it is hidden too and then redisplayed.
  const auto others = VisibleForms();
  for (auto other = others.rbegin(); other != others.rend(); ++other)
    if (*other) (*other)->Hiding();
  LoadUIToCurrentCache(form);
}

void UIManager::ExitUIForms(BaseUIForm& form) {
  HOTFIX(this, form);
  // Both lists let go of the form before it hides, so code that runs on hiding no longer finds it
  // there.
  std::erase(_lisCurrShowUIForms, &form);
  std::erase(_stackCurrPopUIForms, &form);
  // One that another form has already hidden isn't hidden a second time.
  if (form.GetActiveSelf()) form.Hiding();
}

void UIManager::ExitUIFormsAndDisplayOther(BaseUIForm& form) {
  HOTFIX(this, form);
  // A form that isn't listed covers nothing, so closing it mustn't redisplay others.
  if (!Engine::Contains(_lisCurrShowUIForms, &form)) return;
  ExitUIForms(form);
  // The form has left the list by now, so these are the ones it covered, back to the HideOther
  // form before it.
  for (const auto& other : VisibleForms())
    if (other) other->Redisplay();
}

std::vector<Engine::Ref<BaseUIForm>> UIManager::VisibleForms() const {
  HOTFIX_RETURN(std::vector<Engine::Ref<BaseUIForm>>, this);
  std::vector<Engine::Ref<BaseUIForm>> forms;
  for (const auto& form : _lisCurrShowUIForms) {
    // Such a form covers all that were shown before it: of A, B and C in this order, with B as
    // HideOther, B and C remain.
    if (form && form->CurrentUIType.UIForm_ShowMode == UIFormShowMode::HideOther) forms.clear();
    forms.push_back(form);
  }
  return forms;
}

}  // namespace UIFW
