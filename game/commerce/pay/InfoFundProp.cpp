#include "game/commerce/pay/InfoFundProp.hpp"

#include "engine/reflect/Hotfix.hpp"

namespace View {

void InfoFundProp::ShowMark(Mark mark) {
  HOTFIX(this, mark);
  if (mask) mask->SetActive(mark == Mark::TooEarly);
  if (tick_icon) tick_icon->SetActive(mark == Mark::Taken);
  if (lock_icon) lock_icon->SetActive(mark == Mark::NotBought);
}

}  // namespace View
