#pragma once
#include <stdexcept>
#include <string>

#include "engine/core/OrderedMap.hpp"

namespace UIFW {

/// Thrown when the form table can't be read: without it no form can be found.
struct JsonAnalysisException : std::runtime_error {
  using runtime_error::runtime_error;
};

/// Reads the form table out of its bundle.
class ConfigMgrByJson {
 public:
  ConfigMgrByJson();

  Engine::OrderedMap<std::string, std::string> AppSetting;
};

}  // namespace UIFW
