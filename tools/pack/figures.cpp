// Shows figures of a package side by side, at the size at which the game shows them:
//   figures PACKAGE PICTURE.png [size=9.6] [NAME ...] [-TRIGGER[+TRIGGER][@SECONDS] ...]
// Every figure whose name begins with a NAME does what each trigger tells it, as far as it has come by then:
//   figures … customer -tri_run_2@0.1 -tri_run_1@0.2 -tri_sit_4+tri_eat@1
#include <algorithm>
#include <cstdio>
#include <exception>

#include "engine/assets/Bundle.hpp"
#include "engine/graphics/Camera.hpp"
#include "engine/graphics/Screen.hpp"

#include "game/foundation/AssetBundleMgr.hpp"

#include "tools/pack/Acting.hpp"
#include "tools/pack/Stage.hpp"

using namespace Engine;

namespace {

constexpr const char* bundle = "prefabs/q_roleani.ab";

/// The names in the bundle that begin with one of the words, those with numbers in the numbers' order.
std::vector<std::string> Chosen(const std::vector<std::string>& words) {
  std::vector<std::string> names;
  for (std::string name : Bundle::Find(bundle)->AssetNames()) {
    name.resize(name.rfind('.'));
    const auto fits = [&](auto& word) { return name.starts_with(word); };
    if (words.empty() || std::ranges::any_of(words, fits)) names.push_back(name);
  }
  std::ranges::sort(names, {}, [](auto& name) { return std::pair(name.size(), name); });
  return names;
}

}  // namespace

int main(int count, char** words) try {
  if (count < 3) {
    std::fputs("figures PACKAGE PICTURE.png [size=9.6] [NAME ...] [-TRIGGER[+TRIGGER][@SECONDS] ...]\n",
               stderr);
    return 2;
  }
  float size = 9.6f;
  std::vector<std::string> names, acts;
  for (int i = 3; i < count; ++i) {
    const std::string word = words[i];
    if (word.starts_with("size="))
      size = std::stof(word.substr(5));
    else
      (word.starts_with("-") ? acts : names).push_back(word);
  }
  if (acts.empty()) acts = {"-tri_idle_1", "-tri_idle_3"};

  Pack::Stage stage(words[1]);
  auto& camera = Node::Create("Camera").Add<Camera>();
  camera.halfHeight = size;
  camera.background = {0.93f, 0.87f, 0.74f, 1};
  camera.depth = 100;

  const float halfWidth = size * Screen::width / Screen::height, across = 1.25f, down = 2.3f;
  const float left = -halfWidth + 0.9f;
  float x = left, y = size - 2.1f;
  for (auto& name : Chosen(names)) {
    const auto fits = [&](std::size_t more) {
      return x + across * static_cast<float>(more - 1) < halfWidth - 0.5f;
    };
    if (!fits(acts.size()) && x > left) x = left, y -= down;
    for (auto& act : acts) {
      if (!fits(1)) x = left, y -= down;
      auto figure =
          AssetBundleFW::AssetBundleMgr::GetInstance().LoadAssetObjAndInstance(bundle, name, false, nullptr);
      figure->SetWorldPosition({x, y, 0});
      Pack::Act(*figure, act.substr(1));
      x += across;
    }
  }
  stage.Steps(1);
  stage.Save(words[2]);
  return 0;
} catch (const std::exception& e) {
  std::fprintf(stderr, "figures: %s\n", e.what());
  return 1;
}
