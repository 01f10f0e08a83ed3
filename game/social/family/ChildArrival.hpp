#pragma once
#include <cstdint>
#include <memory>

#include "engine/reflect/OrNone.hpp"

namespace Model {
struct ChildData;
}

namespace Control {

/// A partner comes home with a child: after a date, a talk or a present.
class ChildArrival {
 public:
  /// The child that a reply names; none when the id is 0.
  static Engine::OrNone<std::shared_ptr<Model::ChildData>> Make(std::int32_t id, std::int32_t parent,
                                                                std::int32_t quality);
  /// Shows the child and tells who listens. None when the id is 0.
  static void Announce(std::int32_t id, std::int32_t parent, std::int32_t quality);
};

}  // namespace Control
