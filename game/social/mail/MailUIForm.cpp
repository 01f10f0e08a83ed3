#include "game/social/mail/MailUIForm.hpp"

#include <algorithm>

#include "engine/core/Format.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/commerce/popups/RewardHelper.hpp"
#include "game/foundation/Debugger.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/Player.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/model/rows/IMail.hpp"
#include "game/network/Replies.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Social.hpp"

namespace View {

using Global::SysHelper;
using Model::MailState;
using Model::Player;
using Network::Requests;

void MailUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp, Mask::Translucence);
  whileAlive.Hear<Network::S2C_GET_MAIL_LIST>({this, &MailUIForm::OnMsgGetMailList});
  whileAlive.Hear<Network::S2C_DELETE_MAIL>({this, &MailUIForm::OnMsgDeleteMail});
  whileAlive.Hear<Network::S2C_RECEIVE_MAIL>({this, &MailUIForm::OnMsgReceiveMail});
  whileAlive.Hear<Network::S2C_READ_MAIL>({this, &MailUIForm::OnMsgReadMail});
}

void MailUIForm::Opened() {
  HOTFIX(this);
  HideDetail();
  InitStart();
}

void MailUIForm::InitStart() {
  HOTFIX(this);
  isInit = true;
  SendGetMailList();
}

void MailUIForm::SendGetMailList() {
  HOTFIX(this);
  Requests::Send(Network::C2S_GET_MAIL_LIST{Player().Pid});
}

void MailUIForm::SendReadMail() {
  HOTFIX(this);
  Requests::SendOnce(Network::C2S_READ_MAIL{Player().Pid, currentMailData->mid});
}

void MailUIForm::SendReceiveMail(const std::vector<std::int32_t>& mids) {
  HOTFIX(this, mids);
  if (!Requests::SendOnce(Network::C2S_RECEIVE_MAIL{Player().Pid, mids})) return;
  for (const auto mid : mids)
    if (const int index = FindMailIndex(mid); index >= 0) askedMails[mid] = mailDataList[index]->data;
}

void MailUIForm::SendDeleteMail(const std::vector<std::int32_t>& mids) {
  HOTFIX(this, mids);
  Requests::SendOnce(Network::C2S_DELETE_MAIL{Player().Pid, mids});
}

// Drawing.

void MailUIForm::UpdateUI() {
  HOTFIX(this);
  mailInfoList.Clear();
  for (const auto& mail : mailDataList) {
    auto& row = mailInfoList.Add();
    row.onTap = {this, &MailUIForm::OnClickMail};
    row.Load(mail);
  }
  emptyMailPanel->SetActive(mailDataList.empty());
}

void MailUIForm::UpdateMailDetailUI(const std::shared_ptr<MailData>& mail) {
  HOTFIX(this, mail);
  mailInfoDetailPanel->SetActive(true);
  const Model::IMail& row = *mail->data;
  mailInfoDetailFrom->text = "from：" + row.from;
  const std::vector<Engine::FormatValue> values(mail->contentParam.begin(), mail->contentParam.end());
  mailInfoDetailContent->text = Engine::Format(row.content, values);

  mailItemList.Clear();
  for (const auto& gift : row.items)
    if (gift.size() > 1) CreateMailItem(gift[0], gift[1]);
  mailInfoDetailReceiveBtn->GetNode().SetActive(mail->HasItems() && mail->state == MailState::Read);
  mailInfoDetailReceivedBtn->GetNode().SetActive(mail->HasItems() && mail->state != MailState::Read);
  mailInfoDetailReceiveBtnRoot->SetActive(mail->HasItems());
}

void MailUIForm::CreateMailItem(std::int64_t itemId, std::int64_t count) {
  HOTFIX(this, itemId, count);
  const auto item = Model::Row<Model::IItem>(static_cast<std::int32_t>(itemId));
  if (!item || item->isShow < 1) return;
  mailItemList.Add().Load(std::make_shared<Model::ItemData>(Model::ItemData{item, count}));
}

void MailUIForm::UpdateOneKeyReceiveRedDot() {
  HOTFIX(this);
  oneKeyReceiveRedDot->SetActive(std::ranges::any_of(
      mailDataList, [](const auto& mail) { return mail->state != MailState::Received && mail->HasItems(); }));
}

void MailUIForm::ChangeMailState(std::int32_t mid, MailState state) {
  HOTFIX(this, mid, state);
  const int index = FindMailIndex(mid);
  if (index < 0) return;
  mailDataList[index]->ChangeState(state);
  mailInfoList.rows[index]->UpdateMailInfoState();
}

int MailUIForm::FindMailIndex(std::int32_t mid) const {
  HOTFIX_RETURN(int, this, mid);
  const auto found = std::ranges::find(mailDataList, mid, &MailData::mid);
  return found == mailDataList.end() ? -1 : static_cast<int>(found - mailDataList.begin());
}

// Taps.

void MailUIForm::OnClickMail(const std::shared_ptr<MailData>& mail) {
  HOTFIX(this, mail);
  currentMailData = mail;
  if (mail->state == MailState::UnRead) return SendReadMail();  // it opens with the reply
  UpdateMailDetailUI(mail);
}

