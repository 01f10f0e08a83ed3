#pragma once
#include <cstdint>
#include <memory>

namespace Model {

struct IHead;

enum class HeadState : std::int32_t { Lock = 1, Unlock, InUse };

/// A portrait that the player may choose.
struct HeadData {
  std::shared_ptr<IHead> staticData;
  HeadState state{};
};

}  // namespace Model
