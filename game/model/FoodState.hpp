#pragma once
#include <cstdint>
#include <memory>

namespace Model {

struct IFood;

enum class FoodStateEnum : std::int32_t { NotUnlocked, Undeveloped, Developed };

/// A dish and whether the player can cook it.
struct FoodState {
  std::shared_ptr<IFood> food;
  FoodStateEnum foodState = FoodStateEnum::NotUnlocked;
  std::int32_t level = 1;
};

}  // namespace Model
