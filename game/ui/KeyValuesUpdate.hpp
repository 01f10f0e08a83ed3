#pragma once
#include <memory>

#include "engine/core/RecordText.hpp"
#include "engine/reflect/Any.hpp"
#include "engine/reflect/OrNone.hpp"

namespace UIFW {

/// What a local message carries. Its sender fixes it, and every listener gets the same one.
struct KeyValuesUpdate {
  const Engine::RecordText Key;
  const Engine::Any Values;
};

/// None for messages that only say that something happened.
using Payload = Engine::OrNone<std::shared_ptr<const KeyValuesUpdate>>;

}  // namespace UIFW
