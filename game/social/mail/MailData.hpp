#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

namespace Model {

struct IMail;

enum class MailState : std::int32_t { UnRead = 1, Read, Received };

/// A mail in the player's box.
struct MailData {
  std::shared_ptr<IMail> data;
  std::int32_t mid = 0;
  MailState state{};
  std::vector<std::string> contentParam;  // for the placeholders of the row's text
  std::string sendDate;
  std::int32_t expiredTime = 0;

  void ChangeState(MailState newState);
  /// Whether it brings something.
  bool HasItems() const;
};

}  // namespace Model
