/*
 * Plain records with initial values, mixing numbers, texts, lists, enums, optional and shared
 * members with private and static ones.
 */
#pragma once
#include <cstdint>
#include <map>
#include <memory>
#include <optional>
#include <vector>

#include "engine/core/RecordText.hpp"

/// Records as the messages have them.
namespace Sample {

enum class Staff { None, Promoter, Cook };

struct Item {
  std::int32_t id = 0;
  Engine::RecordText text;
};

struct Reply {
  std::int32_t Result = 0;
  std::int64_t Gold = 0;
  Engine::RecordText name;
  Engine::RecordText fund = "[]";
  std::vector<std::int32_t> ids;
  // Can tell a list that is absent from one that is empty.
  std::optional<std::vector<std::int32_t>> absent;
  float rate = 0;
  bool IsOneKey = false;
  Staff staff = Staff::None;
  std::shared_ptr<Item> one;
  std::vector<Item> items;
  std::int32_t default_ = 0;

 private:
  std::int32_t hidden = 0;
};

struct Empty {};

/// Its initial values stay where the text says nothing.
struct Preset {
  std::int32_t Result = 0;
  Engine::RecordText name;
  std::vector<std::int32_t> ids{1};
};

struct Chain {
  // A pointer, since a struct can't contain itself; null ends the chain.
  std::shared_ptr<Chain> next;

 private:
  int links = 3;
};

struct Settings {
  static inline int volume = 7;
  std::map<int, int> unused;
};

}  // namespace Sample
