// The backpack, what regains its strength, and how far the player has come.
#include <utility>

#include "engine/reflect/Hotfix.hpp"

#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/Debugger.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/model/Player.hpp"
#include "game/network/FloorReports.hpp"
#include "game/network/ListText.hpp"
#include "game/network/Net_Helps.hpp"
#include "game/network/Replies.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Account.hpp"
#include "game/network/records/Adventure.hpp"
#include "game/network/records/Commerce.hpp"
#include "game/network/records/Customers.hpp"
#include "game/network/records/Family.hpp"
#include "game/network/records/Partners.hpp"
#include "game/network/records/Player.hpp"
#include "game/network/records/Restaurant.hpp"

namespace Network {
using Global::Debugger;
using Global::SysDefine;
using Model::Player;

void Net_Helps::OnMsgBackpack(const std::string& message) {
  HOTFIX(message);
  const auto reply = Read<S2C_Backpack>(message);
  if (!Succeeded(reply)) return Debugger::LogError("错误：请检查。。。");
  Player().DicMaterials.clear();
  for (const auto& item : reply->Items) Player().DicMaterials[item.ItemId] = item.Num;
  // Dishes that were finished while this was on its way.
  const auto finished = Requests::UnderWay<C2S_CookedFoodSubmit>();
  FloorReports::Settle();
  for (const auto& dish : finished) ++Player().DicMaterials[dish.FoodId];
  for (const char* key :
       {SysDefine::DEL_POP_FOOD_DEVELOP_UIFORM_UPDATE, "PopCustomerUIForm_conAssi",
        SysDefine::DEL_INI_WORKTOP_UIFORM, SysDefine::DEL_WORKTOP_STOCK_UPDATE,
        SysDefine::DEL_HOLD_CONSUM_UPDATE_STORE, SysDefine::DEL_PARTNER_ROLE_INFO_UIFORM_DISPLAY,
        SysDefine::DEL_PARTNER_ROLE_UPDATE_GIFT, SysDefine::DEL_EXCHANGE_SHOP_UIFORM})
    SysDefine::actNormalHandle(key);
  Post(SysDefine::MSG_UPDATE_BACKPACK);
}

void Net_Helps::OnMsgPropUse(const std::string& message) {
  HOTFIX(message);
  SendGetVimRequest();
  SendGetEnergyRequest();
  for (const char* key :
       {SysDefine::DEL_BACKPACK_SYS_PROP_USE, SysDefine::DEL_PARTNER_ROLE_PROP_USE, SysDefine::DEL_PROP_USE})
    SysDefine::actStrHandle(key, message);
}

void Net_Helps::OnMsgVimRequest(const std::string& message) {
  HOTFIX(message);
  const auto reply = Read<S2C_GET_VIM>(message);
  if (!Succeeded(reply)) return;
  Player().Vim = reply->Vim;
  Player().VimLastTime = reply->LastTime;
  Post(SysDefine::MSG_GET_VIM);
}

void Net_Helps::OnMsgGetEnergyRequest(const std::string& message) {
  HOTFIX(message);
  const auto reply = Read<S2C_GET_ENERGY>(message);
  if (!Succeeded(reply)) return;
  Player().EnergyMap.clear();
  std::int32_t slot = 0;
  for (const auto energy : ReadList(reply->energyStr)) Player().EnergyMap[++slot] = energy;
  Player().EnergyLastTime = reply->LastTime;
  Post(SysDefine::MSG_GET_ENERGY);
}

void Net_Helps::OnMsgOfflineRevenue(const std::string& message) {
  HOTFIX(message);
  const auto reply = Read<S2C_OfflineRevenue>(message);
  if (!Succeeded(reply)) return Debugger::Log(reply ? reply->Msg : "");
  Player().OfflineReward = {reply->StrTime, reply->Revenue, reply->TimeMax};
  Post(SysDefine::MSG_UPDATE_OFFLINE_REVENUE);
}

void Net_Helps::OnMsgGetStoriesCompletedRequest(const std::string& message) {
  HOTFIX(message);
  const auto reply = Read<S2C_GET_STORIES_COMPLETED>(message);
  if (!Succeeded(reply)) return TipFailure();
  Player().StoryMap.clear();
  for (const auto story : reply->Stories) Player().StoryMap[story] = true;
  Post(SysDefine::MSG_GET_STORY_COMPLETED);
}

/// What was learnt on a dying link is reported again: no guest comes before the first lesson is over.
void Net_Helps::OnMsgGetGuideInfo(const std::string& message) {
  HOTFIX(message);
  const auto reply = Read<S2C_GET_GUIDE_INFO>(message);
  if (!Succeeded(reply)) return TipFailure();
  auto& finished = Player().GuideGroupMap;
  const auto known = std::exchange(finished, {});
  for (const auto group : reply->guideGroupList) finished[group] = true;
  for (const auto& [group, isFinished] : known)
    if (!std::exchange(finished[group], true)) SendFinishGuide(group);
}

void Net_Helps::OnMsgFinishGuide(const std::string& message) {
  HOTFIX(message);
  if (!Succeeded(Read<S2C_FINISH_GUIDE>(message))) TipFailure();
}

void Net_Helps::OnMsgGetUseFoodCount(const std::string& message) {
  HOTFIX(message);
  const auto reply = Read<S2C_GET_USE_FOOD_COUNT>(message);
  if (!Succeeded(reply)) return TipFailure();
  Player().foodUseCount = reply->useFoodCount;
  Post(SysDefine::MSG_GET_USE_FOOD_COUNT);
}

void Net_Helps::OnMsgGetFeverCount(const std::string& message) {
  HOTFIX(message);
  const auto reply = Read<S2C_GET_FEVER_COUNT>(message);
  if (!Succeeded(reply)) return TipFailure();
  // Fewer are left: what the last one brought was taken, though the game hasn't heard of it.
  if (reply->count < Player().feverCount) Global::BlackBoard::Instance().feverTotalMoney = 0;
  Player().feverCount = reply->count;
  Post(SysDefine::MSG_GET_FEVER_COUNT);
}

}  // namespace Network
