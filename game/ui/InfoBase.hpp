#pragma once
#include <memory>
#include <string>

#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Node.hpp"

#include "game/ui/UIComponent.hpp"
#include "game/ui/UIHelps.hpp"

namespace UIFW {

/// A row of a list, which shows one record at a time. The layout gives it to the row that is copied.
template <class T>
class InfoBase : public UIComponent {
 public:
  std::shared_ptr<T> data;

  /// Row classes call this first and then fill their nodes.
  virtual void Load(std::shared_ptr<T> record) {
    HOTFIX(this, record);
    BindFields();  // a row that is filled before it is shown hasn't woken
    data = std::move(record);
  }

 protected:
  /// None when the row's layout leaves the node out.
  template <class C>
  static Engine::Ref<C> TryGetComponent(Engine::Node& parent, const std::string& name) {
    return UIHelps::GetTheChildNodeComponentScripts<C>(parent, name);
  }
  static Engine::Ref<Engine::Node> TryGetChildObject(Engine::Node& parent, const std::string& name) {
    HOTFIX_RETURN(Engine::Ref<Engine::Node>, parent, name);
    return UIHelps::FindTheChildNode(parent, name);
  }
};

}  // namespace UIFW
