#pragma once
#include <cstdint>
#include <string>

#include "engine/animation/Tween.hpp"

#include "game/ui/UIComponent.hpp"

namespace Engine {
class Button;
class Image;
class Label;
}  // namespace Engine

namespace View {

/// The bubble over the hub that says: guests wait for dishes that nobody makes. A cook shows up in it.
class FoodTipUIForm : public UIFW::UIComponent {
 public:
  void LoadIcon(const std::string& icon);
  /// The dish that is missing most, and how many of it.
  void ShowWish(const std::string& icon, std::int64_t portions);
  void OnClick();

 protected:
  void Wake() override;
  void Shown() override;
  void Hidden() override;

 private:
  std::string currentIcon;
  Engine::Tween tween;
  Bound<Engine::Image> iconImage{"Icon"}, dish;
  Bound<Engine::Label> portionsText;
  Bound<Engine::Button> clickBtn{this, &FoodTipUIForm::OnClick, "Click"}, wish{this, &FoodTipUIForm::OnClick};
};

}  // namespace View
