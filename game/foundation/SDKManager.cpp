/*
 * Runs the play-time and payment checks through PlayTimeKit and reports their outcome as messages,
 * so callers listen for those instead of reading a return value. Init comes first and needs
 * netEnv, whose debug flag decides whether the play-time check is on. StartUpAntiAddiction then
 * starts a check for one user, and OnAntiAddictionResult receives its result and keeps it for
 * CheckAntiAddiction.
 */
#include "game/foundation/SDKManager.hpp"

#include "engine/platform/Platform.hpp"
#include "engine/platform/PlayTimeKit.hpp"
#include "engine/reflect/Hotfix.hpp"

#include "game/foundation/SysDefine.hpp"
#include "game/network/Net_Define.hpp"
#include "game/ui/MessageCenter.hpp"

namespace Control {

using Engine::PlayTimeKit;
using Global::SysDefine;
using UIFW::MessageCenter;

SDKManager& SDKManager::Instance() {
  HOTFIX_RETURN(SDKManager&);
  static SDKManager instance;
  return instance;
}

void SDKManager::Init() {
  HOTFIX(this);
  gameIdentifier = GAME_IDENTIFIER;
  isOnAntiAddiction = !Network::Net_Define::netEnv->isDebug;
  if (isOnAntiAddiction) AntiAddictionInit();
}

void SDKManager::AntiAddictionInit() {
  HOTFIX(this);
  isCheckAntiAddiction = false;
  PlayTimeKit::Shared().Init({gameIdentifier, useTimeLimit, usePaymentLimit, showSwitchAccount},
                             {this, &SDKManager::OnAntiAddictionResult});
}

std::int32_t SDKManager::GetNotchHeight() {
  HOTFIX_RETURN(std::int32_t, this);
  // A negative height means that the platform hasn't been asked yet.
  if (notchHeight < 0) notchHeight = Engine::Platform::Shared().NotchHeight();
  return notchHeight;
}

void SDKManager::OnAntiAddictionResult(std::int32_t code) {
  HOTFIX(this, code);
  constexpr std::int32_t passed = 500, mustLeave = 1000, mayEnter = 1095;
  // Whatever the code, the check is over and a new one may start. Codes not handled below send no
  // message.
  isCheckingAntiAdd = false;
  if (code == mustLeave) {
    isCheckAntiAddiction = false;
    AntiAddictionLeaveGame();
  } else if (code == passed || code == mayEnter) {
    isCheckAntiAddiction = true;
    // Both good codes approve the user, but only this one also enters the game, and does so before
    // listeners hear of the success.
    if (code == mayEnter) AntiAddictionEnterGame();
    MessageCenter::SendMessage(SysDefine::MSG_ANTIADDICTION_SUCC);
  }
}

void SDKManager::StartUpAntiAddiction(const std::string& userIdentifier) {
  HOTFIX(this, userIdentifier);
  // While a check is running, further calls are dropped, even for another user.
  if (isOnAntiAddiction && isCheckingAntiAdd) return;
  if (CheckAntiAddiction(userIdentifier))
    return MessageCenter::SendMessage(SysDefine::MSG_ANTIADDICTION_SUCC);
  // Raised before StartUp: if the result came within that call, raising it afterwards would leave
  // it up and block later checks.
  isCheckingAntiAdd = true;
  // The old approval goes before checkedUser changes, so it can't pass for the new user's.
  isCheckAntiAddiction = false;
  checkedUser = userIdentifier;
  PlayTimeKit::Shared().StartUp(userIdentifier);
}

bool SDKManager::CheckAntiAddiction(const std::string& userIdentifier) const {
  HOTFIX_RETURN(bool, this, userIdentifier);
  // An approval holds only for the user it was given to; with the check off, everyone passes.
  return !isOnAntiAddiction || (isCheckAntiAddiction && checkedUser == userIdentifier);
}

void SDKManager::LogoutAntiAddiction() {
  HOTFIX(this);
  if (isOnAntiAddiction) PlayTimeKit::Shared().Logout();
}

void SDKManager::AntiAddictionEnterGame() {
  HOTFIX(this);
  if (isOnAntiAddiction && useTimeLimit) PlayTimeKit::Shared().EnterGame();
}

void SDKManager::AntiAddictionLeaveGame() {
  HOTFIX(this);
  if (isOnAntiAddiction && useTimeLimit) PlayTimeKit::Shared().LeaveGame();
}

void SDKManager::CheckPayLimit(std::int32_t amount) {
  HOTFIX(this, amount);
  if (!usePaymentLimit) return MessageCenter::SendMessage(SysDefine::MSG_CHECK_PAY_LIMIT_SUCC);
  PlayTimeKit::Shared().CheckPayLimit(amount, [](int status) {
    // Any status other than 1 counts as a refusal.
    MessageCenter::SendMessage(status == 1 ? SysDefine::MSG_CHECK_PAY_LIMIT_SUCC
                                           : SysDefine::MSG_CHECK_PAY_LIMIT_FAIL);
  });
}

void SDKManager::SubmitPayResult(std::int32_t amount) {
  HOTFIX(this, amount);
  PlayTimeKit::Shared().SubmitPayResult(amount, [](bool success) {
    MessageCenter::SendMessage(success ? SysDefine::MSG_SUBMIT_PAY_SUCC : SysDefine::MSG_SUBMIT_PAY_FAIL);
  });
}

}  // namespace Control
