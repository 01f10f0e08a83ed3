#pragma once
#include <string>

namespace Engine {

/// Something out of a bundle, shared by all who use it. Its kinds: Picture, TextAsset, Prefab, Sound, Font …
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
