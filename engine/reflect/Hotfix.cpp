#include "engine/reflect/Hotfix.hpp"

#include <span>
#include <thread>

#include "engine/core/Failures.hpp"
#include "engine/core/Unheard.hpp"
#include "engine/reflect/Original.hpp"
#include "engine/reflect/Values.hpp"
#include "engine/scene/Routine.hpp"

namespace reflect {
namespace {

const std::thread::id mainThread = std::this_thread::get_id();

void LogFailure(const char* signature, std::string_view what) {
  Engine::LogFailure(std::string("the replacement of ") + signature + " failed", what);
}

/// A call that is meant for the method itself passes the slot once; calls inside it see the replacement
/// again.
bool Passes(Slot& slot) {
  if (std::this_thread::get_id() != mainThread) return true;
  return std::exchange(slot.passing, false) || !slot.IsFilled();
}

/// The calls under way that scripts answer, from the innermost.
struct Call {
  const Slot& slot;
  void* const* values;
  std::shared_ptr<Original> original;  // made when the script asks for it
  Call* outer;
};
Call* running = nullptr;

/// Makes the call the innermost one.
class Under {
 public:
  explicit Under(Call& call) {
    call.outer = running;
    running = &call;
  }
  ~Under() { running = running->outer; }
  Under(const Under&) = delete;
};

/// What a script is given: the method's arguments, and what its caller told beyond them.
class Arguments {
 public:
  Arguments(const Slot& slot, const Replacement& script, void* const* v) : types(script.types), values(v) {
    const Engine::Unheard* more = Engine::Unheard::Current();
    if (!more || types.size() != more->heard + 1 || !types[0] || types[0]->kind != Kind::Pointer ||
        *static_cast<void* const*>(v[0]) != more->listener)
      return;
    allTypes.assign(types.begin(), types.end());
    allValues.assign(v, v + slot.count);
    for (std::size_t i = more->heard; more->types[i]; ++i) {
      allTypes.push_back(FindType(more->types[i]));
      allValues.push_back(more->values[i]);
    }
    types = allTypes;
    values = allValues.data();
  }

  std::span<const Type* const> types;
  void* const* values;

 private:
  std::vector<const Type*> allTypes;
  std::vector<void*> allValues;
};

/// Callers use what they get. A script that returns none where the method never does would end the game.
bool IsMissing(const Type& type, const void* value) {
  return (type.kind == Kind::Pointer || type.kind == Kind::Shared) && !Pointee(type, value);
}

/// The result's address, or `carryOn` when the method itself must run.
void* Answer(Slot& slot, void* const* values, const Type* result, void* raw) {
  const Replacement script = *slot.replacement;  // a copy, for the script may end its own replacement
  const Arguments arguments(slot, script, values);
  void* returned = script.function->Call(arguments.types, arguments.values, result, raw, script.written);
  if (!result || returned == &ScriptFunction::carryOn || script.mayBeNone || !IsMissing(*result, returned))
    return returned;
  if (returned == raw) Drop(*result, raw);
  throw std::logic_error("it returned nothing");
}

/// The script has failed, but the method has run already: what it returned then. When it failed itself, its
/// callers hear of that.
void* AfterAll(const Original& original, const Type* result, void* raw) {
  if (!result || original.lasting) return original.lasting;
  if (original.copy && original.type == result && raw && MoveInto(*result, raw, original.copy.get()))
    return raw;
  throw;
}

void* TryAnswer(Slot& slot, void* const* values, const Type* result, void* raw) {
  if (Passes(slot)) return &ScriptFunction::carryOn;
  Call call{slot, values, nullptr, nullptr};
  const Under under(call);
  try {
    return Answer(slot, values, result, raw);
  } catch (const std::exception& e) {
    LogFailure(slot.signature, e.what());
    if (call.original && call.original->hasRun) return AfterAll(*call.original, result, raw);
    return &ScriptFunction::carryOn;
  }
}

/// A script's coroutine that runs in place of a routine.
class InPlace final : public ScriptCoroutine {
 public:
  InPlace(const Slot& slot, void* self, std::shared_ptr<ScriptCoroutine> s)
      : script(std::move(s)), object(self), call{slot, &first, std::make_shared<Original>(), nullptr} {}
  bool Resume() override {
    const Under under(call);
    return script->Resume();
  }
  Engine::Routine Awaited() override { return script->Awaited(); }
  bool HasRunOriginal() const { return call.original->hasRun; }

 private:
  std::shared_ptr<ScriptCoroutine> script;
  void* object;
  void* first = &object;
  Call call;
};

}  // namespace

constinit char ScriptFunction::carryOn = 0;

bool Slot::Run(void* const* values) {
  return TryAnswer(*this, values, nullptr, nullptr) != &ScriptFunction::carryOn;
}

bool Slot::Run(void* const* values, const Type* result, void* raw, void*& value) {
  if (!result) {
    if (!Passes(*this)) LogFailure(signature, "scripts can't make its result");
    return false;
  }
  void* returned = TryAnswer(*this, values, result, raw);
  if (returned == &ScriptFunction::carryOn) return false;
  value = returned;
  return true;
}

void* const* Slot::Running() const {
  const Call* call = running;
  while (call && &call->slot != this) call = call->outer;
  return call ? call->values : nullptr;
}

std::shared_ptr<Original> OriginalOf(const Slot& slot, const void* object) {
  for (Call* call = running; call; call = call->outer) {
    if (&call->slot != &slot || (object && *static_cast<void* const*>(call->values[0]) != object)) continue;
    if (!call->original) call->original = std::make_shared<Original>();
    return call->original;
  }
  return nullptr;
}

void ReplacedRoutine::Start(Slot& slot, void* const* values) {
  if (Passes(slot)) return;
  signature = slot.signature;
  const Replacement& script = *slot.replacement;
  const Arguments arguments(slot, script, values);
  auto started = script.function->Start(arguments.types, arguments.values);
  if (!started) return;  // none for this object
  const bool isOfObject = !script.types.empty() && script.types[0] && script.types[0]->kind == Kind::Pointer;
  coroutine = std::make_shared<InPlace>(slot, isOfObject ? *static_cast<void**>(values[0]) : nullptr,
                                        std::move(started));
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
    succeeded = static_cast<const InPlace&>(*coroutine).HasRunOriginal();
  }
}

}  // namespace reflect
