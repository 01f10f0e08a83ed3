#pragma once
#include <string>
#include <string_view>

namespace Server {

/// Passwords as they are kept: a slow hash with a salt of its own, and the hash's settings in front.
namespace Passwords {

std::string Hash(std::string_view password);

/// False as well for a text that isn't a hash.
bool Matches(std::string_view password, std::string_view hash);

}  // namespace Passwords

/// As many random bytes as asked for, fit for keys.
std::string RandomBytes(std::size_t count);

/// Two lowercase digits for each byte.
std::string Hex(std::string_view bytes);

/// Whether two texts are the same, in a time that doesn't tell where they differ.
bool SameSecret(std::string_view left, std::string_view right);

}  // namespace Server
