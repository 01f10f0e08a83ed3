#pragma once
#include <cstdint>

namespace Model {

/// A partner at its post, or with its value for each post.
struct CardShopJob {
  std::int32_t cardId = 0;
  std::int32_t shopPid = -1;  // -1: works in no shop
  std::int32_t extend = 0;
  std::int32_t cook = 0;
  std::int32_t waiter = 0;
  std::int32_t shopowner = 0;
};

}  // namespace Model
