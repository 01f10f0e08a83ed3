#pragma once
#include "engine/core/Delegate.hpp"

#include "game/model/FoodState.hpp"
#include "game/ui/InfoBase.hpp"

namespace Engine {
class Button;
class Image;
class Label;
}  // namespace Engine

namespace View {

/// A dish in the list of all dishes: known, to be learnt, or still out of reach.
class InfoDevelopFood : public UIFW::InfoBase<Model::FoodState> {
 public:
  void Load(std::shared_ptr<Model::FoodState> record) override;
  void UpdateRedDot();

  Engine::Delegate<void(const Model::FoodState&)> onSelect;

 private:
  void OnClick();
  void ShowPrice();

  Bound<Engine::Button> btn_FoodModule{this, &InfoDevelopFood::OnClick, "Btn_FoodModule"};
  Bound<Engine::Label> tex_moduleTitle{"Tex_moduleTitle"}, tex_FoodLevel{"Tex_FoodLevel"},
      tex_Price{"Tex_Price"};
  Bound<Engine::Image> img_FoodIcon{"Img_FoodIcon"}, imgFrame, img_PriceIcon{"Img_PriceIcon"};
  Bound<> levelTag, redDot, mask, module_Mask{"Module_Mask"};
};

}  // namespace View
