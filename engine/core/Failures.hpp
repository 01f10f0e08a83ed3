#pragma once
#include <string_view>

namespace Engine {

/// Logs what may fail in each frame: only the first, the tenth, the hundredth time and so on.
void LogFailure(std::string_view where, std::string_view why);

}  // namespace Engine
