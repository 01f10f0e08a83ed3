#include "game/partners/equipment/InfoEquipRefining.hpp"

#include "engine/core/Format.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Toggle.hpp"

#include "game/foundation/SysDefine.hpp"
#include "game/model/rows/IAttribution.hpp"
#include "game/model/rows/IEquipRefining.hpp"
#include "game/partners/equipment/EquipHelper.hpp"

namespace View {

void InfoEquipRefining::Wake() {
  HOTFIX(this);
  if (clickToggle) clickToggle->onChanged.Add({this, &InfoEquipRefining::OnToggle});
}

void InfoEquipRefining::Load(std::shared_ptr<Model::EquipRefiningData> record) {
  HOTFIX(this, record);
  InfoBase::Load(std::move(record));
  if (description) description->text = IsFilled() ? Description() : data->emptyDescription;
  if (lockCost) {
    lockCost->GetNode().SetActive(IsFilled() && data->lockCostItem);
    if (IsFilled() && data->lockCostItem) lockCost->Load(data->lockCostItem);
  }
  if (clickToggle) clickToggle->GetNode().SetActive(IsFilled());
  ShowLock(IsLocked());
}

void InfoEquipRefining::ResetInfo() {
  HOTFIX(this);
  data = nullptr;
  clickCallback = nullptr;
  if (clickToggle) clickToggle->SetOn(false);
  ShowLock(false);
  if (notSelectPanel) notSelectPanel->SetActive(true);
}

bool InfoEquipRefining::IsFilled() const {
  HOTFIX_RETURN(bool, this);
  return data && data->staticData;
}

bool InfoEquipRefining::IsLocked() const {
  HOTFIX_RETURN(bool, this);
  return IsFilled() && clickToggle && clickToggle->IsOn();
}

void InfoEquipRefining::OnToggle(bool on) {
  HOTFIX(this, on);
  if (!IsFilled()) return;
  ShowLock(on);
  if (clickCallback) clickCallback();
}

void InfoEquipRefining::ShowLock(bool on) {
  HOTFIX(this, on);
  if (selectPanel) selectPanel->SetActive(on);
  if (notSelectPanel) notSelectPanel->SetActive(IsFilled() && !on);
}

std::string InfoEquipRefining::Description() const {
  HOTFIX_RETURN(std::string, this);
  const auto& qualities = data->staticData->attri_rate;
  const auto index = static_cast<std::size_t>(data->attrValueIndex);
  if (index >= qualities.size() || qualities[index].size() < 2 || qualities.back().size() < 2) return {};
  const auto* attribution = Global::SysDefine::attributionMap.Find(qualities[index][0]);
  if (!attribution) return {};
  constexpr int plain = 1;
  const auto write = [&](std::int32_t value) {
    return (*attribution)->attribution_type == plain
               ? std::to_string(value)
               : Engine::Format("{0}%", static_cast<float>(value) / 100);
  };
  const auto value =
      Control::EquipHelper::GetRefiningFormat(data->attrValueIndex, " +" + write(qualities[index][1]));
  return Engine::Format("{0}: {1}  ({2})", (*attribution)->name, value, write(qualities.back()[1]));
}

}  // namespace View
