#include "game/social/friends/CatUserShopUIForm.hpp"

#include <algorithm>
#include <array>
#include <utility>

#include "engine/animation/Animator.hpp"
#include "engine/core/Format.hpp"
#include "engine/graphics/SpriteRenderer.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Scene.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/commerce/pay/PrivilegeHelper.hpp"
#include "game/foundation/AB_Define.hpp"
#include "game/foundation/AssetBundleMgr.hpp"
#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/Player.hpp"
#include "game/model/Setting.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/ICard.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/model/rows/IMap.hpp"
#include "game/model/rows/IRole_grow.hpp"
#include "game/network/Net_Helps.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Social.hpp"
#include "game/premises/shops/ShopView.hpp"
#include "game/restaurant/sim/AI_Helper.hpp"
#include "game/restaurant/sim/DragZoom.hpp"
#include "game/ui/UIHelps.hpp"

namespace View {

using AssetBundleFW::AB_Define;
using AssetBundleFW::AssetBundleMgr;
using Control::AI_Helper;
using Control::ShopView;
using Global::BlackBoard;
using Global::SysDefine;
using Global::SysHelper;

void CatUserShopUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp, Mask::Penetrate);
  for (Engine::Node* node : {&backBtn->GetNode(), &*info, &*likeRoot}) UIFW::UIHelps::MoveByNotch(*node);
}

void CatUserShopUIForm::Shown() {
  HOTFIX(this);
  whileShown.Hear(SysDefine::MSG_FINISH_PRAISE, {this, &CatUserShopUIForm::OnMsgFinishPraise});
  whileShown.Hear(SysDefine::MSG_GET_LIKE_INFO, [this](const auto&...) {
    if (userData) UpdateLikeUI();
  });
  // After a lost link the player's own restaurant may be built anew, in the middle.
  whileShown.Hear(SysDefine::MSG_UPGRADE_SHOP_FINISH, {this, &CatUserShopUIForm::PutOwnShopAside});
}

void CatUserShopUIForm::Opened() {
  HOTFIX(this);
  userData = std::exchange(BlackBoard::Instance().catUserData, nullptr);
  if (!userData) return CloseUIForm();  // nobody is visited
  BlackBoard::Instance().CanRayHit = false;
  SendMessage(SysDefine::MSG_HIDE_ALL_UI);
  ownCamSize = SysDefine::currCamSize;
  world.Open();
  PutOwnShopAside();
  UpdateUI();
}

void CatUserShopUIForm::Hidden() {
  HOTFIX(this);
  if (!world.IsOpen()) return;
  SysDefine::currCamSize = ownCamSize;
  world.Close();
  shop = {};
  BlackBoard::Instance().CanRayHit = true;
  ShopView::Place(SysDefine::currShopPid, 0);
  if (SysDefine::dragZoom) SysDefine::dragZoom->Visit(nullptr);
  SendMessage(SysDefine::MSG_SHOW_ALL_UI);
}

void CatUserShopUIForm::PutOwnShopAside() {
  HOTFIX(this);
  if (world.IsOpen()) ShopView::Place(SysDefine::currShopPid, -50);
}

// Drawing.

/// What another version of the game has sent may not fit into this one's rooms. The rest is shown all the
/// same.
void CatUserShopUIForm::UpdateUI() {
  HOTFIX(this);
  nameText->text = userData->name;
  comfortText->text = std::to_string(userData->comfort);
  UpdateLikeUI();
  const auto map = world.Add(AB_Define::AB_PREFABS_COMMON, "BG_Map");
  if (!map) return;
  Engine::Scene::Guard(*this, "show a restaurant", [&] { CreateMap(*map); });
  Engine::Scene::Guard(*this, "show who works there", [&] { CreateStaff(); });
}

