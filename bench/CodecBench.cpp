/*
 * Measures decoding and encoding of two large replies, once through the game's codec and once
 * through libprotobuf. The replies are written as JSON and encoded to bytes a single time, on
 * first use, and all four benchmarks share them. Decoding starts from the bytes and encoding from
 * the JSON, so both sides get the same input. The library side builds its message types at run
 * time from the packed schemas.
 */
#include <benchmark/benchmark.h>
#include <google/protobuf/descriptor.pb.h>
#include <google/protobuf/dynamic_message.h>
#include <google/protobuf/util/json_util.h>
#include <string>

#include "tests/fixtures/Bridge.hpp"

/// Large replies through the game's codec (by way of Lua) beside libprotobuf's own JSON conversion of the
/// same messages. The game's may take twice as long at most.
namespace {

class Library {
 public:
  Library() {
    google::protobuf::FileDescriptorSet files;
    files.ParseFromString(PackedSchemas());
    // A file can only be built once the files it imports are in the pool, so the set must list
    // them first.
    for (const auto& file : files.file()) pool.BuildFile(file);
  }
  // The factory keeps the prototype; the caller owns only the new message, which must be gone
  // before this library is.
  std::unique_ptr<google::protobuf::Message> Make(const std::string& name) {
    return std::unique_ptr<google::protobuf::Message>(
        factory.GetPrototype(pool.FindMessageTypeByName(name))->New());
  }

 private:
  google::protobuf::DescriptorPool pool;
  // Declared after the pool it points to, so that it is built later and destroyed earlier.
  google::protobuf::DynamicMessageFactory factory{&pool};
};

// Joins the elements into a JSON array: the comma stands before each element but the first, and a
// count of 0 gives "[]".
std::string List(int count, auto&& element) {
  std::string text;
  for (int i = 0; i < count; ++i) text += (i ? "," : "") + element(i);
  return "[" + text + "]";
}

struct Reply {
  std::string name;
  std::string json;
  std::string bytes;
};

// The index must be 0 for the backpack or 1 for the cards; it is not checked.
const Reply& ReplyAt(std::int64_t index) {
  static const std::vector<Reply> replies = [] {
    const auto item = [](int i) {
      // For i = 2 this is item 900002 with a Num of 74.
      return R"({"ItemId":)" + std::to_string(900000 + i) + R"(,"Num":)" + std::to_string(i * 37) + "}";
    };
    const auto card = [](int i) {
      return R"({"CardID":)" + std::to_string(1000 + i) + R"(,"Level":)" + std::to_string(i % 90) +
             R"(,"Quality":3,"Extend":0,"Cook":1,"Waiter":0,"Shopowner":0,"Favors":250,"ShopPid":1})";
    };
    std::vector<Reply> made = {{"S2C_Backpack", R"({"Result":1,"Items":)" + List(2000, item) + "}", ""},
                               {"S2C_UserCardInfo", R"({"Result":1,"LisCard":)" + List(300, card) + "}", ""}};
    Bridge bridge;
    for (Reply& reply : made) reply.bytes = bridge.Encode(reply.name, reply.json);
    return made;
  }();
  return replies[index];
}

void DecodeInGame(benchmark::State& state) {
  const Reply& reply = ReplyAt(state.range(0));
  Bridge bridge;
  for (auto _ : state) benchmark::DoNotOptimize(bridge.Decode(reply.name, reply.bytes));
}

void DecodeInLibrary(benchmark::State& state) {
  const Reply& reply = ReplyAt(state.range(0));
  Library library;
  for (auto _ : state) {
    // A new message in each round, so that its allocation is part of the library's time.
    const auto message = library.Make(reply.name);
    message->ParseFromString(reply.bytes);
    std::string json;
    google::protobuf::util::MessageToJsonString(*message, &json);
    benchmark::DoNotOptimize(json);
  }
}

void EncodeInGame(benchmark::State& state) {
  const Reply& reply = ReplyAt(state.range(0));
  Bridge bridge;
  for (auto _ : state) benchmark::DoNotOptimize(bridge.Encode(reply.name, reply.json));
}

void EncodeInLibrary(benchmark::State& state) {
  const Reply& reply = ReplyAt(state.range(0));
  Library library;
  for (auto _ : state) {
    const auto message = library.Make(reply.name);
    google::protobuf::util::JsonStringToMessage(reply.json, message.get());
    benchmark::DoNotOptimize(message->SerializeAsString());
  }
}

BENCHMARK(DecodeInGame)->DenseRange(0, 1)->Unit(benchmark::kMicrosecond);
BENCHMARK(DecodeInLibrary)->DenseRange(0, 1)->Unit(benchmark::kMicrosecond);
BENCHMARK(EncodeInGame)->DenseRange(0, 1)->Unit(benchmark::kMicrosecond);
BENCHMARK(EncodeInLibrary)->DenseRange(0, 1)->Unit(benchmark::kMicrosecond);

}  // namespace
