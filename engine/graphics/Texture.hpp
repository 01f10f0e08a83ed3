#pragma once
#include <atomic>
#include <cstdint>
#include <functional>
#include <future>
#include <optional>
#include <span>
#include <vector>

#include "engine/graphics/Upload.hpp"

namespace Engine {

/// Pixels for the graphics processor. Can be created and destroyed on any thread.
///
/// Large pictures take long to unpack and to send to the driver, and all together they need more memory than
/// phones have. So other threads do both, and those that weren't shown for longest go when there are too
/// many, until they are needed again.
class Texture {
 public:
  /// With `smaller`, it gets mipmaps, for pictures that are drawn much smaller than they are.
  explicit Texture(Bitmap bitmap, bool smaller = true);
  /// The same, but another thread makes the pixels, whenever they are needed. When they fail, which is
  /// logged, it stays invisible.
  Texture(int width, int height, std::function<Bitmap()> make);
  /// An empty page of coverage, as of letters, to be filled piece by piece.
  Texture(int width, int height);
  ~Texture();
  Texture(const Texture&) = delete;

  int Width() const { return width; }
  int Height() const { return height; }
  /// A copy; only of those that can be made again.
  Bitmap Pixels() const { return make(); }
  /// Another number for whatever it shows: no two textures ever have the same.
  std::uint64_t Version() const { return version; }
  /// Writes into a page of coverage; `top` counts from the page's first row.
  void Write(int left, int top, int w, int h, std::span<const std::uint8_t> coverage);

  // What the painter may draw less for; not known before the pixels were made for the first time.

  /// Whether nothing shows through it anywhere.
  bool IsOpaque() { return Receive(), isOpaque; }
  /// What holds all that can be seen of it; none when it is best drawn whole.
  const std::vector<Upload::Piece>& VisiblePieces() { return Receive(), visible; }

  // For the painter, on the thread that draws.

  /// Notes that it belongs to the present frame, seen or not.
  void Show() { shown = frame; }
  /// Asks for it, and sends what only this thread can, until that has used so much processor time. Gives
  /// whether it is there.
  bool Fetch(double until);
  /// Makes it the one drawn with, and waits for what isn't there. Where it is shown smaller than it is, it
  /// goes through that filter of the driver.
  void Use(unsigned reducing);
  /// Begins a frame: frees what was destroyed since, and what wasn't shown for longest if all take too much.
  static void BeginFrame();
  /// Sends what is ready before anything shows it.
  static void SendAhead(double until);
  /// What all that can be made again hold at present, in bytes, and how much that may be: phones have little
  /// more.
  static std::size_t Held() { return held; }
  static inline std::size_t mostHeld = 384u << 20;

 private:
  bool IsThere() const { return id != 0; }
  bool IsHeld() const { return id != 0 || upload || coming.valid(); }
  std::size_t Size() const {
    return static_cast<std::size_t>(width) * static_cast<std::size_t>(height) * 16 / 3;
  }
  void Ask();
  Upload Make() const;
  void Receive(bool wait = false);
  void Take(Upload made);
  void Send();
  void SendUpdates();
  void LetGo();
  static void MakeRoom();
  static void FreeDestroyed();
  static std::uint64_t NextVersion();

  struct Update {
    int left, top, width, height;
    std::vector<std::uint8_t> pixels;
  };
  static inline std::atomic<std::uint64_t> frame = 0;
  static inline std::atomic<std::size_t> held = 0;

  const int width, height;
  const bool coverage = false;
  const std::function<Bitmap()> make;
  bool smaller = false, isOpaque = false;
  std::vector<Upload::Piece> visible;
  std::uint64_t version = NextVersion();
  std::uint64_t shown = frame;  // the last frame that it belonged to
  std::future<Upload> coming;
  std::optional<Upload> upload;  // what this thread has to send itself
  std::vector<Update> updates;   // written since the last use
  unsigned id = 0;
  unsigned filter = 0;  // that it was last used with
};

}  // namespace Engine
