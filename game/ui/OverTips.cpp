#include "game/ui/OverTips.hpp"

#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Scene.hpp"

#include "game/foundation/SysDefine.hpp"

namespace UIFW {

using Global::SysDefine;

/// A form that is new has no place yet when it is first shown.
void OverTips::Opened() {
  HOTFIX(this);
  Shown();
}

void OverTips::Shown() {
  HOTFIX(this);
  const auto tips = Engine::Scene::Current().FindTag(SysDefine::TAG_TIPS_POP);
  const Engine::Node* layer = &GetNode();
  while (tips && layer && layer->Parent() != tips->Parent()) layer = layer->Parent();
  if (tips && layer && tips->SiblingIndex() > layer->SiblingIndex())
    tips->SetSiblingIndex(layer->SiblingIndex());
}

void OverTips::Hidden() {
  HOTFIX(this);
  if (const auto tips = Engine::Scene::Current().FindTag(SysDefine::TAG_TIPS_POP)) tips->SetAsLastSibling();
}

}  // namespace UIFW
