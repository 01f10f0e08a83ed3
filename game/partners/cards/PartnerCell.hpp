#pragma once
#include <functional>
#include <memory>

#include "game/ui/InfoBase.hpp"

namespace Engine {
class Button;
class Image;
class Label;
}  // namespace Engine
namespace Model {
struct ICard;
}

namespace View {

/// A partner's card in the list of all: who is here already shows how far they have come.
class PartnerCell : public UIFW::InfoBase<Model::ICard> {
 public:
  void Load(std::shared_ptr<Model::ICard> record) override;
  void UpdateRedDot();

  std::function<void()> onTap;

 private:
  void OnClick();

  Bound<Engine::Image> cardFrame, halfImg, postIcon, campIcon;
  Bound<Engine::Label> cardName, cardLevel, cardQuality, goodAt;
  Bound<> cardLevel_bg, mask{Optional}, redDot{Optional};
  Bound<Engine::Button> openBtn{this, &PartnerCell::OnClick};
};

}  // namespace View
