/*
 * Plain data for one row, all whole numbers but for the name; price is an integer too and can hold
 * no fraction.
 */
#pragma once
#include <cstdint>
#include <string>

namespace Model {

/// A row of the table "pay".
struct IPay {
  static constexpr const char* TABLE = "pay";

  std::int32_t id = 0;
  std::string name;
  std::int32_t pay_type = 0;
  std::int32_t currency = 0;
  std::int32_t price = 0;
  std::int32_t award = 0;
  std::int32_t fisrt_charge = 0;
  std::int32_t fisrt_charge_award = 0;
  std::int32_t charge_award = 0;
  std::int32_t channel = 0;
};

}  // namespace Model
