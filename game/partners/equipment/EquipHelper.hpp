#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "engine/reflect/OrNone.hpp"

#include "game/model/IdMap.hpp"

namespace Engine {
class Lua;
}
namespace Model {
struct EquipData;
struct EquipRefiningData;
struct IEquip;
struct IEquipEnhance;
struct IEquipStar;
struct RefiningData;
}  // namespace Model

namespace Control {

/// The rules of equipment: what a piece adds to its partner, what it is worth, and what can be done with it.
class EquipHelper {
  using Refinings = std::vector<std::shared_ptr<Model::EquipRefiningData>>;

 public:
  /// The player's piece with that number; null when there is none.
  static Engine::OrNone<std::shared_ptr<Model::EquipData>> FindPiece(std::int32_t eid);
  static std::int32_t CalculateEquipSorce(const Model::EquipData& equip, Engine::Lua& lua);
  /// Of its parts.
  static std::int32_t CalculateEquipSorce(
      const Model::IEquip& equip, const Engine::OrNone<std::shared_ptr<Model::IEquipStar>>& star,
      const Engine::OrNone<std::shared_ptr<Model::IEquipEnhance>>& enhance,
      const Engine::OrNone<Refinings>& refinings, Engine::Lua& lua);
  /// Values by attribute, the piece's own first.
  static Model::IdMap<std::int32_t> GetEquipAttribution(
      const Model::IEquip& equip, const Engine::OrNone<std::shared_ptr<Model::IEquipStar>>& star,
      const Engine::OrNone<std::shared_ptr<Model::IEquipEnhance>>& enhance,
      const Engine::OrNone<Refinings>& refinings, Engine::Lua& lua);
  /// The refining lines that the server names; those without a row are left out.
  static Refinings MakeRefiningList(const std::vector<Model::RefiningData>& lines, Engine::Lua& lua);
  // The rows of a piece's levels; none below level 1.
  static Engine::OrNone<std::shared_ptr<Model::IEquipStar>> GetStar(std::int32_t equipId, std::int32_t star);
  static Engine::OrNone<std::shared_ptr<Model::IEquipEnhance>> GetEnhance(Engine::Lua& lua,
                                                                          std::int32_t level);
  /// The text in the colour of a refining quality, 0 to 4.
  static std::string GetRefiningFormat(int attrValueIndex, const std::string& text);

  // What could be done now: red dots ask.

  static bool CheckCardPutOnEquip(int cardId);
  static bool CheckAnyCardPutOnEquip();
  static bool CheckUpgradeEquipEnhance(Engine::Lua& lua, const Model::EquipData& equip);
  static bool CheckUpgradeEquipStar(Engine::Lua& lua, const Model::EquipData& equip);
  /// Whether the item that refines once is there.
  static bool CheckEquipRefiningByItem(Engine::Lua& lua, const Model::EquipData& equip);
  /// Whether one refining can be paid, either way, and `refiningLockValue` lock items with it.
  static bool CheckEquipRefining(Engine::Lua& lua, const Model::EquipData& equip, int refiningLockValue);
};

}  // namespace Control
