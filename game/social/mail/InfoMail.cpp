#include "game/social/mail/InfoMail.hpp"

#include "engine/core/Format.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/foundation/SysHelper.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/model/rows/IMail.hpp"

namespace View {

using Model::MailState;

void InfoMail::Load(std::shared_ptr<Model::MailData> record) {
  HOTFIX(this, record);
  InfoBase::Load(std::move(record));
  const Model::IMail& mail = *data->data;
  mailFromText->text = mail.from;
  mailTitleText->text = mail.title;
  mailSendDateText->text = data->sendDate;

  constexpr std::int32_t day = 86400;
  const bool isUrgent = data->expiredTime < day;
  const auto texts = Global::SysHelper::GetLanguage();
  mailExpiredTimeText->text = isUrgent
                                  ? UIFW::UIHelps::TimeFormatConvert(data->expiredTime, texts->language2606)
                                  : Engine::Format(texts->language2607, data->expiredTime / day);
  mailExpiredTimeText->color =
      isUrgent ? Engine::Color{0.76f, 0.22f, 0.15f} : Engine::Color{0.35f, 0.22f, 0.15f};
  UpdateMailInfoState();

  const auto gift = data->HasItems() ? Model::Row<Model::IItem>(mail.items[0][0]) : nullptr;
  infoItem->GetNode().SetActive(gift != nullptr);
  if (gift) infoItem->Load(std::make_shared<Model::ItemData>(Model::ItemData{gift, mail.items[0][1]}));
}

void InfoMail::UpdateMailInfoState() {
  HOTFIX(this);
  const bool hasItems = data->HasItems();
  const auto state = data->state;
  unread->SetActive(state == MailState::UnRead && !hasItems);
  read->SetActive(state == MailState::Read && !hasItems);
  received->SetActive(state == MailState::Received);
  if (state < MailState::UnRead || state > MailState::Received) return;
  redDot->SetActive(state == MailState::UnRead || (state == MailState::Read && hasItems));
}

void InfoMail::OnClick() {
  HOTFIX(this);
  if (onTap) onTap(data);
}

}  // namespace View
