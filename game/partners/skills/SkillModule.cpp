#include "game/partners/skills/SkillModule.hpp"

#include <algorithm>

#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Node.hpp"

#include "game/foundation/SysDefine.hpp"
#include "game/partners/skills/InfoSkillPlace.hpp"

namespace View {

using Global::SysDefine;

bool SkillModule::TakesDrag(Engine::Vec2 direction) const {
  HOTFIX_RETURN(bool, this, direction);
  return SysDefine::isPackagSys;
}

Engine::Ref<Engine::Node> SkillModule::FindPlace() const {
  HOTFIX_RETURN(Engine::Ref<Engine::Node>, this);
  return GetNode().GetInParents<InfoSkillPlace>()->GetNode();
}

/// Takes the place of the row that it is dropped on; those between move up or down by one.
void SkillModule::Drop(Engine::Node* over) {
  HOTFIX(this, over);
  auto& rows = SysDefine::lisSkillObjSort;
  const auto target = over ? over->GetInParents<InfoSkillPlace>() : nullptr;
  const auto to = target ? std::ranges::find(rows, Engine::Ref(target->GetNode())) : rows.end();
  const auto from = std::ranges::find(rows, place);
  if (from == rows.end() || to == rows.end()) return;
  const int index = (*to)->SiblingIndex();
  if (from < to) {
    std::rotate(from, from + 1, to + 1);
  } else {
    std::rotate(to, from, from + 1);
  }
  place->SetSiblingIndex(index);
}

void SkillModule::InvokeMethodByEndDrag() {
  HOTFIX(this);
  SysDefine::actNormalHandle(SORT_CHANGED);
}

}  // namespace View
