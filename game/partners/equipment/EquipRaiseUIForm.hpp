#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "engine/reflect/OrNone.hpp"

#include "game/commerce/items/InfoCost.hpp"
#include "game/partners/equipment/InfoEquip.hpp"
#include "game/partners/equipment/InfoEquipRefining.hpp"
#include "game/ui/BaseUIForm.hpp"
#include "game/ui/RowList.hpp"

namespace Model {
struct IMisc_conf;
}

namespace View {

/// Makes a piece of equipment better: a level, a star, or other refining lines.
class EquipRaiseUIForm : public UIFW::BaseUIForm {
 protected:
  void Wake() override;
  void Shown() override;
  void Opened() override;

 private:
  using Piece = std::shared_ptr<Model::EquipData>;
  using Price = std::vector<std::int32_t>;  // an item and how many

  void UpdateAll();
  void UpdateEnhance();
  void UpdateStar();
  /// Lines that stay where they are stay locked, unless `reset`.
  void UpdateRefining(bool reset);
  void UpdateRefiningCost();
  void UpdateRefiningRedDot();
  void UpdateCosts();

  /// None at the last level.
  static Engine::OrNone<std::shared_ptr<Model::IEquipEnhance>> NextEnhance(const Model::EquipData& piece);
  static Engine::OrNone<std::shared_ptr<Model::IEquipStar>> NextStar(const Model::EquipData& piece);
  Price RefiningPrice(const Model::EquipData& piece, bool useItem) const;
  /// How many lock items it takes to lock these lines, which count from 1.
  std::int32_t LockCost(const std::vector<std::int32_t>& lines) const;
  std::vector<std::int32_t> LockedLines() const;
  /// One request at a time.
  static bool IsRaising();

  void OnClickEnhance();
  void OnClickStar();
  void OnClickRefining();

  void OnMsgEnhance(const std::string& message);
  void OnMsgStar(const std::string& message);
  void OnMsgRefining(const std::string& message);
  void OnRaised(const Piece& piece, const char* key);
  void OnMsgUpdateTotalScore();

  Piece equip;
  std::shared_ptr<Model::IMisc_conf> refiningLockCostData, refiningCostData;
  std::shared_ptr<Model::IItem> refiningLockCostItem;
  std::int32_t lastTotalScore = 0;

  Bound<InfoEquip> infoEquip;
  Bound<InfoCost> enhanceCost, starCost, refiningCost;
  Bound<> enhanceMax, starMax;
  Bound<> enhanceRedDot, starRedDot, refiningRedDot, useItemRedDot;
  Bound<Engine::Toggle> useItemToggle;
  Bound<> equipRefiningModule, refiningRoot;
  Bound<Engine::Button> enhanceBtn{this, &EquipRaiseUIForm::OnClickEnhance};
  Bound<Engine::Button> starBtn{this, &EquipRaiseUIForm::OnClickStar};
  Bound<Engine::Button> refiningBtn{this, &EquipRaiseUIForm::OnClickRefining};
  UIFW::RowList<InfoEquipRefining> lines{equipRefiningModule, refiningRoot};
};

}  // namespace View
