#include "game/restaurant/sim/Heap.hpp"

#include "engine/reflect/Hotfix.hpp"

#include "game/restaurant/sim/MapNode.hpp"

namespace Model {

void Heap::Clear() {
  HOTFIX(this);
  heaps.clear();
}

bool Heap::IsEmpty() const {
  HOTFIX_RETURN(bool, this);
  return heaps.empty();
}

void Heap::AddHeapItem(MapNode& item) {
  HOTFIX(this, item);
  heaps.push_back(&item);
  item.heapIndex = static_cast<std::int32_t>(heaps.size()) - 1;
  HeapSiftUp(item);
}

bool Heap::Contains(const MapNode& item) const {
  HOTFIX_RETURN(bool, this, item);
  const auto index = static_cast<std::size_t>(item.heapIndex);
  return index < heaps.size() && heaps[index] == &item;
}

MapNode& Heap::GetMinHeapItem() {
  HOTFIX_RETURN(MapNode&, this);
  MapNode& top = *heaps.front();
  MapNode& last = *heaps.back();
  heaps.pop_back();
  if (heaps.empty()) return top;
  Put(last, 0);
  HeapSiftDown(last);
  return top;
}

void Heap::HeapSiftDown(MapNode& item) {
  HOTFIX(this, item);
  const auto count = static_cast<std::int32_t>(heaps.size());
  std::int32_t at = item.heapIndex;
  while (true) {
    std::int32_t child = 2 * at + 1;
    if (child >= count) break;
    const auto node = [&](std::int32_t i) { return heaps[static_cast<std::size_t>(i)]; };
    if (child + 1 < count && node(child)->CompareTo(*node(child + 1)) > 0) ++child;
    if (item.CompareTo(*node(child)) <= 0) break;
    Put(*node(child), at);
    at = child;
  }
  Put(item, at);
}

void Heap::HeapSiftUp(MapNode& item) {
  HOTFIX(this, item);
  std::int32_t at = item.heapIndex;
  while (at > 0) {
    const std::int32_t above = (at - 1) / 2;
    MapNode& parent = *heaps[static_cast<std::size_t>(above)];
    if (item.CompareTo(parent) >= 0) break;
    Put(parent, at);
    at = above;
  }
  Put(item, at);
}

void Heap::Put(MapNode& item, std::int32_t index) {
  HOTFIX(this, item, index);
  heaps[static_cast<std::size_t>(index)] = &item;
  item.heapIndex = index;
}

}  // namespace Model
