#pragma once
#include <string>
#include <vector>

namespace Global {

/// The developer's log. Silent once the endpoint resource is read and doesn't ask for it.
class Debugger {
 public:
  static void Log(const std::string& message);
  static void LogFormat(const std::string& format, const std::vector<std::string>& args);
  static void LogWarning(const std::string& message);
  static void LogWarningFormat(const std::string& format, const std::vector<std::string>& args);
  static void LogError(const std::string& message);
  static bool CheckShowDebug();

  /// A text whose addresses have lost what stands behind their question mark: signatures don't belong in a
  /// log.
  static std::string WithoutSignatures(const std::string& text);
};

}  // namespace Global
