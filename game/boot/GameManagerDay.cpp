/*
 * Watches for the turn of the server's day while a player is logged in. A loop looks once a
 * second; when the day has turned, it resets the day's count, asks the server for the daily state
 * and tells the rest of the game.
 */
#include "engine/reflect/Hotfix.hpp"

#include "game/boot/GameManager.hpp"
#include "game/boot/StateList.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/model/Player.hpp"
#include "game/network/NetManager.hpp"
#include "game/network/Replies.hpp"
#include "game/ui/UIHelps.hpp"

namespace Control {

using Global::SysDefine;
using Model::Player;
using UIFW::UIHelps;

Engine::Routine GameManager::WatchDay() {
  HOTFIX_TASK(this);
  for (;;) {
    co_await Engine::RealSeconds(1);
    TurnDay();
  }
}

void GameManager::TurnDay() {
  HOTFIX(this);
  if (Player().Pid == 0) return;
  constexpr std::int32_t late = 2;  // the server's clock may have fallen behind since the login
  const auto now = Player().Timestamp() - late;
  if (nextDay == 0) nextDay = UIHelps::NextDay(now);
  const bool canAsk =
      UIHelps::CheckOpenUIForm(SysDefine::UI_PREFABS_MAIN_CITY_INFO) && Network::NetManager::CheckSendMsg();
  // The mark only moves on once the requests can go out, so a turn missed in a restaurant or
  // offline is caught up later.
  if (now < nextDay || !canAsk) return;
  nextDay = UIHelps::NextDay(now);
  Player().expCountText = 0;
  StateList::AskForDay();
  Network::Post(SysDefine::MSG_NEW_DAY);
}

}  // namespace Control
