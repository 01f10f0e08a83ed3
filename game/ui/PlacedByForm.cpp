#include "game/ui/PlacedByForm.hpp"

#include "engine/reflect/Hotfix.hpp"

#include "game/foundation/SysDefine.hpp"
#include "game/ui/BaseUIForm.hpp"
#include "game/ui/UIManager.hpp"
#include "game/ui/UI_Define.hpp"

namespace UIFW {

using Global::SysDefine;

void PlacedByForm::Shown() {
  HOTFIX(this);
  for (const char* change : {SysDefine::MSG_OPEN_UIFORM, SysDefine::MSG_CLOSE_UIFORM, SysDefine::MSG_JUMP_UI})
    whileShown.Hear(change, {this, &PlacedByForm::Follow});
  Follow();
}

void PlacedByForm::Start() {
  HOTFIX(this);
  Follow();  // by now it hangs in its layer
}

void PlacedByForm::Follow() {
  HOTFIX(this);
  for (const auto& name : UI_Define::lisOpenedUIForm) {
    const auto form = UIManager::GetInstance().GetBaseUIForm(name);
    Engine::Ref<Engine::Node> found;
    if (form)
      form->GetNode().Visit(false, [&](Engine::Node& node) {
        if (node.name == place) found = node;
      });
    if (found) return GetNode().SetWorldPosition(found->WorldPosition());
  }
}

}  // namespace UIFW
