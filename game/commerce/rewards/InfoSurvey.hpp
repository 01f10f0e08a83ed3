#pragma once
#include <string>
#include <vector>

#include "game/commerce/rewards/SurveyData.hpp"
#include "game/commerce/rewards/SurveyOptionComp.hpp"
#include "game/ui/InfoBase.hpp"
#include "game/ui/RowList.hpp"

namespace Engine {
class InputField;
}

namespace View {

/// A question with its answers.
class InfoSurvey : public UIFW::InfoBase<Model::SurveyData> {
 public:
  void Load(std::shared_ptr<Model::SurveyData> record) override;
  /// The text that says what is missing; 0 when nothing is.
  std::int32_t CheckFinish() const;
  std::vector<std::int32_t> GetChoiceIndexList() const;
  std::string GetInputContent() const;

 private:
  std::string Title() const;

  Bound<Engine::Label> titleText;
  Bound<> intputRoot, optionRoot, optionModule;
  Bound<Engine::InputField> inputContent;
  Bound<Engine::ToggleGroup> toggleGroup;
  UIFW::RowList<SurveyOptionComp> optionList{optionModule, optionRoot};
};

}  // namespace View
