#pragma once
#include <cstdint>

namespace Model {

/// A refining line as replies carry it.
struct RefiningData {
  std::int32_t id = 0;
  std::int32_t index = 0;  // from 1
};

}  // namespace Model
