/*
 * Starts the game at the login form and takes it back there after a logout. InitGame puts a fresh
 * GameManager on the main node, and RestartGame first tears down the running session and then
 * calls it. Both work on state that the whole game shares through SysDefine, so they belong at
 * moments when no other code relies on it.
 */
#include "engine/reflect/Hotfix.hpp"

#include "game/boot/GameMain.hpp"
#include "game/boot/GameManager.hpp"
#include "game/city/tutorial/GuideManager.hpp"
#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/SDKManager.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/PlayerKernalData.hpp"
#include "game/network/NetManager.hpp"
#include "game/restaurant/npc/NPCManager.hpp"
#include "game/restaurant/sim/AI_Helper.hpp"
#include "game/restaurant/sim/ShopData.hpp"
#include "game/ui/MessageCenter.hpp"
#include "game/ui/UIManager.hpp"
#include "game/ui/UI_Define.hpp"

namespace Global {
namespace {

template <class T>
void Remove(Engine::Node& node) {
  // A node without this component is left as it is, so the first start can take the same path as a
  // restart.
  if (const auto component = node.Get<T>()) Engine::Node::Destroy(*component);
}

}  // namespace

void SysHelper::InitGame() {
  HOTFIX();
  auto& root = SysDefine::gameMain->GetNode();
  // The old manager goes first, so a restart never adds a second one beside it.
  Remove<Control::GameManager>(root);
  root.Add<Control::GameManager>();
  UIFW::UIManager::GetInstance().ShowUIForm_(SysDefine::UI_PRE_LOGIN_UIFORM);
}

/// The order matters: the restaurants hear that they end, then everything that listens goes, and only then
/// does what belongs to the next login begin to listen.
void SysHelper::RestartGame() {
  HOTFIX();
  using UIFW::MessageCenter;
  MessageCenter::SendMessage(SysDefine::MSG_REMOVE_TIME_EFFECT);
  MessageCenter::SendMessage(SysDefine::MSG_CLEAR_GOLD);
  for (const auto& [shopId, shop] : SysDefine::dicShops) Control::AI_Helper::QueueNumberHide(shopId, true);
  if (SysDefine::_environment) SysDefine::_environment->Destroy();
  Remove<Control::NPCManager>(SysDefine::gameMain->GetNode());

  UIFW::UIManager::GetInstance().ResetManager();
  UIFW::UI_Define::lisOpenedUIForm.clear();
  Network::NetManager::ClearAllMsgListener();
  MessageCenter::ClearAllMsgListener();

  Model::PlayerKernalData::ResetPlayerData();
  Control::GuideManager::ResetData();
  BlackBoard::ResetData();
  // InitGame() reads SysDefine::gameMain right after this, so the reset must leave that pointer
  // set.
  SysDefine::ResetData();
  InitGame();
  Control::SDKManager::Instance().LogoutAntiAddiction();
}

}  // namespace Global
