#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "game/social/mail/InfoMail.hpp"
#include "game/ui/BaseUIForm.hpp"
#include "game/ui/RowList.hpp"

namespace View {

/// The mailbox: all letters, the one that is being read, and what they bring. The hub asks for the list too,
/// and its replies are shown as well.
class MailUIForm : public UIFW::BaseUIForm {
 public:
  using MailData = Model::MailData;

  void SendGetMailList();
  void SendReadMail();
  void SendReceiveMail(const std::vector<std::int32_t>& mids);
  void SendDeleteMail(const std::vector<std::int32_t>& mids);

 protected:
  void Wake() override;
  void Opened() override;

 private:
  void InitStart();

  // Drawing.
  void UpdateUI();
  void UpdateMailDetailUI(const std::shared_ptr<MailData>& mail);
  void CreateMailItem(std::int64_t itemId, std::int64_t count);
  void UpdateOneKeyReceiveRedDot();
  void ChangeMailState(std::int32_t mid, Model::MailState state);
  /// -1 when no letter has that id.
  int FindMailIndex(std::int32_t mid) const;

  // Taps.
  void OnClickMail(const std::shared_ptr<MailData>& mail);
  void OnClickDelete();
  void OnClickReceive();
  void OnClickReceived();
  void OnClickOneKeyDelete();
  void OnClickOneKeyReceive();
  void TellNothing(const std::string& text);
  void HideDetail();

  // Replies.
  void OnMsgGetMailList(const std::string& message);
  void OnMsgReadMail(const std::string& message);
  void OnMsgReceiveMail(const std::string& message);
  void OnMsgDeleteMail(const std::string& message);
  void MsgErrorHandle();

  std::vector<std::shared_ptr<MailData>> mailDataList;     // as the server sent it
  std::shared_ptr<MailData> currentMailData;               // the one tapped last
  Model::IdMap<std::shared_ptr<Model::IMail>> askedMails;  // for their presents; the list may be new by then
  bool isInit = false;

  Bound<> mailModule, mailRoot, emptyMailPanel, oneKeyReceiveRedDot;
  Bound<Engine::Button> mailOneKeyDelete{this, &MailUIForm::OnClickOneKeyDelete};
  Bound<Engine::Button> mailOneKeyReceive{this, &MailUIForm::OnClickOneKeyReceive};
  Bound<> mailInfoDetailPanel, itemModule, mailInfoDetailItemRoot, mailInfoDetailReceiveBtnRoot;
  Bound<Engine::Label> mailInfoDetailFrom, mailInfoDetailContent;
  Bound<Engine::Button> mailInfoDetailDeleteBtn{this, &MailUIForm::OnClickDelete};
  Bound<Engine::Button> mailInfoDetailReceiveBtn{this, &MailUIForm::OnClickReceive};
  Bound<Engine::Button> mailInfoDetailReceivedBtn{this, &MailUIForm::OnClickReceived};
  Bound<Engine::Button> mailInfoDetailExitBtn{this, &MailUIForm::HideDetail};
  UIFW::RowList<InfoMail> mailInfoList{mailModule, mailRoot};  // row i shows letter i
  UIFW::RowList<InfoItem> mailItemList{itemModule, mailInfoDetailItemRoot};
};

}  // namespace View
