#pragma once
#include "engine/scene/Component.hpp"

#include "game/ui/UIType.hpp"

namespace UIFW {

/// The one mask that lies under the pop-up shown last. Hiding any pop-up turns it off.
class UIMaskMgr final : public Engine::Component {
 public:
  static UIMaskMgr& GetInstance();

  /// Puts the mask under a pop-up, and both above everything else.
  void SetMaskWindow(Engine::Node& form, UIFormLucenyType type);
  void CancelMaskWindow();
  Engine::Ref<Engine::Node> ReturnMaskPanel() const;

 protected:
  void Wake() override;

 private:
  static Engine::Ref<UIMaskMgr> _Instance;
  Engine::Ref<Engine::Node> _goTopPanel;  // the whole interface
  Engine::Ref<Engine::Node> _goMaskPanel;
  float _originaUICameraDepth = 0;
};

}  // namespace UIFW
