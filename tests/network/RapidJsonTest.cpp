#include <gtest/gtest.h>

#include "tests/fixtures/Bridge.hpp"

namespace {

TEST(RapidJson, TurnsTablesIntoTextAndBack) {
  Bridge bridge;
  const auto run = [&](const std::string& expression) {
    return bridge.Run("local json = require 'rapidjson' return " + expression);
  };
  const std::pair<const char*, const char*> cases[] = {
      {"json.encode({1, 2.5, 'a\"', true, json.null})", R"([1,2.5,"a\"",true,null])"},
      {"json.encode({a = {b = {}}})", R"({"a":{"b":{}}})"},
      {"json.encode({list = json.array()})", R"({"list":[]})"},
      {"json.encode({[900002] = 5})", R"({"900002":5})"},
      {"json.encode(9007199254740993)", "9007199254740993"},
      {"json.encode(json.decode('[[],{},[null,1],{\"a\":[{\"b\":-1.5}]}]'))",
       R"([[],{},[null,1],{"a":[{"b":-1.5}]}])"},
      {"json.decode('{\"a\":[10,20]}').a[2]", "20"},
      {"json.decode('7')", "7"},
      {"json.decode('9223372036854775807')", "9223372036854775807"},
      {"select(2, pcall(json.decode, '[1,'))", "broken JSON: Invalid value."},
      {"select(2, pcall(json.decode, ('['):rep(100000)))", "broken JSON: nested too deeply"},
      {"select(2, pcall(json.encode, {print}))", "JSON has no function"},
      {"select(2, pcall(json.encode, 1 / 0))", "JSON has no infinite numbers"},
  };
  for (const auto& [expression, result] : cases) EXPECT_EQ(run(expression), result) << expression;
  EXPECT_EQ(bridge.Run("local t = {} t.t = t return select(2, pcall(require 'rapidjson'.encode, t))"),
            "the table is nested too deeply for JSON");
}

}  // namespace