void MailUIForm::OnClickDelete() {
  HOTFIX(this);
  if (currentMailData->HasItems() && currentMailData->state != MailState::Received)
    return SysHelper::Tips(SysHelper::GetLanguage()->language2604);
  SendDeleteMail({currentMailData->mid});
}

void MailUIForm::OnClickReceive() {
  HOTFIX(this);
  if (currentMailData->state == MailState::Received) return OnClickReceived();
  SendReceiveMail({currentMailData->mid});
}

void MailUIForm::OnClickReceived() {
  HOTFIX(this);
  SysHelper::Tips(SysHelper::GetLanguage()->language2605);
}

void MailUIForm::OnClickOneKeyDelete() {
  HOTFIX(this);
  std::vector<std::int32_t> mids;
  for (const auto& mail : mailDataList)
    if (mail->state == MailState::Received || (mail->state == MailState::Read && !mail->HasItems()))
      mids.push_back(mail->mid);
  if (mids.empty()) return TellNothing(SysHelper::GetLanguage()->language2602);
  SendDeleteMail(mids);
}

void MailUIForm::OnClickOneKeyReceive() {
  HOTFIX(this);
  std::vector<std::int32_t> mids;
  for (const auto& mail : mailDataList)
    if (mail->state != MailState::Received && mail->HasItems()) mids.push_back(mail->mid);
  if (mids.empty()) return TellNothing(SysHelper::GetLanguage()->language2603);
  SendReceiveMail(mids);
}

/// Once a list has come.
void MailUIForm::TellNothing(const std::string& text) {
  HOTFIX(this, text);
  if (!mailDataList.empty() || emptyMailPanel->IsActiveSelf())
    Network::TipNothing<Network::C2S_GET_MAIL_LIST>(text);
}

void MailUIForm::HideDetail() {
  HOTFIX(this);
  mailInfoDetailPanel->SetActive(false);
}

// Replies.

void MailUIForm::OnMsgGetMailList(const std::string& message) {
  HOTFIX(this, message);
  if (!isInit) return;
  const auto reply = Network::ReadOrTip<Network::S2C_GET_MAIL_LIST>(message);
  if (!reply) return;
  mailDataList.clear();
  for (const auto& mail : reply->MailDataList) {
    const auto row = Model::Row<Model::IMail>(mail.Id);
    if (!row) {
      Global::Debugger::LogWarning("there is no mail " + std::to_string(mail.Id));
      continue;
    }
    mailDataList.push_back(
        std::make_shared<MailData>(MailData{row,
                                            mail.Mid,
                                            static_cast<MailState>(mail.State),
                                            {mail.ContentParam.begin(), mail.ContentParam.end()},
                                            mail.SendDate,
                                            mail.ExpiredTime}));
  }
  UpdateUI();
  UpdateOneKeyReceiveRedDot();
  if (currentMailData && FindMailIndex(currentMailData->mid) < 0) HideDetail();  // its time is over
}

void MailUIForm::OnMsgReadMail(const std::string& message) {
  HOTFIX(this, message);
  if (!Network::Succeeded(Network::Read<Network::S2C_READ_MAIL>(message))) return MsgErrorHandle();
  const auto request = Requests::Answered<Network::C2S_READ_MAIL>();
  const int index = request ? FindMailIndex(request->Mid) : -1;
  if (index >= 0 && mailDataList[index]->state == MailState::UnRead) {
    ChangeMailState(request->Mid, MailState::Read);
    SendGetMailList();
  }
  // Meanwhile another letter may have been tapped, or the list have come anew.
  if (index >= 0 && currentMailData && currentMailData->mid == request->Mid)
    UpdateMailDetailUI(currentMailData = mailDataList[index]);
}

void MailUIForm::OnMsgReceiveMail(const std::string& message) {
  HOTFIX(this, message);
  const auto reply = Network::Read<Network::S2C_RECEIVE_MAIL>(message);
  if (!Network::Succeeded(reply)) return MsgErrorHandle();
  Control::RewardHelper::Rewards rewards;
  for (const auto mid : reply->ReceiveMails) {
    ChangeMailState(mid, MailState::Received);
    const auto* letter = askedMails.Find(mid);
    if (letter) rewards.insert(rewards.end(), (*letter)->items.begin(), (*letter)->items.end());
    askedMails.erase(mid);
  }
  UpdateOneKeyReceiveRedDot();
  if (mailInfoDetailPanel->IsActiveSelf() && currentMailData) {
    const int index = FindMailIndex(currentMailData->mid);
    if (index >= 0) UpdateMailDetailUI(currentMailData = mailDataList[index]);
  }
  if (!rewards.empty()) Control::RewardHelper::Grant(rewards);
  SendGetMailList();
}

void MailUIForm::OnMsgDeleteMail(const std::string& message) {
  HOTFIX(this, message);
  const auto reply = Network::Read<Network::S2C_DELETE_MAIL>(message);
  if (!Network::Succeeded(reply)) return MsgErrorHandle();
  for (const auto mid : reply->DeleteMails)
    if (const int index = FindMailIndex(mid); index >= 0) mailDataList.erase(mailDataList.begin() + index);
  UpdateUI();
  HideDetail();
}

void MailUIForm::MsgErrorHandle() {
  HOTFIX(this);
  HideDetail();
  InitStart();
}

}  // namespace View
