#pragma once
#include "game/premises/furniture/InfoItemFurniture.hpp"
#include "game/premises/furniture/ItemFurnitureGroupData.hpp"
#include "game/ui/RowList.hpp"

namespace Engine {
class ScrollView;
}

namespace View {

/// All pieces that can stand in one place of the restaurant.
class InfoItemFurnitureGroup : public UIFW::InfoBase<Model::ItemFurnitureGroupData> {
 public:
  void Load(std::shared_ptr<Model::ItemFurnitureGroupData> record) override;
  /// Highlights one cell.
  void Select(const Model::ItemFurnitureData& chosen);

 protected:
  void Hidden() override;

 private:
  std::string GetTitle() const;
  /// Adds a cell in each frame, so that a long catalogue opens at once.
  Engine::Routine GenerateCells();
  /// The cell that comes first into view: what can be bought, or else what stands there; -1 for none.
  int FindFocus() const;
  /// Makes room for all cells, and brings one to the left edge.
  void ScrollTo(int cell);

  Bound<Engine::Label> titleText;
  Bound<Engine::ScrollView> horizontalScroll;
  Bound<> root, itemFurnModule;
  UIFW::RowList<InfoItemFurniture> infoList{itemFurnModule, root};
};

}  // namespace View
