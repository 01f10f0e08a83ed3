#include <algorithm>
#include <cmath>

#include "engine/graphics/Image.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/script/Lua.hpp"

#include "game/foundation/Debugger.hpp"
#include "game/foundation/LuaHelper.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/PlayerKernalData.hpp"
#include "game/model/rows/IAttribution.hpp"
#include "game/model/rows/ICamp_affect.hpp"
#include "game/model/rows/ICard.hpp"
#include "game/model/rows/ICard_advanced.hpp"
#include "game/model/rows/ICard_grow.hpp"
#include "game/model/rows/ICard_growth.hpp"
#include "game/model/rows/IEquip.hpp"
#include "game/model/rows/IEquipEnhance.hpp"
#include "game/model/rows/IEquipStar.hpp"
#include "game/model/rows/ISkill.hpp"
#include "game/network/ListText.hpp"
#include "game/network/records/Partners.hpp"
#include "game/network/records/Restaurant.hpp"
#include "game/partners/equipment/EquipHelper.hpp"
#include "game/partners/equipment/EquipRefiningData.hpp"
#include "game/partners/equipment/RefiningData.hpp"
#include "game/ui/UIHelps.hpp"

namespace Global {

using Control::EquipHelper;
using Network::ReadList;
using UIFW::UIHelps;
using Values = Model::IdMap<std::int32_t>;

namespace {

constexpr std::int32_t combat = 5, speed = 10;

/// What a part of a value comes to, when it is given in ten-thousandths.
std::int32_t Share(std::int32_t value, std::int32_t rate) {
  return Engine::ToInt(std::floor(static_cast<float>(std::int64_t{value} * rate) / 10000));
}

void Add(Values& sum, const std::vector<std::int32_t>& pair) {
  if (pair.size() >= 2) sum[pair[0]] += pair[1];
}

/// What a row gives, by attribute; nothing without a row.
template <class Row>
Values Given(Engine::Lua& lua, std::int32_t id) {
  Values values;
  if (const auto row = lua.Row<Row>(id))
    for (const auto& pair : row->attribution) Add(values, pair);
  return values;
}

Values OfEquipment(Engine::Lua& lua, const Network::PB_CardScoreFrom& card) {
  const auto equip = card.equipId > 0 ? lua.Row<Model::IEquip>(card.equipId) : nullptr;
  if (!equip) return {};
  const auto enhance = EquipHelper::GetEnhance(lua, card.equipEnhance);
  const auto refinings = EquipHelper::MakeRefiningList(ReadList<Model::RefiningData>(card.RefiningData), lua);
  return EquipHelper::GetEquipAttribution(*equip, EquipHelper::GetStar(card.equipId, card.equipStar), enhance,
                                          refinings, lua);
}

Values OfFood(std::string_view text) {
  Values values;
  for (const auto pair : Network::Parts(text)) Add(values, ReadList(pair));
  return values;
}

}  // namespace

Values SysHelper::GetCardAttributtion(Engine::Lua& lua, const Network::S2C_CardScoreFrom& scores, int index) {
  HOTFIX_RETURN(Values, lua, scores, index);
  const auto& card = scores.CardScoreFroms.at(static_cast<std::size_t>(index));
  const auto base = Given<Model::ICard>(lua, card.cardId);
  const auto grown = Given<Model::ICard_grow>(lua, card.cardLv);
  const auto advanced = Given<Model::ICard_advanced>(lua, card.cardAdv);
  const auto rates = Given<Model::ICard_growth>(lua, card.cardId);
  const auto worn = OfEquipment(lua, card);
  const auto eaten = OfFood(card.foodEffect);

  Values sum;
  for (const auto& [id, weight] : SysDefine::attributionMap) {
    std::int32_t value;
    if (id == combat) {
      value = card.cardCombat + Share(card.cardCombat, scores.combatRate);
    } else {
      const float rate = static_cast<float>(Model::CountOf(rates, id)) / 10000;
      const auto share = [&](const Values& part) {
        return Engine::ToInt(std::floor(rate * static_cast<float>(Model::CountOf(part, id))));
      };
      value = Model::CountOf(base, id) + share(grown) + share(advanced);
    }
    if (id == speed) value += Share(value, scores.SpeedRate);
    sum[id] = Model::CountOf(worn, id) + value + Model::CountOf(eaten, id);
  }
  return sum;
}

int SysHelper::CalculateCardSorce(const Values& attributes) {
  HOTFIX_RETURN(int, attributes);
  std::int64_t score = 0;
  for (const auto& [id, value] : attributes)
    if (const auto* attribution = SysDefine::attributionMap.Find(id))
      score += std::int64_t{value} * (*attribution)->score;
  return static_cast<int>(score / 10000);
}

float SysHelper::CardCount(float value, int attributionId) {
  HOTFIX_RETURN(float, value, attributionId);
  const auto* attribution = SysDefine::attributionMap.Find(attributionId);
  return attribution ? static_cast<float>((*attribution)->score) * value : 0;
}

float SysHelper::TotalScore(Engine::Lua& lua) {
  HOTFIX_RETURN(float, lua);
  float sum = 0;
  const auto add = [&sum](int id, std::int32_t value) { sum += CardCount(static_cast<float>(value), id); };
  if (const auto& restaurant = SysDefine::cookAttr) {
    add(1, restaurant->SaleTime);
    add(2, restaurant->CookSpeed);
    add(3, restaurant->TipsRate);
    add(4, restaurant->CollectLimit);
  }
  if (const auto& lineup = SysDefine::lineupAttributes) {
    add(combat, lineup->FightPower);
    int id = 7;
    for (const auto value :
         {lineup->Warrior, lineup->King, lineup->Wisdom, lineup->Speed, lineup->Hedge, lineup->Defense,
          lineup->CritRate, lineup->CritDamage, lineup->ReflexRate, lineup->ReflexDamage,
          lineup->RecoverDamage, lineup->VamRate, lineup->VamDamage, lineup->HedgeIgnore,
          lineup->DefenseIgnore, lineup->ReflexIgnore, lineup->AbuseDamage})
      add(id++, value);
  }
  return sum / 10000;
}

std::vector<std::int32_t>& SysHelper::SortDown(std::vector<std::int32_t>& first,
                                               std::vector<std::int32_t>& second) {
  HOTFIX_RETURN(std::vector<std::int32_t>&, first, second);
  first.clear();
  second.clear();
  const auto& player = Model::PlayerKernalData::GetInstance();
  for (const auto& card : player.OwnedCards()) first.push_back(card.cardId);
  std::ranges::stable_sort(first, std::ranges::greater(),
                           [&](std::int32_t id) { return Model::CountOf(player.DicMultipleNature, id); });
  return first;
}

void SysHelper::CampAffectAssi(Engine::Image& image, int skillId, bool small) {
  HOTFIX(image, skillId, small);
  auto& lua = *LuaFW::LuaHelper::GetInstance().GetLuaEnv();
  const auto skill = lua.Row<Model::ISkill>(skillId);
  if (!skill) return;
  if (skill->skill_type < 1 || skill->skill_type > 3) return UIHelps::SetIcon(image, skill->skill_icon);
  if (const auto camp = lua.Row<Model::ICamp_affect>(skill->skill_type))
    UIHelps::SetIcon(image, small ? camp->icon_min : camp->icon);
}

void SysHelper::CardPostTagAssi(Engine::Image& image, int type) {
  HOTFIX(image, type);
  if (type < 1 || type > 4) return Debugger::LogError("未定义：" + std::to_string(type));
  UIHelps::SetIcon(image, "color_post_" + std::to_string(type));
}

}  // namespace Global
