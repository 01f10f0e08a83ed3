#include "game/commerce/raffle/InfoExchangeCard.hpp"

#include "engine/graphics/Image.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/model/Player.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/ICard.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/model/rows/IShop.hpp"

namespace View {

void InfoExchangeCard::Offer(const Model::IShop& offer) {
  HOTFIX(this, offer);
  Load(Model::Row<Model::ICard>(offer.award[0]));
  ShowRecruited(Model::Player().DicCardLevel.contains(data->id));
  if (const auto coin = Model::Row<Model::IItem>(offer.cost[0]))
    UIFW::UIHelps::SetIcon(*img_conmuIcon, coin->icon);
  tex_conmuNum->text = "X" + std::to_string(offer.cost[1]);
}

void InfoExchangeCard::ShowRecruited(bool isHere) {
  HOTFIX(this, isHere);
  recruited_btn->SetActive(isHere);
  btn_Exchange->GetNode().SetActive(!isHere);
}

void InfoExchangeCard::OnClickExchange() {
  HOTFIX(this);
  if (onExchange) onExchange();
}

}  // namespace View
