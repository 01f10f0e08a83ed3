/*
 * Keeps the Unheard of the running call for each thread; nested Scopes restore the outer one as
 * they end.
 */
#include "engine/core/Unheard.hpp"

#include <utility>

namespace Engine {
namespace {
thread_local constinit const Unheard* current = nullptr;
}

const Unheard* Unheard::Current() { return current; }

Unheard::Scope::Scope(const Unheard& unheard) : outer(std::exchange(current, &unheard)) {}
Unheard::Scope::~Scope() { current = outer; }

}  // namespace Engine
