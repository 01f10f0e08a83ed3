#pragma once
#include <cstddef>
#include <memory>
#include <vector>

#include "engine/core/Delegate.hpp"
#include "engine/scene/Node.hpp"

namespace UIFW {

class ObjectPool;

/// Keeps the rows of a LongList where they belong, and gives those that scroll out of reach to others.
class LongListView final : public Engine::Component {
 public:
  using Fill = Engine::Delegate<void(Engine::Node&, std::size_t)>;

  void Show(std::shared_ptr<ObjectPool> pool, Engine::Vec2 rowSize, std::size_t rowCount, Fill fillRow);
  void Clear();
  /// From the top downwards.
  std::vector<Engine::Ref<Engine::Node>> Rows() const;

 protected:
  void Update() override;

 private:
  struct Row {
    std::size_t index;
    Engine::Ref<Engine::Node> node;
  };
  struct Range {
    std::size_t first, last;  // not included
    bool operator==(const Range&) const = default;
  };

  void TakeMeasures(Engine::Vec2 rowSize);
  Range InReach() const;
  void Follow();
  void Place(Engine::Node& node, std::size_t index) const;

  std::shared_ptr<ObjectPool> rowPool;
  Fill fill;
  std::size_t count = 0, columns = 1;
  Engine::Vec2 cell, step, start;  // step: from a row to the next; start: from the upper left corner
  Range reach{};
  std::vector<Row> rows;
};

}  // namespace UIFW
