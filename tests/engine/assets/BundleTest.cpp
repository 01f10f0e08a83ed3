/*
 * Checks bundles from writing to loading: Sample packs texts and drawings into bytes, Bundle::Open
 * reads them back, and the tests ask for assets by name and type. Others shorten or alter the
 * bytes to see that damage ends in a BundleError, or read a bundle from disk through a request. An
 * open bundle can be found by its path until it is unloaded.
 */
#include <gtest/gtest.h>
#include <xxhash.h>

#include "engine/assets/BundleManifest.hpp"
#include "engine/assets/BundleRequest.hpp"
#include "engine/core/Files.hpp"
#include "engine/core/Log.hpp"
#include "engine/graphics/Picture.hpp"

#include "tests/fixtures/TemporaryFolder.hpp"
#include "tools/pack/BundleWriter.hpp"

namespace Engine {
namespace {

using BundleFormat::Kind;

std::string Sample(int widest = 1000) {
  Pack::BundleWriter writer("textures/sample.ab");
  // The text ends in a character of several bytes, so a length counted in characters would cut it
  // short.
  writer.Add("luaData.lua.txt", Kind::Text, std::string(1000, 'x') + "终");
  writer.Add("empty.txt", Kind::Text, "");
  auto square = [](const char* name, int side, const char* colour) {
    std::string s = std::to_string(side);
    return Pack::Drawing{name,
                         "<svg xmlns='http://www.w3.org/2000/svg' width='" + s + "' height='" + s +
                             "'><rect width='100%' height='100%' fill='" + colour + "'/></svg>",
                         1,
                         {4, 3, 2, 1}};
  };
  writer.Add({square("color_1", 30, "red"), square("color_2", 20, "blue"), square("wide", widest, "green")});
  return writer.Finish();
}

TEST(BundleTest, AssetsByName) {
  auto bundle = Bundle::Open(Sample(), "sample");
  EXPECT_EQ(Bundle::Find("textures/sample.ab"), bundle);
  EXPECT_EQ(bundle->AssetNames().size(), 5u);
  EXPECT_EQ(bundle->Load<TextAsset>("luaData.lua.txt")->text, std::string(1000, 'x') + "终");
  EXPECT_EQ(bundle->Load<TextAsset>("empty")->text, "");
  auto picture = bundle->Load<Picture>("color_1");
  ASSERT_TRUE(picture);
  EXPECT_EQ(picture->name, "color_1");
  // A picture also answers to its name with .png and comes back as the same object. The small
  // drawings share a page, while the wide one needs another.
  EXPECT_EQ(bundle->Load<Picture>("color_1.png"), picture);
  EXPECT_EQ(bundle->Load<Picture>("color_2")->page, picture->page);
  EXPECT_NE(bundle->Load<Picture>("wide")->page, picture->page);
  EXPECT_EQ(picture->size, (Vec2{30, 30}));
  EXPECT_EQ(picture->left, 4);
  EXPECT_EQ(picture->top, 3);
  // Names are case-sensitive and need all but the last extension: "empty" finds empty.txt, but
  // "luaData" doesn't find luaData.lua.txt. A wrong extension or a part of a name finds nothing.
  for (auto name : {"Color_1", "color", "color_1.jpg", "luaData", ""})
    EXPECT_FALSE(bundle->Load(name)) << name;
  EXPECT_FALSE(bundle->Load<TextAsset>("color_1"));
}

TEST(BundleTest, WhatWasTakenStaysUnlessItGoesToo) {
  for (bool takenToo : {false, true}) {
    auto bundle = Bundle::Open(Sample(), "sample");
    auto picture = bundle->Load<Picture>("color_1");
    bundle->Unload(takenToo);
    // The picture object outlives both ways of unloading; its page goes only if what was taken
    // goes too.
    EXPECT_EQ(picture->page == nullptr, takenToo);
    EXPECT_FALSE(bundle->Load("color_2"));
    EXPECT_FALSE(Bundle::Find("textures/sample.ab"));
  }
}

TEST(BundleTest, DamageIsOneClearError) {
  const std::string good = Sample();
  auto refusal = [](std::string content) -> std::string {
    try {
      Bundle::Open(std::move(content), "x.ab");
    } catch (const BundleError& e) {
      return e.what();
    }
    return "taken";
  };
  // The whole sample has to load first, or the refusals below would prove nothing.
  ASSERT_EQ(refusal(good), "taken");
  for (std::size_t size = 0; size < good.size(); size += 97)
    ASSERT_TRUE(refusal(good.substr(0, size)).starts_with("can't load the bundle x.ab: ")) << size;
  for (std::size_t at = 0; at < good.size(); at += 41) {
    std::string damaged = good;
    // XOR with 0x55 changes every byte, whatever it was, so no round leaves the content as it is.
    damaged[at] = static_cast<char>(damaged[at] ^ 0x55);
    ASSERT_NE(refusal(damaged), "taken") << at;
  }
}

/// Somebody who makes the checksum right can still do no harm.
TEST(BundleTest, NoOffsetIsTrusted) {
  const std::string good = Sample(10);
  Log::SetSink([](Log::Level, std::string_view) {});
  for (std::size_t at = BundleFormat::Header::size; at < std::min<std::size_t>(good.size(), 600); ++at)
    for (char value : {'\xff', '\x7f', '\0'}) {
      std::string forged = good;
      forged[at] = value;
      // The sum covers everything behind the header and is stored at byte 16 within it. With it
      // made to match again, the altered byte gets past the checksum and reaches the code that
      // reads the tables.
      auto sum =
          XXH3_64bits(forged.data() + BundleFormat::Header::size, forged.size() - BundleFormat::Header::size);
      std::memcpy(forged.data() + 16, &sum, sizeof sum);
      try {
        auto bundle = Bundle::Open(std::move(forged), "x.ab");
        for (auto& name : bundle->AssetNames()) bundle->Load(name);
      } catch (const BundleError&) {
      }
    }
  Log::SetSink(nullptr);
}

TEST(BundleTest, RequestsReadBesideTheGame) {
  TemporaryFolder folder;
  Files::Write(folder / "good.ab", Sample());
  BundleRequest good("file://" + (folder / "good.ab").string());
  // Result waits for the reading to end, so Done holds right after it. Both a file address and a
  // plain path are taken.
  EXPECT_TRUE(good.Result());
  EXPECT_TRUE(good.Done());
  EXPECT_EQ(good.Error(), "");

  // Static because the sink's lambda captures nothing. Lines are appended, so an error logged
  // twice wouldn't equal the one in Error.
  static std::string logged;
  Log::SetSink([](Log::Level, std::string_view line) { logged += line; });
  BundleRequest missing((folder / "missing.ab").string());
  EXPECT_FALSE(missing.Result());
  Log::SetSink(nullptr);
  EXPECT_NE(missing.Error().find("missing.ab"), std::string::npos);
  EXPECT_EQ(logged, missing.Error());
}

TEST(BundleTest, SameContentSameBytes) { EXPECT_EQ(Sample(), Sample()); }

}  // namespace
}  // namespace Engine
