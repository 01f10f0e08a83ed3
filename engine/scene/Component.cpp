/*
 * Keeps a component's shown state in step with its own switch and its node's active flag. Refresh
 * compares what is wanted with what is, wakes the component first if need be, and enters it in or
 * takes it out of the scene's lists. Flags change before the callbacks run, because a callback may
 * lead back into Refresh.
 */
#include "engine/scene/Component.hpp"

#include "engine/scene/Node.hpp"
#include "engine/scene/SceneState.hpp"

namespace Engine {

void Component::SetEnabled(bool on) {
  if (enabled == on) return;
  enabled = on;
  if (node) Refresh();
}

// Reached only without an override; from the next showing on, Refresh leaves the component out of
// the update list.
void Component::Update() { idle = true; }

bool Component::IsWanted() const { return enabled && node->active && !gone; }

void Component::Awaken() {
  if (awake || gone) return;
  awake = true;
  Scene::Guard(*this, "wake", [this] {
    BeforeWake();
    Wake();
  });
}

void Component::Refresh() {
  if (gone) return;
  if (IsWanted() == shown) {
    if (!shown) StopAllRoutines();  // those that began while it woke
    return;
  }
  auto& state = *node->scene->state;
  if (!shown) {
    if (!awake) {
      Awaken();
      // Waking may have disabled, destroyed or already shown it.
      if (!IsWanted() || shown) return;
    }
    shown = true;
    if (!started) state.starting.push_back(this);
    if (!idle) {
      updateIndex = static_cast<int>(state.updating.size());
      state.updating.push_back(this);
    }
    Scene::Guard(*this, "shown", [this] { Shown(); });
    // At the first showing Start hasn't run yet, so Opened is left for later.
    if (started && shown) Scene::Guard(*this, "opened", [this] { Opened(); });
  } else {
    shown = false;
    // Emptied, not erased, so that the indexes of the others stay right.
    if (updateIndex >= 0) state.updating[static_cast<std::size_t>(updateIndex)] = nullptr;
    updateIndex = -1;
    StopAllRoutines();
    Scene::Guard(*this, "hidden", [this] { Hidden(); });
    AfterHidden();
  }
}

void Component::CleanUp() {
  ResumeLife();
  if (shown) {
    shown = false;
    Scene::Guard(*this, "hidden", [this] { Hidden(); });
    AfterHidden();
  }
  if (awake) Scene::Guard(*this, "destroyed", [this] { Destroyed(); });
}

}  // namespace Engine
