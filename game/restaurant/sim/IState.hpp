#pragma once
#include <memory>

namespace Control {

/// What somebody in the restaurant does at the moment. A state only walks, waits, plays and tells; what comes
/// next is the director's decision. It is held by shared pointers, so that it outlives its replacement in the
/// middle of an update.
class IState : public std::enable_shared_from_this<IState> {
 public:
  virtual ~IState() = default;
  virtual void EnterState() = 0;
  virtual void ExitState() = 0;
  virtual void UpdateState(float dt) = 0;
};

}  // namespace Control
