#pragma once
#include "game/partners/cards/PartnerCell.hpp"

namespace Model {
struct IShop;
}

namespace View {

/// A partner who comes for what others left behind, or who is here already.
class InfoExchangeCard : public PartnerCell {
 public:
  void Offer(const Model::IShop& offer);
  /// Whoever is here can't be had again.
  void ShowRecruited(bool isHere);

  std::function<void()> onExchange;

 private:
  void OnClickExchange();

  Bound<Engine::Image> img_conmuIcon;
  Bound<Engine::Label> tex_conmuNum;
  Bound<> recruited_btn;
  Bound<Engine::Button> btn_Exchange{this, &InfoExchangeCard::OnClickExchange};
};

}  // namespace View
