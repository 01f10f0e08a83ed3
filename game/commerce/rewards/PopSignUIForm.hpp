#pragma once
#include <cstdint>
#include <memory>
#include <string>

#include "game/commerce/rewards/InfoSign.hpp"
#include "game/network/records/Commerce.hpp"
#include "game/ui/BaseUIForm.hpp"
#include "game/ui/RowList.hpp"

namespace View {

/// The daily sign-in: a present for each day on which the player signs. The server counts the days; whether
/// today is signed tells the time of the last one.
class PopSignUIForm : public UIFW::BaseUIForm {
 public:
  /// Whether the last signature, in the server's seconds, is today's.
  static bool IsToday(std::int32_t signTime);

 protected:
  void Wake() override;
  void Shown() override;
  void Opened() override;
  void Hidden() override;

 private:
  void OnMsgNewDay();
  void SendMsgSignInfo();
  void SendMsgSign();
  void OnMsgSignInfo(const std::string& message);
  void OnMsgSign(const std::string& message);
  void IniSignModule();
  void SignFunction();
  bool JudgeIsSigned();
  void ShowSigned(bool isSigned);

  std::shared_ptr<Network::S2C_SignInfo> signInfo;  // none until the server told
  bool _isSigned = false;
  bool _allowSign = true;  // no request is pending

  Bound<> signModule, contents{"Empty_DetailContents"};
  Bound<Engine::Button> btnSign{this, &PopSignUIForm::SendMsgSign, "Btn_Sign"};
  Bound<> imgSign{"Img_sign"}, imgSigned{"Img_signed"}, redDot;
  UIFW::RowList<InfoSign> _lisSignObj{signModule, contents};
};

}  // namespace View
