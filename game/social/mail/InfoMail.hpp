#pragma once
#include "game/commerce/items/InfoItem.hpp"
#include "game/social/mail/MailData.hpp"
#include "game/ui/InfoBase.hpp"

namespace Engine {
class Button;
class Label;
}  // namespace Engine

namespace View {

/// A letter in the mailbox's list.
class InfoMail : public UIFW::InfoBase<Model::MailData> {
 public:
  void Load(std::shared_ptr<Model::MailData> record) override;
  /// Shows the record's state anew.
  void UpdateMailInfoState();

  /// What a tap on the letter does.
  Engine::Delegate<void(const std::shared_ptr<Model::MailData>&)> onTap;

 private:
  void OnClick();

  Bound<Engine::Button> tap{this, &InfoMail::OnClick};
  Bound<Engine::Label> mailFromText, mailTitleText, mailSendDateText, mailExpiredTimeText;
  Bound<InfoItem> infoItem;
  Bound<> unread, read, received, redDot;
};

}  // namespace View
