#pragma once
#include <cstdint>

namespace Model {

/// The items that the code itself speaks of; all others it knows from tables alone.
struct ItemIds {
  static constexpr std::int32_t gold = 900001;
  static constexpr std::int32_t diamond = 900002;
  static constexpr std::int32_t exp = 900003;
  static constexpr std::int32_t cardExp = 900004;
  static constexpr std::int32_t popularity = 900006;
  static constexpr std::int32_t talentCoin = 900013;
  static constexpr std::int32_t fairTicket = 900014;
  static constexpr std::int32_t arenaCoin = 900016;
  static constexpr std::int32_t keepsake = 900026;
};

}  // namespace Model
