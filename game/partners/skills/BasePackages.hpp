#pragma once
#include "engine/core/Geometry.hpp"
#include "engine/input/PointerEvent.hpp"

namespace Engine {
class FadeGroup;
class ScrollView;
}  // namespace Engine

namespace View {

/// The grip of something that can be lifted from its place in a list and dropped on another. The place stays
/// where it is; what hangs in it, its first child, follows the finger above the whole form. At the ends of a
/// list that scrolls, the list comes along.
class BasePackages : public Engine::PointerListener {
 public:
  bool Takes(Engine::PointerKind kind) const override;
  void OnPointer(const Engine::PointerEvent& event) override;

 protected:
  void Update() override;
  void Hidden() override;

  void Base_OnBeginDrag(const Engine::PointerEvent& event);
  void Base_OnDrag(const Engine::PointerEvent& event);
  void Base_OnEndDrag();
  /// Around the grip.
  virtual Engine::Ref<Engine::Node> FindPlace() const = 0;
  /// It was let go over something, or over nothing.
  virtual void Drop(Engine::Node* over) = 0;
  /// Called at the end of every drag.
  virtual void InvokeMethodByEndDrag();

  Engine::Ref<Engine::Node> place;  // where it was lifted last

 private:
  /// How far the list has to move, from -1 to 1, while the content is held near one of its ends.
  float Pull() const;

  Engine::Ref<Engine::Node> lifted;  // the content, while it is dragged
  Engine::Ref<Engine::FadeGroup> touches;
  Engine::Ref<Engine::ScrollView> list;
  Engine::Vec2 grip;  // from the finger to the content's middle
};

}  // namespace View
