#include "game/account/LoadingUIForm.hpp"

#include <algorithm>

#include "engine/assets/Prefab.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/ui/Slider.hpp"

#include "game/boot/GameMain.hpp"
#include "game/boot/StateList.hpp"
#include "game/city/tutorial/GuideManager.hpp"
#include "game/foundation/AB_Define.hpp"
#include "game/foundation/AssetBundleMgr.hpp"
#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/Debugger.hpp"
#include "game/foundation/LuaHelper.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/PlayerKernalData.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/model/rows/IMap.hpp"
#include "game/model/rows/IRole_grow.hpp"
#include "game/model/rows/IStory.hpp"
#include "game/network/NetManager.hpp"
#include "game/network/Net_Define.hpp"
#include "game/network/Net_Helps.hpp"
#include "game/network/Replies.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Commerce.hpp"
#include "game/network/records/Partners.hpp"
#include "game/network/records/Player.hpp"
#include "game/network/records/Premises.hpp"
#include "game/network/records/Social.hpp"
#include "game/premises/shops/ShopInfoData.hpp"
#include "game/restaurant/npc/NPCManager.hpp"
#include "game/restaurant/sim/AI_Helper.hpp"
#include "game/restaurant/sim/DragZoom.hpp"
#include "game/restaurant/sim/ShopData.hpp"

namespace View {

using Global::SysDefine;
using Global::SysHelper;
using Model::PlayerKernalData;
using Network::Net_Define;
using Network::Net_Helps;
using Network::NetManager;
using Network::Requests;

namespace {

void PrepareLayout(const std::string& bundle, const std::string& name) {
  const auto layout = std::dynamic_pointer_cast<Engine::Prefab>(
      AssetBundleFW::AssetBundleMgr::GetInstance().LoadAssetObj(bundle, name, false, nullptr));
  if (layout) layout->Prepare();
}

}  // namespace

void LoadingUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp, Mask::Penetrate);
  _luaEnv = LuaFW::LuaHelper::GetInstance().GetLuaEnv();
  // When a link comes back, all this is asked again.
  whileAlive.HearAnswer<Network::C2S_UserSkillSort>(&Net_Helps::OnMsgCardSkillsLevel);
  whileAlive.Hear<Network::S2C_FriendsApplyList>({this, &LoadingUIForm::OnMsgFriendApplyList});
  whileAlive.Hear<Network::S2C_FriendChatList>({this, &LoadingUIForm::OnMsgGetFriendChatList});
  whileAlive.Hear<Network::S2C_RANDOM_SHOP_INFO>({this, &LoadingUIForm::OnMsgRandomShopInfoRequest});
}

void LoadingUIForm::Shown() {
  HOTFIX(this);
  whileShown.Hear(NetManager::msgEvent, {this, &LoadingUIForm::OnMsgEvent});
  whileShown.Hear(SysDefine::MSG_STORY_COMPLETED, {this, &LoadingUIForm::OnMsgStoryCompledted});
}

void LoadingUIForm::Start() {
  HOTFIX(this);
  InitEnviroment();
  if (!goCamera) return ReturnToLogin();
  PrepareHub();
  AddRequests();
  StartInit();
}

void LoadingUIForm::InitEnviroment() {
  HOTFIX(this);
  using namespace AssetBundleFW;
  auto& environment = Engine::Node::Create("_environment");
  SysDefine::_environment = environment;
  goCamera = AssetBundleMgr::GetInstance().LoadAssetObjAndInstance(AB_Define::AB_PREFABS_COMMON, "MainCamera",
                                                                   false, &BaseUIForm::LoadAssetReportErrors);
  if (goCamera) goCamera->SetParent(&environment);
}

void LoadingUIForm::PrepareHub() {
  HOTFIX();
  using AssetBundleFW::AB_Define;
  PrepareLayout("prefabs/main.ab", SysDefine::UI_PREFABS_MAIN_CITY_INFO);
  PrepareLayout(AB_Define::AB_PREFABS_COMMON, "BG_Map");
  PrepareLayout(AB_Define::AB_PRE_Q_ROLE_ANI, "Business");  // the others are on the same pages
}

void LoadingUIForm::PrepareRooms() {
  HOTFIX();
  auto& lua = *LuaFW::LuaHelper::GetInstance().GetLuaEnv();
  for (const auto& shop : PlayerKernalData::GetInstance().shopInfoList) {
    const auto growth = Control::AI_Helper::GrowthAt(lua, shop->level);
    const auto map = growth ? Model::Row<Model::IMap>(growth->map_id) : nullptr;
    if (map) PrepareLayout(AssetBundleFW::AB_Define::AB_PRE_MAP_PROP, map->background_prefab);
  }
}

