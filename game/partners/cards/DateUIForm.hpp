#pragma once
#include <memory>

#include "game/ui/BaseUIForm.hpp"

namespace Engine {
class Button;
class Image;
}  // namespace Engine
namespace Model {
struct ChildData;
struct ICard;
}  // namespace Model

namespace View {

/// Out with a partner. What it brought is shown afterwards.
class DateUIForm : public UIFW::BaseUIForm {
 protected:
  void Wake() override;
  void Opened() override;

 private:
  void UpdateUI();
  void OnClickContinue();
  void ShowGainChildPanel();
  void ShowRewardPanel();

  std::shared_ptr<Model::ICard> dateTarget;
  std::shared_ptr<Model::ChildData> dateChild;
  bool isClick = false;

  Bound<Engine::Image> dateImage;
  Bound<Engine::Label> told;
  Bound<Engine::Button> dateContinueBtn{this, &DateUIForm::OnClickContinue};
};

}  // namespace View
