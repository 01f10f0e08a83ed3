#include "game/ui/PlacedByForm.hpp"

#include "engine/core/Clock.hpp"
#include "engine/graphics/FadeGroup.hpp"
#include "engine/reflect/Hotfix.hpp"

#include "game/foundation/SysDefine.hpp"
#include "game/ui/BaseUIForm.hpp"
#include "game/ui/UIManager.hpp"
#include "game/ui/UI_Define.hpp"

namespace UIFW {

using Global::SysDefine;

void PlacedByForm::Shown() {
  HOTFIX(this);
  anew.Kill();
  shownAt = Engine::Clock::Shared().Real();
  for (const char* change : {SysDefine::MSG_OPEN_UIFORM, SysDefine::MSG_CLOSE_UIFORM, SysDefine::MSG_JUMP_UI})
    whileShown.Hear(change, {this, &PlacedByForm::Follow});
  Put();
}

void PlacedByForm::Start() {
  HOTFIX(this);
  Put();  // by now it hangs in its layer
}

Engine::Vec3 PlacedByForm::Room() const {
  HOTFIX_RETURN(Engine::Vec3, this);
  for (const auto& name : UI_Define::lisOpenedUIForm) {
    const auto form = UIManager::GetInstance().GetBaseUIForm(name);
    Engine::Ref<Engine::Node> found;
    if (form)
      form->GetNode().Visit(false, [&](Engine::Node& node) {
        if (node.name == place) found = node;
      });
    if (found) return found->WorldPosition();
  }
  return GetNode().WorldPosition();
}

void PlacedByForm::Put() {
  HOTFIX(this);
  put = Room();
  GetNode().SetWorldPosition(put);
}

void PlacedByForm::Follow() {
  HOTFIX(this);
  if ((Room() - put).XY().Length() < 0.01f) return;
  const auto group = GetNode().Get<Engine::FadeGroup>();
  if (!group || group->alpha < 0.5f) return Put();  // hardly seen yet
  GetNode().SetActive(false);
  if (Engine::Clock::Shared().Real() - shownAt < timeToRead)
    anew = Engine::Tween(GetNode()).Wait(0.15f).RealTime().Then([this] { GetNode().SetActive(true); });
}

}  // namespace UIFW
