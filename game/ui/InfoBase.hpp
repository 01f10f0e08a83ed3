#pragma once
#include <memory>
#include <string>

#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Node.hpp"

#include "game/ui/UIHelps.hpp"

namespace UIFW {

/// A row of a list. It finds its nodes when it wakes, and shows one record at a time.
template <class T>
class InfoBase : public Engine::Component {
 public:
  std::shared_ptr<T> data;

  /// Row classes call this first and then fill their nodes.
  virtual void Load(std::shared_ptr<T> record) {
    HOTFIX(this, record);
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
