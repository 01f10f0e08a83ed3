#pragma once
#include <memory>
#include <string>

#include "engine/core/Delegate.hpp"

namespace Engine {

/// The kit that a country's law asks for: how long and for how much an account may play. Its answers come on
/// the main thread.
class PlayTimeKit {
 public:
  static PlayTimeKit& Shared();
  /// Tests and phones put their own here.
  static void Use(std::unique_ptr<PlayTimeKit> kit);

  struct Settings {
    std::string game;
    bool limitsTime = true, limitsPayment = true;
    bool offersOtherAccount = false;
  };
  /// `onResult` gets a code whenever something about the account changes, asked for or not.
  virtual void Init(const Settings& settings, Delegate<void(int code)> onResult) = 0;
  virtual void StartUp(const std::string& user) = 0;
  virtual void Logout() = 0;
  virtual void EnterGame() = 0;
  virtual void LeaveGame() = 0;
  /// 1: the account may pay that much. An error is any other status.
  virtual void CheckPayLimit(int amount, Delegate<void(int status)> onResult) = 0;
  virtual void SubmitPayResult(int amount, Delegate<void(bool success)> onResult) = 0;
  virtual ~PlayTimeKit() = default;
};

}  // namespace Engine
