#pragma once
#include <string>
#include <vector>

#include "engine/reflect/Any.hpp"

namespace Global {

/// The developer's log. Silent once the endpoint resource is read and doesn't ask for it. Values other than
/// texts are written as JSON.
class Debugger {
 public:
  static void Log(const Engine::Any& message);
  static void LogFormat(const std::string& format, const std::vector<std::string>& args);
  static void LogWarning(const Engine::Any& message);
  static void LogWarningFormat(const std::string& format, const std::vector<std::string>& args);
  static void LogError(const Engine::Any& message);
  static bool CheckShowDebug();

  /// A text whose addresses have lost what stands behind their question mark: signatures don't belong in a
  /// log.
  static std::string WithoutSignatures(const std::string& text);
};

}  // namespace Global
