/*
 * Works out the sizes of bars and list contents from counts and measures, and lowers nodes by the
 * height of the notch. A content is made at least as long as its frame. A place is half the size,
 * with its sign given by the edge that the rect hangs from, so whoever changes a size must set the
 * place with it.
 */
#include <algorithm>

#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Rect.hpp"

#include "game/foundation/Debugger.hpp"
#include "game/foundation/SDKManager.hpp"
#include "game/ui/UIHelps.hpp"

namespace UIFW {

using Engine::Rect;

void UIHelps::RectTransformSetUp(Rect& bar, float capacity, std::int32_t value, std::int32_t maximum,
                                 bool reverse) {
  HOTFIX(bar, capacity, value, maximum, reverse);
  if (maximum == 0) return Global::Debugger::LogError("除0异常，请检查！");
  // With a capacity of 200, a value of 30 out of 120 gives a width of 50 and an x of 25, or -25
  // when reversed. The value isn't clamped here, so the caller decides its range.
  const float width = static_cast<float>(value) * capacity / static_cast<float>(maximum);
  bar.SetSizeDelta({width, bar.SizeDelta().y});
  bar.SetAnchoredPosition({width * (reverse ? -0.5f : 0.5f), bar.AnchoredPosition().y});
}

void UIHelps::UpdateTransHeight(std::int32_t count, std::int32_t countPerLine, const Engine::Node& viewport,
                                Rect& content, std::int32_t top, std::int32_t itemHeight,
                                std::int32_t spacing, bool reverse) {
  HOTFIX(count, countPerLine, viewport, content, top, itemHeight, spacing, reverse);
  // Rounded up, so a last line that is partly filled counts in full: 7 items at 3 a line make 3
  // lines.
  const std::int32_t lines = count < 1 ? 0 : (count + countPerLine - 1) / std::max(countPerLine, 1);
  // Spacing is added for each line, the last one too: 3 lines of 100 with a spacing of 10 and a
  // top of 20 need 3 * 110 + 40 = 370.
  const auto needed = static_cast<float>(lines * (itemHeight + spacing) + 2 * top);
  const Rect* frame = viewport.GetRect();
  // A viewport without a rect counts as 0 high, which leaves the needed height.
  const float height = std::max(needed, frame ? frame->SizeDelta().y : 0);
  content.SetSizeDelta({content.SizeDelta().x, height});
  content.SetAnchoredPosition({0, height * (reverse ? 0.5f : -0.5f)});
}

void UIHelps::UpdateTransWidth(std::int32_t count, float displayWidth, Rect& content, std::int32_t left,
                               std::int32_t itemWidth, std::int32_t spacing, bool centred) {
  HOTFIX(count, displayWidth, content, left, itemWidth, spacing, centred);
  // As with the height, each item brings its spacing: 4 items of 50 with a spacing of 10 and a
  // left of 20 need 4 * 60 + 40 = 280.
  const std::int32_t needed = count * (itemWidth + spacing) + 2 * left;
  const bool fits = displayWidth > static_cast<float>(needed);
  content.SetSizeDelta({fits ? displayWidth : static_cast<float>(needed), content.SizeDelta().y});
  // A centred content keeps the place it has; only its width changes.
  if (!centred) content.SetAnchoredPosition({fits ? displayWidth * 0.5f : static_cast<float>(needed / 2), 0});
}

void UIHelps::UpdateVerticalLayout(std::int32_t lineCount, const Rect& viewport, Rect& content,
                                   std::int32_t top, std::int32_t itemHeight, std::int32_t spacing,
                                   bool centreTop) {
  HOTFIX(lineCount, viewport, content, top, itemHeight, spacing, centreTop);
  // Here the spacing lies between the lines alone, unlike in UpdateTransHeight: the same 3 lines
  // of 100 need 300 + 40 + 20 = 360.
  const auto needed = static_cast<float>(lineCount * itemHeight + 2 * top + spacing * (lineCount - 1));
  const float height = std::max(needed, viewport.SizeDelta().y);
  content.SetSizeDelta({content.SizeDelta().x, height});
  content.SetAnchoredPosition({0, height * (centreTop ? -0.5f : 0.5f)});
}

void UIHelps::UpdateHorizontalLayout(const Rect& background, Rect& content, std::int32_t count,
                                     float itemWidth, float left, float spacing) {
  HOTFIX(background, content, count, itemWidth, left, spacing);
  // `left` counts once, not at both ends: 5 items of 80 with a spacing of 10 and a left of 15 need
  // 465.
  const float needed = (itemWidth + spacing) * static_cast<float>(count) + left;
  const Engine::Vec2 frame = background.SizeDelta();
  // A content that fits takes the background's height along with its width; a longer one keeps its
  // own height.
  const Engine::Vec2 size = frame.x <= needed ? Engine::Vec2{needed, content.SizeDelta().y} : frame;
  content.SetSizeDelta(size);
  content.SetAnchoredPosition({size.x * 0.5f, 0});
}

void UIHelps::MoveByNotch(Engine::Node& node) {
  HOTFIX(node);
  const auto notch = static_cast<float>(Control::SDKManager::Instance().GetNotchHeight());
  // Counts from where the node is now, so a second call would lower it by the notch once more.
  if (Rect* rect = node.GetRect())
    rect->SetAnchoredPosition(rect->AnchoredPosition() - Engine::Vec2{0, notch});
}

void UIHelps::AdjustTopByNotch(Engine::Node& node) {
  HOTFIX(node);
  const auto notch = static_cast<float>(Control::SDKManager::Instance().GetNotchHeight());
  // The lower offset stays, so the node loses the notch's height instead of moving. This too adds
  // up over repeated calls.
  if (Rect* rect = node.GetRect())
    rect->SetOffsets(rect->OffsetMin(), rect->OffsetMax() - Engine::Vec2{0, notch});
}

}  // namespace UIFW
