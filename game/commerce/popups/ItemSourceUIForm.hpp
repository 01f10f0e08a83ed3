#pragma once
#include <memory>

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

/// Names the first source of an item, the board's `itemSource`, without leading there. For scripts: the game
/// itself opens PopGetPathUIForm.
class ItemSourceUIForm : public UIFW::BaseUIForm {
 protected:
  void Wake() override;
  void Opened() override;

 private:
  void UpdateUI();
  void OnClickSource();
  Engine::OrNone<std::shared_ptr<Model::IFunction>> GetSource() const;

  std::shared_ptr<Model::IItem> itemSource;
  Bound<Engine::Image> itemIcon;
  Bound<Engine::Label> itemName{Optional}, itemDescription{Optional}, itemSourceName{Optional};
  Bound<Engine::Button> itemSourceBtn{this, &ItemSourceUIForm::OnClickSource};
};

}  // namespace View
