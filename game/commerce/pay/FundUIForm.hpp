#pragma once
#include <array>
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "game/commerce/pay/InfoFund.hpp"
#include "game/commerce/pay/PayPage.hpp"
#include "game/model/IdMap.hpp"
#include "game/network/records/Commerce.hpp"

namespace Model {
struct IFunction;
}

namespace View {

/// Three funds, each a ladder of steps that a score of the restaurant unlocks.
class FundUIForm : public PayPage {
 protected:
  void Wake() override;
  void Shown() override;
  void Opened() override;
  void Hidden() override;
  void UpdateUI() override;

 private:
  enum Kind : std::int32_t { None, GrowUp, Raise, Comfort };
  using Step = std::shared_ptr<Model::FundData>;

  void SendMsgFundInfo();
  void OnMsgFundInfo(const std::string& message);
  void ReadSteps(const Network::S2C_FundInfo& info);
  void ReadKind(Kind kind, std::int32_t score, const std::string& free, const std::string& paid);
  void UpdateRedDots();

  void OnClickGrowUp();
  void OnClickRaise();
  void OnClickComfort();
  void IniPage(Kind kind);
  void ScrollToUnfinished();
  void CoinAssi();

  void FundClickHandle(const Model::FundData& step, bool isPaid);
  void OnMsgGetFundAward(const std::string& message);

  void OnClickRushToBuy();
  void FundRechargePage(const Model::IFund& fund);
  void ShowPurchase(UIFW::RowList<InfoFundProp>& cells, const std::vector<std::vector<std::int32_t>>& awards);
  void OnClickPurchase();
  void CloseRechargePage();
  void OnClickGetCoin();

  std::shared_ptr<Model::IFunction> funFund;
  Model::IdMap<std::vector<Step>> steps;  // by kind; empty until the server told
  std::vector<std::int32_t> buyed;        // ids of "pay"
  Kind curr_grow_type = None;

  Bound<Engine::Button> exitBg{this, &FundUIForm::OnClickExit};
  Bound<Engine::Image> coin_icon;
  Bound<Engine::Label> tex_coinNum, tex_Tips, tex_return_rate_Num, tex_rush_to_buy, tex_purchase;
  Bound<Engine::Button> get_coin_btn{this, &FundUIForm::OnClickGetCoin};
  Bound<Engine::Button> btn_grow_up{this, &FundUIForm::OnClickGrowUp};
  Bound<Engine::Button> btn_raise{this, &FundUIForm::OnClickRaise};
  Bound<Engine::Button> btn_comfort{this, &FundUIForm::OnClickComfort};
  Bound<> btn_grow_select{"Img_grow_bg/Img_select"}, btn_raise_select{"Img_raise_bg/Img_select"},
      btn_comfort_select{"Img_comfort_bg/Img_select"};
  Bound<> growUpRedDot, raiseRedDot, comfortRedDot;
  Bound<Engine::Button> btn_rush_to_buy{this, &FundUIForm::OnClickRushToBuy};
  Bound<> detailsContent, fundModule, empty_DetailContents;
  UIFW::RowList<InfoFund> rows{fundModule, empty_DetailContents};

  Bound<> purchase_mask, purchasePropModule, empty_cumulative, empty_purchase;
  Bound<Engine::Button> purchaseExitBtn{this, &FundUIForm::CloseRechargePage};
  Bound<Engine::Button> btn_exit{this, &FundUIForm::CloseRechargePage};
  Bound<Engine::Button> btn_purchase{this, &FundUIForm::OnClickPurchase};
  UIFW::RowList<InfoFundProp> cumulative{purchasePropModule, empty_cumulative};
  UIFW::RowList<InfoFundProp> purchase{purchasePropModule, empty_purchase};
};

}  // namespace View
