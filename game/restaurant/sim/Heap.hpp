#pragma once
#include <cstdint>
#include <vector>

namespace Model {

class MapNode;

/// The places that a path search still has to look at, the most promising one on top. Each place keeps its
/// own position in here. It grows as needed.
class Heap {
 public:
  void Clear();
  bool IsEmpty() const;
  void AddHeapItem(MapNode& item);
  bool Contains(const MapNode& item) const;
  /// Takes the top one out. There must be one.
  MapNode& GetMinHeapItem();

 private:
  void HeapSiftDown(MapNode& item);
  void HeapSiftUp(MapNode& item);
  void Put(MapNode& item, std::int32_t index);

  std::vector<MapNode*> heaps;
};

}  // namespace Model
