#pragma once
#include <string>
#include <vector>

#include "engine/scene/Component.hpp"

#include "game/model/IdMap.hpp"
#include "game/ui/Listeners.hpp"

namespace Engine {
class Lua;
}

namespace Control {

/// There for one login: has the server's messages handled, and ends the login when the link is lost or
/// somebody else takes over the account.
class GameManager : public Engine::Component {
 protected:
  void Wake() override;

 private:
  static void AddMsgListeners();
  void OnMsgConnectFail();
  void OnMsgRemoteLogin(const std::string& message);

  // The server may have done more than the game has heard of when the link was lost: GameManagerCatchUp.cpp.
  void OnMsgConnectSucc();
  static void ReturnToHub();
  /// Asks for everything anew, and for the time in the game, which isn't on the list: with that reply all is
  /// there. (Replies of one kind that wait together are handled together, so the last must be the only one.)
  void CatchUp();
  void OnMsgCaughtUp();
  /// What a request has brought whose reply was lost.
  void ShowWhatCame();
  Engine::Routine ShowInHub(std::vector<std::vector<std::int64_t>> rewards);
  /// How many the player has of each thing, in one list for each source. Not counted is what restaurants
  /// bring without the player: dishes, and gold as long as the server hasn't confirmed what they earned.
  static std::vector<Model::IdMap<std::int64_t>> Belongings();
  /// Restaurants that the server knows otherwise than they stand there.
  void RebuildShops();
  static std::vector<std::int32_t> PiecesIn(std::int32_t shopId);

  /// Every second. At five in the morning the server counts anew: what hangs on the day is asked for again,
  /// and open forms hear of it.
  void TurnDay();
  Engine::Routine WatchDay();

  /// Takes over the rows of the configuration that the game reads most. Once in a process.
  void CacheStaticData();
  void CacheSettings();
  void CacheItems();
  void GetUserSet();

  UIFW::Listeners ownAnswers;
  Engine::Lua* _luaEnv = nullptr;
  bool isCatchingUp = false;
  bool isInterrupted = false;  // the player was taken back to the hub
  std::int32_t levelBefore = 0;
  std::int32_t nextDay = 0;  // when it begins, by the server's clock; 0 before the login
  Model::IdMap<std::vector<std::int32_t>> piecesBefore;  // by shop
  std::vector<Model::IdMap<std::int64_t>> ownedBefore;
};

}  // namespace Control
