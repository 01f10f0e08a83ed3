#pragma once
#include "game/model/rows/ISign.hpp"
#include "game/ui/InfoBase.hpp"

namespace Engine {
class Button;
class Image;
class Label;
}  // namespace Engine

namespace View {

/// A day of the sign-in calendar with its present. A tap describes the present.
class InfoSign : public UIFW::InfoBase<Model::ISign> {
 public:
  void Load(std::shared_ptr<Model::ISign> record) override;

  Bound<> signedMask{"Img_signed_mask"};

 protected:
  void Wake() override;

 private:
  void OnClick();

  Bound<Engine::Image> frame, icon{"Img_icon"};
  Bound<Engine::Label> dayNum{"Tex_dayNum"}, rewardNum{"Tex_rewardNum"};
};

}  // namespace View
