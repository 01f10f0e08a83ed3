#pragma once
#include <memory>

#include "game/ui/BaseUIForm.hpp"

namespace Engine {
class Button;
class Image;
class Label;
}  // namespace Engine
namespace Model {
struct IFunction;
}

namespace View {

/// Where an item comes from, with the way there. Scripts open it.
class FoodPopSouceUIForm : public UIFW::BaseUIForm {
 public:
  void CloseCurrentUIForm();

 protected:
  void Wake() override;
  void Opened() override;

 private:
  void OnClickGo();

  std::shared_ptr<Model::IFunction> source;
  Bound<Engine::Image> img_MaterialIcon{"Img_MaterialIcon"};
  Bound<Engine::Label> tex_MaterialName{"Tex_MaterialName"}, tex_MaterialInfo{"Tex_MaterialInfo"},
      tex_btnInfo{"Tex_btnInfo"};
  Bound<Engine::Button> btn_GoUIForm{this, &FoodPopSouceUIForm::OnClickGo, "Btn_GoUIForm"};
};

}  // namespace View
