#pragma once
#include <rapidjson/document.h>
#include <string>

namespace Pack {

/// The content of an AnimationController, from what animation.lua made of it.
std::string AnimationBytes(const rapidjson::Value& set);

}  // namespace Pack
