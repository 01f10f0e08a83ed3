#include "engine/reflect/Hotfix.hpp"

#include "game/city/hud/MainCity_Info.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/model/Player.hpp"
#include "game/model/Setting.hpp"
#include "game/network/Replies.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Commerce.hpp"
#include "game/ui/UIHelps.hpp"

namespace View {

using Global::SysDefine;
using Model::Player;

void MainCity_Info::OnMsgRefreshRandomShop() {
  HOTFIX(this);
  AskForMerchant();
}

/// Each second, also while she is away: when her time is over, she comes with other goods. What her page
/// shows she sells until it is closed.
bool MainCity_Info::AskForMerchant() {
  HOTFIX_RETURN(bool, this);
  constexpr std::int32_t patience = 30;  // when the answer still names the old time
  const auto now = Player().Timestamp();
  const bool isOver =
      now >= Player().LastRefreshRandomShopTime + Model::ValueOf(SysDefine::randomShopRefresh);
  if (!isOver || now < merchantAskedAt + patience ||
      UIFW::UIHelps::CheckOpenUIForm(SysDefine::UI_PRE_RANDOM_SHOP_UIFORM))
    return true;
  merchantAskedAt = now;
  SendRandomShopInfoRequest();
  return true;
}

void MainCity_Info::SendRandomShopInfoRequest() {
  HOTFIX(this);
  Network::Requests::Send(Network::C2S_RANDOM_SHOP_INFO{Player().Pid});
}

void MainCity_Info::OnMsgRandomShopInfoRequest(const std::string& message) {
  HOTFIX(this, message);
  const auto reply = Network::Read<Network::S2C_RANDOM_SHOP_INFO>(message);
  if (!Network::Succeeded(reply)) return;
  Player().LastRefreshRandomShopTime = reply->LastRefreshTime;
  Player().randomShopBuyCount = reply->BuyCount;
  SendMessage(SysDefine::MSG_REFRESH_RANDOM_SHOP_FINISH);
}

void MainCity_Info::OnMsgOpenRandomShop() {
  HOTFIX(this);
  OpenUIForm(SysDefine::UI_PRE_RANDOM_SHOP_UIFORM);
}

}  // namespace View
