#include "game/partners/equipment/EquipHelper.hpp"

#include <algorithm>
#include <array>
#include <cmath>
#include <set>

#include "engine/core/Geometry.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/script/Lua.hpp"

#include "game/commerce/items/CostHelper.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/PlayerKernalData.hpp"
#include "game/model/Setting.hpp"
#include "game/model/rows/IAttribution.hpp"
#include "game/model/rows/ICostIncrease.hpp"
#include "game/model/rows/IEquip.hpp"
#include "game/model/rows/IEquipEnhance.hpp"
#include "game/model/rows/IEquipRefining.hpp"
#include "game/model/rows/IEquipStar.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/partners/equipment/EquipData.hpp"
#include "game/partners/equipment/EquipRefiningData.hpp"
#include "game/partners/equipment/RefiningData.hpp"

namespace Control {

using Global::SysDefine;
using Global::SysHelper;

namespace {

struct Wardrobe {
  bool hasSpare = false;
  std::set<std::int32_t> wearers;
};

Wardrobe LookThrough() {
  Wardrobe found;
  for (const auto& equip : Model::PlayerKernalData::GetInstance().EquipDatas) {
    if (equip->cardId == 0) {
      found.hasSpare = true;
    } else {
      found.wearers.insert(equip->cardId);
    }
  }
  return found;
}

}  // namespace

std::shared_ptr<Model::EquipData> EquipHelper::FindPiece(std::int32_t eid) {
  HOTFIX_RETURN(std::shared_ptr<Model::EquipData>, eid);
  const auto& pieces = Model::PlayerKernalData::GetInstance().EquipDatas;
  const auto found = std::ranges::find(pieces, eid, &Model::EquipData::eid);
  return found == pieces.end() ? nullptr : *found;
}

std::int32_t EquipHelper::CalculateEquipSorce(const Model::EquipData& equip, Engine::Lua& lua) {
  HOTFIX_RETURN(std::int32_t, equip, lua);
  return CalculateEquipSorce(*equip.staticData, equip.star, equip.enhance, equip.refiningList, lua);
}

std::int32_t EquipHelper::CalculateEquipSorce(const Model::IEquip& equip,
                                              const std::shared_ptr<Model::IEquipStar>& star,
                                              const std::shared_ptr<Model::IEquipEnhance>& enhance,
                                              const Refinings& refinings, Engine::Lua& lua) {
  HOTFIX_RETURN(std::int32_t, equip, star, enhance, refinings, lua);
  std::int32_t score = 0;
  for (const auto& [id, value] : GetEquipAttribution(equip, star, enhance, refinings, lua)) {
    const auto attribution = lua.Row<Model::IAttribution>(id);
    if (!attribution) continue;
    const auto points = static_cast<float>(std::int64_t{value} * attribution->score);
    score += Engine::ToInt(std::floor(points / 10000));
  }
  return score;
}

Model::IdMap<std::int32_t> EquipHelper::GetEquipAttribution(
    const Model::IEquip& equip, const std::shared_ptr<Model::IEquipStar>& star,
    const std::shared_ptr<Model::IEquipEnhance>& enhance, const Refinings& refinings, Engine::Lua& lua) {
  HOTFIX_RETURN(Model::IdMap<std::int32_t>, equip, star, enhance, refinings, lua);
  Model::IdMap<std::int32_t> sum;
  const auto add = [&](const std::vector<std::int32_t>& pair) {
    if (pair.size() >= 2) sum[pair[0]] += pair[1];
  };
  add(equip.attribution);
  if (star) add(star->attribution);
  if (enhance) add(enhance->attribution);
  for (const auto& line : refinings) {
    const auto& values = line->staticData->attri_rate;
    const auto quality = static_cast<std::size_t>(line->attrValueIndex);
    if (quality < values.size()) add(values[quality]);
  }
  return sum;
}

EquipHelper::Refinings EquipHelper::MakeRefiningList(const std::vector<Model::RefiningData>& lines,
                                                     Engine::Lua& lua) {
  HOTFIX_RETURN(Refinings, lines, lua);
  Refinings made;
  for (const auto& [id, index] : lines)
    if (auto row = lua.Row<Model::IEquipRefining>(id))
      made.push_back(std::make_shared<Model::EquipRefiningData>(std::move(row), index - 1));
  return made;
}

std::shared_ptr<Model::IEquipStar> EquipHelper::GetStar(std::int32_t equipId, std::int32_t star) {
  HOTFIX_RETURN(std::shared_ptr<Model::IEquipStar>, equipId, star);
  const auto* stars = star > 0 ? SysDefine::equipStarMap.Find(equipId) : nullptr;
  const auto* row = stars ? stars->Find(star) : nullptr;
  return row ? *row : nullptr;
}

std::shared_ptr<Model::IEquipEnhance> EquipHelper::GetEnhance(Engine::Lua& lua, std::int32_t level) {
  HOTFIX_RETURN(std::shared_ptr<Model::IEquipEnhance>, lua, level);
  return level > 0 ? lua.Row<Model::IEquipEnhance>(level) : nullptr;
}

std::string EquipHelper::GetRefiningFormat(int attrValueIndex, const std::string& text) {
  HOTFIX_RETURN(std::string, attrValueIndex, text);
  static constexpr std::array colors{"#0C8FE3", "#AD15CE", "#D75600", "#DA2900", "#0EA512"};
  const auto quality = static_cast<std::size_t>(attrValueIndex);
  return quality < colors.size() ? std::string("<color=") + colors[quality] + ">" + text + "</color>" : text;
}

bool EquipHelper::CheckCardPutOnEquip(int cardId) {
  HOTFIX_RETURN(bool, cardId);
  const auto wardrobe = LookThrough();
  return wardrobe.hasSpare && !wardrobe.wearers.contains(cardId);
}

bool EquipHelper::CheckAnyCardPutOnEquip() {
  HOTFIX_RETURN(bool);
  const auto wardrobe = LookThrough();
  return wardrobe.hasSpare &&
         std::ranges::any_of(Model::PlayerKernalData::GetInstance().OwnedCards(),
                             [&](const auto& card) { return !wardrobe.wearers.contains(card.cardId); });
}

bool EquipHelper::CheckUpgradeEquipEnhance(Engine::Lua& lua, const Model::EquipData& equip) {
  HOTFIX_RETURN(bool, lua, equip);
  const auto next = GetEnhance(lua, equip.enhance ? equip.enhance->id + 1 : 1);
  return next && CostHelper::CanPay(next->cost);
}

bool EquipHelper::CheckUpgradeEquipStar(Engine::Lua& lua, const Model::EquipData& equip) {
  HOTFIX_RETURN(bool, lua, equip);
  const auto next = GetStar(equip.staticData->id, equip.star ? equip.star->star + 1 : 1);
  return next && CostHelper::CanPay(next->cost);
}

bool EquipHelper::CheckEquipRefiningByItem(Engine::Lua& lua, const Model::EquipData& equip) {
  HOTFIX_RETURN(bool, lua, equip);
  const auto cost = Model::Settings(SysDefine::TABLE_REFINING_COST);
  return !cost.empty() && CostHelper::CanPay(cost);
}

bool EquipHelper::CheckEquipRefining(Engine::Lua& lua, const Model::EquipData& equip, int refiningLockValue) {
  HOTFIX_RETURN(bool, lua, equip, refiningLockValue);
  if (!CheckEquipRefiningByItem(lua, equip)) {
    // It costs more each time, up to the last price of the list.
    const auto& prices = lua.Names("cost_increaseIds");
    const auto last = static_cast<std::int32_t>(prices.size());
    if (last == 0) return false;
    const auto price = equip.refiningCount < last ? lua.Row<Model::ICostIncrease>(equip.refiningCount + 1)
                                                  : lua.Row<Model::ICostIncrease>(prices.back());
    if (!price || !CostHelper::CanPay(price->cost)) return false;
  }
  if (refiningLockValue < 1) return true;
  const auto item = lua.NamedRow<Model::IItem>(SysDefine::CONST_REFINING_LOCK);
  return item && SysHelper::GetAppointPropNum(item->id) >= refiningLockValue;
}

}  // namespace Control
