#pragma once
#include <map>
#include <memory>
#include <string>

#include "engine/graphics/Picture.hpp"

namespace Engine {

/// Pictures that a text can show between its letters, by name.
class PictureSet final : public Asset {
 public:
  std::map<std::string, std::shared_ptr<Picture>> pictures;
};

}  // namespace Engine
