#include "game/partners/skills/InfoSkillPlace.hpp"

#include "engine/graphics/Image.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/model/Tables.hpp"
#include "game/model/rows/ICamp_affect.hpp"
#include "game/model/rows/ISkill.hpp"
#include "game/partners/skills/PopSkillUpgradeJumpUIForm.hpp"

namespace View {

void InfoSkillPlace::Load(std::shared_ptr<Model::ISkill> record) {
  HOTFIX(this, record);
  InfoBase::Load(std::move(record));
  GetNode().name = std::to_string(data->id);
  rateText->text = std::to_string(data->trigger_rate) + "%";
  nameText->text = data->name;
  CampIconAssi();
}

void InfoSkillPlace::CampIconAssi() {
  HOTFIX(this);
  const bool hasCamp = data->skill_type >= 1 && data->skill_type <= 3;
  const auto camp = hasCamp ? Model::Row<Model::ICamp_affect>(data->skill_type) : nullptr;
  UIFW::UIHelps::SetIcon(*campIcon, camp ? camp->icon_min : data->skill_icon);
}

void InfoSkillPlace::ShowPlace(std::size_t place) {
  HOTFIX(this, place);
  placeText->text = std::to_string(place);
}

void InfoSkillPlace::ShowGrip(bool on) {
  HOTFIX(this, on);
  grip->SetActive(on);
}

void InfoSkillPlace::OnClick() {
  HOTFIX(this);
  PopSkillUpgradeJumpUIForm::ShowSkill(data);
}

}  // namespace View
