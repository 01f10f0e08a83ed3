#include "game/commerce/rewards/PopSignUIForm.hpp"

#include "engine/ui/Button.hpp"

#include "game/foundation/DateTime.hpp"
#include "game/foundation/Debugger.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/Player.hpp"
#include "game/model/Tables.hpp"
#include "game/network/Replies.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Commerce.hpp"

namespace View {

using Global::SysDefine;
using Model::Player;
using Network::Requests;
using UIFW::UIHelps;

void PopSignUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp, Mask::Translucence, Mode::ReverseChange);
  whileAlive.Hear<Network::S2C_SignInfo>({this, &PopSignUIForm::OnMsgSignInfo});
  whileAlive.Hear<Network::S2C_Sign>({this, &PopSignUIForm::OnMsgSign});
  btnSign->GetNode().SetActive(false);
}

void PopSignUIForm::Shown() {
  HOTFIX(this);
  whileShown.Hear(SysDefine::MSG_NEW_DAY, {this, &PopSignUIForm::OnMsgNewDay});
}

/// On another date there is something to sign again, and a full calendar begins anew.
void PopSignUIForm::Opened() {
  HOTFIX(this);
  if (imgSigned->IsActiveSelf() && !(signInfo && IsToday(signInfo->SignTime))) {
    _lisSignObj.Clear();
    btnSign->GetNode().SetActive(false);
  }
  SendMsgSignInfo();
}

/// The calendar may begin anew, too.
void PopSignUIForm::OnMsgNewDay() {
  HOTFIX(this);
  Hidden();
  SendMsgSignInfo();
}

void PopSignUIForm::Hidden() {
  HOTFIX(this);
  _isSigned = false;
  _allowSign = true;
  _lisSignObj.LeavePicture();
}

void PopSignUIForm::SendMsgSignInfo() {
  HOTFIX(this);
  Requests::Send(Network::C2S_SignInfo{Player().Pid});
}

void PopSignUIForm::SendMsgSign() {
  HOTFIX(this);
  if (!_allowSign || !signInfo || !imgSign->IsActiveSelf()) return;
  _allowSign = !Requests::SendOnce(Network::C2S_Sign{Player().Pid});
}

void PopSignUIForm::OnMsgSignInfo(const std::string& message) {
  HOTFIX(this, message);
  if (!IsShown()) return;
  auto reply = Network::Read<Network::S2C_SignInfo>(message);
  if (!reply) return;
  signInfo = std::move(reply);
  _allowSign = true;
  if (_lisSignObj.rows.empty()) IniSignModule();
}

void PopSignUIForm::IniSignModule() {
  HOTFIX(this);
  for (const auto& sign : Model::Rows<Model::ISign>()) {
    const auto day = static_cast<std::int32_t>(_lisSignObj.rows.size());
    auto& cell = _lisSignObj.Add();
    cell.Load(sign);
    cell.signedMask->SetActive(day < signInfo->SignedDays);
  }
  SignFunction();
}

void PopSignUIForm::SignFunction() {
  HOTFIX(this);
  ShowSigned(JudgeIsSigned());
}

bool PopSignUIForm::JudgeIsSigned() {
  HOTFIX_RETURN(bool, this);
  return _isSigned = _isSigned || IsToday(signInfo->SignTime);
}

bool PopSignUIForm::IsToday(std::int32_t signTime) {
  HOTFIX_RETURN(bool, signTime);
  const auto last = UIHelps::ConvertTimeStampToDateTime(signTime);
  const auto now = UIHelps::ConvertTimeStampToDateTime(Player().Timestamp());
  return last.year == now.year && last.month == now.month && last.day == now.day;
}

void PopSignUIForm::ShowSigned(bool isSigned) {
  HOTFIX(this, isSigned);
  btnSign->GetNode().SetActive(true);
  imgSign->SetActive(!isSigned);
  imgSigned->SetActive(isSigned);
  redDot->SetActive(!isSigned);
}

void PopSignUIForm::OnMsgSign(const std::string& message) {
  HOTFIX(this, message);
  const auto reply = Network::Read<Network::S2C_Sign>(message);
  if (!Network::Succeeded(reply)) Global::Debugger::Log(reply ? reply->Msg : "");
  if (!Network::Succeeded(reply) || !signInfo) return SendMsgSignInfo();  // its reply allows the next try
  // The form may have been closed meanwhile; the present is the player's all the same.
  const auto day = signInfo->SignedDays;
  if (day < static_cast<std::int32_t>(_lisSignObj.rows.size()))
    _lisSignObj.rows[day]->signedMask->SetActive(true);
  _isSigned = IsShown();
  ShowSigned(true);
  if (const auto sign = Model::Row<Model::ISign>(day + 1); sign && sign->reward.size() > 1) {
    UIHelps::GoToGetRewardUIForm(Model::IdMap<std::int64_t>{{sign->reward[0], sign->reward[1]}});
    Global::SysHelper::SetAppointPropNum({sign->reward});  // but for coins, whose totals the server sends
  }
  SendMsgSignInfo();
  Requests::Send(Network::C2S_DAILY_TASK_INFO{Player().Pid});  // it is one of them
}

}  // namespace View
