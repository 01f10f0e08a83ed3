#pragma once
#include <memory>
#include <string>

#include "engine/reflect/Any.hpp"

namespace UIFW {

/// What a local message carries. Its sender fixes it, and every listener gets the same one.
struct KeyValuesUpdate {
  std::string Key;
  Engine::Any Values;
};

/// None for messages that only say that something happened.
using Payload = std::shared_ptr<const KeyValuesUpdate>;

}  // namespace UIFW
