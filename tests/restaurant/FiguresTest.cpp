/*
 * Evaluates the animation tables of people and thief with the pack tool's Lua and checks that each
 * set in them has the 24 triggers wanted here; further triggers in a set do no harm.
 */
#include <gtest/gtest.h>
#include <set>

#include "tests/fixtures/Places.hpp"
#include "tools/pack/Script.hpp"

namespace {

std::set<std::string> Triggers(const rapidjson::Value& set) {
  std::set<std::string> names;
  for (auto& trigger : set["triggers"].GetArray()) names.insert(trigger[0].GetString());
  return names;
}

/// What the game asks of everybody; one who doesn't know a trigger would glide, or stand through a fight.
TEST(Figures, EverybodyKnowsEveryTrigger) {
  Pack::Script script({Places::sources + "/content", Places::sources + "/tools/pack",
                       Places::sources + "/game/model/rows", "", "", ""});
  // Twelve names are written out; the loop below adds ways 1 to 4 for running, idling and sitting,
  // twelve more.
  std::set<std::string> wanted{"tri_idle1_blink", "tri_idle2_blink", "tri_sit4_blink", "tri_sit1_blink",
                               "tri_attack_1",    "tri_attack_2",    "injuryNor_1",    "injuryNor_2",
                               "injuryRotate_3",  "injuryRotate_4",  "death_1",        "death_2"};
  for (const char* kind : {"tri_run_", "tri_idle_", "tri_sit_"})
    for (int way = 1; way <= 4; ++way) wanted.insert(kind + std::to_string(way));
  for (std::string file : {"people", "thief"}) {
    const auto sets = script.Call("(function() return animation 'animation/" + file + ".lua' end)");
    for (auto& set : sets.GetArray()) {
      const auto known = Triggers(set);
      // A missing trigger doesn't stop the loop, so one run lists the gaps of both files.
      for (auto& trigger : wanted)
        EXPECT_TRUE(known.contains(trigger)) << set["name"].GetString() << " in " << file << ": " << trigger;
    }
  }
}

}  // namespace
