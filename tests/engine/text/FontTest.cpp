#include <gtest/gtest.h>

#include "engine/core/Files.hpp"
#include "engine/text/Font.hpp"
#include "engine/text/GlyphAtlas.hpp"

#include "tests/fixtures/Places.hpp"
#include "tools/pack/FontSubset.hpp"

namespace Engine {

/// Rare characters come with a later download; the first texts may have shown boxes in their place.
TEST(FontTest, ALateFallbackStepsIn) {
  const std::string whole = Files::Read(Places::testFont).value();
  Font common(Pack::SubsetFont(whole, U"一"));
  const auto rare = std::make_shared<Font>(Pack::SubsetFont(whole, U"龘"));
  EXPECT_EQ(common.Find(U'龘').glyph, 0u);
  common.fallbacks = {rare};
  EXPECT_EQ(common.Find(U'龘').font, rare.get());
  EXPECT_EQ(common.Find(U'一').font, &common);
}

/// The names of other players may hold any character.
TEST(FontTest, WhatTheFontLacksIsABoxOneSees) {
  const Font font(Pack::SubsetFont(Files::Read(Places::testFont).value(), U"一"));
  EXPECT_TRUE(GlyphAtlas().Get(font, font.Find(U'龘').glyph, {.size = 40 * 64}).page);
}

}  // namespace Engine
