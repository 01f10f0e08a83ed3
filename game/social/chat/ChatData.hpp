#pragma once
#include <cstdint>
#include <memory>
#include <string>

namespace Model {

struct UserData;

/// A line of a chat.
struct ChatData {
  std::shared_ptr<UserData> subject;  // who wrote it
  std::int32_t pid = 0;
  bool isNew = false;
  std::string msg;
  bool isEmoji = false;
  std::int32_t time = 0;
};

}  // namespace Model
