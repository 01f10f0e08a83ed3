#pragma once
#include <cstdint>
#include <string>

namespace Model {

/// A line of a chat with a friend, as the device keeps it.
struct ChatRecord {
  std::int32_t pid = 0;
  std::string msg;
  bool isEmoji = false;
  std::int32_t time = 0;
};

}  // namespace Model
