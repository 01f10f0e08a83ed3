#include "game/kitchen/fair/FairProfit.hpp"

#include "engine/reflect/Hotfix.hpp"
#include "engine/script/Lua.hpp"

#include "game/foundation/SysDefine.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IFair.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/network/ListText.hpp"
#include "game/network/Replies.hpp"

namespace View {

using Global::SysDefine;

FairProfit FairProfit::Read(const std::string& text) {
  HOTFIX_RETURN(FairProfit, text);
  const auto parts = Network::ReadList<std::int64_t>(text);
  return parts.size() < 2 ? FairProfit{} : FairProfit{static_cast<std::int32_t>(parts[0]), parts[1]};
}

FairProfit FairProfit::At(std::size_t index) {
  HOTFIX_RETURN(FairProfit, index);
  const auto& all = SysDefine::lisExhibitionResult;
  return index < all.size() ? Read(all[index]) : FairProfit{};
}

void FairProfit::ShowGain() const {
  HOTFIX(this);
  if (const auto row = Model::Row<Model::IItem>(item)) Global::SysHelper::GainItemTip(row, count);
}

std::string FairProfit::AwardIcon(std::size_t index) {
  HOTFIX_RETURN(std::string, index);
  const auto& fair = SysDefine::currFair;
  if (!fair || index >= fair->award_1.size()) return "";
  return FairProfit{fair->award_1[index].at(0), 0}.Icon();
}

std::string FairProfit::Icon() const {
  HOTFIX_RETURN(std::string, this);
  const auto row = Model::Row<Model::IItem>(item);
  return row ? row->icon : "";
}

}  // namespace View
