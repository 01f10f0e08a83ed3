#include <benchmark/benchmark.h>
#include <random>

#include "engine/core/PatternList.hpp"

#include "game/foundation/ReplaceDirtyWords.hpp"

namespace {

/// Text of frequent Han characters, with a Latin letter here and there.
class Writer {
 public:
  std::string Write(int characters) {
    std::string text;
    for (; characters > 0; --characters) {
      if (source() % 10 == 0) {
        text += static_cast<char>('a' + source() % 26);
      } else {
        const auto c = 0x4E00 + source() % 2000;
        text += {static_cast<char>(0xE0 | c >> 12), static_cast<char>(0x80 | (c >> 6 & 0x3F)),
                 static_cast<char>(0x80 | (c & 0x3F))};
      }
    }
    return text;
  }
  std::mt19937 source{7};
};

/// A chat line of 500 characters against 5,000 blocked words.
void FilterChatLine(benchmark::State& state) {
  Writer writer;
  std::vector<std::string> words;
  for (int i = 0; i < 5000; ++i) words.push_back(writer.Write(2 + static_cast<int>(writer.source() % 4)));
  const std::string line = writer.Write(500);
  Engine::PatternList blocked(Global::ReplaceDirtyWords::GetPattern(words));
  benchmark::DoNotOptimize(blocked.Replace(line, "***"));  // compiles what the line calls for
  for (auto _ : state) benchmark::DoNotOptimize(blocked.Replace(line, "***"));
}
BENCHMARK(FilterChatLine)->Unit(benchmark::kMicrosecond);

}  // namespace
