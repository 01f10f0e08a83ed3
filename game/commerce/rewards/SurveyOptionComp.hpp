#pragma once
#include "game/commerce/rewards/SurveyData.hpp"
#include "game/ui/UIComponent.hpp"

namespace Engine {
class Label;
class Toggle;
class ToggleGroup;
}  // namespace Engine

namespace View {

/// An answer to choose.
class SurveyOptionComp : public UIFW::UIComponent {
 public:
  void Set(const Model::SurveyData& survey, std::int32_t index,
           const Engine::Ref<Engine::ToggleGroup>& group);
  bool isSelecetd() const;

 private:
  Bound<Engine::Label> nameText;
  Bound<Engine::Toggle> singleToggle, multipleToggle;
};

}  // namespace View
