#include <gtest/gtest.h>

#include "engine/scene/Scene.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/NodePath.hpp"

namespace Engine {
namespace {

Node& Make(const char* name, Node* parent, const char* text = nullptr) {
  Node& node = Node::Create(name, parent);
  if (text) node.Add<Label>().text = text;
  return node;
}

TEST(NodePath, SaysWhatSomebodySeesOnTheScreen) {
  const Scene scene;
  Node& hidden = Make("Shop", nullptr);
  hidden.SetActive(false);
  Node& shop = Make("Shop(Clone)", nullptr);
  Node* buttons[3];
  int i = 0;
  for (const char* dish : {"Tea", "Soup", "Tea"}) {
    Node& row = Make("Row(Clone)", &shop);
    Make("Name", &row, dish);
    buttons[i++] = &Make("Buy", &Make("Side", &row));
  }
  Make("Lock", buttons[1]->Parent()).SetActive(false);
  Make("Lock", buttons[2]->Parent());
  shop.Child(0).SetActive(false);

  const std::pair<const char*, const Node*> cases[] = {
      {"Shop", &shop},
      {"Shop/Row#1/Buy", buttons[1]},  // what is shown comes first
      {"Shop/Row#3/Buy", buttons[0]},
      {"Shop/Row#4", nullptr},
      {"Row[=Tea]/Buy", buttons[2]},
      {"Row[Side/Lock]/Buy", buttons[2]},
      {"Row[=Cake]/Buy", nullptr},
      {"Row[=Soup]/=Soup", &shop.Child(1).Child(0)},
      {"Shop/Side/Buy", buttons[0]},  // the nearest of that name, as the game finds it
      {"Nowhere/Buy", nullptr},
      {"", nullptr},
  };
  for (const auto& [path, wanted] : cases) EXPECT_EQ(NodePath::Find(path).Get(), wanted) << path;
}

}  // namespace
}  // namespace Engine
