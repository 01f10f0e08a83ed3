/*
 * Gives forms their common behaviour: appearing and hiding, buttons, local messages, and opening
 * or closing other forms. ShowAs fills CurrentUIType, whose type then decides in Display and
 * Hiding whether the mask takes part. Opening and closing go through UIManager by form name, so a
 * form never shows or hides another one directly. Messages pass through MessageCenter, and clicks
 * on plain nodes through EventTriggerListener.
 */
#include "game/ui/BaseUIForm.hpp"

#include <utility>

#include "engine/reflect/Hotfix.hpp"
#include "engine/reflect/Registry.hpp"
#include "engine/scene/Scene.hpp"
#include "engine/ui/Button.hpp"

#include "game/foundation/Debugger.hpp"
#include "game/model/Player.hpp"
#include "game/ui/UIHelps.hpp"
#include "game/ui/UIManager.hpp"
#include "game/ui/UIMaskMgr.hpp"

namespace UIFW {

using Global::Debugger;

// A pop-up leaves its placing to the mask manager, while other forms become the last sibling.
void BaseUIForm::Display() {
  HOTFIX(this);
  // in front first: as it appears, it may open another form, or close again
  if (CurrentUIType.UIForm_Type == UIFormType::PopUp) {
    UIMaskMgr::GetInstance().SetMaskWindow(GetNode(), CurrentUIType.UIForm_LucenyType);
  } else {
    GetNode().SetAsLastSibling();
  }
  GetNode().SetActive(true);
}

// The counterpart of Display: only a pop-up has set the mask, so only a pop-up cancels it.
// CurrentUIType must not change in between.
void BaseUIForm::Hiding() {
  HOTFIX(this);
  GetNode().SetActive(false);
  if (CurrentUIType.UIForm_Type == UIFormType::PopUp) UIMaskMgr::GetInstance().CancelMaskWindow();
}

void BaseUIForm::Redisplay() {
  HOTFIX(this);
  Display();
}

// Leaves the mask and the order of siblings alone, unlike Display.
void BaseUIForm::Freeze() {
  HOTFIX(this);
  GetNode().SetActive(true);
}

void BaseUIForm::AfterHidden() {
  HOTFIX(this);
  // The base runs first, so that FinishUp comes last.
  UIComponent::AfterHidden();
  if (!UIManager::GetInstance().IsResetting())
    Engine::Scene::Guard(*this, "finish up", [this] { FinishUp(); });
}

void BaseUIForm::FinishUp() { HOTFIX(this); }

bool BaseUIForm::HasDayTurned() {
  HOTFIX_RETURN(bool, this);
  const auto now = Model::Player().Timestamp();
  // The old end of day is compared while the next one is stored. It starts at 0, so the first call
  // says true. With a stored end of 1000, a call at 900 says false and one at 1000 says true. A
  // second call in the same opening would say false, since the first has already moved the end on.
  return std::exchange(dayEnd, UIHelps::NextDay(now)) <= now;
}

void BaseUIForm::RigisterButtonObjectEvent(const std::string& buttonName, Engine::Node& parent,
                                           EventTriggerListener::VoidDelegate click,
                                           EventTriggerListener::VoidDelegate press) {
  HOTFIX(this, buttonName, parent, click, press);
  const auto button = UIHelps::FindTheChildNode(parent, buttonName);
  if (!button) return Debugger::LogError("找不到指定buttonName，请查看传入父节点是否正确得到:" + buttonName);
  auto& listener = EventTriggerListener::Get(*button);
  listener.onClick.Set(std::move(click));
  // Without a press handler, one that was set earlier stays, while the click handler is replaced
  // each time.
  if (press) listener.onDown.Set(std::move(press));
}

void BaseUIForm::RigisterButton(const Engine::Ref<Engine::Node>& button,
                                EventTriggerListener::VoidDelegate click) {
  HOTFIX(this, button, click);
  if (!button) return Debugger::LogError("按键对象为null，请检查！");
  EventTriggerListener::Get(*button).onClick.Set(std::move(click));
}

void BaseUIForm::CancelRigister(const Engine::Ref<Engine::Node>& button,
                                const EventTriggerListener::VoidDelegate& click) {
  HOTFIX(this, button, click);
  // Takes away only the given handler. A missing button is passed over without a log, which lets
  // CancelRigisterFind hand on whatever it has found.
  if (button) EventTriggerListener::Get(*button).onClick.Remove(click);
}

void BaseUIForm::CancelRigisterFind(const std::string& buttonName, Engine::Node& parent,
                                    const EventTriggerListener::VoidDelegate& click) {
  HOTFIX(this, buttonName, parent, click);
  CancelRigister(UIHelps::FindTheChildNode(parent, buttonName), click);
}

void BaseUIForm::OpenUIForm(const std::string& formName, bool isRedirection) {
  HOTFIX(this, formName, isRedirection);
  UIManager::GetInstance().ShowUIForm_(formName, isRedirection);
}

void BaseUIForm::CloseUIForm(const std::string& formName) {
  HOTFIX(this, formName);
  if (!formName.empty()) return UIManager::GetInstance().CloseUIForms(formName);
  // The dynamic type is looked up, so the derived form's name is used. Everything up to the first
  // dot is cut off: "View.RankUIForm" gives "RankUIForm". Without a dot, npos + 1 wraps to 0 and
  // the whole name is kept.
  const std::string className = reflect::FindClass(typeid(*this))->name;
  UIManager::GetInstance().CloseUIForms(className.substr(className.find('.') + 1));
}

void BaseUIForm::ShowAs(UIFormType type, UIFormLucenyType mask, UIFormShowMode mode) {
  HOTFIX(this, type, mask, mode);
  CurrentUIType.UIForm_Type = type;
  CurrentUIType.UIForm_LucenyType = mask;
  CurrentUIType.UIForm_ShowMode = mode;
  const auto exit = GetNode().FindDirect("ExitBtn");
  // A form without this node, or with no Button on it, simply gets no exit. The handler is
  // virtual, so an override in the form is what runs.
  if (const auto button = exit ? exit->Get<Engine::Button>() : nullptr)
    button->onClick.Set({this, &BaseUIForm::OnClickExit});
}

void BaseUIForm::OnClickExit() {
  HOTFIX(this);
  CloseUIForm();
}

void BaseUIForm::SendMessage(const std::string& key) {
  HOTFIX(this, key);
  MessageCenter::SendMessage(key);
}

void BaseUIForm::SendMessage(const std::string& key, const std::string& payloadKey, Engine::Any values) {
  HOTFIX(this, key, payloadKey, values);
  MessageCenter::SendMessage(key, std::make_shared<KeyValuesUpdate>(payloadKey, std::move(values)));
}

// The handler is not removed with the form. Whoever adds it must call RemoveMessage with the same
// key and handler.
void BaseUIForm::ReceiveMessage(const std::string& key, MessageCenter::DelMessageDelivery handler) {
  HOTFIX(this, key, handler);
  MessageCenter::AddMsgListener(key, std::move(handler));
}

void BaseUIForm::RemoveMessage(const std::string& key, const MessageCenter::DelMessageDelivery& handler) {
  HOTFIX(this, key, handler);
  MessageCenter::RemoveMsgListener(key, handler);
}

bool BaseUIForm::GetActiveSelf() const {
  HOTFIX_RETURN(bool, this);
  return GetNode().IsActiveSelf();
}

void BaseUIForm::LoadAssetReportErrors() {
  HOTFIX();
  Debugger::LogError("指定 AB 包未加载，请检查!");
}

// The result may be null even after the log, so callers must check it.
Engine::Ref<Engine::Node> BaseUIForm::Child(const std::string& path) const {
  HOTFIX_RETURN(Engine::Ref<Engine::Node>, this, path);
  auto found = UIHelps::FindTheChildNode(GetNode(), path);
  if (!found) Debugger::LogError(GetNode().name + " has no node " + path);
  return found;
}

}  // namespace UIFW
