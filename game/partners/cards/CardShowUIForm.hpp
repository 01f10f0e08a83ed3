#pragma once
#include "game/ui/BaseUIForm.hpp"

namespace Engine {
class Image;
class Label;
}  // namespace Engine

namespace View {

/// Somebody who was tapped at work says hello.
class CardShowUIForm : public UIFW::BaseUIForm {
 protected:
  void Wake() override;
  void Opened() override;

 private:
  Bound<Engine::Image> cardImg;
  Bound<Engine::Label> content;
};

}  // namespace View
