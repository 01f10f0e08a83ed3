#include "engine/reflect/Hotfix.hpp"
#include "engine/script/Json.hpp"

#include "game/city/hud/MainCity_Info.hpp"
#include "game/city/tutorial/GuideHelper.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/model/PlayerKernalData.hpp"
#include "game/network/Net_Helps.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Commerce.hpp"

namespace View {

using Global::SysDefine;
using Model::PlayerKernalData;

/// Who hasn't learnt about them yet is left alone.
void MainCity_Info::AskForEvent() {
  HOTFIX(this);
  if (Control::GuideHelper::CheckGuideCompleted(SysDefine::businessEventMainGuide))
    Network::Net_Helps::SendMsgNextEventRefreshTime();
}

void MainCity_Info::OnMsgRefreshRandomShop() {
  HOTFIX(this);
  Network::Requests::Send(Network::C2S_RANDOM_SHOP_INFO{PlayerKernalData::GetInstance().Pid});
}

void MainCity_Info::OnMsgRandomShopInfo(const std::string& message) {
  HOTFIX(this, message);
  const auto reply = Engine::FromJson<Network::S2C_RANDOM_SHOP_INFO>(message);
  if (reply.Result != 1) return;
  auto& player = PlayerKernalData::GetInstance();
  player.LastRefreshRandomShopTime = reply.LastRefreshTime;
  player.randomShopBuyCount = reply.BuyCount;
  SendMessage(SysDefine::MSG_REFRESH_RANDOM_SHOP_FINISH);
}

void MainCity_Info::OnMsgOpenRandomShop() {
  HOTFIX(this);
  OpenUIForm(SysDefine::UI_PRE_RANDOM_SHOP_UIFORM);
}

}  // namespace View
