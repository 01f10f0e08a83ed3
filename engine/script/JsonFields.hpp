#pragma once
#include <string_view>
#include <vector>

#include "engine/reflect/Tables.hpp"

namespace Engine {

/// The fields of a class that JSON holds, its bases' first.
class JsonFields {
 public:
  struct Field {
    std::string_view name;
    const reflect::Type* type;
    std::ptrdiff_t offset;
  };

  static const JsonFields& Of(const reflect::Class& cls);
  /// By its name, or else ignoring letter case; null when there is none. `expected` is the index to try
  /// first, and becomes the next one.
  const Field* Find(std::string_view name, std::size_t& expected) const;

  std::vector<Field> all;

 private:
  void Add(const reflect::Class& cls, std::ptrdiff_t place);
};

}  // namespace Engine
