#include "game/commerce/rewards/SurveyOptionComp.hpp"

#include "engine/reflect/Hotfix.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Toggle.hpp"

#include "game/model/rows/ISurvey.hpp"

namespace View {

void SurveyOptionComp::Set(const Model::SurveyData& survey, std::int32_t index,
                           const Engine::Ref<Engine::ToggleGroup>& group) {
  HOTFIX(this, survey, index, group);
  BindFields();
  nameText->text = survey.staticData->section.at(static_cast<std::size_t>(index));
  singleToggle->GetNode().SetActive(survey.type == Model::SurveyType::SingleChoice);
  multipleToggle->GetNode().SetActive(survey.type == Model::SurveyType::MultipleChoice);
  singleToggle->group = group;
  singleToggle->SetOn(false);
  multipleToggle->SetOn(false);
}

bool SurveyOptionComp::isSelecetd() const {
  HOTFIX_RETURN(bool, this);
  if (singleToggle->GetNode().IsActiveSelf()) return singleToggle->IsOn();
  return multipleToggle->GetNode().IsActiveSelf() && multipleToggle->IsOn();
}

}  // namespace View
