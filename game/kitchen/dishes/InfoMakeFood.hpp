#pragma once
#include <cstdint>

#include "engine/animation/Tween.hpp"
#include "engine/core/Delegate.hpp"

#include "game/model/rows/IFood.hpp"
#include "game/ui/InfoBase.hpp"
#include "game/ui/RowList.hpp"

namespace Engine {
class Image;
class Label;
class Slider;
}  // namespace Engine
namespace Global {
class ButtonEx;
}

namespace View {

/// A dish that the restaurant on screen sells: its stock, who waits for it, and how the cooks get on.
class InfoMakeFood : public UIFW::InfoBase<Model::IFood> {
 public:
  void Load(std::shared_ptr<Model::IFood> record) override;
  void ShowLevel(std::int32_t level);
  void ShowStock();
  void ShowQueue();
  void ShowDemand();
  /// Of several portions, how far the one is that will be done first.
  void ShowCooking();

  /// A tap on the button, and each repeat while it is held.
  Engine::Delegate<void(InfoMakeFood&)> onMake;

 private:
  void OnMake();
  void ShowCustomers();
  /// The button moves as long as guests wait for what nobody makes.
  void Beckon();

  static constexpr std::size_t CUSTOME_ORDER_MAX = 5;

  UIFW::RowList<> customers{customerModule, root};
  Engine::Tween beckoning, progress;

  Bound<Global::ButtonEx> btn_Make{"Btn_Make"};
  Bound<Engine::Image> img_FoodIcon{"Img_FoodIcon"}, imgFrame, img_PriceIcon{"Img_PriceIcon"};
  Bound<Engine::Label> tex_FoodLevel{"Tex_FoodLevel"}, tex_PriceValue{"Tex_PriceValue"},
      tex_StockValue{"Tex_StockValue"}, dishName, sliderValueText, customerText, time;
  Bound<Engine::Slider> slider;
  Bound<> pot{"Btn_Make/Pot"}, cooking, cooksBusy, customerRoot, root{"CustomerRoot/Root"}, customerModule,
      low_stocks_tips{"low_stocks_tips"};
};

}  // namespace View
