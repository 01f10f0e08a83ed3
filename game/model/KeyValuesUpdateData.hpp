#pragma once
#include "engine/core/RecordText.hpp"
#include "engine/reflect/Any.hpp"

namespace Model {

/// A named value.
struct KeyValuesUpdateData {
  const Engine::RecordText Key;
  const Engine::Any Values;
};

}  // namespace Model
