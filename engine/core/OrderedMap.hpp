#pragma once
#include <cstddef>
#include <initializer_list>
#include <iterator>
#include <optional>
#include <stdexcept>
#include <unordered_map>
#include <utility>
#include <vector>

namespace Engine {

/// A map that is iterated in the order in which its keys were added; a new key takes the place freed last.
/// What players see in lists, and who is served first, depends on this order.
/// Adding may move entries in memory. Erasing moves none, so a loop may erase the entry that it is at.
template <class K, class T>
class OrderedMap {
  template <class Places, class Entry>
  class Walk {
   public:
    using iterator_category = std::forward_iterator_tag;
    using value_type = std::pair<const K, T>;
    using difference_type = std::ptrdiff_t;
    using pointer = Entry*;
    using reference = Entry&;

    Walk() = default;
    Walk(Places* all, std::size_t start) : places(all), index(start) { Skip(); }
    reference operator*() const { return *(*places)[index].entry; }
    pointer operator->() const { return &**this; }
    Walk& operator++() {
      ++index;
      Skip();
      return *this;
    }
    Walk operator++(int) {
      Walk old = *this;
      ++*this;
      return old;
    }
    bool operator==(const Walk& other) const { return index == other.index; }

   private:
    friend class OrderedMap;
    void Skip() {
      while (index < places->size() && !(*places)[index].entry) ++index;
    }
    Places* places = nullptr;
    std::size_t index = 0;
  };

  /// Keys are constant, so entries can't be assigned; this lets the vector move them when it grows.
  struct Slot {
    std::optional<std::pair<const K, T>> entry;
    Slot() = default;
    Slot(const Slot&) = default;
    Slot(Slot&& other) noexcept {
      if (other.entry)
        entry.emplace(std::move(const_cast<K&>(other.entry->first)), std::move(other.entry->second));
    }
    Slot& operator=(const Slot& other) {
      entry.reset();
      if (other.entry) entry.emplace(*other.entry);
      return *this;
    }
  };

 public:
  using key_type = K;
  using mapped_type = T;
  using value_type = std::pair<const K, T>;
  using iterator = Walk<std::vector<Slot>, value_type>;
  using const_iterator = Walk<const std::vector<Slot>, const value_type>;

  OrderedMap() = default;
  OrderedMap(std::initializer_list<value_type> entries) {
    for (auto& [key, value] : entries) insert_or_assign(key, value);
  }

  std::size_t size() const { return indexOf.size(); }
  bool empty() const { return indexOf.empty(); }
  bool contains(const K& key) const { return indexOf.contains(key); }

  iterator begin() { return {&slots, 0}; }
  iterator end() { return {&slots, slots.size()}; }
  const_iterator begin() const { return {&slots, 0}; }
  const_iterator end() const { return {&slots, slots.size()}; }

  iterator find(const K& key) {
    auto found = indexOf.find(key);
    return found == indexOf.end() ? end() : iterator{&slots, found->second};
  }
  const_iterator find(const K& key) const {
    auto found = indexOf.find(key);
    return found == indexOf.end() ? end() : const_iterator{&slots, found->second};
  }
  /// The value of a key, or null.
  T* Find(const K& key) {
    auto found = find(key);
    return found == end() ? nullptr : &found->second;
  }
  const T* Find(const K& key) const {
    auto found = find(key);
    return found == end() ? nullptr : &found->second;
  }
  T& at(const K& key) {
    if (T* value = Find(key)) return *value;
    throw std::out_of_range("no such key");
  }
  const T& at(const K& key) const { return const_cast<OrderedMap*>(this)->at(key); }
  T& operator[](const K& key) {
    if (T* value = Find(key)) return *value;
    return Add(key, T());
  }
  /// Keeps the place of a key that is there already.
  T& insert_or_assign(const K& key, T value) {
    if (T* there = Find(key)) return *there = std::move(value);
    return Add(key, std::move(value));
  }

  std::size_t erase(const K& key) {
    auto found = indexOf.find(key);
    if (found == indexOf.end()) return 0;
    slots[found->second].entry.reset();
    freed.push_back(found->second);
    indexOf.erase(found);
    return 1;
  }
  iterator erase(iterator at) {
    erase(K(at->first));
    return ++at;
  }
  void clear() {
    slots.clear();
    freed.clear();
    indexOf.clear();
  }

 private:
  T& Add(const K& key, T value) {
    std::size_t index = slots.size();
    if (freed.empty()) {
      slots.emplace_back();
    } else {
      index = freed.back();
      freed.pop_back();
    }
    slots[index].entry.emplace(key, std::move(value));
    indexOf.emplace(key, index);
    return slots[index].entry->second;
  }

  std::vector<Slot> slots;
  std::vector<std::size_t> freed;
  std::unordered_map<K, std::size_t> indexOf;
};

}  // namespace Engine
