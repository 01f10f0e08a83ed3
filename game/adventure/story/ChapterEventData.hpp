#pragma once
#include <cstdint>
#include <memory>

namespace Model {

struct IChapterEvent;

/// An event met in an adventure chapter.
struct ChapterEventData {
  std::shared_ptr<IChapterEvent> staticData;
  std::int32_t eid = 0;
  std::int32_t choiceIndex = 0;
};

}  // namespace Model
