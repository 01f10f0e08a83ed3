#include "game/ui/PlainUIForm.hpp"

#include "engine/reflect/Hotfix.hpp"

#include "game/ui/UIHelps.hpp"

namespace View {

void PlainUIForm::Wake() {
  HOTFIX(this);
  CurrentUIType.UIForm_Type = UIFW::UIFormType::PopUp;
  CurrentUIType.UIForm_LucenyType = UIFW::UIFormLucenyType::Translucence;
  if (const auto exit = UIFW::UIHelps::FindTheChildNode(GetNode(), "ExitBtn"))
    RigisterButton(exit, [](Engine::Node*) { UIFW::UIHelps::ReturnUpPage(); });
}

}  // namespace View
