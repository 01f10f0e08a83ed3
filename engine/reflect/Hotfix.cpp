#include "engine/reflect/Hotfix.hpp"

#include <thread>

#include "engine/core/Log.hpp"
#include "engine/scene/Routine.hpp"

namespace reflect {
namespace {

const std::thread::id mainThread = std::this_thread::get_id();

void LogFailure(const char* signature, const char* what) {
  Engine::Log::Error(std::string("the replacement of ") + signature + " failed: " + what);
}

/// A call that is meant for the method itself passes the slot once; calls inside it see the replacement
/// again.
bool Passes(Slot& slot) {
  if (std::this_thread::get_id() != mainThread) return true;
  return std::exchange(slot.passing, false) || !slot.IsFilled();
}

}  // namespace

constinit char ScriptFunction::carryOn = 0;

bool Slot::Run(void* const* values) {
  if (Passes(*this)) return false;
  const Replacement* script = replacement;  // gone after the call if it has ended itself
  try {
    return script->function->Call(script->types, values, nullptr, nullptr) != &ScriptFunction::carryOn;
  } catch (const std::exception& e) {
    LogFailure(signature, e.what());
    return false;
  }
}

bool Slot::Run(void* const* values, const Type* result, void* raw, void*& value) {
  if (Passes(*this)) return false;
  const Replacement* script = replacement;  // gone after the call if it has ended itself
  try {
    if (!result) throw std::logic_error("scripts can't make its result");
    void* returned = script->function->Call(script->types, values, result, raw);
    if (returned == &ScriptFunction::carryOn) return false;
    value = returned;
    return true;
  } catch (const std::exception& e) {
    LogFailure(signature, e.what());
    return false;
  }
}

void ReplacedRoutine::Start(Slot& slot, void* const* values) {
  if (Passes(slot)) return;
  signature = slot.signature;
  const Replacement* script = slot.replacement;
  coroutine = script->function->Start(script->types, values);
}

Engine::Routine RunScript(std::shared_ptr<ScriptCoroutine> coroutine) {
  while (coroutine->Resume()) co_await coroutine->Awaited();
}

Engine::Routine ReplacedRoutine::Run() {
  try {
    co_await RunScript(coroutine);
    succeeded = true;
  } catch (const std::exception& e) {
    LogFailure(signature, e.what());
  }
}

}  // namespace reflect
