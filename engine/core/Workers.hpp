#pragma once
#include <chrono>
#include <functional>
#include <future>
#include <memory>
#include <utility>

namespace Engine {

/// A few threads for what would hold up the frames. Starting and ending threads would do that too.
class Workers {
 public:
  /// Calls it as soon as one of them is free. Work must not wait for other work. `during` is let go once the
  /// result is there.
  template <class F>
  static auto Do(F work, std::shared_ptr<void> during = nullptr) {
    const auto task = std::make_shared<std::packaged_task<decltype(work())()>>(std::move(work));
    Add([task, during = std::move(during)] { (*task)(); });
    return task->get_future();
  }
  template <class T>
  static bool IsReady(const std::future<T>& result) {
    return result.wait_for(std::chrono::seconds(0)) == std::future_status::ready;
  }

 private:
  static void Add(std::function<void()> work);
};

}  // namespace Engine
