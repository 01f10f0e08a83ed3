#pragma once
#include <cstdint>
#include <string>

#include "game/ui/EventTriggerListener.hpp"
#include "game/ui/MessageCenter.hpp"
#include "game/ui/UIComponent.hpp"
#include "game/ui/UIType.hpp"

namespace UIFW {

/// The base of every screen, panel and pop-up. The form manager creates and shows them by name.
class BaseUIForm : public UIComponent {
 public:
  /// Must be filled when the form has woken: the manager reads it right after.
  UIType CurrentUIType;

  // Called by the manager.
  virtual void Display();
  virtual void Hiding();
  virtual void Redisplay();
  /// Another pop-up comes to lie over this one, which stays visible.
  virtual void Freeze();

  // Buttons. A new handler takes the place of the one before.

  /// A button is any node below `parent`, by its name.
  void RigisterButtonObjectEvent(const std::string& buttonName, Engine::Node& parent,
                                 EventTriggerListener::VoidDelegate click,
                                 EventTriggerListener::VoidDelegate press = {});
  void RigisterButton(const Engine::Ref<Engine::Node>& button, EventTriggerListener::VoidDelegate click);
  void CancelRigister(const Engine::Ref<Engine::Node>& button,
                      const EventTriggerListener::VoidDelegate& click);
  void CancelRigisterFind(const std::string& buttonName, Engine::Node& parent,
                          const EventTriggerListener::VoidDelegate& click);

  // Other forms, and local messages.

  void OpenUIForm(const std::string& formName, bool isRedirection = false);
  /// Without a name it closes itself, as long as it is listed under the name of its class.
  void CloseUIForm(const std::string& formName = {});
  void SendMessage(const std::string& key);
  void SendMessage(const std::string& key, const std::string& payloadKey, Engine::Any values);
  void ReceiveMessage(const std::string& key, MessageCenter::DelMessageDelivery handler);
  void RemoveMessage(const std::string& key, const MessageCenter::DelMessageDelivery& handler);

  bool GetActiveSelf() const;
  static void LoadAssetReportErrors();

 protected:
  /// What a form owes when it closes or is hidden, after Hidden: a change that it was about to show, a reward
  /// that it holds. A login that ends doesn't run it, for then there is nobody left to get it. Hidden only
  /// puts back what the form has changed around it.
  virtual void FinishUp();
  void AfterHidden() override;

  /// Whether what the page showed last is yesterday's. Asked once for each opening.
  bool HasDayTurned();

  using Type = UIFormType;
  using Mask = UIFormLucenyType;
  using Mode = UIFormShowMode;
  /// Fills CurrentUIType, and lets the button "ExitBtn" directly below the form close it.
  void ShowAs(UIFormType type, UIFormLucenyType mask = Mask::Lucency, UIFormShowMode mode = Mode::Normal);
  /// Closes the form. A script that replaces this does so for every form without a version of its own.
  virtual void OnClickExit();

  // What no Bound field can name. A missing one is logged.

  Engine::Ref<Engine::Node> Child(const std::string& path) const;
  template <class T>
  Engine::Ref<T> Find(const std::string& path) const {
    const auto node = Child(path);
    return node ? node->template Get<T>() : nullptr;
  }

 private:
  std::int32_t dayEnd = 0;  // after the last opening
};

}  // namespace UIFW
