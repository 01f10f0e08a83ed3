#pragma once
#include "engine/core/Delegate.hpp"

#include "game/commerce/items/InfoItem.hpp"

namespace View {

/// A part of a fund's award, and what keeps it from being taken.
class InfoFundProp : public InfoItem {
 public:
  enum class Mark { Open, TooEarly, Taken, NotBought };
  void ShowMark(Mark mark);

 private:
  Bound<> mask{Optional}, tick_icon{Optional}, lock_icon{Optional};
};

}  // namespace View
