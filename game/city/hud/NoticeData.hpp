#pragma once
#include <cstdint>
#include <memory>

namespace Model {

struct INotice;
struct ItemData;

enum class NoticeType : std::int32_t { TopTip = 1, SideTip };

/// An entry of the notice banner.
struct NoticeData {
  std::shared_ptr<INotice> staticData;
  std::shared_ptr<ItemData> itemData;
};

}  // namespace Model
