#include "game/partners/skills/InfoSkill.hpp"

#include <string>
#include <utility>

#include "engine/graphics/Image.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/text/Label.hpp"

#include "game/foundation/PressCalls.hpp"
#include "game/model/rows/ISkill.hpp"

namespace View {

void InfoSkill::Wake() {
  HOTFIX(this);
  touchSquence = Engine::Tween(*this).Wait(touchTime).Then([this] { OnTouchTime(); }).Keep().Pause();
  auto& presses = GetNode().GetOrAdd<Global::PressCalls>();
  presses.downCallBack = {this, &InfoSkill::OnPointerDown};
  presses.upCallBack = {this, &InfoSkill::OnPointerUp};
}

void InfoSkill::Hidden() {
  HOTFIX(this);
  touchSquence.Pause();
}

void InfoSkill::Load(std::shared_ptr<Model::SkillData> record) {
  HOTFIX(this, record);
  InfoBase::Load(std::move(record));
  const auto& skill = *data->staticData;
  if (order) order->text = std::to_string(data->order);
  if (rate) rate->text = std::to_string(skill.trigger_rate) + "%";
  if (skillName) skillName->text = skill.name;
  if (icon) UIFW::UIHelps::SetIcon(*icon, skill.skill_icon);
}

void InfoSkill::ResetInfo() {
  HOTFIX(this);
  OnSelect(false);
  selectCallBack = nullptr;
}

void InfoSkill::OnSelect(bool isShow) {
  HOTFIX(this, isShow);
  if (selectRoot) selectRoot->SetActive(isShow);
}

void InfoSkill::OnPointerDown() {
  HOTFIX(this);
  if (selectCallBack) selectCallBack();
  touchSquence.Restart();
}

void InfoSkill::OnPointerUp() {
  HOTFIX(this);
  touchSquence.Pause();
}

void InfoSkill::OnTouchTime() {
  HOTFIX(this);
  if (holdCallBack) holdCallBack();
}

}  // namespace View
