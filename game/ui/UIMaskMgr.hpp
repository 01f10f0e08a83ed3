#pragma once
#include "engine/scene/Component.hpp"

#include "game/ui/UIType.hpp"

namespace UIFW {

class BaseUIForm;

/// The one mask. It belongs to whichever pop-up is in front.
class UIMaskMgr final : public Engine::Component {
 public:
  static UIMaskMgr& GetInstance();

  /// Puts the mask under a pop-up, and both above everything else.
  void SetMaskWindow(Engine::Node& form, UIFormLucenyType type);
  /// After a pop-up was hidden: the one that is in front now gets the mask, and stays where it lies.
  void CancelMaskWindow();
  Engine::Ref<Engine::Node> ReturnMaskPanel() const;

 protected:
  void Wake() override;

 private:
  /// The visible pop-up above all others, or none.
  Engine::Ref<BaseUIForm> FrontForm() const;
  /// Before the mask moves below another form, or none: what it has darkened there brightens softly.
  void LeaveFor(const Engine::Ref<Engine::Node>& form);
  /// The mask as a pop-up wants it. Its place is the caller's.
  void ShowMask(UIFormLucenyType type);

  static Engine::Ref<UIMaskMgr> _Instance;
  Engine::Ref<Engine::Node> _goTopPanel;  // the whole interface
  Engine::Ref<Engine::Node> _goMaskPanel;
  Engine::Ref<Engine::Node> maskBefore, masked;
  float _originaUICameraDepth = 0;
};

}  // namespace UIFW
