#include "game/ui/LongListView.hpp"

#include <algorithm>
#include <cmath>
#include <utility>

#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Rect.hpp"
#include "engine/ui/Layouts.hpp"
#include "engine/ui/ScrollView.hpp"

#include "game/ui/ObjectPool.hpp"

namespace UIFW {

using Engine::Vec2;

void LongListView::Show(std::shared_ptr<ObjectPool> pool, Vec2 rowSize, std::size_t rowCount, Fill fillRow) {
  HOTFIX(this, pool, rowSize, rowCount, fillRow);
  Clear();
  rowPool = std::move(pool);
  fill = std::move(fillRow);
  count = rowCount;
  // It takes over from the layout, which would need all rows. What lies around still decides how wide it is,
  // and how far down.
  GetNode().Get<Engine::LayoutGroup>()->SetEnabled(false);
  if (const auto fitter = GetNode().Get<Engine::SizeFitter>()) fitter->SetEnabled(false);
  const auto scroll = GetNode().GetInParents<Engine::ScrollView>();
  if (scroll && scroll->content) Engine::Layouts::Rebuild(*scroll->content);
  TakeMeasures(rowSize);
  if (scroll && scroll->content) Engine::Layouts::Rebuild(*scroll->content);
  Follow();
}

void LongListView::TakeMeasures(Vec2 rowSize) {
  HOTFIX(this, rowSize);
  auto& rect = *GetNode().GetRect();
  const auto group = GetNode().Get<Engine::LayoutGroup>();
  const auto& padding = group->padding;
  const float room = rect.Width() - padding.left - padding.right;
  Vec2 spacing;
  if (const auto grid = GetNode().Get<Engine::GridGroup>()) {
    cell = grid->cell;
    spacing = grid->spacing;
    const float fitting = std::floor((room + spacing.x) / (cell.x + spacing.x));
    columns = static_cast<std::size_t>(grid->columns > 0 ? static_cast<float>(grid->columns)
                                                         : std::max(fitting, 1.0f));
  } else {
    const auto line = GetNode().Get<Engine::LineGroup>();
    cell = {line->controlsWidth ? room : rowSize.x, rowSize.y};
    spacing = {0, line->spacing};
    columns = 1;
  }
  step = cell + spacing;
  const float used =
      static_cast<float>(std::min(columns, std::max<std::size_t>(count, 1))) * step.x - spacing.x;
  start = {padding.left + (room - used) * group->align.x, padding.top};
  const auto lines = static_cast<float>((count + columns - 1) / columns);
  rect.SetSize({rect.Width(), padding.top + padding.bottom + std::max(lines * step.y - spacing.y, 0.0f)});
}

void LongListView::Clear() {
  HOTFIX(this);
  for (const auto& row : std::exchange(rows, {})) {
    if (!row.node) continue;
    row.node->SetActive(false);
    rowPool->RecycleObject(row.node);
  }
  reach = {};
  count = 0;
}

std::vector<Engine::Ref<Engine::Node>> LongListView::Rows() const {
  HOTFIX_RETURN(std::vector<Engine::Ref<Engine::Node>>, this);
  std::vector<Engine::Ref<Engine::Node>> nodes;
  for (const auto& row : rows) nodes.push_back(row.node);
  return nodes;
}

void LongListView::Update() {
  HOTFIX(this);
  if (InReach() != reach) Follow();
}

/// The rows in view, and as many as two views hold above and below: a quick finger sees no gaps.
LongListView::Range LongListView::InReach() const {
  HOTFIX_RETURN(Range, this);
  const auto scroll = GetNode().GetInParents<Engine::ScrollView>();
  if (!scroll || !scroll->content || count == 0) return {0, count};
  const auto& view = *scroll->content->Parent();
  const auto bounds = view.GetRect()->Bounds();
  const auto toList = GetNode().World().Inverse();
  const float top = GetNode().GetRect()->Bounds().Top() - start.y;
  const auto down = [&](float edge) { return top - toList.Point(view.World().Point({0, edge, 0})).y; };
  constexpr float more = 2;
  const float height = bounds.height;
  const auto line = [&](float distance) {
    return static_cast<std::size_t>(std::clamp(distance / step.y, 0.0f, static_cast<float>(count)));
  };
  const auto first = line(down(bounds.Top()) - more * height),
             last = line(down(bounds.bottom) + more * height) + 1;
  return {std::min(first * columns, count), std::min(last * columns, count)};
}

void LongListView::Follow() {
  HOTFIX(this);
  reach = InReach();
  std::vector<Row> kept;
  for (auto& row : rows) {
    if (row.index >= reach.first && row.index < reach.last) {
      kept.push_back(std::move(row));
    } else {
      row.node->SetActive(false);
      rowPool->RecycleObject(row.node);
    }
  }
  rows.clear();
  auto next = kept.begin();
  for (std::size_t index = reach.first; index < reach.last; ++index) {
    if (next != kept.end() && next->index == index) {
      rows.push_back(std::move(*next++));
    } else {
      auto& node = *rowPool->GetObject();
      rows.push_back({index, node});
      node.SetParent(&GetNode());
      Place(node, index);
      node.SetActive(true);
      fill(node, index);
    }
    rows.back().node->SetAsLastSibling();
  }
}

void LongListView::Place(Engine::Node& node, std::size_t index) const {
  HOTFIX(this, node, index);
  constexpr Vec2 corner{0, 1};
  auto& rect = *node.GetRect();
  rect.SetAnchors(corner, corner);
  rect.SetSizeDelta(cell);
  const Vec2 pivot = rect.Pivot();
  const auto column = static_cast<float>(index % columns), line = static_cast<float>(index / columns);
  rect.SetAnchoredPosition(
      {start.x + column * step.x + pivot.x * cell.x, -start.y - line * step.y - (1 - pivot.y) * cell.y});
}

}  // namespace UIFW
