#pragma once
#include "engine/core/Delegate.hpp"

#include "game/model/rows/ICard.hpp"
#include "game/ui/InfoBase.hpp"

namespace Engine {
class Button;
class Image;
}  // namespace Engine

namespace View {

/// A place of the post that is being staffed, with who is chosen for it.
class InfoStaffHead : public UIFW::InfoBase<Model::ICard> {
 public:
  /// No record: nobody is.
  void Load(std::shared_ptr<Model::ICard> record) override;

  Engine::Delegate<void(InfoStaffHead&)> onSelect;

 private:
  void OnClick();

  Bound<Engine::Button> clickBtn{this, &InfoStaffHead::OnClick};
  Bound<Engine::Image> frame, img_head_icon{"Img_head_icon"};
  Bound<> img_post_null{"Img_post_null"};
};

}  // namespace View
