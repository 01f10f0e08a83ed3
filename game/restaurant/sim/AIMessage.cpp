/*
 * Keeps lists of handlers by event name: On and Off edit the list of one name, and Emit passes its
 * four values to that list's handlers, one after the other.
 */
#include "game/restaurant/sim/AIMessage.hpp"

#include "engine/core/Format.hpp"
#include "engine/reflect/Hotfix.hpp"

#include "game/foundation/Debugger.hpp"

namespace Control {

using Engine::Format;
using Global::Debugger;

void AIMessage::On(const std::string& eventName, const CallBack& callBack) {
  HOTFIX(this, eventName, callBack);
  // Indexing creates the entry on the first registration of a name.
  message[eventName].Add(callBack);
}

void AIMessage::Off(const std::string& eventName, const CallBack& callBack) {
  HOTFIX(this, eventName, callBack);
  const auto found = message.find(eventName);
  if (found == message.end())
    return Debugger::LogWarning(Format("移除监听错误:没有该类型事件{0}", eventName));
  if (found->second.Empty())
    return Debugger::LogWarning(Format("移除监听错误:事件{0}没有对应的委托", eventName));
  // The name keeps its entry even when its last handler goes, so a later Emit warns, while one for
  // a name never registered stays silent.
  found->second.Remove(callBack);
}

void AIMessage::Emit(const std::string& eventName, const Engine::Any& about, const Engine::Any& second,
                     const Engine::Any& third, const Engine::Any& fourth) {
  HOTFIX(this, eventName, about, second, third, fourth);
  const auto found = message.find(eventName);
  if (found == message.end()) return;
  if (found->second.Empty()) return WarnOfType(eventName);
  const auto handlers = found->second.Snapshot();  // the bus may change meanwhile, or end
  for (const auto& handler : *handlers) handler(about, second, third, fourth);
}

void AIMessage::WarnOfType(const std::string& eventName) {
  HOTFIX(eventName);
  Debugger::LogWarning(Format("广播事件错误:事件{0}对应的委托具有不同类型", eventName));
}

}  // namespace Control
