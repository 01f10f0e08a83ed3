#pragma once
#include <memory>
#include <string>
#include <string_view>
#include <unordered_map>
#include <vector>

namespace Engine {

/// What the codec needs to know about a message.
struct MessageShape {
  enum class Kind { Int32, Int64, Bool, Text, Message };
  struct Field {
    std::string name;
    int number;
    Kind kind;
    bool repeated;
    const MessageShape* message;  // What a nested message is
  };

  std::string name;
  std::vector<Field> fields;
  std::unordered_map<std::string_view, const Field*> byName;
  std::vector<const Field*> byNumber;
};

}  // namespace Engine
