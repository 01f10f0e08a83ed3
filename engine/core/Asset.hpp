#pragma once
#include <string>

namespace Engine {

/// Content loaded from a bundle and shared by its users: a Picture, TextAsset, Prefab, Sound, Font …
class Asset {
 public:
  virtual ~Asset() = default;
  std::string name;  // as the bundle lists it
};

/// A text file in a bundle.
class TextAsset final : public Asset {
 public:
  std::string text;
};

}  // namespace Engine
