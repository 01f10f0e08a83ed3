#pragma once
#include <memory>

#include "game/commerce/items/InfoItem.hpp"
#include "game/model/rows/IFair.hpp"
#include "game/ui/InfoBase.hpp"
#include "game/ui/RowList.hpp"

namespace View {

/// A theme on which a fair can be held: what it brings, and which dishes it needs.
class InfoFairTheme : public UIFW::InfoBase<Model::IFair> {
 public:
  void Load(std::shared_ptr<Model::IFair> record) override;
  /// One that was held already takes no taps.
  void ShowHeld(bool isHeld);

  Engine::Delegate<void(const std::shared_ptr<Model::IFair>&)> onSelect;

 private:
  void OnClick();

  UIFW::RowList<> stars{img_star, star_Empty}, demands{foodDemand, demand_Empty};
  Bound<Engine::Button> themeBtn{this, &InfoFairTheme::OnClick};
  Bound<> exhibitionMask, star_Empty, img_star, demand_Empty, foodDemand;
  Bound<InfoItem> itemModule;
  Bound<Engine::Label> tex_ThemeName, tex_ThemeDesc;
};

}  // namespace View
