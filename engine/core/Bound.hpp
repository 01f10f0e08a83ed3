#pragma once
#include "engine/core/Delegate.hpp"
#include "engine/core/Ref.hpp"

namespace Engine {

class Node;

/// Which node a field names, and what a tap on it does.
struct Binding {
  /// Empty: the field's own name. A "?" at the end allows the node to be missing.
  const char* path = "";
  Delegate<void()> onTap;
};

/// A field that is set to its node, or to a component on that node, before its owner wakes:
///
///   Bound<Label> nameText;                                   // the node "NameText"
///   Bound<> serverList{"ServerPanel/List"};                  // a node of another name, or one of several
///   Bound<Button> startBtn{this, &LoginUIForm::OnClickStart};  // with what a tap does
template <class T = Node>
class Bound : public Ref<T> {
 public:
  Bound(const char* path = "") : binding{path, {}} {}
  template <class Owner, class Handler>
  Bound(Owner* owner, Handler onTap, const char* path = "") : binding{path, {owner, onTap}} {}
  /// A copy names the same object. How a field is bound belongs to the field.
  Bound(const Bound& other) : Ref<T>(other) {}
  Bound& operator=(const Bound& other) { return *this = static_cast<const Ref<T>&>(other); }
  Bound& operator=(Ref<T> target) {
    Ref<T>::operator=(std::move(target));
    return *this;
  }

  const Binding binding;
};

}  // namespace Engine
