#include "game/account/LoadingUIForm.hpp"

#include "engine/script/reflect/Hotfix.hpp"
#include "engine/ui/Slider.hpp"

#include "game/foundation/SysDefine.hpp"
#include "game/ui/UIHelps.hpp"

namespace View {

using Global::SysDefine;

void LoadingUIForm::Wake() {
  HOTFIX(this);
  CurrentUIType.UIForm_Type = UIFW::UIFormType::PopUp;
  CurrentUIType.UIForm_LucenyType = UIFW::UIFormLucenyType::Penetrate;
  slider = UIFW::UIHelps::GetTheChildNodeComponentScripts<Engine::Slider>(GetNode(), "SliderRoot");
}

void LoadingUIForm::Start() {
  HOTFIX(this);
  sliderTween = Engine::Tween(*slider).Slide(1, 1.5f).OnDone([this] { FinishLoading(); });
}

void LoadingUIForm::FinishLoading() {
  HOTFIX(this);
  OpenUIForm(SysDefine::UI_PREFABS_MAIN_CITY_INFO);
  CloseUIForm();
}

}  // namespace View
