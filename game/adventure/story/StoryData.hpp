#pragma once
#include <memory>

namespace Model {

struct IStory;

/// A story of a partner.
struct StoryData {
  std::shared_ptr<IStory> staticData;
  bool isLock = false;
  bool isUnCompleted = false;
};

}  // namespace Model
