/*
 * Declares the kitchen form with its two tabs, one for dishes on sale and one for all dishes. Each
 * tab has its own row list, and the handlers for kitchen news pass changes on to single rows. The
 * sale rows are also reachable by dish, so that one change doesn't need the whole list rebuilt.
 */
#pragma once
#include <cstdint>
#include <memory>
#include <string>

#include "engine/scene/Routine.hpp"

#include "game/kitchen/dishes/InfoDevelopFood.hpp"
#include "game/kitchen/dishes/InfoMakeFood.hpp"
#include "game/model/IdMap.hpp"
#include "game/ui/BaseUIForm.hpp"
#include "game/ui/RowList.hpp"

namespace Engine {
class Toggle;
}
namespace Model {
struct IFunction;
}

namespace View {

/// The kitchen of the restaurant on screen: what the cooks are to make, and which dishes can be learnt.
class PopWorktopUIForm : public UIFW::BaseUIForm {
 public:
  // Does nothing if the sale tab is already open, so a caller that wants a rebuild must hide
  // sell_bg first.
  void SwithOnSale();
  void SwitchDevelop();

 protected:
  void Wake() override;
  void Shown() override;
  void Opened() override;
  void Hidden() override;

 private:
  // What is sold.
  void UpdateSellModule();
  void OnMake(InfoMakeFood& row);
  void AddFoodToMakeList(const Model::IFood& food);
  void UpdateToMakeValue(InfoMakeFood& row, std::int32_t foodId);
  void UpdateFoodDemand(std::int32_t foodId);
  /// Who lacks most comes first.
  std::int32_t foodComparer(std::int32_t a, std::int32_t b) const;
  static std::int32_t Shortfall(std::int32_t dish);

  // These handlers share their channels with other news, so each must compare the key before it
  // acts.
  void MakeFoodTimeUpdate(const std::string& key, std::int32_t dish, std::int32_t left, std::int32_t all);
  void FoodDemandUpdate(const std::string& key, std::int32_t dish, std::int32_t demand);
  void UpdateToMakeFood(const std::string& key, std::int32_t dish);
  void OnKitchenNews(const std::string& key);
  void FoodStockUpdate();
  Engine::Routine FoodStockUpdateShow();

  // Ten at a time.
  void InitStart();
  void OnClickMakeFoodFast(bool isOn);
  std::string FastKey() const;

  // All dishes: PopWorktopUIFormDevelop.cpp.
  void UpdateDevelopModule();
  void AddDevelopRow(std::int32_t dish, Model::FoodStateEnum state, std::int32_t level);
  void OnSelectFood(const Model::FoodState& food);
  void ResetDevelopModule();
  void OnMsgMainItemRefresh();

  void UpdateTitleRedDot();

  // Follows the player's id in the name of the stored setting. Another text here would lose the
  // choices already saved.
  static constexpr const char* MAKE_FOOD_FAST_KEY = "MakeFoodFast";

  UIFW::RowList<InfoMakeFood> sellFoods{makeModule, sellList};
  // An entry can hold an empty reference when the dish has no table row, so test the reference as
  // well as the entry.
  Model::IdMap<Engine::Ref<InfoMakeFood>> _dicSellFoodsObj;  // by dish
  UIFW::RowList<InfoDevelopFood> _lisDevelopObj{developModule, developList};
  // Looked up once in Wake, and needed by each privilege check after that.
  std::shared_ptr<Model::IFunction> makeFoodFastFunc, makeFoodAutoFunc;
  // The stock refresh under way, kept so that a newer one can stop it.
  Engine::RoutineHandle stockUpdate;

  Bound<> sell_bg{"Sell_bg"}, develop_bg{"Develop_bg"};
  Bound<> sellList{"Empty_DetailContents_Sell"}, developList{"Empty_DetailContents_Dvl"};
  Bound<> makeModule, developModule;
  Bound<> not_development_tips{"not_development_tips"}, autoMakeTip, holdTip;
  Bound<> onSaleSelected{"Btn_OnSale/Selected"}, developSelected{"Btn_Develop/Selected"};
  Bound<> onSaleRedDot, developRedDot;
  Bound<Engine::Toggle> tog_Combo{"Tog_Combo"};
  Bound<Engine::Button> btn_OnSale{this, &PopWorktopUIForm::SwithOnSale, "Btn_OnSale"};
  Bound<Engine::Button> btn_Develop{this, &PopWorktopUIForm::SwitchDevelop, "Btn_Develop"};
};

}  // namespace View
