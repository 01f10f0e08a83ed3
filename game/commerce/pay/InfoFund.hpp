#pragma once
#include <vector>

#include "engine/core/Delegate.hpp"

#include "game/commerce/pay/FundData.hpp"
#include "game/commerce/pay/InfoFundProp.hpp"
#include "game/ui/InfoBase.hpp"
#include "game/ui/RowList.hpp"

namespace View {

/// A step of a fund: the part for everybody, and the one for those who bought the fund.
class InfoFund : public UIFW::InfoBase<Model::FundData> {
 public:
  void Load(std::shared_ptr<Model::FundData> record) override;
  /// Shows how far the player is.
  void UpdateUI();

  Engine::Delegate<void()> onFree, onPaid;

 private:
  using Awards = std::vector<std::vector<std::int32_t>>;
  void LoadProps(UIFW::RowList<InfoFundProp>& props, const Awards& awards,
                 Engine::Delegate<void()> InfoFund::*onTap);

  Bound<> fund_prop_module, empty_free, empty_charge, freeRedDot, chargeRedDot;
  Bound<Engine::Label> tex_fund_title, tex_order;
  UIFW::RowList<InfoFundProp> freeProps{fund_prop_module, empty_free};
  UIFW::RowList<InfoFundProp> paidProps{fund_prop_module, empty_charge};
};

}  // namespace View
