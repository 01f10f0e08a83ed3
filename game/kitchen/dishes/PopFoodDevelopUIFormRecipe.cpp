/*
 * Lets the player guess a secret recipe by putting ingredients into the cost slots and taking them
 * out again. A pick is held in the selectData of a cost row, and the lookups are worked out afresh
 * from those rows, so no second record has to be kept in step. A tap on an ingredient changes one
 * slot, and ShowPick then redraws that slot in both lists and the state of the large button.
 */
#include <algorithm>

#include "engine/graphics/FadeGroup.hpp"
#include "engine/script/Lua.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/kitchen/dishes/PopFoodDevelopUIForm.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IFood.hpp"
#include "game/model/rows/IItem.hpp"

namespace View {

using Global::SysDefine;
using Global::SysHelper;

void PopFoodDevelopUIForm::AddMaterials() {
  HOTFIX(this);
  constexpr std::int32_t goods = 1, ingredient = 4;
  for (const auto& item : Model::Rows<Model::IItem>()) {
    if (item->main_type != goods || item->sub_type != ingredient) continue;
    auto& cell = foodMaterialInfoList.Add();
    cell.sourceCallback = [this, cell = Engine::Ref(cell)] { OnClickFoodMat(*cell); };
    cell.Load(std::make_shared<Model::ItemData>(item));
  }
}

void PopFoodDevelopUIForm::ShowFoodMatPanel() {
  HOTFIX(this);
  if (!SysDefine::currFoodState.food) return;
  foodMatPanel->SetActive(true);
  matTitleName->text = SysDefine::currFoodState.food->name;
  const auto picks = GetSelectedFoodMatMap();
  // The hint starts visible, and the first ingredient in stock hides it. Ingredients with a count
  // of 0 keep their cell but are not shown.
  noMaterials->SetActive(true);
  for (const auto& cell : foodMaterialInfoList.rows) {
    const auto id = cell->data->staticData->id;
    cell->data->itemValue = SysHelper::GetAppointPropNum(id);
    cell->GetNode().SetActive(cell->data->itemValue > 0);
    if (cell->data->itemValue > 0) noMaterials->SetActive(false);
    cell->UpdateUI();
    cell->ShowSelected(picks.contains(id));
  }
  // Rebuilt in the order of costInfoList, so that one slot number means the same place in both
  // lists.
  foodMatCostInfoList.Clear();
  for (const auto& cost : costInfoList.rows) foodMatCostInfoList.Add().Load(cost->data);
}

void PopFoodDevelopUIForm::HideFoodMatPanel() {
  HOTFIX(this);
  foodMatPanel->SetActive(false);
}

void PopFoodDevelopUIForm::OnClickFoodMat(InfoItem& cell) {
  HOTFIX(this, cell);
  const auto material = cell.data->staticData->id;
  const auto picks = GetSelectedFoodMatMap();
  const auto* taken = picks.Find(material);
  // A picked ingredient gives its own slot back, so a second tap undoes the first and a material
  // can't fill two slots.
  const auto slot = taken ? *taken : FindFoodMatCostShowIndex(material);
  if (slot < 0) return;  // all places are taken
  const auto index = static_cast<std::size_t>(slot);
  costInfoList.rows[index]->data->selectData = taken ? nullptr : cell.data;
  ShowPick(index);
  cell.ShowSelected(!taken);
}

void PopFoodDevelopUIForm::ShowPick(std::size_t slot) {
  HOTFIX(this, slot);
  costInfoList.rows.at(slot)->UpdateUI();
  // The panel's list is filled only when the panel opens, so it may be shorter than the main one.
  if (slot < foodMatCostInfoList.rows.size()) foodMatCostInfoList.rows[slot]->UpdateUI();
  ShowWhetherComplete();
}

void PopFoodDevelopUIForm::ShowWhetherComplete() {
  HOTFIX(this);
  // With three materials in the cost and two picked, 2 >= 3 fails and the button fades to 0.45.
  const bool isComplete = !HasSecretRecipe() || GetSelectedFoodMatMap().size() >= StepCost().size();
  btn_Confirm->GetNode().GetOrAdd<Engine::FadeGroup>().alpha = isComplete ? 1 : 0.45f;
}

PopFoodDevelopUIForm::Counts PopFoodDevelopUIForm::GetSelectedFoodMatMap() const {
  HOTFIX_RETURN(Counts, this);
  Counts slots;
  for (std::size_t i = 0; i < costInfoList.rows.size(); ++i)
    if (const auto& pick = costInfoList.rows[i]->data->selectData)
      slots[pick->staticData->id] = static_cast<std::int32_t>(i);
  return slots;
}

std::int32_t PopFoodDevelopUIForm::FindFoodMatCostShowIndex(std::int32_t material) const {
  HOTFIX_RETURN(std::int32_t, this, material);
  std::int32_t candidate = -1;
  bool isCandidateKnown = false;
  for (std::size_t i = 0; i < costInfoList.rows.size(); ++i) {
    const auto& slot = *costInfoList.rows[i]->data;
    if (slot.selectData) continue;
    const auto index = static_cast<std::int32_t>(i);
    if (slot.isUnlock && slot.staticData->id == material) return index;
    // A free slot whose material is still unknown beats a known one, and the first of its kind
    // wins. If slot 0 is known to be another material and 1 and 2 are unknown, the candidate goes
    // from 0 to 1 and stays there. It remains -1 when no slot is free.
    if (candidate >= 0 && !(isCandidateKnown && !slot.isUnlock)) continue;
    candidate = index;
    isCandidateKnown = slot.isUnlock;
  }
  return candidate;
}

}  // namespace View
