#include "game/commerce/shops/BuyPanel.hpp"

#include <algorithm>
#include <utility>

#include "engine/core/Format.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/commerce/items/CostHelper.hpp"
#include "game/commerce/shops/ShopHelper.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/model/rows/IShop.hpp"

namespace View {

using Global::SysHelper;

void BuyPanel::Wake() {
  HOTFIX(this);
  whileAlive.Hear(amount->onChanged, {this, &BuyPanel::ShowCount});
}

void BuyPanel::Open(std::shared_ptr<Model::ShopItemData> wanted) {
  HOTFIX(this, wanted);
  offer = std::move(wanted);
  GetNode().SetActive(true);
  infoItem->Load(offer->award);
  userValue->text = Engine::Format(SysHelper::GetLanguage()->language3403,
                                   SysHelper::GetAppointPropNum(offer->award->staticData->id));
  const auto most = Control::ShopHelper::Affordable(*offer);
  amount->Offer(0, most, std::min(most, 1));
  ShowCount(amount->Amount());
}

void BuyPanel::Close() {
  HOTFIX(this);
  GetNode().SetActive(false);
}

void BuyPanel::ShowCount(std::int64_t count) {
  HOTFIX(this, count);
  buyCount->text = Engine::Format(SysHelper::GetLanguage()->language3402, count, amount->Most());
  costItem->Show(offer->cost->staticData->id, offer->cost->itemValue * std::max<std::int64_t>(count, 1));
}

void BuyPanel::OnClickConfirm() {
  HOTFIX(this);
  const auto count = static_cast<std::int32_t>(amount->Amount());
  Close();
  const auto texts = SysHelper::GetLanguage();
  if (count < 1) return SysHelper::Tips(texts->language3404);
  if (offer->buyLimitNum == 0) return SysHelper::Tips(texts->language3405);
  const auto& cost = *offer->cost;
  if (Control::CostHelper::CheckCost(nullptr, cost.staticData->id, cost.itemValue * count))
    buy(*offer, count);
}

}  // namespace View
