#pragma once
#include <algorithm>
#include <cstdint>
#include <vector>

#include "engine/reflect/Hotfix.hpp"

#include "game/network/Requests.hpp"

namespace Network {

/// For forms that do one thing after the other: what they have asked for is under way until its reply is
/// there, the link is lost, or the form is hidden and forgets it.
class OneAtATime {
 public:
  explicit OneAtATime(Engine::Object* owner) : owner(owner) { HOTFIX(this, owner); }

  template <class Request>
  void Send(const Request& request) {
    HOTFIX(this, request);
    if (Requests::SendOnce(request, owner)) Await<Request>();
  }
  /// For what a helper has sent.
  template <class Request>
  void Await() {
    HOTFIX(this);
    ids.push_back(requestID<Request>);
  }
  bool IsBusy() const {
    HOTFIX_RETURN(bool, this);
    return std::ranges::any_of(ids, [](std::int32_t id) { return Requests::IsUnderWay(id); });
  }
  void Forget() {
    HOTFIX(this);
    ids.clear();
  }

 private:
  Engine::Object* owner;
  std::vector<std::int32_t> ids;
};

}  // namespace Network
