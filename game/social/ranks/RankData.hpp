#pragma once
#include <cstdint>
#include <memory>
#include <string>

namespace Model {

struct ICamp_affect;

/// A row of a rank list.
struct RankData {
  std::string name;
  std::string icon;
  std::shared_ptr<ICamp_affect> camp;
  std::int32_t rank = 0;
  std::int32_t level = 0;
  std::int32_t combat = 0;
};

}  // namespace Model
