#pragma once
#include <cstdint>
#include <string>
#include <unordered_map>

namespace Network {

/// Names the message that each id stands for: one map for what the game sends, one for what it receives.
/// The same number may be in both, with different messages.
class ProtobufConfig {
 public:
  ProtobufConfig();
  void InitProtobufC2S();
  void InitProtobufS2C();
  /// For scripts to replace: they add messages that this build doesn't know yet.
  void AddProtobufC2S();
  void AddProtobufS2C();

  std::unordered_map<std::int32_t, std::string> protobufC2S;
  std::unordered_map<std::int32_t, std::string> protobufS2C;
};

}  // namespace Network
