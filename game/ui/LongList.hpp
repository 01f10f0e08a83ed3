#pragma once
#include <algorithm>
#include <cmath>
#include <utility>
#include <vector>

#include "engine/core/Delegate.hpp"
#include "engine/scene/Rect.hpp"
#include "engine/ui/ScrollView.hpp"

#include "game/ui/RowList.hpp"

namespace UIFW {

/// A list of any length whose rows have one height. Only as many rows exist as can be seen; a row that is
/// scrolled out of view shows what comes into view next.
///
///   UIFW::LongList<InfoFriend> friendInfoList{friendModule, friendRoot};
///   friendInfoList.Show(count, {this, &FriendUIForm::ShowFriend});  // void ShowFriend(InfoFriend& row, int
///   index)
///
/// In the layout, the list lies directly in its Scroll with its upper edge there, and arranges nothing
/// itself.
template <class Row>
class LongList {
 public:
  using Fill = Engine::Delegate<void(Row&, int)>;

  LongList(const Engine::Ref<Engine::Node>& rowTemplate, const Engine::Ref<Engine::Node>& list)
      : existing(rowTemplate, list), rowTemplate(&rowTemplate), list(&list) {
    HOTFIX(this, rowTemplate, list);
  }

  /// `fillRow` is called whenever a row comes to show another place of the list.
  void Show(int newCount, Fill fillRow) {
    HOTFIX(this, newCount, fillRow);
    count = newCount;
    fill = std::move(fillRow);
    Engine::Rect& content = *(*list)->GetRect();
    content.SetSize({content.Width(), 2 * margin + static_cast<float>(count) * Step()});
    Engine::Node& view = *(*list)->Parent();
    const int wanted = std::min(count, static_cast<int>(std::ceil(view.GetRect()->Height() / Step())) + 1);
    if (wanted != static_cast<int>(existing.rows.size())) {
      existing.Clear();
      for (int i = 0; i < wanted; ++i) existing.Add();
    }
    places.assign(existing.rows.size(), -1);
    if (!std::exchange(isListening, true))
      view.Get<Engine::ScrollView>()->onChanged.Add([this](Engine::Vec2) { Update(); });
    Update();
  }

  /// Back to the beginning, wherever the player has scrolled.
  void GoToTop() {
    HOTFIX(this);
    if (const auto content = (*list)->GetRect())
      content->SetAnchoredPosition({content->AnchoredPosition().x, 0});
  }

  /// Those that exist, in no order.
  const std::vector<Engine::Ref<Row>>& Rows() const {
    HOTFIX_RETURN(const std::vector<Engine::Ref<Row>>&, this);
    return existing.rows;
  }

 private:
  static constexpr float spacing = 14, margin = 12;

  float Step() const {
    HOTFIX_RETURN(float, this);
    return (*rowTemplate)->GetRect()->Height() + spacing;
  }

  void Update() {
    HOTFIX(this);
    const int rows = static_cast<int>(existing.rows.size());
    if (rows == 0) return;
    const float scrolled = (*list)->GetRect()->AnchoredPosition().y - margin;
    const int first = std::clamp(static_cast<int>(scrolled / Step()), 0, count - rows);
    for (int place = first; place < first + rows; ++place) {
      const auto row = static_cast<std::size_t>(place % rows);
      if (std::exchange(places[row], place) == place) continue;
      const float height = (*rowTemplate)->GetRect()->Height();
      existing.rows[row]->GetNode().GetRect()->SetAnchoredPosition(
          {0, -margin - static_cast<float>(place) * Step() - height / 2});
      fill(*existing.rows[row], place);
    }
  }

  RowList<Row> existing;
  const Engine::Ref<Engine::Node>*rowTemplate, *list;
  int count = 0;
  Fill fill;
  std::vector<int> places;  // what each row shows
  bool isListening = false;
};

}  // namespace UIFW
