#include "engine/script/reflect/Hotfix.hpp"

#include "engine/scene/Routine.hpp"

namespace reflect {

// Until the script environment stands, nothing fills a slot.
struct ReplacedRoutine::Script {};

bool Slot::Run(void* const*, const Type*, void*, void**) { return false; }
void ReplacedRoutine::Start(Slot&, void* const*) {}
Engine::Routine ReplacedRoutine::Run() { return {}; }
bool ReplacedRoutine::Succeeded() const { return false; }

}  // namespace reflect
