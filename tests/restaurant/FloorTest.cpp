// What the restaurant's tables must keep to, or its people would stand still, walk through walls or serve
// from afar.
#include <cmath>
#include <gtest/gtest.h>
#include <map>
#include <set>

#include "engine/script/Lua.hpp"

#include "game/model/rows/IFurniture.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/model/rows/IMap.hpp"
#include "game/model/rows/INPC.hpp"
#include "game/model/rows/INPCSpawn.hpp"
#include "game/model/rows/IRole_grow.hpp"

#include "tests/fixtures/Places.hpp"
#include "tools/pack/Script.hpp"

namespace {

using namespace Model;
using Keys = std::vector<std::string>;

// Loads the real tables and rebuilds a level's grid by itself, without the game's own map code.
// Enter() has to come first in a test, since the other helpers read the grow, map, nodes and
// reached that it fills.
class Floor : public testing::Test {
 protected:
  Floor() {
    auto data = Pack::Script({Places::sources + "/content", Places::sources + "/tools/pack",
                              Places::sources + "/game/model/rows", "", "", ""})
                    .Call("tables");
    // The pack tool's output is itself a Lua script. Running it defines the rows that lua.Row and
    // lua.Names then find by name.
    lua.Run(data["script"].GetString(), "luaData");
  }

  /// The level's shop, with the places that can be reached from its door.
  void Enter(const std::string& growRow) {
    grow = lua.Row<IRole_grow>(growRow);
    map = lua.Row<IMap>("map" + std::to_string(grow->map_id));
    // The tests enter one level after another on the same fixture, so what the last level left
    // must go first.
    nodes.clear(), reached.clear();
    std::set<std::string> blocked(map->walk_unable.begin(), map->walk_unable.end());
    for (int row = 1; row <= Steps(2); ++row)
      for (int column = 1; column <= Steps(1); ++column)
        nodes[Key(row, column)] = !blocked.contains(Key(row, column));
    // The flood starts at the first gate place only. If that one is blocked or off the grid,
    // nothing counts as reached.
    Walk(map->gate_pos[0]);
  }

  // Counts the half-unit steps from the first corner to the given one and drops the fraction: a
  // corner 5 across and 5 down is 7.07 away and gives 14. Corner 1 spans the columns, corner 2 the
  // rows.
  int Steps(std::size_t corner) const {
    auto x = static_cast<float>(grow->border[corner][0] - grow->border[0][0]);
    auto y = static_cast<float>(grow->border[corner][1] - grow->border[0][1]);
    return static_cast<int>(std::sqrt(x * x + y * y) * 2);
  }
  // Two digits are a minimum, not a limit: row 2, column 100 becomes 02100. Row() and Column()
  // split after the second digit, so they still read that key, but a row of three digits would be
  // cut wrongly.
  static std::string Key(int row, int column) {
    char text[16];
    std::snprintf(text, sizeof text, "%02d%02d", row, column);
    return text;
  }
  static int Row(const std::string& key) { return std::stoi(key.substr(0, 2)); }
  static int Column(const std::string& key) { return std::stoi(key.substr(2)); }

  // A flood fill with its own stack, moving along rows and columns but never diagonally. It ends
  // because a place enters reached once at most, and only then adds its four neighbours.
  void Walk(const std::string& from) {
    Keys open{from};
    while (!open.empty()) {
      std::string key = open.back();
      open.pop_back();
      auto node = nodes.find(key);
      // The order matters: the insertion comes last, so unknown and blocked places never get into
      // reached. Row or column 0 and anything past the far edge drop out here too, being absent
      // from nodes.
      if (node == nodes.end() || !node->second || !reached.insert(key).second) continue;
      int row = Row(key), column = Column(key);
      for (auto next :
           {Key(row - 1, column), Key(row + 1, column), Key(row, column - 1), Key(row, column + 1)})
        open.push_back(next);
    }
  }

  void ExpectReached(const Keys& places, const std::string& what) {
    for (auto& place : places)
      EXPECT_TRUE(reached.contains(place)) << "level " << grow->level << ", " << what << " " << place;
  }

  // Keeps the order of furn_id, which FurnitureFitsItsPlaces relies on when it matches slots to
  // kinds.
  std::vector<std::shared_ptr<IFurniture>> Slots() {
    std::vector<std::shared_ptr<IFurniture>> slots;
    for (auto& id : grow->furn_id) slots.push_back(lua.Row<IFurniture>("furniture" + id));
    return slots;
  }

