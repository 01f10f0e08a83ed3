#pragma once
#include <memory>
#include <string>
#include <string_view>
#include <unordered_map>

namespace Engine {

struct MessageShape;

/// Turns messages from JSON text into protobuf bytes and back, by message name.
/// JSON keys are the fields' names, letter case included. A field that a message lacks has no key, and a null
/// in the JSON text is a field that the message lacks. Every error is a std::runtime_error that names the
/// message.
class MessageCodec {
 public:
  MessageCodec();
  ~MessageCodec();
  MessageCodec(const MessageCodec&) = delete;
  MessageCodec& operator=(const MessageCodec&) = delete;

  /// Takes a serialized set of file descriptors, which replaces what was loaded before.
  void Load(std::string_view descriptorSet);
  std::string Encode(const std::string& name, std::string_view json) const;
  std::string Decode(const std::string& name, std::string_view bytes) const;

 private:
  const MessageShape& Find(const std::string& name) const;

  std::unordered_map<std::string, std::unique_ptr<MessageShape>> shapes;
};

}  // namespace Engine
