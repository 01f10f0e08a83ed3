/*
 * Shows a dish or a cook in a bubble and opens the worktop form on a click. The pulse of the
 * button is created once in Wake, restarted by Shown and paused by Hidden, so it doesn't run while
 * the bubble is out of sight.
 */
#include "game/city/hud/FoodTipUIForm.hpp"

#include "engine/graphics/Image.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/foundation/SysDefine.hpp"
#include "game/ui/UIHelps.hpp"
#include "game/ui/UIManager.hpp"

namespace View {

void FoodTipUIForm::Wake() {
  HOTFIX(this);
  tween = Engine::Tween(*clickBtn).Scale(0.7f, 0.8f).Ease(Engine::Ease::Linear).BackAndForth().Keep().Pause();
}

void FoodTipUIForm::Shown() {
  HOTFIX(this);
  tween.Restart();
  // Starts at 0.3 on each showing and grows to full size in a quarter of a second, slightly
  // overshooting.
  GetNode().SetLocalScale({0.3f, 0.3f, 1});
  Engine::Tween(*this).Scale(1, 0.25f).Ease(Engine::Ease::OutBack);
}

void FoodTipUIForm::Hidden() {
  HOTFIX(this);
  tween.Pause();
}

void FoodTipUIForm::LoadIcon(const std::string& icon) {
  HOTFIX(this, icon);
  // The same icon again costs nothing.
  if (icon == currentIcon) return;
  currentIcon = icon;
  BindFields();  // it gets its face before it is shown first
  UIFW::UIHelps::SetIcon(*iconImage, icon);
}

void FoodTipUIForm::ShowWish(const std::string& icon, std::int64_t portions) {
  HOTFIX(this, icon, portions);
  BindFields();
  UIFW::UIHelps::SetIcon(*dish, icon);
  portionsText->text = "×" + std::to_string(portions);
}

void FoodTipUIForm::OnClick() {
  HOTFIX(this);
  UIFW::UIManager::GetInstance().ShowUIForm_(Global::SysDefine::UI_PREFABS_POP_WORKTOP_UIFORM);
}

}  // namespace View
