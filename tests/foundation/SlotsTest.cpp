/*
 * Fails with the name of each method that lacks a slot, after making sure that the game's classes
 * are registered, since an empty registry would pass unnoticed.
 */
#include <gtest/gtest.h>

#include "engine/reflect/Registry.hpp"

TEST(Slots, EveryMethodOfTheGameHasOne) {
  ASSERT_NE(reflect::FindClass("Network.ProtobufConfig"), nullptr) << "the tables of the game are not linked";
  std::string missing;
  for (auto& method : reflect::MethodsWithoutSlot()) missing += method + "\n";
  EXPECT_EQ(missing, "") << "these begin without HOTFIX (engine/reflect/Hotfix.hpp)";
}
