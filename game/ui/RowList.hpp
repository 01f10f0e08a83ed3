#pragma once
#include <memory>
#include <type_traits>
#include <utility>
#include <vector>

#include "engine/graphics/FadeGroup.hpp"
#include "engine/reflect/Hotfix.hpp"

#include "game/ui/ObjectPool.hpp"

namespace UIFW {

/// The rows that a list shows: copies of a node of the layout, used again after they were cleared away.
///
///   Bound<> mailModule, mailRoot;
///   UIFW::RowList<InfoMail> mails{mailModule, mailRoot};
///
///   mails.Clear();
///   for (const auto& mail : player.mails) mails.Add().Load(mail);
template <class Row = Engine::Node>
class RowList {
 public:
  /// Both are fields of the owner, which are set by the time of the first row.
  RowList(const Engine::Ref<Engine::Node>& rowTemplate, const Engine::Ref<Engine::Node>& list)
      : rowTemplate(&rowTemplate), list(&list) {
    HOTFIX(this, rowTemplate, list);
  }
  RowList(const RowList&) = delete;

  /// A row at the end of the list, on show already.
  Row& Add() {
    HOTFIX_RETURN(Row&, this);
    return AddTo(*list);
  }
  /// At the end of another list, where a form spreads its rows over several.
  Row& AddTo(const Engine::Ref<Engine::Node>& list) {
    HOTFIX_RETURN(Row&, this, list);
    if (!picture.empty()) Clear();
    if (!pool) pool = std::make_shared<ObjectPool>(*rowTemplate);
    Engine::Node& node = *pool->GetObject();
    node.SetParent(&*list);
    node.SetAsLastSibling();
    node.SetActive(true);
    if constexpr (std::is_same_v<Row, Engine::Node>) {
      rows.push_back(node);
    } else {
      rows.push_back(node.GetOrAdd<Row>());
    }
    return *rows.back();
  }

  void Clear() {
    HOTFIX(this);
    for (const auto& row : rows)
      if (row) PutAway(NodeOf(*row));
    rows.clear();
    for (const auto& node : std::exchange(picture, {})) {
      if (!node) continue;
      node->Get<Engine::FadeGroup>()->catchesTouches = true;
      PutAway(*node);
    }
  }
  /// Empties the list, too, but leaves its picture until it gets other rows or is cleared. For a page that
  /// asks for its content anew whenever it opens: what it showed last is there to be seen, not to be touched.
  void LeavePicture() {
    HOTFIX(this);
    for (const auto& row : rows) {
      if (!row) continue;
      picture.push_back(NodeOf(*row));
      picture.back()->template GetOrAdd<Engine::FadeGroup>().catchesTouches = false;
    }
    rows.clear();
  }

  std::vector<Engine::Ref<Row>> rows;  // in the order in which they were added

 private:
  static Engine::Node& NodeOf(Row& row) {
    HOTFIX_RETURN(Engine::Node&, row);
    if constexpr (std::is_same_v<Row, Engine::Node>) {
      return row;
    } else {
      return row.GetNode();
    }
  }

  void PutAway(Engine::Node& node) {
    HOTFIX(this, node);
    node.SetActive(false);
    pool->RecycleObject(node);
  }

  const Engine::Ref<Engine::Node>*rowTemplate, *list;
  std::shared_ptr<ObjectPool> pool;
  std::vector<Engine::Ref<Engine::Node>> picture;  // of rows that are no longer in the list
};

}  // namespace UIFW
