/*
 * Lets a body of one by one unit fall, walk and overlap among obstacles, and checks both where it
 * ends and which contacts it reported. Put and Drop build the scene, Pass advances it in steps of
 * a sixtieth of a second, and the body's events append to one story string, so order and
 * repetition of contacts show in a single comparison.
 */
#include <gtest/gtest.h>

#include "engine/bodies/Body.hpp"
#include "engine/bodies/Obstacle.hpp"
#include "engine/core/Clock.hpp"
#include "engine/scene/Scene.hpp"

namespace Engine {
namespace {

class BodyTest : public testing::Test {
 protected:
  void SetUp() override { Clock::Shared().Reset(); }

  Obstacle& Put(const char* name, Box area, bool trigger = false) {
    auto& obstacle = Node::Create(name).Add<Obstacle>();
    obstacle.area = area;
    obstacle.trigger = trigger;
    return obstacle;
  }
  Body& Drop(float x, float y) {
    Node& node = Node::Create("body");
    node.SetWorldPosition({x, y, 0});
    auto& body = node.Add<Body>();
    body.area = {-0.5f, -0.5f, 1, 1};
    body.onHit.Add([this](Node& met) { story += "hit " + met.name + ", "; });
    body.onEnter.Add([this](Node& met) { story += "enter " + met.name + ", "; });
    return body;
  }
  void Pass(int steps) {
    for (int i = 0; i < steps; ++i) scene.Step();
  }

  Scene scene;
  std::string story;
};

TEST_F(BodyTest, FallsOntoTheGroundAndRestsThere) {
  Put("ground", {-5, -2, 10, 1});
  auto& body = Drop(0, 2);
  // Half a second of falling covers 9.81 * 0.25 / 2, about 1.23 units. The ground's top is at -1,
  // so the body's middle comes to rest half a unit above it.
  Pass(30);
  EXPECT_NEAR(body.GetNode().WorldPosition().y, 2 - 9.81f * 0.25f / 2, 0.1f);
  Pass(120);
  EXPECT_NEAR(body.GetNode().WorldPosition().y, -0.5f, 1e-4f);
  EXPECT_EQ(story, "hit ground, ");
}

TEST_F(BodyTest, RunsIntoAWallAndThroughATrigger) {
  Put("ground", {-9, -2, 18, 1});
  Put("wall", {-3, -1, 1, 5});
  Put("mark", {0, -1, 0.2f, 3}, true);
  auto& body = Drop(3, -0.5f);
  // Sixty steps would carry it 8 units, from 3 to -5, but the wall's right side at -2 holds its
  // middle at -1.5. Pushing on against the wall must not report it again.
  for (int i = 0; i < 60; ++i) {  // moved directly, as runners are
    const Vec3 at = body.GetNode().WorldPosition();
    body.GetNode().SetWorldPosition({at.x - 8.0f / 60, at.y, at.z});
    Pass(1);
  }
  EXPECT_NEAR(body.GetNode().WorldPosition().x, -1.5f, 1e-4f);
  EXPECT_EQ(story, "hit ground, enter mark, hit wall, ");
}

TEST_F(BodyTest, ATriggerShownAroundItCountsEachTime) {
  Put("ground", {-5, -2, 10, 1});
  auto& flash = Put("flash", {-1, -1, 2, 2}, true);
  flash.GetNode().SetActive(false);
  Drop(0, -0.5f);
  Pass(5);
  EXPECT_EQ(story, "hit ground, ");
  for (int i = 0; i < 2; ++i) {
    flash.GetNode().SetActive(true);
    Pass(5);
    flash.GetNode().SetActive(false);
    Pass(5);
  }
  EXPECT_EQ(story, "hit ground, enter flash, enter flash, ");
}

TEST_F(BodyTest, FallsOutOfTheWorldOnceNothingStopsIt) {
  Put("ground", {-5, -2, 10, 1});
  auto& body = Drop(0, -0.5f);
  Pass(2);
  body.passesAll = true;
  // Rises to about 0.12 within 20 steps, then falls past the ground's underside at -2.
  body.velocity = {0, 3.5f};
  Pass(20);
  EXPECT_GT(body.GetNode().WorldPosition().y, 0);
  Pass(80);
  EXPECT_LT(body.GetNode().WorldPosition().y, -2);
}

TEST_F(BodyTest, MayEndInItsOwnContact) {
  Put("ground", {-5, -2, 10, 1});
  Put("mark", {-5, -2, 10, 2}, true);
  auto& body = Drop(0, 0);
  const Ref<Node> node = body.GetNode();
  // The body dies while its own event is still being called, and it lies in the trigger at that
  // moment too.
  body.onHit.Add([&](Node&) { node->Destroy(); });
  Pass(30);
  EXPECT_FALSE(node);
  // The node being gone proves that the hit came; equal positions prove that it came just once.
  EXPECT_EQ(story.find("ground"), story.rfind("ground"));
}

}  // namespace
}  // namespace Engine
