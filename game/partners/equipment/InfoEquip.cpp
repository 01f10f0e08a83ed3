#include "game/partners/equipment/InfoEquip.hpp"

#include "engine/core/Format.hpp"
#include "engine/graphics/Image.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/script/Lua.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/foundation/PressCalls.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IAttribution.hpp"
#include "game/model/rows/IEquip.hpp"
#include "game/model/rows/IEquipEnhance.hpp"
#include "game/model/rows/IEquipRefining.hpp"
#include "game/model/rows/IEquipStar.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/partners/equipment/EquipHelper.hpp"
#include "game/partners/equipment/EquipRefiningData.hpp"

namespace View {

using Control::EquipHelper;
using Global::SysDefine;
using UIFW::UIHelps;

void InfoEquip::Wake() {
  HOTFIX(this);
  auto& presses = GetNode().GetOrAdd<Global::PressCalls>();
  presses.downCallBack = {this, &InfoEquip::OnPointerDown};
  presses.upCallBack = {this, &InfoEquip::OnPointerUp};
  presses.exitCallBack = {this, &InfoEquip::OnPointerExit};
  const auto texts = Global::SysHelper::GetLanguage();
  const auto write = [](const Engine::Ref<Engine::Label>& label, const std::string& text) {
    if (label) label->text = text;
  };
  if (clickBtn) write(TryGetComponent<Engine::Label>(clickBtn->GetNode(), "Text"), texts->language1313);
  if (inEquipment) write(TryGetComponent<Engine::Label>(*inEquipment, "Text"), texts->language2026);
}

void InfoEquip::Load(std::shared_ptr<Model::EquipData> record) {
  HOTFIX(this, record);
  InfoBase::Load(std::move(record));
  const auto& item = *data->itemData;
  if (icon) UIHelps::SetIcon(*icon, item.icon);
  if (frame) UIHelps::SetIcon(*frame, UIHelps::GetItemFrame(item.color));
  if (frameRound) UIHelps::SetIcon(*frameRound, UIHelps::GetEquipFrame(item.color));
  if (nameText) nameText->text = item.name;
  if (enhanceText) {
    enhanceText->GetNode().SetActive(data->enhance != nullptr);
    if (data->enhance) enhanceText->text = "+" + std::to_string(data->enhance->id);
  }
  if (starObject && starRoot) {
    stars.Clear();
    for (int i = 0; data->star && i < data->star->star; ++i) stars.Add();
  }
  if (inEquipment) inEquipment->SetActive(data->cardId != 0);
  if (scoreText) scoreText->text = std::to_string(data->score);
  if (attributeText) attributeText->text = AttributeText();
  if (refiningText) refiningText->text = RefiningText();
}

std::string InfoEquip::AttributeText() const {
  HOTFIX_RETURN(std::string, this);
  std::string text;
  for (const auto& [id, value] :
       EquipHelper::GetEquipAttribution(*data->staticData, data->star, data->enhance, {}, Model::Config()))
    if (const auto* attribution = SysDefine::attributionMap.Find(id))
      text += Engine::Format("{0}:<color=#C75E3A>{1}</color>\n", (*attribution)->name, value);
  return text;
}

std::string InfoEquip::RefiningText() const {
  HOTFIX_RETURN(std::string, this);
  constexpr int plain = 1;
  std::string text;
  for (const auto& line : data->refiningList) {
    const auto index = static_cast<std::size_t>(line->attrValueIndex);
    if (!line->staticData || index >= line->staticData->attri_rate.size()) continue;
    const auto& pair = line->staticData->attri_rate[index];
    const auto* attribution = pair.size() < 2 ? nullptr : SysDefine::attributionMap.Find(pair[0]);
    if (!attribution) continue;
    const auto value = (*attribution)->attribution_type == plain
                           ? std::to_string(pair[1])
                           : Engine::Format("{0}%", static_cast<float>(pair[1]) / 100);
    text += (*attribution)->name + ":" + EquipHelper::GetRefiningFormat(line->attrValueIndex, " +" + value) +
            "\n";
  }
  return text;
}

void InfoEquip::ResetInfo() {
  HOTFIX(this);
  data = nullptr;
  clickCallBack = nullptr;
  holdCallBack = nullptr;
  selectCallBack = nullptr;
  OnSelect(false);
}

void InfoEquip::OnSelect(bool on) {
  HOTFIX(this, on);
  if (selectRoot) selectRoot->SetActive(on);
}

void InfoEquip::ShowClickBtn(bool on) {
  HOTFIX(this, on);
  if (clickBtn) clickBtn->GetNode().SetActive(on);
}

void InfoEquip::OnClick() {
  HOTFIX(this);
  if (clickCallBack) clickCallBack();
}

void InfoEquip::OnPointerDown() {
  HOTFIX(this);
  isPressed = true;
  ToggleSelection();
  holding.Kill();
  holding = Engine::Tween(*this).Wait(touchTime).Then([this] {
    if (holdCallBack) holdCallBack();
  });
}

void InfoEquip::OnPointerUp() {
  HOTFIX(this);
  isPressed = false;
  holding.Kill();
}

/// Whoever only wanted to scroll hasn't chosen anything.
void InfoEquip::OnPointerExit() {
  HOTFIX(this);
  if (!isPressed) return;
  OnPointerUp();
  ToggleSelection();
}

void InfoEquip::ToggleSelection() {
  HOTFIX(this);
  if (!selectRoot) return;
  OnSelect(!selectRoot->IsActiveSelf());
  if (selectCallBack) selectCallBack(selectRoot->IsActiveSelf());
}

}  // namespace View
