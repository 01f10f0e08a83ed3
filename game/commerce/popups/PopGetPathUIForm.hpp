#pragma once
#include <cstdint>
#include <memory>
#include <string>

#include "engine/reflect/OrNone.hpp"

#include "game/ui/BaseUIForm.hpp"

namespace Engine {
class Button;
class Image;
class Label;
}  // namespace Engine
namespace Model {
struct IFunction;
struct IItem;
}  // namespace Model

namespace View {

/// Tells where to get an item, SysDefine's `currSelectStuffID`, and leads there.
class PopGetPathUIForm : public UIFW::BaseUIForm {
 protected:
  void Wake() override;
  void Opened() override;

 private:
  /// The names of the features that yield the item.
  std::string GetSources() const;
  void OnClickGetPath();
  Engine::OrNone<std::shared_ptr<Model::IFunction>> FindWay() const;
  /// How many the player has, or how many more are needed for what was just tapped.
  void ShowLack(std::int64_t missing);

  std::shared_ptr<Model::IItem> item;
  std::shared_ptr<Model::IFunction> jump_func;  // where the button leads
  Bound<Engine::Image> imgFrame, _Img_stufflIcon;
  Bound<Engine::Label> _Tex_stuffTitle, _Tex_stuffDesc, _Tex_GetPathDesc, tex_lack;
  Bound<Engine::Button> _Btn_GetPath{this, &PopGetPathUIForm::OnClickGetPath};
  Bound<Engine::Button> background{this, &PopGetPathUIForm::OnClickExit};
};

}  // namespace View
