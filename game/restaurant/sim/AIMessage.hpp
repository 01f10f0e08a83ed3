#pragma once
#include <string>
#include <unordered_map>

#include "engine/core/Delegate.hpp"
#include "engine/reflect/Any.hpp"

namespace Control {

/// The bus of a restaurant, by which its people tell the director what has happened to them. An event brings
/// who tells it, or what it is about; some bring nothing, and scripts may add more. It is heard before Emit
/// returns.
class AIMessage {
 public:
  using CallBack = Engine::Delegate<void(Engine::Any, Engine::Any, Engine::Any, Engine::Any)>;

  void On(const std::string& eventName, const CallBack& callBack);
  /// Removes the last equal handler.
  void Off(const std::string& eventName, const CallBack& callBack);
  void Emit(const std::string& eventName, const Engine::Any& about = {}, const Engine::Any& second = {},
            const Engine::Any& third = {}, const Engine::Any& fourth = {});
  /// An event brought something that its handlers don't take.
  static void WarnOfType(const std::string& eventName);

 private:
  std::unordered_map<std::string, Engine::Event<Engine::Any, Engine::Any, Engine::Any, Engine::Any>> message;
};

}  // namespace Control
