#pragma once
#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Node.hpp"

#include "game/restaurant/sim/AIDataBase.hpp"
#include "game/restaurant/sim/AStarHelper.hpp"
#include "game/restaurant/sim/IState.hpp"

namespace Control {

/// A state of people with the controller T.
template <class T>
class AIState : public IState {
 protected:
  explicit AIState(T& _subject) : subject(_subject) { HOTFIX(this, _subject); }

  /// Tells the director, who may set another state before this returns.
  void Emit(const std::string& eventName) {
    HOTFIX(this, eventName);
    subject->message->Emit(eventName, subject);
  }

  /// Walks along the path. Once it has been walked, each further call is one of OnArriveEnd, until the
  /// director sets another state.
  void Move(float dt) {
    HOTFIX(this, dt);
    auto& data = *subject->dataBase;
    const auto next = static_cast<std::size_t>(data.currentPathIndex) + 1;
    if (next >= data.path.size()) return OnArriveEnd();
    if (!data.nextMapNode) data.nextMapNode = data.path[next];
    subject->Move(dt, data.moveSpeed);
    if (AStarHelper::CheckArriveTarget(subject->GetNode().WorldPosition(), *data.nextMapNode)) NextMapNode();
  }
  /// A node of the path has been reached.
  virtual void NextMapNode() {
    HOTFIX(this);
    auto& data = *subject->dataBase;
    data.currentMapNode = data.nextMapNode;
    ++data.currentPathIndex;
    data.nextMapNode = nullptr;
  }
  virtual void OnArriveEnd() { HOTFIX(this); }

  Engine::Ref<T> subject;
};

}  // namespace Control
