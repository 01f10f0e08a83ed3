#pragma once
#include <cstdint>
#include <string>

#include "engine/reflect/Property.hpp"

namespace Control {

/// The bridge to the phone's own services, and to the kit that limits how long an account plays.
class SDKManager {
 public:
  static Engine::Property<SDKManager&> Instance();

  void Init();
  void AntiAddictionInit();

  /// Height of the display's cut-out, in canvas units.
  std::int32_t GetNotchHeight();

  /// Asks whether the account may play. MSG_ANTIADDICTION_SUCC says yes, at once or later; nothing says no.
  void StartUpAntiAddiction(const std::string& userIdentifier);
  /// Whether this account may play now. The pass of one account doesn't count for another.
  bool CheckAntiAddiction(const std::string& userIdentifier) const;
  void LogoutAntiAddiction();
  void AntiAddictionEnterGame();
  void AntiAddictionLeaveGame();

  // Payments. Messages say how they went.
  void CheckPayLimit(std::int32_t amount);
  void SubmitPayResult(std::int32_t amount);

 private:
  void OnAntiAddictionResult(std::int32_t code);

  bool isOnAntiAddiction = true;  // off on a debug server
  std::string gameIdentifier;
  bool useTimeLimit = true;
  bool usePaymentLimit = true;
  bool showSwitchAccount = false;
  bool isCheckAntiAddiction = false;  // checkedUser has passed
  bool isCheckingAntiAdd = false;
  std::string checkedUser;
  std::int32_t notchHeight = -1;  // not asked yet
};

}  // namespace Control
