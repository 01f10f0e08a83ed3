#pragma once
#include <memory>

#include "game/ui/BaseUIForm.hpp"

namespace Engine {
class Button;
class Image;
class Label;
}  // namespace Engine
namespace Model {
struct IItem;
}

namespace View {

/// Describes an item, and how many of it the player has.
class PopItemDetailsUIForm : public UIFW::BaseUIForm {
 public:
  /// To be called right after the form was opened.
  void AssiItemDetails(const std::shared_ptr<Model::IItem>& item);

 protected:
  void Wake() override;

 private:
  Bound<Engine::Label> Tex_PropName, Tex_PropNum, Tex_PropDesc;
  Bound<Engine::Image> PropIconQuality, Img_PropIcon;
  Bound<Engine::Button> Btn_determine{this, &PopItemDetailsUIForm::OnClickExit};
};

}  // namespace View