// The steps.

void LoadingUIForm::AddRequests() {
  HOTFIX(this);
  for (const auto& line : Control::StateList::Loading()) AddRequest(line.ask, line.reply);
}

void LoadingUIForm::AddRequest(std::function<void()> send, std::int32_t reply) {
  HOTFIX(this, send, reply);
  requestList.push_back({std::move(send), reply});
}

void LoadingUIForm::StartInit() {
  HOTFIX(this);
  requestIndex = -1;
  NextStep();
  UpdateSlider(nullptr);
}

void LoadingUIForm::NextStep() {
  HOTFIX(this);
  requestList.at(static_cast<std::size_t>(++requestIndex)).send();
}

void LoadingUIForm::OnMsgEvent(std::int32_t id, const std::string& message) {
  HOTFIX(this, id, message);
  const auto step = static_cast<std::size_t>(requestIndex);
  if (step >= requestList.size()) return;  // not begun, or over
  if (id == Net_Define::ID_S2C_CONNECT_SUCC)
    return requestList[step].send();  // its reply was lost with the link
  if (id != requestList[step].reply || PlayerKernalData::GetInstance().isLogout) return;
  if (LacksEssentials(id, message)) {
    if (isAskedAgain) return ReturnToLogin();
    isAskedAgain = true;
    return requestList[step].send();
  }
  isAskedAgain = false;
  if (step + 1 < requestList.size()) {
    NextStep();
    return UpdateSlider(nullptr);
  }
  ++requestIndex;
  PrepareRooms();
  UpdateSlider([this] { StartRoutine(TryFinishLoading()); });
}

bool LoadingUIForm::LacksEssentials(std::int32_t id, const std::string& message) {
  HOTFIX_RETURN(bool, id, message);
  switch (id) {
    case Net_Define::ID_S2C_KERNAL_DATA:
      return Engine::FromJson<Network::S2C_KernalData>(message).Result != 1;
    case Net_Define::ID_S2C_SHOP_INFO:
      return Engine::FromJson<Network::S2C_ShopInfo>(message).Result != 1;
    case Net_Define::ID_S2C_USER_FURNITURE_INFO:
      return Engine::FromJson<Network::S2C_UserFurnitureInfo>(message).Result != 1;
    case Net_Define::ID_S2C_GET_GUIDE_INFO:  // else the player would be taught all over again
      return Engine::FromJson<Network::S2C_GET_GUIDE_INFO>(message).result != 1;
    default:
      return false;
  }
}

void LoadingUIForm::UpdateSlider(std::function<void()> then) {
  HOTFIX(this, then);
  const double last = static_cast<double>(requestList.size()) - 1;
  sliderTween.Kill();
  sliderTween = Engine::Tween(*slider).Slide(std::min(requestIndex / last, 1.0), 0.2f);
  if (then) sliderTween.OnDone(std::move(then));
}

// The end: the restaurants, and whoever lives on them.

Engine::Routine LoadingUIForm::TryFinishLoading() {
  HOTFIX_TASK(this);
  try {
    co_await FinishLoading();
  } catch (const std::exception& e) {
    Global::Debugger::LogError(e.what());
    ReturnToLogin();
  }
}

void LoadingUIForm::ReturnToLogin() {
  HOTFIX(this);
  SysHelper::RestartGame();
  SysHelper::Tips(SysHelper::GetLanguage()->language114);
}

Engine::Routine LoadingUIForm::FinishLoading() {
  HOTFIX_TASK(this);
  auto& player = PlayerKernalData::GetInstance();
  SysDefine::dragZoom = goCamera->Add<Control::DragZoom>();
  auto& shops = player.shopInfoList;
  if (shops.empty()) shops.push_back(std::make_shared<Model::ShopInfoData>(0, player.Level, 0));
  const auto drawn = SysDefine::random.Next(static_cast<std::int32_t>(shops.size()));
  player.randomShopIndex = shops[static_cast<std::size_t>(drawn)]->shopId;
  player.TotalScore = Engine::ToInt(SysHelper::TotalScore(*_luaEnv));
  player.comfortLevel = SysHelper::GetComfortLevel(player.totalOnlineTime);
  co_await BuildShops();
  Control::GuideManager::Instance().InitManager();
  StartSpawner();

  const auto& story = SysDefine::startStroy;
  if (!story || player.StoryMap.contains(story->id)) {
    EnterCity();
    co_return;
  }
  Global::BlackBoard::Instance().storyData = story;
  OpenUIForm(SysDefine::UI_PREFABS_STORY_UIFORM);
}

