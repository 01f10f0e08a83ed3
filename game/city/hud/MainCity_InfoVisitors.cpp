#include "engine/reflect/Hotfix.hpp"

#include "game/city/hud/MainCity_Info.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/model/Player.hpp"
#include "game/network/Replies.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Commerce.hpp"

namespace View {

using Global::SysDefine;
using Model::Player;

void MainCity_Info::OnMsgRefreshRandomShop() {
  HOTFIX(this);
  SendRandomShopInfoRequest();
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
