#pragma once
#include <cstdint>
#include <memory>
#include <string>

namespace Model {

struct ICard;
struct IChild;
struct IChildQuality;
struct IChildRaise;
struct IChildResult;

enum class ChildState : std::int32_t { NoName = 1, Child };

/// A child of the player.
struct ChildData {
  std::shared_ptr<IChild> staticData;
  std::int32_t cid = 0;
  std::shared_ptr<ICard> parent;
  ChildState state{};
  std::string name;
  std::shared_ptr<IChildRaise> raise;
  std::shared_ptr<IChildQuality> quality;
  std::int32_t raiseProgressValue = 0;
  std::int32_t attribute = 0;
  std::shared_ptr<IChildResult> adultResult;  // none while a child
  std::string userName;
  std::int32_t userPid = 0;
  std::shared_ptr<ChildData> partner;
  std::int32_t marriageDate = 0;
  std::int32_t globalMarrytime = 0;
  std::int32_t appointPid = 0;
  std::int32_t adoptIndex = 0;

  /// What it has learnt: a step for every `raiseProgSpace` points of progress, at `addFactor` per cent.
  int CalculateAttribute(int raiseProgSpace, int addFactor) const;
};

}  // namespace Model
