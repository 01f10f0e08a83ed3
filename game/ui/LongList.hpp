#pragma once
#include <memory>
#include <utility>
#include <vector>

#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Rect.hpp"
#include "engine/ui/ScrollView.hpp"

#include "game/ui/LongListView.hpp"
#include "game/ui/ObjectPool.hpp"

namespace UIFW {

/// The rows of a list that may have thousands, like those of a RowList. There are only as many as can be
/// seen: each is filled when it comes near the view, and used again for others when it leaves. So what the
/// player changes in a row has to be kept elsewhere.
///
///   UIFW::LongList<InfoEquip> pieces{equipModule, equipRoot};
///
///   pieces.Show(records.size(), [records](InfoEquip& row, std::size_t i) { row.Load(records[i]); });
template <class Row>
class LongList {
 public:
  using Fill = Engine::Delegate<void(Row&, std::size_t)>;

  /// Both are fields of the owner. The list hangs in a ScrollView and has a layout group, whose measures
  /// count.
  LongList(const Engine::Ref<Engine::Node>& rowTemplate, const Engine::Ref<Engine::Node>& list)
      : rowTemplate(&rowTemplate), list(&list) {
    HOTFIX(this, rowTemplate, list);
  }
  LongList(const LongList&) = delete;

  void Show(std::size_t count, Fill fill) {
    HOTFIX(this, count, fill);
    if (!pool) pool = std::make_shared<ObjectPool>(*rowTemplate);
    (*list)->template GetOrAdd<LongListView>().Show(
        pool, (*rowTemplate)->GetRect()->Size(), count,
        [fill = std::move(fill)](Engine::Node& node, std::size_t index) {
          fill(node.GetOrAdd<Row>(), index);
        });
  }
  void Clear() {
    HOTFIX(this);
    if (const auto view = View()) view->Clear();
  }
  /// Back to the beginning, wherever the player has scrolled.
  void GoToTop() {
    HOTFIX(this);
    if (const auto scroll = *list ? (*list)->template GetInParents<Engine::ScrollView>() : nullptr)
      scroll->SetVertical(1);
  }
  /// Those in view and around it.
  std::vector<Engine::Ref<Row>> Rows() const {
    HOTFIX_RETURN(std::vector<Engine::Ref<Row>>, this);
    std::vector<Engine::Ref<Row>> rows;
    if (const auto view = View())
      for (const auto& node : view->Rows()) rows.push_back(node->template Get<Row>());
    return rows;
  }

 private:
  /// None before it was first shown, and once the list has gone with its form.
  Engine::Ref<LongListView> View() const {
    HOTFIX_RETURN(Engine::Ref<LongListView>, this);
    return *list ? (*list)->template Get<LongListView>() : nullptr;
  }

  const Engine::Ref<Engine::Node>*rowTemplate, *list;
  std::shared_ptr<ObjectPool> pool;
};

}  // namespace UIFW
