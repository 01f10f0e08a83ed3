#pragma once
#include <string>
#include <string_view>

namespace Engine {

/// A text in a message record. Until it is set it is null: it reads as "", but JSON holds null.
class RecordText : public std::string {
 public:
  RecordText() = default;
  RecordText(std::nullptr_t) {}
  RecordText(const char* s) : std::string(s), given(true) {}
  RecordText(std::string s) : std::string(std::move(s)), given(true) {}
  explicit RecordText(std::string_view s) : std::string(s), given(true) {}
  bool IsNull() const { return !given && empty(); }

 private:
  bool given = false;
};

}  // namespace Engine
