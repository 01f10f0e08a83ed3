#pragma once
#include <cstdint>

#include "game/premises/furniture/InfoItemFurniture.hpp"
#include "game/ui/BaseUIForm.hpp"

namespace Model {
struct ShopData;
}
namespace Network {
struct C2S_BuyFurniture;
struct C2S_UseFurniture;
}  // namespace Network

namespace View {

/// A piece out of the catalogue: what it brings and costs; it is bought or put in its place here.
class FurniturePopUIForm : public UIFW::BaseUIForm {
 protected:
  void Wake() override;
  void Opened() override;

 private:
  void UpdateUI();
  void OnClickAction();
  void Buy();
  void SendUse(std::int32_t shopId, const Model::IItem& furniture, std::int32_t floorNumber) const;
  void OnMsgBuyFurniture(const std::string& message);
  void OnMsgUseFurniture(const std::string& message);
  /// The place's key among the restaurant's furniture.
  static std::string PlaceOf(std::int32_t shopId, const Model::IItem& furniture, std::int32_t floorNumber);
  /// Notes a new piece. False when what stands in its place stays there.
  bool Own(std::int32_t shopId, const std::string& mapPos, const Model::IItem& furniture) const;
  /// Whether the piece on show is that one, for that place.
  bool Shows(const std::shared_ptr<Model::IItem>& furniture, const std::string& mapPos) const;
  void ShowOnMap(std::int32_t shopId, const std::string& mapPos,
                 const std::shared_ptr<Model::IItem>& furniture);

  Engine::Ref<InfoItemFurniture> selectFurniture;
  Bound<InfoItem> furnItem, expItem, costItem, extraCostItem;
  Bound<> comfortRoot;
  Bound<Engine::Label> nameText, descText, comfortValueText;
  Bound<Engine::Button> buyBtn{this, &FurniturePopUIForm::OnClickAction};
  Bound<Engine::Button> notUseBtn{this, &FurniturePopUIForm::OnClickAction};
  Bound<Engine::Button> inUseBtn{this, &FurniturePopUIForm::OnClickAction};
};

}  // namespace View
