#include "game/premises/shops/ShopView.hpp"

#include "engine/graphics/SpriteRenderer.hpp"
#include "engine/reflect/Hotfix.hpp"

#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/Player.hpp"
#include "game/model/Tables.hpp"
#include "game/network/Replies.hpp"
#include "game/premises/shops/ShopInfoData.hpp"
#include "game/restaurant/sim/AI_Helper.hpp"
#include "game/restaurant/sim/DragZoom.hpp"
#include "game/restaurant/sim/ShopData.hpp"

namespace Control {

using Global::SysDefine;
using Global::SysHelper;
using Model::Config;
using Model::Player;
using Network::Post;

void ShopView::Show(std::int32_t shopId) {
  HOTFIX(shopId);
  if (shopId == SysDefine::currShopPid) return;
  Place(shopId, 0);
  Park(SysDefine::currShopPid);
  Post(SysDefine::MSG_UPDATE_AI_ITEM);
  SysDefine::currShopPid = shopId;
  if (SysDefine::dragZoom) SysDefine::dragZoom->Visit(nullptr);  // else the map before might still glide back
  SysDefine::actNormalHandle(SysDefine::DEL_UPDATE_AUTO_SOLICIT_ORDER);
  Post(SysDefine::MSG_SHOP_SWITCH);
}

void ShopView::Park(std::int32_t shopId) {
  HOTFIX(shopId);
  if (const auto* aside = Player().dicShopPosX.Find(shopId)) Place(shopId, *aside);
}

void ShopView::Rebuild(std::int32_t shopId, std::int32_t level) {
  HOTFIX(shopId, level);
  AI_Helper::UpdateShop(Config(), shopId, level);
  if (const auto* places = Player().dicUserFurniture.Find(shopId))
    SysHelper::UpdateMapDisplay(Config(), *SysDefine::dicShops.at(shopId), *places, true);
}

void ShopView::Reveal(const Model::ShopInfoData& shop) {
  HOTFIX(shop);
  Show(shop.shopId);
  SysDefine::actNormalHandle(SysDefine::DEL_AUTO_PICKUP);
  PauseTips(false);
  Rebuild(shop.shopId, shop.level);
  Post(SysDefine::MSG_UPGRADE_SHOP_FINISH, shop.shopId);
}

void ShopView::PauseTips(bool isPaused) {
  HOTFIX(isPaused);
  auto& board = Global::BlackBoard::Instance();
  board.CanShowTip = !isPaused;
  Post(SysDefine::MSG_UPDATE_ORDER);
  board.CanNoticeShowTip = !isPaused;
  Post(SysDefine::MSG_UPDATE_TIP_STATE);
}

void ShopView::Place(std::int32_t shopId, std::int32_t x) {
  HOTFIX(shopId, x);
  const auto* shop = SysDefine::dicShops.Find(shopId);
  if (!shop || !(*shop)->bg_map) return;  // nobody plays any more
  auto& map = (*shop)->bg_map->GetNode();
  map.SetWorldPosition({static_cast<float>(x), 0, map.WorldPosition().z});
}

}  // namespace Control
