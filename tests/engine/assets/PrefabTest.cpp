/*
 * Checks that node trees come to life from packed prefabs and from nodes already in a scene. Row
 * describes a small tree in which components refer to nodes by index; Bytes packs it, Prefab reads
 * it, and Instantiate or CopyNode makes the nodes. The tests then look at references, sizes and
 * the state after waking. Further ones put single faults into the tree, to see which are logged
 * and left out and which make the prefab throw.
 */
#include <algorithm>
#include <gtest/gtest.h>

#include "engine/assets/Archive.hpp"
#include "engine/assets/Bundle.hpp"
#include "engine/assets/NodeCopy.hpp"
#include "engine/assets/Prefab.hpp"
#include "engine/core/Log.hpp"
#include "engine/graphics/Image.hpp"
#include "engine/scene/Rect.hpp"
#include "engine/scene/Scene.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Slider.hpp"
#include "engine/ui/Toggle.hpp"

#include "tools/pack/BundleWriter.hpp"

namespace Engine {
namespace {

using Value = PrefabFormat::Field::Kind;

/// A row with a label, a toggle whose mark it hides when it wakes, and a slider that stands at its middle.
PrefabFormat::Tree Row() {
  auto node = [](const char* name, int parent, std::vector<PrefabFormat::Component> components,
                 bool active = true) {
    PrefabFormat::Node made{name, "", parent, 0, active, true};
    // The anchors span the whole parent and the size delta takes 20 and 10 off, so every node is
    // that much smaller than the one above it.
    made.rect = {{0, 0}, {1, 1}, {0.5f, 0.5f}, {0, 0}, {-20, -10}};
    made.components = std::move(components);
    return made;
  };
  return {{
      node("Row", -1,
           {{"Engine.Toggle", true, {{"mark", Value::Node, "", 2}}},
            {"Engine.Image", false, {{"picture", Value::Asset, "textures/test.ab:star"}}}}),
      node("Text", 0,
           {{"Engine.Label",
             true,
             {{"text", Value::Json, R"("客人")"},
              {"fontSize", Value::Json, "28"},
              {"align", Value::Json, "2"},
              {"wrap", Value::Json, "false"},
              {"color", Value::Json, R"({"r":0.5,"g":0,"b":0,"a":1})"}}}},
           false),
      node("Mark", 0, {}),
      node("Slider", 0,
           {{"Engine.Slider", true, {{"startsAt", Value::Json, "0.5"}, {"fill", Value::Node, "", 4}}}}),
      node("Bar", 3, {}),
  }};
}

std::string Bytes(const PrefabFormat::Tree& tree) {
  ArchiveWriter archive;
  archive(tree);
  return archive.bytes;
}

class PrefabTest : public testing::Test {
 protected:
  PrefabTest() {
    // The bundle is opened before anything is instantiated and kept as a member, so that
    // "textures/test.ab:star" can be found by its path during the test.
    Pack::BundleWriter writer("textures/test.ab");
    writer.Add({{"star", "<svg xmlns='http://www.w3.org/2000/svg' width='8' height='8'/>"}});
    pictures = Bundle::Open(writer.Finish(), "test");
    prefab.name = "Row";
  }
  Scene scene;
  std::shared_ptr<Bundle> pictures;
  Prefab prefab{Bytes(Row())};
};

TEST_F(PrefabTest, CopiesAreWholeWhenTheyWake) {
  Node& list = Node::Create("List");
  list.Add<Rect>().SetSizeDelta({400, 100});
  Node& first = prefab.Instantiate(&list);
  Node& second = prefab.Instantiate(&list);

  EXPECT_EQ(first.name, "Row(Clone)");
  // 400 - 20 and 100 - 10.
  EXPECT_EQ(first.GetRect()->Size(), (Vec2{380, 90}));
  EXPECT_FALSE(first.Find("Mark")->IsActive());  // the toggle found it when it woke
  EXPECT_EQ(first.Get<Toggle>()->mark, first.Find("Mark"));
  EXPECT_EQ(second.Get<Toggle>()->mark, second.Find("Mark"));
  // The slider starts at 0.5 and so gives its fill half the width, less the 20 of the fill's own
  // size delta: 360 / 2 - 20 = 160.
  EXPECT_FLOAT_EQ(second.Find("Bar")->GetRect()->Width(), second.Find("Slider")->GetRect()->Width() / 2 - 20);

  Node& text = *first.Find("Text");
  EXPECT_FALSE(text.IsActive());
  auto label = text.Get<Label>();
  EXPECT_EQ(label->text, "客人");
  EXPECT_EQ(label->fontSize, 28);
  EXPECT_EQ(label->align, Label::Align::Right);
  EXPECT_FALSE(label->wrap);
  EXPECT_EQ(label->color, (Color{0.5f, 0, 0, 1}));

  EXPECT_FALSE(first.Get<Image>()->IsEnabled());
  EXPECT_EQ(first.Get<Image>()->picture, pictures->Load<Picture>("star"));
}

TEST_F(PrefabTest, ANodeInTheSceneIsATemplateToo) {
  Node& list = Node::Create("List");
  Node& original = prefab.Instantiate(&list);
  original.SetActive(false);
  original.Find("Text")->Get<Label>()->text = "changed";
  auto toggle = original.Get<Toggle>();
  // Listeners belong to the one node they were added to. SetOn on the copy further down would set
  // this off if it had been copied along.
  toggle->onChanged.Add([](bool) { FAIL() << "the copy has the original's listeners"; });

  Node& copy = CopyNode(original, &list);
  EXPECT_EQ(copy.name, "Row(Clone)(Clone)");
  EXPECT_FALSE(copy.IsActiveSelf());
  EXPECT_EQ(copy.ChildCount(), original.ChildCount());
  EXPECT_EQ(copy.GetRect()->SizeDelta(), original.GetRect()->SizeDelta());
  EXPECT_EQ(copy.Find("Text")->Get<Label>()->text, "changed");
  EXPECT_EQ(copy.Get<Image>()->picture, pictures->Load<Picture>("star"));
  EXPECT_FALSE(copy.Get<Image>()->IsEnabled());
  // References within the tree must lead to the copy's own nodes and not back to the original's.
  EXPECT_EQ(copy.Get<Toggle>()->mark, copy.Find("Mark"));
  EXPECT_EQ(copy.Find("Slider")->Get<Slider>()->fill, copy.Find("Bar"));
  copy.SetActive(true);
  copy.Get<Toggle>()->SetOn(true);
  EXPECT_TRUE(copy.Find("Mark")->IsActive());

  copy.Get<Toggle>()->mark = &list;  // leads out of the tree
  EXPECT_EQ(CopyNode(copy).Get<Toggle>()->mark, &list);

  // Counted beforehand, because the new copy becomes a child of its own template. It must hold
  // only the children from before, or copying would never end.
  const int children = copy.ChildCount();
  EXPECT_EQ(CopyNode(copy, &copy).ChildCount(), children) << "into itself";
}

TEST_F(PrefabTest, WhatTheGameLacksIsSaidAndLeftOut) {
  static std::string logged;
  Log::SetSink([](Log::Level, std::string_view line) { logged += std::string(line) + "\n"; });
  auto tree = Row();
  // Four separate faults: a field that doesn't exist, a component that doesn't exist, a node given
  // to a field that takes none, and a picture that the bundle lacks.
  tree.nodes[1].components[0].fields[0].name = "txet";
  tree.nodes[3].components[0].type = "Engine.Slidre";
  tree.nodes[0].components[0].fields[0] = {"startsOn", Value::Node, "", 2};
  tree.nodes[0].components[1].fields[0].value = "textures/test.ab:moon";
  Prefab broken{Bytes(tree)};
  broken.name = "Broken";
  Node& made = broken.Instantiate();
  // Made a second time on purpose: the count of 4 below shows that each complaint is logged once
  // and not for every copy.
  broken.Instantiate();
  Log::SetSink(nullptr);
  EXPECT_TRUE(made.Get<Image>()->picture);  // the stand-in
  EXPECT_NE(logged.find("Broken/Text: Engine.Label has no field txet\n"), logged.npos);
  EXPECT_NE(logged.find("Broken/Slider: there is no component Engine.Slidre\n"), logged.npos);
  EXPECT_NE(logged.find("Broken/Row: startsOn takes no node\n"), logged.npos);
  EXPECT_EQ(std::ranges::count(logged, '\n'), 4) << logged;
}

TEST_F(PrefabTest, DamagedOnesAreRefused) {
  const std::string good = Bytes(Row());
  // Every shorter length is tried, from nothing at all to one byte less than the whole.
  for (std::size_t size = 0; size < good.size(); ++size)
    ASSERT_THROW(Prefab{std::string_view(good).substr(0, size)}, std::runtime_error) << size;
  auto tree = Row();
  // Mark is node 2 and would hang under node 3: a parent has to come before its children.
  tree.nodes[2].parent = 3;
  EXPECT_THROW(Prefab{Bytes(tree)}, std::runtime_error);
  // Built anew, so that the index 99 in a tree of five nodes is the only fault left.
  tree = Row();
  tree.nodes[0].components[0].fields[0].node = 99;
  EXPECT_THROW(Prefab{Bytes(tree)}, std::runtime_error);
}

}  // namespace
}  // namespace Engine