void CatUserShopUIForm::CreateMap(Engine::Node& map) {
  HOTFIX(this, map);
  const auto sprite = [&](const char* name) {
    return UIFW::UIHelps::GetTheChildNodeComponentScripts<Engine::SpriteRenderer>(map, name);
  };
  const auto& growth = *userData->roleGrow;
  map.name = "shop:" + std::to_string(userData->shopId);
  shop = {.shopPid = userData->shopId,
          .level = growth.level,
          .map = Model::Row<Model::IMap>(growth.map_id),
          .role_Grow = userData->roleGrow,
          .bg_map = map.Get<Engine::SpriteRenderer>(),
          .bg_map_time_mask = sprite("BGMapTimeMask"),
          .bg_map_front = sprite("BGMapFront"),
          .mapFurnitureRoot = UIFW::UIHelps::FindTheChildNode(map, "MapFurnitureRoot"),
          .NPC_ParentNode = Engine::Node::Create("npcParentNode", &map),
          .targetObjTran = map};
  AI_Helper::DynamicCreateMapPos(
      Model::Config(), shop,
      std::dynamic_pointer_cast<Engine::Prefab>(AssetBundleMgr::GetInstance().LoadAssetObj(
          AB_Define::AB_PREFABS_COMMON, "MapPos.prefab", false, nullptr)));
  for (std::size_t i = 0; i < std::min(growth.furn_pos.size(), growth.furn_id.size()); ++i)
    shop.dicPosToFurnitureOrder[growth.furn_pos[i]] = growth.furn_id[i];
  SysHelper::SwichScenesMap(shop);
  if (SysDefine::dragZoom) SysDefine::dragZoom->Visit(map);
  if (const auto* places = userData->dicUserFurniture.Find(userData->shopId))
    SysHelper::UpdateMapDisplay(Model::Config(), shop, *places, false);
}

void CatUserShopUIForm::CreateStaff() {
  HOTFIX(this);
  const auto* staff = userData->staffMap.Find(userData->shopId);
  if (!staff) return;
  const auto& growth = *userData->roleGrow;
  for (const auto& [post, cards] : *staff) {
    const auto index = static_cast<std::size_t>(post);
    const auto& places = growth.person_pos.at(index);
    const auto& directions = growth.person_direct.at(index);
    for (std::size_t i = 0; i < std::min(cards.size(), places.size()); ++i)
      CreateFigure(cards[i], places[i], i < directions.size() ? directions[i] : 0);
  }
}

void CatUserShopUIForm::CreateFigure(std::int32_t card, const std::string& place, std::int32_t direction) {
  HOTFIX(this, card, place, direction);
  const auto row = Model::Row<Model::ICard>(card);
  const auto* marker = shop.dicMapPosObj.Find(place);
  if (!row || !marker) return;
  const auto figure = Control::WorldWindow::AddFigure(*shop.NPC_ParentNode, row->prefab);
  if (!figure) return;
  figure->SetWorldPosition((*marker)->WorldPosition());
  static constexpr std::array triggers{"tri_idle_4", "tri_idle_1", "tri_idle_2", "tri_idle_3"};
  const auto animator = figure->Get<Engine::Animator>();
  if (animator && direction >= 1 && direction <= 4)
    animator->SetTrigger(triggers[static_cast<std::size_t>(direction - 1)]);
}

// Likes.

void CatUserShopUIForm::UpdateLikeUI() {
  HOTFIX(this);
  const auto rate = std::int64_t{Model::ValueOf(SysDefine::likeAddMisc)} * userData->beLikeCount;
  likeRateText->text =
      Engine::Format(SysHelper::GetLanguage()->language1263, "+" + std::to_string(rate) + "%");
  const bool isOwn = userData->pid == Model::Player().Pid;
  const bool canLike = !isOwn && SysHelper::CheckLikeTarget(userData->pid, userData->beLikeCount);
  likeBtn->GetNode().SetActive(canLike);
  likedBtn->GetNode().SetActive(!isOwn && !canLike);
}

void CatUserShopUIForm::OnClickLike() {
  HOTFIX(this);
  if (Network::Requests::IsUnderWay<Network::C2S_Praise>()) return;
  if (SysHelper::CheckLikeTarget(userData->pid, userData->beLikeCount))
    Network::Net_Helps::SendPraise(userData->pid);
}

void CatUserShopUIForm::OnClickLiked() {
  HOTFIX(this);
  SysHelper::Tips(SysHelper::GetLanguage()->language4022);
}

void CatUserShopUIForm::OnMsgFinishPraise() {
  HOTFIX(this);
  if (!userData) return;
  ++userData->beLikeCount;
  UpdateLikeUI();
}

void CatUserShopUIForm::OnClickBackBtn() {
  HOTFIX(this);
  UIFW::UIHelps::GotoTargetUIForm(this, Control::PrivilegeHelper::FindFunction("main"));
}

}  // namespace View
