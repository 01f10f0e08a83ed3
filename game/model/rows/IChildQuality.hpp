#pragma once
#include <cstdint>
#include <string>
#include <vector>

namespace Model {

/// A row of the table "child_quality".
struct IChildQuality {
  static constexpr const char* TABLE = "child_quality";

  std::int32_t child_quality = 0;
  std::string name;
  std::string ui;
  std::int32_t condition = 0;
  std::int32_t raise_add = 0;
  std::vector<std::int32_t> marry_award;
};

}  // namespace Model
