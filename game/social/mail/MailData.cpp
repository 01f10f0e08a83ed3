#include "game/social/mail/MailData.hpp"

#include "engine/reflect/Hotfix.hpp"

#include "game/model/rows/IMail.hpp"

namespace Model {

void MailData::ChangeState(MailState newState) {
  HOTFIX(this, newState);
  state = newState;
}

bool MailData::HasItems() const {
  HOTFIX_RETURN(bool, this);
  return !data->items.empty() && data->items[0].size() > 1;
}

}  // namespace Model
