// What happens on the restaurant's floor.
#include "engine/reflect/Hotfix.hpp"

#include "game/foundation/Debugger.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/model/Player.hpp"
#include "game/network/FloorReports.hpp"
#include "game/network/Net_Define.hpp"
#include "game/network/Net_Helps.hpp"
#include "game/network/Replies.hpp"
#include "game/network/records/Restaurant.hpp"

namespace Network {
using Global::Debugger;
using Global::SysDefine;
using Model::Player;

void Net_Helps::OnMsgPickupGold(const std::string& message) {
  HOTFIX(message);
  FloorReports::Confirm(Net_Define::ID_S2C_PICKUP_GOLD);
  const auto reply = Read<S2C_PickupGold>(message);
  if (!reply) return;
  Debugger::Log("—————————— 捡金币返回：" + std::to_string(reply->Result));
  // The floor goes on whether the server took the gold or not.
  Post(SysDefine::MSG_CHECKOUT_CUSTOMER);
  Post(SysDefine::MSG_FINISH_PICK_GOLD);
}

void Net_Helps::OnMsgCoinInCome(const std::string& message) {
  HOTFIX(message);
  FloorReports::Confirm(Net_Define::ID_S2C_COIN_IN_COME);
  if (!Succeeded(Read<S2C_COIN_IN_COME>(message))) TipFailure();
  Post(SysDefine::MSG_FINISH_PICK_GOLD);
}

void Net_Helps::OnMsgExpIncome(const std::string& message) { HOTFIX(message); }

void Net_Helps::OnMsgExpIncomeTimes(const std::string& message) {
  HOTFIX(message);
  const auto reply = Read<S2C_ExpIncomeTimes>(message);
  if (!Succeeded(reply)) return Debugger::LogError("错误：");
  if (reply->ShopId == 0)
    Player().expCountText = reply->IncomeTimes;  // the page about levels tells of this one
  Post(SysDefine::MSG_GET_EXP_INCOME_TIMES, *reply);
}

void Net_Helps::OnMsgDropGold(const std::string& message) {
  HOTFIX(message);
  if (!Succeeded(Read<S2C_DROP_GOLD>(message))) return TipFailure();
  Post(SysDefine::MSG_FINISH_DROP_GOLD, message);
}

void Net_Helps::OnMsgCookedFoodSumit(const std::string& message) {
  HOTFIX(message);
  FloorReports::Confirm(Net_Define::ID_S2C_COOKED_FOOD_SUMIT);
  const auto reply = Read<S2C_CookedFoodSubmit>(message);
  if (Succeeded(reply)) return Post(SysDefine::MSG_COOK_FOOD);
  Debugger::Log("道具不足，料理制作失败！");
  if (reply) Debugger::Log("注意：" + reply->Msg);
}

void Net_Helps::OnMsgCookedFoodConsume(const std::string& message) {
  HOTFIX(message);
  FloorReports::Confirm(Net_Define::ID_S2C_COOKED_FOOD_CONSUME);
  // Whoever waits for the dishes looks at the result.
  if (const auto reply = Read<S2C_CookedFoodConsume>(message))
    Post(SysDefine::MSG_COOKED_FOOD_CONSUME, *reply);
}

void Net_Helps::OnMsgSucceedSolicit(const std::string& message) {
  HOTFIX(message);
  if (!Succeeded(Read<S2C_SucceedSolicit>(message))) return TipFailure();
  Post(SysDefine::MSG_SUCCEED_SOLICIT);
}

void Net_Helps::OnMsgFirstSolicit(const std::string& message) { HOTFIX(message); }

}  // namespace Network
