// Shows layouts of a package as a picture, filled as the game would, with the world behind them:
//   preview PACKAGE PICTURE.png [WORD …]
// A form, and what is done to it. From the second form on, a shade lies below:
//   form=BUNDLE/LAYOUT
//   +Node  -Node  Node=text  Slider=0.5  Node:FOLDER/PICTURE  Node@PLACE  Node@PLACE,WIDTH,HEIGHT
//   Node>                     comes last
//   Node<[BUNDLE/]ROW[#NAME]  gets a copy of a row or layout below it
// In the world, what comes later before what came earlier:
//   sprite=FOLDER/PICTURE@PLACE  figure=NAME@PLACE[:TRIGGER[+TRIGGER][@SECONDS]]
// Nodes are named as the game finds them. A PLACE is X,Y or X,Y*SCALE; a scale below 0 mirrors.
#include <cmath>
#include <cstdio>
#include <exception>

#include "engine/assets/Bundle.hpp"
#include "engine/assets/NodeCopy.hpp"
#include "engine/assets/Prefab.hpp"
#include "engine/graphics/Camera.hpp"
#include "engine/graphics/Canvas.hpp"
#include "engine/graphics/Image.hpp"
#include "engine/graphics/Picture.hpp"
#include "engine/graphics/Screen.hpp"
#include "engine/graphics/SpriteRenderer.hpp"
#include "engine/scene/Rect.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Slider.hpp"

#include "tools/pack/Acting.hpp"
#include "tools/pack/Stage.hpp"

using namespace Engine;

namespace {

/// A word's two sides of a sign; the second is empty without one.
std::pair<std::string, std::string> Split(const std::string& word, char sign) {
  const auto at = word.find(sign);
  return {word.substr(0, at), at == word.npos ? "" : word.substr(at + 1)};
}

template <class T>
std::shared_ptr<T> Load(const std::string& folder, const std::string& address) {
  const auto [bundle, name] = Split(address, '/');
  const auto found = Bundle::Find(bundle == "builtin" ? bundle : folder + "/" + bundle + ".ab");
  auto asset = found ? found->Load<T>(name) : nullptr;
  if (!asset) throw std::runtime_error("there is no " + address);
  return asset;
}

struct Place {
  float x = 0, y = 0, scale = 1, width = 0, height = 0;

  explicit Place(const std::string& word) {
    const auto [at, rest] = Split(word, '*');
    if (std::sscanf(at.c_str(), "%f,%f,%f,%f", &x, &y, &width, &height) < 2)
      throw std::runtime_error(word + " is no place");
    if (!rest.empty()) scale = std::stof(rest);
  }
};

class World {
 public:
  void AddSprite(const std::string& word) {
    const auto [name, place] = Split(word, '@');
    Node& node = Node::Create("Sprite");
    node.Add<SpriteRenderer>().picture = Load<Picture>("textures", name);
    Put(node, place);
  }
  void AddFigure(const std::string& word) {
    const auto [who, act] = Split(word, ':');
    const auto [name, place] = Split(who, '@');
    Node& node = Load<Prefab>("prefabs", "q_roleani/" + name)->Instantiate();
    Put(node, place);
    if (!act.empty()) Pack::Act(node, act);
  }

 private:
  void Put(Node& node, const std::string& word) {
    const Place place(word);
    node.Get<SpriteRenderer>()->sortingOrder = ++order;
    node.SetWorldPosition({place.x, place.y, 0});
    node.SetLocalScale({place.scale, std::abs(place.scale), 1});
  }

