#include "game/social/mail/MailData.hpp"

#include "engine/reflect/Hotfix.hpp"

namespace Model {

void MailData::ChangeState(MailState newState) {
  HOTFIX(this, newState);
  state = newState;
}

}  // namespace Model
