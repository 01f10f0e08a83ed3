// Shows a layout of a package as a picture, without the game:
//   preview PACKAGE BUNDLE LAYOUT PICTURE.png [+Node] [-Node] [Node=text] …
// shows and hides nodes and fills texts; a node is named as the game finds it.
#include <cstdio>
#include <exception>
#include <filesystem>

#include "engine/assets/Bundle.hpp"
#include "engine/assets/Prefab.hpp"
#include "engine/graphics/Camera.hpp"
#include "engine/graphics/Canvas.hpp"
#include "engine/graphics/Image.hpp"
#include "engine/graphics/Painter.hpp"
#include "engine/graphics/SceneDrawing.hpp"
#include "engine/graphics/Screen.hpp"
#include "engine/platform/Window.hpp"
#include "engine/scene/Rect.hpp"
#include "engine/scene/Scene.hpp"
#include "engine/text/Label.hpp"

using namespace Engine;

namespace {

std::vector<std::shared_ptr<Bundle>> LoadAll(const std::filesystem::path& package) {
  std::vector<std::shared_ptr<Bundle>> bundles{Bundle::Read(package / "builtin.ab")};
  for (auto& entry : std::filesystem::recursive_directory_iterator(package / "Android"))
    if (entry.path().extension() == ".ab") bundles.push_back(Bundle::Read(entry.path()));
  return bundles;
}

/// Forms hang on a canvas; scenes bring their own.
Node& MakeStage() {
  Node& canvas = Node::Create("Stage");
  canvas.Add<Rect>().SetSizeDelta({Screen::width, Screen::height});
  canvas.Add<Canvas>().camera = Node::Create("Camera").Add<Camera>();
  canvas.Add<Image>().color = {0.62f, 0.68f, 0.62f, 1};
  return canvas;
}

void Change(Node& root, const std::string& change) {
  auto equals = change.find('=');
  bool shows = change[0] == '+', hides = change[0] == '-';
  std::string name = shows || hides ? change.substr(1) : change.substr(0, equals);
  auto node = root.Find(name);
  if (!node) throw std::runtime_error("there is no node " + name);
  if (shows || hides) return node->SetActive(shows);
  auto label = node->Get<Label>();
  if (!label || equals == change.npos) throw std::runtime_error(name + " has no text");
  label->text = change.substr(equals + 1);
}

}  // namespace

int main(int count, char** words) try {
  if (count < 5) {
    std::fputs("preview PACKAGE BUNDLE LAYOUT PICTURE.png [+Node] [-Node] [Node=text] …\n", stderr);
    return 2;
  }
  auto bundles = LoadAll(words[1]);
  Font::standard = bundles.front()->Load<Font>("font");
  auto bundle = Bundle::Find(words[2]);
  auto layout = bundle ? bundle->Load<Prefab>(words[3]) : nullptr;
  if (!layout) throw std::runtime_error(std::string("there is no ") + words[3] + " in " + words[2]);

  Window window("preview", static_cast<int>(Screen::width), static_cast<int>(Screen::height));
  Painter painter;
  Scene scene;
  Node& root = layout->Instantiate();
  if (root.GetRect() && !root.Get<Canvas>()) root.SetParent(&MakeStage());
  for (int i = 5; i < count; ++i) Change(root, words[i]);
  for (int frame = 0; frame < 20; ++frame) scene.Step();  // windows take a moment to come up
  painter.Begin(window.View());
  SceneDrawing::Run(scene, painter);
  painter.End();
  window.Read().Save(words[4]);
  return 0;
} catch (const std::exception& e) {
  std::fprintf(stderr, "preview: %s\n", e.what());
  return 1;
}
