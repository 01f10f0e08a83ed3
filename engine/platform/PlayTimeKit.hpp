#pragma once
#include <memory>
#include <string>

#include "engine/core/Delegate.hpp"

namespace Engine {

/// Legal limits on how long an account may play and how much it may pay, as some countries require. Its
/// callbacks come on the main thread.
class PlayTimeKit {
 public:
  static PlayTimeKit& Shared();
  /// Sets another implementation, for tests and phones.
  static void Use(std::unique_ptr<PlayTimeKit> kit);

  struct Settings {
    std::string game;
    bool limitsTime = true, limitsPayment = true;
    bool offersOtherAccount = false;
  };
  /// `onResult` is called with a code whenever something about the account changes.
  virtual void Init(const Settings& settings, Delegate<void(int code)> onResult) = 0;
  virtual void StartUp(const std::string& user) = 0;
  virtual void Logout() = 0;
  virtual void EnterGame() = 0;
  virtual void LeaveGame() = 0;
  /// The status is 1 if the account may pay that much; any other value is an error.
  virtual void CheckPayLimit(int amount, Delegate<void(int status)> onResult) = 0;
  virtual void SubmitPayResult(int amount, Delegate<void(bool success)> onResult) = 0;
  virtual ~PlayTimeKit() = default;
};

}  // namespace Engine
