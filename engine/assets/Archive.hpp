#pragma once
#include <algorithm>
#include <concepts>
#include <cstdint>
#include <cstring>
#include <stdexcept>
#include <string>
#include <string_view>
#include <type_traits>
#include <vector>

namespace Engine {

/// Reads a binary file. Reader and writer are called alike, so a record needs only one description of its
/// fields: `template <class A> void Fields(A& a) { a(width, height, name); }`.
class ArchiveReader {
 public:
  static constexpr bool reading = true;
  explicit ArchiveReader(std::string_view bytes) : rest(bytes) {}

  template <class... T>
  void operator()(T&... values) {
    (One(values), ...);
  }
  bool AtEnd() const { return rest.empty(); }

 private:
  /// Never reads beyond the end, even if the file is damaged.
  std::string_view Take(std::size_t count) {
    if (count > rest.size()) throw std::runtime_error("it ends early");
    std::string_view taken = rest.substr(0, count);
    rest.remove_prefix(count);
    return taken;
  }
  template <class T>
  requires std::is_arithmetic_v<T> || std::is_enum_v<T>
  void One(T& value) { std::memcpy(&value, Take(sizeof(T)).data(), sizeof(T)); }
  void One(bool& value) { value = Take(1)[0] != 0; }
  void One(std::string& text) {
    std::uint32_t size = 0;
    One(size);
    text = Take(size);
  }
  template <class T>
  void One(std::vector<T>& list) {
    std::uint32_t count = 0;
    One(count);
    list.clear();
    // The count of a damaged file may be far too large.
    list.reserve(std::min<std::size_t>(count, rest.size() / sizeof(T)));
    for (std::uint32_t i = 0; i < count; ++i) One(list.emplace_back());
  }
  template <class T>
  requires requires(T& record, ArchiveReader& a) { record.Fields(a); }
  void One(T& record) { record.Fields(*this); }

  std::string_view rest;
};

/// Writes a binary file, in little-endian byte order like all machines that we build for.
class ArchiveWriter {
 public:
  static constexpr bool reading = false;
  std::string bytes;

  template <class... T>
  void operator()(const T&... values) {
    (One(values), ...);
  }

 private:
  template <class T>
  requires std::is_arithmetic_v<T> || std::is_enum_v<T>
  void One(T value) { bytes.append(reinterpret_cast<const char*>(&value), sizeof(T)); }
  void One(const std::string& text) {
    One(static_cast<std::uint32_t>(text.size()));
    bytes += text;
  }
  template <class T>
  void One(const std::vector<T>& list) {
    One(static_cast<std::uint32_t>(list.size()));
    for (const T& value : list) One(value);
  }
  template <class T>
  requires requires(T& record, ArchiveWriter& a) { record.Fields(a); }
  void One(const T& record) { const_cast<T&>(record).Fields(*this); }
};

}  // namespace Engine
