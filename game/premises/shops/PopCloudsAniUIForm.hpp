#pragma once
#include <array>

#include "engine/animation/Tween.hpp"

#include "game/ui/BaseUIForm.hpp"

namespace View {

/// Clouds that close over the street while a restaurant is rebuilt.
class PopCloudsAniUIForm : public UIFW::BaseUIForm {
 protected:
  void Wake() override;
  void Opened() override;
  void Hidden() override;
  void FinishUp() override;

 private:
  void OnCovered();

  Bound<> rainbow, cloud_1, cloud_2, cloud_3, cloud_4, cloud_5, cloud_6;
  std::array<Engine::Ref<Engine::Node>, 6> clouds;
  std::array<Engine::Vec2, 6> dicCloudOriVec;  // where they wait
  std::array<Engine::Tween, 7> moves;
  bool isCovered = false;
};

}  // namespace View
