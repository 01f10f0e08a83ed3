#pragma once
#include "engine/animation/Tween.hpp"

#include "game/commerce/items/InfoItem.hpp"
#include "game/premises/furniture/ItemFurnitureData.hpp"
#include "game/ui/InfoBase.hpp"

namespace View {

/// A piece in the furniture catalogue, for one place of the restaurant.
class InfoItemFurniture : public UIFW::InfoBase<Model::ItemFurnitureData> {
 public:
  void Load(std::shared_ptr<Model::ItemFurnitureData> record) override;
  /// Shows its state and what the player can do with it.
  void UpdateUI();
  void Fade(float value, float fromValue, float time);

 protected:
  void Shown() override;

 private:
  void OnClick();

  Bound<InfoItem> itemModule{Optional}, costItem{Optional};
  Bound<Engine::Label> lockText{Optional}, limitText{Optional};
  Bound<> redDot{Optional}, selected{Optional}, limitRoot{Optional};
  Bound<Engine::Button> lockObj{this, &InfoItemFurniture::OnClick, Optional};
  Bound<Engine::Button> unlockObj{this, &InfoItemFurniture::OnClick, Optional};
  Bound<Engine::Button> purchasedObj{this, &InfoItemFurniture::OnClick, Optional};
  Bound<Engine::Button> inUseObj{this, &InfoItemFurniture::OnClick, Optional};
  Bound<Engine::Button> clickBtn{this, &InfoItemFurniture::OnClick, Optional};
  Engine::Tween fade;
};

}  // namespace View