  int order = 10;
};

/// Forms hang on a canvas; scenes bring their own.
Node& AddForm(const std::string& address, bool first) {
  Node& form = Load<Prefab>("prefabs", address)->Instantiate();
  if (!form.GetRect() || form.Get<Canvas>()) return form;
  Node& canvas = Node::Create("Stage");
  canvas.Add<Rect>().SetSizeDelta({Screen::width, Screen::height});
  auto& camera = Node::Create("UICamera").Add<Camera>();
  camera.depth = 200 + static_cast<float>(Camera::All().size());
  camera.layers = 0;
  canvas.Add<Canvas>().camera = camera;
  if (!first) canvas.Add<Image>().color = {0, 0, 0, 0.5f};
  form.SetParent(&canvas);
  return form;
}

/// `bundle` is the form's own.
void Hang(Node& form, const std::string& bundle, Node& parent, const std::string& word) {
  const auto [address, name] = Split(word, '#');
  const bool elsewhere = address.find('/') != address.npos;
  const auto row = elsewhere ? nullptr : form.Find(address);
  const auto layout = elsewhere ? address : bundle + '/' + address;
  Node& copy = row ? CopyNode(*row, &parent) : Load<Prefab>("prefabs", layout)->Instantiate(&parent);
  copy.name = name.empty() ? address.substr(address.find('/') + 1) : name;
  copy.SetActive(true);
}

void Move(Node& node, const Place& place) {
  const auto rect = node.GetRect();
  rect->SetAnchoredPosition({place.x, place.y});
  if (place.width > 0) rect->SetSize({place.width, place.height});
  node.SetLocalScale({place.scale, std::abs(place.scale), 1});
}

void Change(Node& form, const std::string& bundle, const std::string& word) {
  const bool shows = word[0] == '+', hides = word[0] == '-';
  const auto at = shows || hides ? word.npos : word.find_first_of("=:@<>");
  const std::string name = shows || hides ? word.substr(1) : word.substr(0, at);
  const auto found = name.empty() ? Ref<Node>(form) : form.Find(name);
  if (!found) throw std::runtime_error("there is no node " + name);
  if (shows || hides) return found->SetActive(shows);
  if (at == word.npos) throw std::runtime_error(word + " says nothing");
  const std::string value = word.substr(at + 1);
  switch (word[at]) {
    case '<':
      return Hang(form, bundle, *found, value);
    case '>':
      return found->SetAsLastSibling();
    case '@':
      return Move(*found, Place(value));
    case ':':
      if (const auto image = found->Get<Image>())
        image->picture = Load<Picture>("textures", value);
      else
        throw std::runtime_error(name + " has no picture");
      return;
    default:
      if (const auto label = found->Get<Label>())
        label->text = value;
      else if (const auto slider = found->Get<Slider>())
        slider->SetValue(std::stod(value));
      else
        throw std::runtime_error(name + " has no text");
  }
}

}  // namespace

int main(int count, char** words) try {
  if (count < 3) {
    std::fputs("preview PACKAGE PICTURE.png [form=BUNDLE/LAYOUT] [Node=text] [sprite=…] [figure=…] …\n",
               stderr);
    return 2;
  }
  Pack::Stage stage(words[1]);
  const auto builtin = Bundle::Read(std::filesystem::path(words[1]) / "builtin.ab");
  Font::standard = builtin->Load<Font>("font");
  auto& camera = Node::Create("Camera").Add<Camera>();
  camera.background = {0.62f, 0.68f, 0.62f, 1};
  camera.depth = -100;

  World world;
  Node* form = nullptr;
  std::string bundle;
  for (int i = 3; i < count; ++i) {
    const std::string word = words[i];
    if (word.starts_with("form=")) {
      form = &AddForm(word.substr(5), !form);
      bundle = Split(word.substr(5), '/').first;
    } else if (word.starts_with("sprite="))
      world.AddSprite(word.substr(7));
    else if (word.starts_with("figure="))
      world.AddFigure(word.substr(7));
    else if (form)
      Change(*form, bundle, word);
  }
  // Figures stop after one step; forms take longer to come up.
  stage.Steps(1);
  for (auto& animator : stage.game.scene.Root().GetInChildren<Animator>()) animator->speed = 0;
  stage.Steps(20);
  stage.Save(words[2]);
  return 0;
} catch (const std::exception& e) {
  std::fprintf(stderr, "preview: %s\n", e.what());
  return 1;
}
