#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "engine/core/Geometry.hpp"
#include "engine/scene/Node.hpp"

namespace Control {

/// A small world that a form shows in place of the restaurant: maps, stages and people on them. All of it
/// goes when the window closes. Several can be open; the latest one counts, and the restaurant comes back
/// after the last.
///
///   world.Open({932, 490}, {0, -65});  // in Opened
///   const auto map = world.Add(AB_Define::AB_PRE_ADVENTURE, "AdventureMap", {0, -0.5f});
///   const auto guest = WorldWindow::AddFigure(*world.root, customer->prefab, 11);
///   world.Close();  // in Hidden
class WorldWindow {
 public:
  WorldWindow() = default;
  WorldWindow(const WorldWindow&) = delete;
  WorldWindow& operator=(const WorldWindow&) = delete;
  ~WorldWindow();

  /// Lies over the restaurant, below all forms. An open one begins anew.
  void Open();
  /// Is seen through a hole in a dark cover: its size, and where its middle is from that of the screen. The
  /// hub is hidden, since its buttons would stand in the hole.
  void Open(Engine::Vec2 size, Engine::Vec2 middle);
  void Close();
  bool IsOpen() const;
  static bool IsAnyOpen();

  /// A copy of an object; none, with a line in the log, when there is no such object.
  Engine::Ref<Engine::Node> Add(const std::string& bundle, const std::string& asset, Engine::Vec2 place = {});
  /// Somebody on a map or stage, or none when nobody looks so.
  static Engine::Ref<Engine::Node> AddFigure(Engine::Node& parent, const std::string& prefab,
                                             std::int32_t sortingOrder = 0);

  /// What all of it hangs in. Its origin is the middle of the screen.
  Engine::Ref<Engine::Node> root;

 private:
  void Begin();
  static void ShowLatest();

  bool hasHole = false;
  Engine::Vec2 holeSize, holeMiddle;
};

}  // namespace Control
