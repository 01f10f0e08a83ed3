#pragma once
#include <cstdint>
#include <string>
#include <vector>

namespace Sample {

/// As the rows of config tables are.
struct Row {
  std::int32_t id = 0;
  std::string name;
  float size = 0;
  std::int64_t gold = 0;
  std::vector<std::int32_t> use;
  std::vector<std::vector<std::vector<std::int32_t>>> price;
  std::vector<std::vector<std::string>> lines;
};

}  // namespace Sample
