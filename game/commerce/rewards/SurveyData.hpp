#pragma once
#include <cstdint>
#include <memory>

namespace Model {

struct ISurvey;

enum class SurveyType : std::int32_t { SingleChoice = 1, MultipleChoice, FillBlank };

/// A question of the survey.
struct SurveyData {
  std::shared_ptr<ISurvey> staticData;
  std::int32_t number = 0;
  SurveyType type{};
};

}  // namespace Model
