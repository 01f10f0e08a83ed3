#pragma once
#include <string>
#include <vector>

namespace UIFW {

/// An entry of the form table: a form's name, and "bundle|asset|script".
struct KeyValuesNode {
  std::string Key;
  std::string Value;
};

/// The form table as its file holds it.
struct KeyValuesInfo {
  std::vector<KeyValuesNode> ConfigInfo;
};

}  // namespace UIFW
