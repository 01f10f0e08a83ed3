/*
 * Owns the node tree and drives it frame by frame. Step advances the clock, then runs starts,
 * updates, routines and the registered phases in a fixed order, calling game code through Guard so
 * that a standard exception does not end the frame. Destroyed nodes and components gather in the
 * state's lists until CleanUp frees them late in the step, so pointers taken earlier in the frame
 * still work. Scenes nest: a new one becomes current, and its destructor puts the former one back.
 */
#include "engine/scene/Scene.hpp"

#include <algorithm>
#include <string>
#include <typeinfo>

#include "engine/core/Clock.hpp"
#include "engine/core/Failures.hpp"
#include "engine/scene/SceneState.hpp"

namespace Engine {
namespace {
Scene* currentScene = nullptr;
}

Scene::Scene() : state(new State) {
  state->before = std::exchange(currentScene, this);
  root.reset(new Node(*this, "Scene"));
  state->nodes = 1;
  // Nodes begin inactive, and Visit skips an inactive node with its whole subtree, so a tag search
  // would find nothing without this.
  root->active = true;
}

Scene::~Scene() {
  while (root->ChildCount() > 0) root->children.back()->Destroy();
  // The nodes go while the state still exists, because the clean-up works on its lists and counts.
  CleanUp();
  root.reset();
  currentScene = state->before;
}

Scene& Scene::Current() {
  if (!currentScene) throw std::logic_error("no scene has been made");
  return *currentScene;
}

void Scene::LogFailure(std::string_view where, std::string_view why) { Engine::LogFailure(where, why); }

void Scene::LogFailure(const Component& component, std::string_view what, std::string_view why) {
  LogFailure(std::string(what) + " of " + component.GetNode().name + ", " + typeid(component).name(), why);
}

std::vector<Ref<Node>> Scene::FindAllTags(std::string_view tag) const {
  std::vector<Ref<Node>> found;
  root->Visit(false, [&](Node& node) {
    if (node.tag == tag) found.push_back(&node);
  });
  return found;
}

Ref<Node> Scene::FindTag(std::string_view tag) const {
  auto all = FindAllTags(tag);
  return all.empty() ? Ref<Node>() : all.front();
}

void Scene::Keep(Node& node) {
  node.SetParent(nullptr);
  state->kept.push_back(node);
}

void Scene::Clear() {
  // Copied first, because Destroy takes a node out of the children.
  std::vector<Node*> top;
  for (auto& child : root->children) top.push_back(child.get());
  for (Node* node : top)
    if (std::find(state->kept.begin(), state->kept.end(), Ref<Node>(node)) == state->kept.end())
      node->Destroy();
}

std::shared_ptr<void>& Scene::ServiceAt(const void* key) { return state->services[key]; }

void Scene::OnPhase(Phase phase, std::function<void()> turn) {
  state->phases[static_cast<std::size_t>(phase)].push_back(std::move(turn));
}

void Scene::RunPhase(Phase phase) {
  auto& turns = state->phases[static_cast<std::size_t>(phase)];
  // The size is read anew, so work registered by a turn still runs in this pass.
  for (std::size_t i = 0; i < turns.size(); ++i) Guard("frame", turns[i]);
}

void Scene::RunStarts() {
  // What a start creates starts too, before anything updates.
  for (std::size_t i = 0; i < state->starting.size(); ++i) {
    // A copy, since a start may lengthen the list and move its elements.
    Ref<Component> next = state->starting[i];
    if (!next || !next->shown || next->started) continue;  // a hidden one is listed again when shown
    // Set before the call, so a start that throws is not tried again.
    next->started = true;
    Guard(*next, "start", [&] { next->Start(); });
    if (next && next->shown) Guard(*next, "opened", [&] { next->Opened(); });
  }
  state->starting.clear();
}

void Scene::RunUpdates() {
  auto& all = state->updating;
  // The count is fixed, so what is added during the updates waits for the next frame.
  for (std::size_t i = 0, count = all.size(); i < count; ++i) {
    Component* c = all[i];
    if (!c || !c->started) continue;
    Guard(*c, "update", [c] { c->Update(); });
    if (c->idle && all[i]) {
      all[i] = nullptr;
      c->updateIndex = -1;
    }
  }
  // Closes the holes: A, null, C becomes A, C, and C gets the index 1. updateIndex must match the
  // place in the list.
  std::size_t kept = 0;
  for (Component* c : all) {
    if (!c) continue;
    c->updateIndex = static_cast<int>(kept);
    all[kept++] = c;
  }
  all.resize(kept);
}

template <class Which>
void Scene::State::RunRoutines(Which&& which) {
  // Collected before any condition is asked, as a condition may add to the runs being walked.
  std::vector<std::shared_ptr<RoutineRun>> due;
  const auto asks = [](const RoutineRun& run) { return run.wait.kind == Wait::Kind::Until; };
  for (auto& run : runs)
    if (run->Waits() && (asks(*run) || which(*run))) due.push_back(run);
  // A condition may start and stop others.
  std::erase_if(due, [&](const auto& run) { return !run->Waits() || (asks(*run) && !which(*run)); });
  for (auto& run : due)
    if (run->Waits() && !run->running) run->Resume();
  due.clear();
  // What they hold may do something when it goes.
  const auto over = std::stable_partition(runs.begin(), runs.end(), [](auto& run) { return bool(run->top); });
  // Moved out first and freed on return, when the list is whole again.
  due.assign(std::make_move_iterator(over), std::make_move_iterator(runs.end()));
  runs.erase(over, runs.end());
}

void Scene::CleanUp() {
  // Cleaning up may destroy more, which lands in the emptied lists and is taken in the next round.
  while (!state->goneNodes.empty() || !state->goneComponents.empty()) {
    auto components = std::move(state->goneComponents);
    auto nodes = std::move(state->goneNodes);
    state->goneComponents.clear();
    state->goneNodes.clear();
    for (auto& c : components) {
      c->CleanUp();
      c->EndLife();
    }
    for (auto& node : nodes) {
      node->CleanUp();
      node->MarkDestroyed();  // again: what is cleaned up next must not reach it
    }
    state->components -= static_cast<int>(components.size());
  }
}

void Scene::Step(double realSeconds) {
  Clock::Shared().Advance(realSeconds);
  ++state->frame;
  RunPhase(Phase::Input);
  RunStarts();
  RunUpdates();
  state->RunRoutines([&](RoutineRun& run) {
    bool due = false, answered = false;
    Guard("condition", [&] {
      due = run.Due(state->frame);
      answered = true;
    });
    // A condition that throws ends its routine; otherwise it could fail again in each frame.
    if (!answered) run.Stop();
    return due;
  });
  RunPhase(Phase::Tweens);
  RunPhase(Phase::Bodies);
  RunPhase(Phase::Layout);
  state->RunRoutines([](RoutineRun& run) { return run.wait.kind == Wait::Kind::EndOfFrame; });
  CleanUp();
  RunStarts();
  RunPhase(Phase::Layout);
}

Scene::Counts Scene::Count() const {
  const auto waiting = std::ranges::count_if(state->runs, &RoutineRun::Waits);
  return {state->nodes, state->components, static_cast<int>(waiting)};
}

}  // namespace Engine
