#pragma once
#include <string>

#include "engine/scene/Component.hpp"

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

  /// Takes over the rows of the configuration that the game reads most. Once in a process.
  void CacheStaticData();
  void CacheSettings();
  void CacheItems();
  void GetUserSet();

  Engine::Lua* _luaEnv = nullptr;
};

}  // namespace Control
