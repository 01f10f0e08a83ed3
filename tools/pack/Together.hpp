#pragma once
#include <algorithm>
#include <atomic>
#include <future>
#include <thread>
#include <vector>

namespace Pack {

/// Calls `work` with each number below `count`, several at a time. The first failure ends it, and is thrown.
template <class Work>
void Together(std::size_t count, const Work& work) {
  std::atomic<std::size_t> next = 0;
  const auto take = [&] {
    for (std::size_t i; (i = next++) < count;) try {
        work(i);
      } catch (...) {
        next = count;
        throw;
      }
  };
  std::vector<std::future<void>> workers;
  for (unsigned i = 0; i < std::max(1u, std::thread::hardware_concurrency()); ++i)
    workers.push_back(std::async(std::launch::async, take));
  for (auto& worker : workers) worker.get();
}

}  // namespace Pack
