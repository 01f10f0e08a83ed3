#include "engine/ui/NodePath.hpp"

#include <algorithm>
#include <charconv>

#include "engine/scene/Scene.hpp"
#include "engine/text/Label.hpp"

namespace Engine {
namespace {

/// Where the first step ends: a condition may hold a path of its own.
std::size_t EndOfStep(std::string_view path) {
  int depth = 0;
  for (std::size_t i = 0; i < path.size(); ++i) {
    if (path[i] == '[') ++depth;
    if (path[i] == ']') --depth;
    if (path[i] == '/' && depth == 0) return i;
  }
  return path.size();
}

bool IsCalled(const Node& node, std::string_view name) {
  constexpr std::string_view copy = "(Clone)";
  const std::string_view own = node.name;
  return own == name || (own.ends_with(copy) && own.substr(0, own.size() - copy.size()) == name);
}

bool Matches(const Node& node, std::string_view name) {
  if (!name.starts_with('=')) return IsCalled(node, name);
  const auto label = node.Get<Label>();
  return label && label->text == name.substr(1);
}

}  // namespace

NodePath::Step NodePath::Read(std::string_view text) {
  Step step{.name = text};
  if (const auto open = text.find('['); open != text.npos && text.ends_with(']')) {
    step.name = text.substr(0, open);
    step.condition = text.substr(open + 1, text.size() - open - 2);
  }
  const auto mark = step.name.rfind('#');
  if (mark == step.name.npos) return step;
  const char* end = step.name.data() + step.name.size();
  const auto read = std::from_chars(step.name.data() + mark + 1, end, step.number);
  if (read.ptr == end && step.number > 0) step.name = step.name.substr(0, mark);
  return step;
}

std::vector<Ref<Node>> NodePath::All(const Node& below, const Step& step) {
  std::vector<Ref<Node>> found;
  below.Visit(true, [&](Node& node) {
    if (&node == &below || !Matches(node, step.name)) return;
    if (!step.condition.empty()) {
      const auto met = Find(node, step.condition);
      if (!met || !met->IsActive()) return;
    }
    found.push_back(node);
  });
  std::ranges::stable_partition(found, [](const Ref<Node>& node) { return node->IsActive(); });
  return found;
}

Ref<Node> NodePath::FindStep(const Node& below, const Step& step) {
  const auto all = All(below, step);
  const std::size_t index = std::max<std::size_t>(step.number, 1) - 1;
  return index < all.size() ? all[index] : nullptr;
}

Ref<Node> NodePath::Find(const Node& below, std::string_view path) {
  const auto end = EndOfStep(path);
  const Step step = Read(path.substr(0, end));
  Ref<Node> found;
  // A plain name is found as the game finds it: the nearest, on each level.
  if (step.number == 0 && step.condition.empty() && below.Parent()) found = below.Find(step.name);
  if (!found) found = FindStep(below, step);
  return found && end < path.size() ? Find(*found, path.substr(end + 1)) : found;
}

Ref<Node> NodePath::Find(std::string_view path) { return Find(Scene::Current().Root(), path); }

}  // namespace Engine
