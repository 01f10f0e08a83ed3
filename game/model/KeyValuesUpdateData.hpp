#pragma once
#include <string>

#include "engine/reflect/Any.hpp"

namespace Model {

/// A named value.
struct KeyValuesUpdateData {
  std::string Key;
  Engine::Any Values;
};

}  // namespace Model
