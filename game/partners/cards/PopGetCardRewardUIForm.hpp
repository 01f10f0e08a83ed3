#pragma once
#include <cstdint>
#include <memory>

#include "engine/animation/Tween.hpp"

#include "game/ui/BaseUIForm.hpp"

namespace Engine {
class Button;
class Image;
class Label;
}  // namespace Engine
namespace Model {
struct ICard;
}

namespace View {

/// Somebody new comes to the restaurant. While it is on screen, new customers wait.
class PopGetCardRewardUIForm : public UIFW::BaseUIForm {
 public:
  /// Whoever opens it says right after who comes.
  void AssiCard(std::int32_t id);
  /// Opens it for a partner.
  static void Announce(std::int32_t id);

 protected:
  void Wake() override;
  void Shown() override;
  void Hidden() override;
  void FinishUp() override;

 private:
  void OnMsgUpdateTotalScore();
  void OnClickContinue();
  /// The back of the card falls in and turns round; then follow the words.
  void Arrive();

  std::shared_ptr<Model::ICard> cardDate;
  std::int32_t lastTotalScore = 0;
  Engine::Tween arrival;

  Bound<Engine::Image> card_quality;
  Bound<Engine::Label> tex_cardName, tex_solo;
  Bound<> back, frame, title, name_bg, tex_continue;
  Bound<Engine::Button> img_card_show{this, &PopGetCardRewardUIForm::OnClickContinue};
};

}  // namespace View
