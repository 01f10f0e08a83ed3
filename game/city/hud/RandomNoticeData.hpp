#pragma once
#include <cstdint>
#include <memory>
#include <vector>

namespace Model {

struct IRandomNotice;
struct NoticeData;

/// A group of notices that come up at random.
struct RandomNoticeData {
  std::shared_ptr<IRandomNotice> staticData;
  std::vector<std::shared_ptr<NoticeData>> noticeDatas;
  std::int32_t lastRandomNoticeTime = 0;  // server seconds
};

}  // namespace Model
