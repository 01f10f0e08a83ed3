#pragma once
#include <cstdint>
#include <memory>

namespace Model {

struct ICard;
struct ISkill;

/// A partner with its values in battle.
struct CardData {
  std::shared_ptr<ICard> staticData;
  std::int32_t combat = 0;
  std::int32_t warrior = 0;
  std::int32_t king = 0;
  std::int32_t wisdom = 0;
  std::shared_ptr<ISkill> skill;
};

}  // namespace Model
