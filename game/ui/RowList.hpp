#pragma once
#include <type_traits>
#include <vector>

#include "engine/reflect/Hotfix.hpp"

#include "game/ui/ObjectPool.hpp"

namespace UIFW {

/// The rows that a list shows: copies of a node of the layout, used again after they were cleared away.
///
///   mails.Clear();
///   for (const auto& mail : player.mails) mails.Add(mailModule, mailRoot).Load(mail);
template <class Row = Engine::Node>
class RowList {
 public:
  /// A row at the end of the list, on show already. All rows are copies of the same template.
  Row& Add(const Engine::Ref<Engine::Node>& rowTemplate, const Engine::Ref<Engine::Node>& list) {
    HOTFIX_RETURN(Row&, this, rowTemplate, list);
    if (!pool) pool = std::make_shared<ObjectPool>(rowTemplate);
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
    for (const auto& row : rows) {
      if (!row) continue;
      Engine::Node& node = NodeOf(*row);
      node.SetActive(false);
      pool->RecycleObject(node);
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

  std::shared_ptr<ObjectPool> pool;
};

}  // namespace UIFW
