#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

namespace Model {

struct ChatData;

/// A chat with one friend or group.
struct ChatPageData {
  std::int32_t subject = 0;
  std::string name;
  std::vector<std::shared_ptr<ChatData>> chatDatas;
  bool hasNewChat = false;
};

}  // namespace Model
