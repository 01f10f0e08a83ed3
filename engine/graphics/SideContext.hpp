#pragma once
#include <atomic>
#include <functional>

namespace Engine {

/// Lets other threads than the one that draws send textures to the driver, one thread at a time. So frames
/// don't wait for what takes long there. The window has one; some systems give none.
class SideContext {
 public:
  /// Beside the context that is current.
  SideContext();
  ~SideContext();
  SideContext(const SideContext&) = delete;

  /// Another number for each; 0 when there is none.
  static int Present() { return present; }
  /// Whether textures can be filled there, too; else there is only made room for them.
  static bool Fills() { return fills; }
  /// Runs it with the driver on this thread; gives whether that was possible, in this very context.
  static bool Run(const std::function<void()>& work, int where = Present());

 private:
  static inline std::atomic<int> present = 0;
  static inline std::atomic<bool> fills = true;
  void *display = nullptr, *context = nullptr, *surface = nullptr;
};

}  // namespace Engine
