#include "game/commerce/rewards/InfoSurvey.hpp"

#include "engine/text/Label.hpp"
#include "engine/ui/InputField.hpp"
#include "engine/ui/Toggle.hpp"

#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/Setting.hpp"
#include "game/model/rows/ISurvey.hpp"

namespace View {

using Global::SysHelper;
using Model::SurveyType;

void InfoSurvey::Load(std::shared_ptr<Model::SurveyData> record) {
  HOTFIX(this, record);
  InfoBase::Load(std::move(record));
  const bool isBlank = data->type == SurveyType::FillBlank;
  titleText->text = Title();
  optionList.Clear();
  const auto count = isBlank ? 0 : static_cast<std::int32_t>(data->staticData->section.size());
  for (std::int32_t i = 0; i < count; ++i) optionList.Add().Set(*data, i, toggleGroup);
  inputContent->SetText("");
  intputRoot->SetActive(isBlank);
  optionRoot->SetActive(!isBlank);
}

std::string InfoSurvey::Title() const {
  HOTFIX_RETURN(std::string, this);
  constexpr std::int32_t firstSuffix = 4601, needed = 4609;
  const auto type = static_cast<std::int32_t>(data->type);
  std::string title = std::to_string(data->number) + "." + data->staticData->question;
  if (type >= 1 && type <= 3) title += SysHelper::GetLanguage(firstSuffix + type - 1);
  if (data->staticData->not_null > 0) title += SysHelper::GetLanguage(needed);
  return title;
}

std::int32_t InfoSurvey::CheckFinish() const {
  HOTFIX_RETURN(std::int32_t, this);
  constexpr std::int32_t unanswered = 4605, tooLong = 4610;
  if (data->staticData->not_null < 1) return 0;
  if (data->type != SurveyType::FillBlank) return GetChoiceIndexList().empty() ? unanswered : 0;
  const std::string answer = GetInputContent();
  const auto length = static_cast<std::int32_t>(answer.size());
  if (length > Model::ValueOf(Global::SysDefine::surveyContentLengthMisc, length)) return tooLong;
  return answer.find_first_not_of(' ') == std::string::npos ? unanswered : 0;
}

std::vector<std::int32_t> InfoSurvey::GetChoiceIndexList() const {
  HOTFIX_RETURN(std::vector<std::int32_t>, this);
  std::vector<std::int32_t> chosen;
  for (std::size_t i = 0; i < optionList.rows.size(); ++i)
    if (optionList.rows[i]->isSelecetd()) chosen.push_back(static_cast<std::int32_t>(i));
  return chosen;
}

std::string InfoSurvey::GetInputContent() const {
  HOTFIX_RETURN(std::string, this);
  return inputContent->Text();
}

}  // namespace View