  Engine::Lua lua;
  std::shared_ptr<IRole_grow> grow;
  std::shared_ptr<IMap> map;
  std::map<std::string, bool> nodes;  // whether one can walk there
  std::set<std::string> reached;
};

TEST_F(Floor, EveryPlaceCanBeReached) {
  for (auto& level : lua.Names("role_growIds")) {
    Enter(level);
    for (auto& [what, places] : std::map<std::string, Keys>{{"gate", map->gate_pos},
                                                            {"queue", map->queue_pos},
                                                            {"way to the till", map->check_out},
                                                            {"worktop", {map->worktop_pos}},
                                                            {"gold", {map->cashier_gold_pos, map->exp_pos}},
                                                            {"merchant", map->business_born_pos},
                                                            {"visitor", map->event_born_pos},
                                                            {"promoter", grow->person_pos[0]},
                                                            {"waiter", grow->person_pos[3]}})
      ExpectReached(places, what);
    for (auto& line : map->leave_line) ExpectReached(line, "way out");
    for (auto& group : map->customer_born_pos) ExpectReached(group, "start");
    for (auto& path : map->customer_born_path) ExpectReached(path, "way past");
    for (auto& slot : Slots()) {
      ExpectReached({slot->sit_pos_index, slot->gold_pos}, slot->name);
      ExpectReached(slot->leave_pos, "leaving " + slot->name);
    }
    for (auto& spawn : lua.Names("npc_spawnIds")) {
      for (auto& group : lua.Row<INPCSpawn>(spawn)->npc_group) {
        auto visitor =
            lua.Row<INPC>("npc" + std::to_string(group.at(static_cast<std::size_t>(grow->level - 1))));
        for (auto* way : {&visitor->born_pos, &visitor->enter_path, &visitor->path, &visitor->exit_path})
          ExpectReached(*way, visitor->prefab);
      }
    }
    // Nobody walks off the map, nor where the walls are.
    EXPECT_EQ(map->walk_able.size() + map->walk_unable.size(), nodes.size());
    // Walkable places are stored as numbers, so 512 is row 5, column 12. A place off the map reads
    // as false and fails.
    for (int node : map->walk_able) EXPECT_TRUE(nodes[Key(node / 100, node % 100)]);
  }
}

TEST_F(Floor, QueuesStandInLine) {
  for (auto& level : lua.Names("role_growIds")) {
    Enter(level);
    auto& queue = map->queue_pos;
    ASSERT_GE(queue.size(), 4u);  // the largest group
    // The first two places give the direction, which must be a single step along a row or a
    // column.
    int row = Row(queue[1]) - Row(queue[0]), column = Column(queue[1]) - Column(queue[0]);
    EXPECT_EQ(std::abs(row) + std::abs(column), 1);
    int places = static_cast<int>(queue.size());
    // The line is followed three places past its listed end, and those must be reachable as well.
    // A queue from 0505 to 0508 also needs 0509, 0510 and 0511.
    for (int i = 0; i < places + 3; ++i) {
      std::string place = Key(Row(queue[0]) + i * row, Column(queue[0]) + i * column);
      EXPECT_TRUE(reached.contains(place)) << place;
      if (i < places) {
        EXPECT_EQ(queue[static_cast<std::size_t>(i)], place);
      }
    }
    // Start groups and the ways past are expected in equal number. A start group needs room for
    // four, the largest group.
    EXPECT_EQ(map->customer_born_pos.size(), map->customer_born_path.size());
    for (auto& group : map->customer_born_pos) EXPECT_GE(group.size(), 4u);
  }
}

TEST_F(Floor, FurnitureFitsItsPlaces) {
  // Seats for the first five kinds, which are the ones that stand on a place of their own.
  const std::size_t seats[] = {1, 2, 4, 0, 0};
  for (auto& level : lua.Names("role_growIds")) {
    Enter(level);
    auto slots = Slots();
    // The order here is the numbering of the kinds: the list at index 0 must hold items of
    // sub_type 1, and so on. It also has to match the counts in grow->furniture.
    std::vector<std::int32_t>* choices[] = {&grow->single_table, &grow->double_table, &grow->triable_table,
                                            &grow->descri,       &grow->sale_table,   &grow->cook_table,
                                            &grow->cashier,      &grow->wall,         &grow->floor,
                                            &grow->fence,        &grow->door};
    ASSERT_EQ(grow->furniture.size(), std::size(choices));
    std::set<std::string> keys;
    std::size_t place = 0;
    for (std::size_t kind = 0; kind < std::size(choices); ++kind) {
      auto count = static_cast<std::size_t>(grow->furniture[kind]);
      // Levels 1 and 2 need at least one item to choose from for a kind, later levels two.
      EXPECT_GE(choices[kind]->size(), grow->level < 3 ? 1u : 2u);
      for (int id : *choices[kind]) {
        auto item = lua.Row<IItem>("item" + std::to_string(id));
        ASSERT_TRUE(item) << id;
        EXPECT_EQ(item->sub_type, static_cast<int>(kind) + 1) << item->name;
        // Price and comfort limit are given per copy, so a kind with three places needs three
        // entries of each.
        EXPECT_GE(item->price.size(), count) << item->name;
        EXPECT_GE(item->beauty_limit.size(), count) << item->name;
        if (kind < 3) {
          EXPECT_GE(item->chair_pos_fix.size(), seats[kind]) << item->name;
        }
        if (kind > 4) {
          // The kinds from the sixth on have no place of their own; they need a picture for each
          // level up to this one.
          EXPECT_GE(item->chair_pic.size(), static_cast<std::size_t>(grow->level)) << item->name;
        }
      }
      // place runs on across the kinds, so the slots must be sorted by kind. With counts 2 and 1,
      // slots 0 and 1 are of type 1 and slot 2 is of type 2.
      for (std::size_t i = 0; kind < 5 && i < count; ++i, ++place) {
        auto& slot = slots.at(place);
        EXPECT_EQ(slot->type, static_cast<int>(kind) + 1);
        EXPECT_EQ(slot->sit.size(), seats[kind]);
        EXPECT_TRUE(keys.insert(slot->sit_pos_index).second) << slot->sit_pos_index << " is there twice";
        // A seat has to be on the grid, but it may be blocked for walking.
        for (auto& seat : slot->sit) EXPECT_TRUE(nodes.contains(seat));
      }
    }
    EXPECT_EQ(place, grow->furn_pos.size());
    EXPECT_EQ(place, slots.size());
  }
}

}  // namespace
