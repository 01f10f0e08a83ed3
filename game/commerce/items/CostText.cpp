#include "game/commerce/items/CostText.hpp"

#include "engine/core/Format.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/text/Label.hpp"

#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/rows/ILanguage.hpp"

namespace View {

using Control::CostHelper;
using Global::SysHelper;
using Order = CostHelper::Order;

void CostText::Show(std::int32_t itemId, std::int64_t count, Order wanted, CostHelper::Ground place) {
  HOTFIX(this, itemId, count, wanted, place);
  item = itemId;
  needed = count;
  order = wanted;
  ground = place;
  owned = SysHelper::GetAppointPropNum(item);
  Write();
}

void CostText::Update() {
  HOTFIX(this);
  if (const auto now = SysHelper::GetAppointPropNum(item); now != owned) {
    owned = now;
    Write();
  }
}

void CostText::Write() {
  HOTFIX(this);
  const auto number = [](std::int64_t amount) {
    return SysHelper::NumericalConversion(amount, Global::SysDefine::strUnits);
  };
  const auto label = GetNode().Get<Engine::Label>();
  label->text = order == Order::OwnedFirst    ? number(owned) + "/" + number(needed)
                : order == Order::NeededFirst ? number(needed) + "/" + number(owned)
                : order == Order::InWords
                    ? Engine::Format(SysHelper::GetLanguage()->language1711, needed, owned)
                    : number(needed);
  label->color = CostHelper::GetColor(order == Order::Paid ? needed : owned, needed, ground);
}

}  // namespace View
