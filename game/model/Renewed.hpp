#pragma once
#include <cstdint>
#include <memory>
#include <unordered_map>
#include <utility>

namespace Model {

/// The record of a thing that the server tells about anew, by the thing's key. Where something still holds
/// the last one, that one takes over what is new: open forms go on with what the game knows.
template <class Record>
std::shared_ptr<Record> Renewed(std::int32_t key, std::shared_ptr<Record> fresh) {
  static std::unordered_map<std::int32_t, std::weak_ptr<Record>> told;
  auto& last = told[key];
  if (auto held = last.lock()) {
    if (held != fresh) *held = std::move(*fresh);
    return held;
  }
  last = fresh;
  return fresh;
}

}  // namespace Model
