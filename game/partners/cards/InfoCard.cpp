#include "game/partners/cards/InfoCard.hpp"

#include "engine/graphics/Image.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Toggle.hpp"

#include "game/kitchen/staff/ManageHelper.hpp"
#include "game/model/rows/ICard.hpp"
#include "game/model/rows/ISkill.hpp"

namespace View {

using UIFW::UIHelps;

void InfoCard::Wake() {
  HOTFIX(this);
  if (selectToggle) selectToggle->onChanged.Add({this, &InfoCard::OnSelect});
}

void InfoCard::Load(std::shared_ptr<Model::CardData> record) {
  HOTFIX(this, record);
  InfoBase::Load(std::move(record));
  const auto& card = *data->staticData;
  const auto show = [](const Engine::Ref<Engine::Image>& image, const std::string& name) {
    if (image) UIHelps::SetIcon(*image, name);
  };
  const auto write = [](const Engine::Ref<Engine::Label>& label, const std::string& text) {
    if (label) label->text = text;
  };
  show(icon, card.icon);
  show(icon2, card.icon2);
  show(halfImg, card.half_pic);
  show(cardFrame, UIHelps::GetCardFrame(card.color));
  show(cardIconFrame, UIHelps::GetIconCardFrame(card.color));
  write(cardName, card.name);
  write(combatText, std::to_string(data->combat));
  write(warriorText, std::to_string(data->warrior));
  write(kingText, std::to_string(data->king));
  write(wisdomText, std::to_string(data->wisdom));
  write(skillDescription, data->skill ? data->skill->desc : "");
  ShowWork();
}

void InfoCard::ShowWork() {
  HOTFIX(this);
  const auto work = Control::ManageHelper::GetCardWorkMap();
  const auto* post = work.Find(data->staticData->id);
  if (stateText) stateText->GetNode().SetActive(post != nullptr);
  if (stateFrame) stateFrame->GetNode().SetActive(post != nullptr);
  if (post && stateText) UIHelps::SetCardStaffStateName(*post, *stateText);
  if (post && stateFrame) UIHelps::SetCardStaffStateImage(*post, *stateFrame);
}

void InfoCard::SetToggleGroup(const Engine::Ref<Engine::ToggleGroup>& group) {
  HOTFIX(this, group);
  if (selectToggle) selectToggle->group = group;
}

void InfoCard::ShowSelected(bool on) {
  HOTFIX(this, on);
  if (selectRoot) selectRoot->SetActive(on);
}

void InfoCard::RestInfo() {
  HOTFIX(this);
  selectCallBack = nullptr;
  SetToggleGroup(nullptr);
}

void InfoCard::OnSelect(bool isOn) {
  HOTFIX(this, isOn);
  ShowSelected(isOn);
  if (isOn)
    selectCallBack();
  else
    selectOffCallBack();
}

}  // namespace View
