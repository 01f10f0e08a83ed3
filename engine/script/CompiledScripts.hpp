#pragma once
#include <memory>
#include <string>
#include <string_view>

namespace Engine {

/// Long scripts that this process has compiled from their text, beside the frames: environments load them in
/// a tenth of the time. So nothing but text ever comes in from outside, for chunks made elsewhere could break
/// the interpreter.
struct CompiledScripts {
  /// On any thread. A faulty text is left to whoever runs it.
  static void Add(const std::string& module, std::string_view text);
  /// The chunk, or null when this text wasn't compiled.
  static std::shared_ptr<const std::string> Find(const std::string& module, std::string_view text);
};

}  // namespace Engine
