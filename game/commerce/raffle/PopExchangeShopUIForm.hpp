#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "game/commerce/raffle/InfoExchangeCard.hpp"
#include "game/model/ItemIds.hpp"
#include "game/ui/BaseUIForm.hpp"
#include "game/ui/RowList.hpp"

namespace View {

/// All partners who come for keepsakes, next to the raffle, which leaves these.
class PopExchangeShopUIForm : public UIFW::BaseUIForm {
 protected:
  void Wake() override;
  void Opened() override;
  void Hidden() override;

 private:
  void IniShopCardId();
  Engine::Routine IniShop();
  void UpdateCards();
  void UpdateOwnCoin(const std::string& key);
  void GoCardDetail(std::int32_t selectCardId, std::int32_t whereLis);
  void SendMsgShopExchange(std::int32_t goodsId, std::int32_t exchangeNum);
  void OnMsgShopExchange(const std::string& message);

  static constexpr std::int32_t coinId = Model::ItemIds::keepsake;
  std::vector<std::shared_ptr<Model::IShop>> _lisShop;

  Bound<Engine::Image> img_coin_Icon;
  Bound<Engine::Label> tex_coin_Num;
  Bound<> exchangeCardModule, empty_DetailContents;
  UIFW::RowList<InfoExchangeCard> cards{exchangeCardModule, empty_DetailContents};
  Bound<Engine::Button> btn_Return{this, &PopExchangeShopUIForm::OnClickExit};
};

}  // namespace View
