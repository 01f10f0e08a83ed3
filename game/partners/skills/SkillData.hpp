#pragma once
#include <cstdint>
#include <memory>

namespace Model {

struct ISkill;

/// A skill and its place in the line-up.
struct SkillData {
  std::shared_ptr<ISkill> staticData;
  std::int32_t order = 0;
};

}  // namespace Model