Engine::Routine LoadingUIForm::BuildShops() {
  HOTFIX_TASK(this);
  auto& player = PlayerKernalData::GetInstance();
  const auto shops = player.shopInfoList;
  for (const auto& shop : shops) {
    Control::AI_Helper::UpdateShop(*_luaEnv, shop->shopId, shop->level);
    SysHelper::UpdateMapDisplay(*_luaEnv, *SysDefine::dicShops.at(shop->shopId),
                                player.dicUserFurniture[shop->shopId], true);
    co_await Engine::NextFrame();
  }
}

void LoadingUIForm::StartSpawner() {
  HOTFIX(this);
  auto& root = SysDefine::gameMain->GetNode();
  if (const auto old = root.Get<Control::NPCManager>()) Engine::Node::Destroy(*old);
  root.Add<Control::NPCManager>().InitManager();
}

void LoadingUIForm::OnMsgStoryCompledted() {
  HOTFIX(this);
  EnterCity();
}

void LoadingUIForm::EnterCity() {
  HOTFIX(this);
  OpenUIForm(SysDefine::UI_PREFABS_MAIN_CITY_INFO);
  CloseUIForm();
}

// What only the loading asks for.

void LoadingUIForm::SendKernalData() {
  HOTFIX(this);
  Requests::Send(Network::C2S_KernalData{PlayerKernalData::GetInstance().Pid});
}

void LoadingUIForm::OnMsgKernalData(const std::string& message) {
  HOTFIX(message);
  auto& player = PlayerKernalData::GetInstance();
  if (player.LisCard.empty()) player.LisCard.resize(6);
  const auto reply = Engine::FromJson<Network::S2C_KernalData>(message);
  if (reply.Result != 1) {
    Global::Debugger::LogError("接收玩家核心数据失败！！！");
    return Network::TipFailure();
  }
  player.HeadImgID = reply.Portrait;
  player.PlayerName = reply.Name;
  player.Level = reply.Level;
  player.Exp = reply.Exp;
  player.Gold = reply.Gold;
  player.Diamonds = reply.Diamond;
  player.Popularity = reply.Popularity;
  player.CardExp = reply.CardExp;
  player.Combat = reply.Combat;
  UIFW::MessageCenter::SendMessage(SysDefine::MSG_MAIN_ITEM_REFRESH);
  UIFW::MessageCenter::SendMessage(SysDefine::MSG_UPDATE_USER_INFO);
}

void LoadingUIForm::SendGetFriendApplyList() {
  HOTFIX(this);
  Requests::Send(Network::C2S_FriendApplyList{PlayerKernalData::GetInstance().Pid, 0});
}

void LoadingUIForm::SendGetFriendApplyList2() {
  HOTFIX(this);
  Requests::Send(Network::C2S_FriendApplyList{PlayerKernalData::GetInstance().Pid, 1});
}

void LoadingUIForm::OnMsgFriendApplyList(const std::string& message) {
  HOTFIX(this, message);
  constexpr std::int32_t ofThisPlayer = 1;  // the others are for it
  auto& player = PlayerKernalData::GetInstance();
  const auto reply = Engine::FromJson<Network::S2C_FriendsApplyList>(message);
  if (reply.result != 1) return Network::TipFailure();
  if (reply.type != ofThisPlayer) {
    player.isNewFriendApply = !reply.applys.empty();
    return;
  }
  player.addFriendMap.clear();
  for (const auto& apply : reply.applys) player.addFriendMap[apply.pid] = true;
}

void LoadingUIForm::SendGetFriendChatList() {
  HOTFIX(this);
  Requests::Send(Network::C2S_FriendChatList{PlayerKernalData::GetInstance().Pid});
}

void LoadingUIForm::OnMsgGetFriendChatList(const std::string& message) {
  HOTFIX(this, message);
  const auto reply = Engine::FromJson<Network::S2C_FriendChatList>(message);
  if (reply.result != 1) return Network::TipFailure();
  if (!reply.multipleChat.empty()) PlayerKernalData::GetInstance().hasNewChat = true;
}

void LoadingUIForm::SendRandomShopInfoRequest() {
  HOTFIX(this);
  Requests::Send(Network::C2S_RANDOM_SHOP_INFO{PlayerKernalData::GetInstance().Pid});
}

void LoadingUIForm::OnMsgRandomShopInfoRequest(const std::string& message) {
  HOTFIX(this, message);
  const auto reply = Engine::FromJson<Network::S2C_RANDOM_SHOP_INFO>(message);
  if (reply.Result != 1) return;
  PlayerKernalData::GetInstance().LastRefreshRandomShopTime = reply.LastRefreshTime;
  PlayerKernalData::GetInstance().randomShopBuyCount = reply.BuyCount;
}

}  // namespace View
