/*
 * Measures the borders between C++ and Lua in both directions, as well as config rows and the JSON
 * of records. The first pair compares a plain C++ function with one that has a slot for a
 * replacement. Calls from a script run in a loop inside Lua, so that entering the script hardly
 * weighs, while the JSON benchmarks write and read one reply of 2000 items.
 */
#include <benchmark/benchmark.h>

#include "engine/reflect/Hotfix.hpp"
#include "engine/script/Json.hpp"
#include "engine/script/Lua.hpp"

#include "game/foundation/SysHelper.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/network/records/Player.hpp"

// What scripts cost: slots, calls in both directions, config rows, and JSON of the records.

namespace {

// Kept out of line, as otherwise the compiler could merge the body into the loop and there would
// be no call left to compare.
[[gnu::noinline]] int WithoutSlot(int a, int b) { return a * b + 1; }
[[gnu::noinline]] int WithSlot(int a, int b) {
  // With an empty slot the function goes on to the same sum as `WithoutSlot`, so the difference
  // between the two is the price of the check.
  HOTFIX_RETURN(int, a, b);
  return a * b + 1;
}

// The function is a template argument and thus known at compile time, so both cases use the same
// loop with a direct call.
template <int function(int, int)>
void CallIt(benchmark::State& state) {
  int sum = 0;
  for (auto _ : state) benchmark::DoNotOptimize(sum += function(sum, 3));
}
BENCHMARK(CallIt<WithoutSlot>)->Name("method/without slot");
BENCHMARK(CallIt<WithSlot>)->Name("method/with an empty slot");

constexpr int calls = 10'000;

/// Runs a loop of calls in a script; one item is one call.
void RunLoop(benchmark::State& state, const char* before, const std::string& call) {
  // `before` runs first, so a replacement is in place when `Loop` fetches the method. `Loop`
  // fetches it once per run, outside its inner loop, and the lookup is spread over 10,000 calls.
  Engine::Lua lua;
  lua.Run(before);
  lua.Run(
      "function Loop() local f = native.Global.SysHelper.Divisible  local item = native.Model.IItem() "
      " for i = 1, " +
      std::to_string(calls) + " do " + call + " end end");
  auto loop = lua.Function<void()>("Loop");
  for (auto _ : state) loop();
  state.SetItemsProcessed(state.iterations() * calls);
}
BENCHMARK_CAPTURE(RunLoop, call of a method, "", "f(i, 3)");
BENCHMARK_CAPTURE(RunLoop, field, "", "item.id = item.id + 1");
BENCHMARK_CAPTURE(RunLoop, call of a replaced method,
                  "hotfix(native.Global.SysHelper, 'Divisible', function(a, b) return true end)", "f(i, 3)");

void ReplacedFromCpp(benchmark::State& state) {
  Engine::Lua lua;
  // The replacement is true for any numbers, and 7 and 3 are passed from C++, so each round
  // crosses into Lua and back.
  lua.Run("hotfix(native.Global.SysHelper, 'Divisible', function(a, b) return true end)");
  for (auto _ : state) benchmark::DoNotOptimize(Global::SysHelper::Divisible(7, 3));
}
BENCHMARK(ReplacedFromCpp);

void NewEnvironment(benchmark::State& state) {
  // The environment is also destroyed within the round, so the time covers both.
  for (auto _ : state) Engine::Lua lua;
}
BENCHMARK(NewEnvironment)->Unit(benchmark::kMillisecond);

void RowByName(benchmark::State& state) {
  Engine::Lua lua;
  // The row is a global table whose name is the key that `Row` gets; it is set once, and only the
  // reading is timed.
  lua.Run("item900002 = {id = 900002, name = 'gold', use = {1, 2}}");
  for (auto _ : state) benchmark::DoNotOptimize(lua.Row<Model::IItem>("item900002"));
}
BENCHMARK(RowByName);

Network::S2C_Backpack Backpack() {
  Network::S2C_Backpack reply{.Result = 1, .Items = {}};
  for (int i = 0; i < 2000; ++i) {
    auto& item = reply.Items.emplace_back();
    item = Engine::FromJson<Network::PB_Item>(R"({"ItemId":900002,"Num":123456})");
  }
  return reply;
}
void WriteReply(benchmark::State& state) {
  auto reply = Backpack();
  std::size_t bytes = 0;
  // Adding up the sizes gives the throughput and also keeps the text in use, so that the writing
  // can't be optimized away.
  for (auto _ : state) bytes += Engine::ToJson(reply).size();
  state.SetBytesProcessed(static_cast<std::int64_t>(bytes));
}
void ReadReply(benchmark::State& state) {
  // The text is made once, outside the timing, and each round parses all of it.
  std::string text = Engine::ToJson(Backpack());
  for (auto _ : state) benchmark::DoNotOptimize(Engine::FromJson<Network::S2C_Backpack>(text));
  state.SetBytesProcessed(state.iterations() * static_cast<std::int64_t>(text.size()));
}
BENCHMARK(WriteReply)->Name("json/write 2000 items")->Unit(benchmark::kMicrosecond);
BENCHMARK(ReadReply)->Name("json/read 2000 items")->Unit(benchmark::kMicrosecond);

}  // namespace
