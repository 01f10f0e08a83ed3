/*
 * Turns rows of the shop table into offers, works out how many lots the player can pay, and books
 * a purchase once the server has confirmed it. Offer lets through only rows with known goods, a
 * known coin and an amount for each. Settle reads the same entries without a check, so it needs
 * such a row. No state is kept here; the player's amounts are read and changed through SysHelper
 * and RewardHelper.
 */
#include "game/commerce/shops/ShopHelper.hpp"

#include <algorithm>

#include "engine/reflect/Hotfix.hpp"

#include "game/commerce/popups/RewardHelper.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/ItemData.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IEquip.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/model/rows/IShop.hpp"
#include "game/network/Net_Helps.hpp"
#include "game/partners/cards/PopGetCardRewardUIForm.hpp"
#include "game/ui/MessageCenter.hpp"

namespace Control {

using Global::SysHelper;
using Model::ItemData;
using Network::Net_Helps;

std::shared_ptr<Model::ShopItemData> ShopHelper::Offer(const std::shared_ptr<Model::IShop>& row,
                                                       std::int32_t bought) {
  HOTFIX_RETURN(std::shared_ptr<Model::ShopItemData>, row, bought);
  if (!row || row->award.size() < 2 || row->cost.size() < 2) return nullptr;
  const auto goods = Model::Row<Model::IItem>(row->award[0]);
  const auto coin = Model::Row<Model::IItem>(row->cost[0]);
  if (!goods || !coin) return nullptr;
  const auto offer = std::make_shared<Model::ShopItemData>();
  offer->staticData = row;
  offer->award = std::make_shared<ItemData>(ItemData{goods, row->award[1]});
  offer->cost = std::make_shared<ItemData>(ItemData{coin, row->cost[1]});
  // A limit of 0 in the table means no limit, while 0 in buyLimitNum means sold out. With a limit
  // of 5 and 7 bought, 0 are left, not -2.
  offer->buyLimitNum =
      row->buy_limit == 0 ? Model::ShopItemData::NO_LIMIT : std::max(row->buy_limit - bought, 0);
  return offer;
}

std::int32_t ShopHelper::Affordable(const Model::ShopItemData& offer) {
  HOTFIX_RETURN(std::int32_t, offer);
  const auto price = offer.cost->itemValue;
  const auto owned = SysHelper::GetAppointPropNum(offer.cost->staticData->id);
  // With 250 owned and a price of 100 the player can pay 2 lots; a limit of 1 makes it 1. A price
  // of 0 or less gives 0 instead of a division. NO_LIMIT is kept out of the min below, which would
  // return -1.
  const auto count = price > 0 ? std::clamp<std::int64_t>(owned / price, 0, mostAtOnce) : 0;
  const bool isLimited = offer.buyLimitNum != Model::ShopItemData::NO_LIMIT;
  return static_cast<std::int32_t>(isLimited ? std::min<std::int64_t>(count, offer.buyLimitNum) : count);
}

void ShopHelper::Settle(const Model::IShop& offer, std::int32_t count) {
  HOTFIX(offer, count);
  if (!SysHelper::CheckIsCoin(offer.cost[0]))
    SysHelper::SetAppointPropNum(offer.cost[0], -offer.cost[1] * count);
  // award[1] is the amount of one lot, and is widened first so that the product is reckoned in 64
  // bits.
  const RewardHelper::Rewards goods{{offer.award[0], std::int64_t{offer.award[1]} * count}};
  if (!Model::Row<Model::IEquip>(offer.award[0])) return RewardHelper::Grant(goods);
  RewardHelper::Show(goods);
  Net_Helps::SendGetAllEquipRequest();  // each piece is one of its own
}

void ShopHelper::Welcome(std::int32_t card) {
  HOTFIX(card);
  Net_Helps::SendMsgCardSoreFrom();
  Net_Helps::SendMsgUserCardInfo();
  Net_Helps::SendMsgBackpack();
  Net_Helps::SendMsgForDevelopFoods();
  Net_Helps::SendMsgCardSkillsLevel();
  View::PopGetCardRewardUIForm::Announce(card);
  UIFW::MessageCenter::SendMessage(Global::SysDefine::MSG_FINISH_EXCHANGE_CARD);
}

}  // namespace Control
