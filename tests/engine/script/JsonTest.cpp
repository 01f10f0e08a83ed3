#include <gtest/gtest.h>

#include "engine/scene/Scene.hpp"
#include "engine/script/Json.hpp"

#include "tests/engine/sample/Lamp.hpp"
#include "tests/engine/sample/Reply.hpp"

// JSON of records, as the messages use it, and dumps of objects.

using Engine::FromJson;
using Engine::ToJson;
using Sample::Reply;

TEST(Json, ANewRecordShowsEveryPublicField) {
  EXPECT_EQ(
      ToJson(Reply()),
      R"({"Result":0,"Gold":0,"name":null,"fund":"[]","ids":[],"absent":null,"rate":0,"IsOneKey":false,)"
      R"("staff":0,"one":null,"items":[],"default":0})");
  EXPECT_EQ(ToJson(Sample::Empty()), "{}");
}

TEST(Json, WhatIsWrittenReadsBackTheSame) {
  Reply reply;
  reply.Result = -1;
  reply.Gold = 5'000'000'000;
  reply.name = "";
  reply.ids = {1, -2};
  reply.absent.emplace();
  reply.rate = 0.1f;
  reply.staff = Sample::Staff::Cook;
  reply.one = std::make_shared<Sample::Item>(7, "汤 \"hot\"\n");
  reply.items = {{1, {}}, {2, "b"}};
  std::string text = ToJson(reply);
  EXPECT_EQ(
      text,
      R"({"Result":-1,"Gold":5000000000,"name":"","fund":"[]","ids":[1,-2],"absent":[],"rate":0.1,)"
      R"("IsOneKey":false,"staff":2,"one":{"id":7,"text":"汤 \"hot\"\n"},"items":[{"id":1,"text":null},)"
      R"({"id":2,"text":"b"}],"default":0})");
  EXPECT_EQ(ToJson(FromJson<Reply>(text)), text);
}

TEST(Json, KeysFindTheirFields) {
  struct {
    const char* text;
    const char* wanted;  // of the fields Result, name and ids
  } cases[] = {
      {"{}", "0 null 1"},
      {"null", "0 null 1"},
      {R"({"result":4,"NAME":"x"})", "4 x 1"},                       // another letter case
      {R"({"Result":4,"result":5})", "5 null 1"},                    // both: the last one holds
      {R"({"other":{"deep":[1,{"a":2}]},"Result":3})", "3 null 1"},  // keys without a field
      {R"({"name":null,"ids":null,"Result":null})", "0 null 0"},
      {R"({"Result":2.0})", "2 null 1"},
  };
  for (auto& [text, wanted] : cases) {
    auto reply = FromJson<Sample::Preset>(text);
    std::string got = std::to_string(reply.Result) + " " + (reply.name.IsNull() ? "null" : reply.name) + " " +
                      std::to_string(reply.ids.size());
    EXPECT_EQ(got, wanted) << text;
  }
}

TEST(Json, NullAndHugeNumbersKeepTheirMeaning) {
  EXPECT_FALSE(FromJson<Reply>(R"({"absent":null})").absent);
  EXPECT_EQ(FromJson<Reply>(R"({"rate":10000000000000000000})").rate, 1e19f);
  EXPECT_EQ(FromJson<Reply>(R"({"rate":0e40})").rate, 0);
  EXPECT_EQ(FromJson<Reply>(R"({"rate":1e-999,"Gold":-9007199254740993})").Gold, -9007199254740993);
}

TEST(Json, ListsAndMapsReadByThemselves) {
  EXPECT_EQ(FromJson<std::vector<int>>("[3,7]"), (std::vector{3, 7}));
  EXPECT_EQ((FromJson<std::map<int, int>>(R"({"101":5})")), (std::map<int, int>{{101, 5}}));
}

TEST(Json, BrokenTextIsOneClearError) {
  for (const char* text : {"", "{", "{\"Result\":}", "[1]", "{\"Result\":\"x\"}", "{\"name\":5}",
                           "{\"ids\":{}}", "{} x", "{\"one\":[]}", "{\"rate\":1e999}", "{\"rate\":01}"})
    EXPECT_THROW(FromJson<Reply>(text), Engine::JsonError) << text;
  EXPECT_THROW(FromJson<Reply>("{\"other\":" + std::string(100'000, '[')), Engine::JsonError);
}

TEST(Json, ADumpShowsPrivateFieldsAndCutsCycles) {
  auto course = std::make_shared<Sample::Chain>();
  course->next = course;
  EXPECT_EQ(Engine::Dump(*course), R"({"next":"Sample.Chain","links":3})");
  course->next = nullptr;
  Engine::Scene scene;
  auto& lamp = Engine::Node::Create("lamp").Add<Sample::Lamp>();
  lamp.switchNode = Engine::Node::Create("wall");
  lamp.next = lamp;
  EXPECT_EQ(Engine::Dump(lamp),
            R"({"switchNode":"wall","next":"lamp:Sample.Lamp","lit":false,"blinks":0,"log":["wake"]})");
  EXPECT_EQ(Engine::DumpClass("Sample.Settings"), R"({"volume":7})");

  const auto look = [](const auto& value, int depth) {
    return Engine::Look(reflect::Known<std::remove_cvref_t<decltype(value)>>(), &value, depth);
  };
  const Engine::Ref<Sample::Lamp> found = lamp;
  EXPECT_EQ(look(found, 1),
            R"({"switchNode":"wall","next":"lamp:Sample.Lamp","lit":false,"blinks":0,"log":"1 element"})");
}
