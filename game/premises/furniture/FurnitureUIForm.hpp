#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "game/model/IdMap.hpp"
#include "game/model/rows/IRole_grow.hpp"
#include "game/premises/furniture/InfoItemFurnitureGroup.hpp"
#include "game/ui/BaseUIForm.hpp"
#include "game/ui/RowList.hpp"

namespace Engine {
class Toggle;
}
namespace Model {
struct PosToFurniture;
}

namespace View {

/// The furniture catalogue: a row for each place of the restaurant on screen, with all that can stand there.
class FurnitureUIForm : public UIFW::BaseUIForm {
 public:
  enum class PageType { Furniture = 1, SpecialFurniture, Decorate };

 protected:
  void Wake() override;
  void Shown() override;
  void Opened() override;

 private:
  using Group = std::shared_ptr<Model::ItemFurnitureGroupData>;
  using Kinds = std::vector<Model::ItemFurnitureType>;

  // What there is, whatever the player owns: FurnitureUIFormCatalogue.cpp.
  void BuildGroups();
  void AddGroup(const Model::IRole_grow& growth, Model::ItemFurnitureType type, std::int32_t index);
  static const std::vector<std::int32_t>& Candidates(const Model::IRole_grow& growth,
                                                     Model::ItemFurnitureType type);
  static std::int32_t CountOf(const Model::IRole_grow& growth, Model::ItemFurnitureType type);
  /// Where the places of a kind begin in the row's list.
  static std::size_t FirstPlace(const Model::IRole_grow& growth, Model::ItemFurnitureType type);

  // What the restaurant on screen has.
  void UpdateGroup(Model::ItemFurnitureGroupData& group, const Model::IRole_grow& growth) const;
  static Model::ItemFurnitureState StateOf(const Model::ItemFurnitureData& furniture,
                                           const Model::PosToFurniture* place, std::int32_t level);
  /// Whether the catalogue should rather open at this row than at the one found so far.
  static bool Beats(const Model::ItemFurnitureGroupData& group, const Model::ItemFurnitureGroupData& current);

  void ScrollTo(int row);
  void OnScroll(Engine::Vec2 position);
  static PageType PageOf(Model::ItemFurnitureType type);
  void OpenPage(PageType page);
  void OnClickFurniturePage();
  void OnClickSpecialFurniturePage();
  void OnClickDecoratePage();
  void OnMsgClickItemFurniture(UIFW::Payload kv);

  std::vector<Group> itemFurnitureGroups;   // as they are listed
  Model::IdMap<std::int32_t> unlockLevels;  // by item
  UIFW::RowList<InfoItemFurnitureGroup> infoList{module, root};

  Bound<> module, root{"VerticalScroll/Root"};
  Bound<Engine::ScrollView> verticalScroll;
  Bound<Engine::Toggle> furniturePage, specialFurniturePage, decoratePage;
  Bound<Engine::Button> exitBtn2{this, &FurnitureUIForm::OnClickExit};
  Bound<Engine::Button> furniturePageBtn{this, &FurnitureUIForm::OnClickFurniturePage};
  Bound<Engine::Button> specialFurniturePageBtn{this, &FurnitureUIForm::OnClickSpecialFurniturePage};
  Bound<Engine::Button> decoratePageBtn{this, &FurnitureUIForm::OnClickDecoratePage};
};

}  // namespace View
