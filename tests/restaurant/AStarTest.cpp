#include <gtest/gtest.h>

#include "game/restaurant/sim/AStarHelper.hpp"
#include "game/restaurant/sim/MapNode.hpp"

namespace Control {
namespace {

using Model::MapNode;

/// Drawn with a line for each row: # can't be walked on, f lies below furniture, a to e are places to go to.
struct Floor {
  explicit Floor(const std::string& drawing) {
    for (const char c : drawing) {
      if (c == '\n') continue;
      if (map.empty() || map.back().size() == width) map.emplace_back();
      auto& row = map.back();
      row.push_back(std::make_shared<MapNode>(static_cast<int>(map.size()) - 1, static_cast<int>(row.size()),
                                              nullptr, c != '#'));
      if (c == 'f') row.back()->SetStatus(Model::MapStatus::FurnitureUsed);
      if (c >= 'a' && c <= 'e') marks[c] = row.back();
    }
  }
  static constexpr std::size_t width = 6;

  /// The steps of the way through the marks named, as "RRDD": right, left, up and down in the drawing.
  std::string Way(const std::string& through) {
    AStarHelper::Nodes targets;
    for (const char c : through.substr(1)) targets.push_back(marks.at(c));
    std::string way;
    auto from = marks.at(through[0]);
    for (const auto& node : AStarHelper::FindPath(map, from, targets)) {
      way += node->y > from->y ? 'R' : node->y < from->y ? 'L' : node->x > from->x ? 'D' : 'U';
      from = node;
    }
    return way;
  }

  AStarHelper::Grid map;
  std::map<char, std::shared_ptr<MapNode>> marks;
};

TEST(AStarTest, WaysAreStraightAndGoRoundThings) {
  struct Case {
    const char *drawing, *through, *way;
  };
  const Case cases[] = {
      {"a..b..", "ab", "RRR"},
      {"a.....", "aa", ""},
      {"a#b...", "ab", ""},
      // One turn, not two.
      {"a.....\n......\n...b..", "ab", "RRRDD"},
      // Round a table, but through it where the way round is much longer.
      {"a.ff.b\n......", "ab", "RDRRRRU"},
      {"a.f..b\n######", "ab", "RRRRR"},
      {"..#...\na.#b..\n......", "ab", "RDRRU"},
      // Places twice in a row, and one that can't be reached: the way goes on from there.
      {"a.b..c", "abbc", "RRRRR"},
      {"a.....\n..####\nb.#c#d", "abd", "DD"},
  };
  for (const Case& c : cases) {
    Floor floor(c.drawing);
    EXPECT_EQ(floor.Way(c.through), c.way) << c.drawing;
  }
}

TEST(AStarTest, ASearchKnowsNothingOfTheOneBefore) {
  Floor floor("a.....\n.####.\nb....c");
  const std::string once = floor.Way("ac");
  floor.Way("cb");
  floor.Way("ba");
  EXPECT_EQ(floor.Way("ac"), once);
  EXPECT_EQ(once.size(), 7u);
}

TEST(AStarTest, AWideFloorIsSearchedWhole) {
  AStarHelper::Grid map(3);
  for (int x = 0; x < 3; ++x)
    for (int y = 0; y < 90; ++y)
      map[static_cast<std::size_t>(x)].push_back(std::make_shared<MapNode>(x, y, nullptr, x == 1 || y < 89));
  EXPECT_EQ(AStarHelper::FindPath(map, map[0][0], map[1][89]).size(), 90u);
}

}  // namespace
}  // namespace Control
