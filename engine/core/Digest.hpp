#pragma once
#include <optional>
#include <string>

#include "engine/core/Bytes.hpp"

namespace Engine {

/// The MD5 of a file's or a block's content, as 32 lower-case hexadecimal digits; none when there is no such
/// file.
std::optional<std::string> Md5(const std::string& path);
std::string Md5(const Bytes& content);

}  // namespace Engine
