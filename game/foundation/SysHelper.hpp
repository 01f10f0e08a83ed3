#pragma once
#include <array>
#include <cstdint>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "engine/core/Geometry.hpp"
#include "engine/core/Random.hpp"
#include "engine/scene/Node.hpp"

#include "game/model/IdMap.hpp"

namespace Engine {
class Lua;
}
namespace Model {
struct IItem;
struct ILanguage;
struct IMisc_conf;
class PlayerKernalData;
}  // namespace Model

namespace Global {

/// The helpers that all features share. Each group has a source file of its own.
class SysHelper {
 public:
  // Logins.

  /// A new login: whoever handles the server's messages, and the login form.
  static void InitGame();
  /// Back to the login form. Everything of the player who was logged in goes.
  static void RestartGame();

  // Texts, toasts and settings.

  /// All texts of the game.
  static std::shared_ptr<Model::ILanguage> GetLanguage();
  /// One text by its id; empty below 1.
  static std::string GetLanguage(int id);
  /// A single setting, with or without the prefix of its table.
  static std::shared_ptr<Model::IMisc_conf> Get_Misc_conf_Data(const std::string& key);
  /// Shows a short toast. A new one takes the place of the one on screen.
  static void Tips(const std::string& text);
  /// A copy of a small layout that lies above all forms, with its component; none while its bundle is
  /// missing.
  template <class T>
  static Engine::Ref<T> AddTip(const std::string& assetName) {
    const auto tip = MakeTip(assetName);
    return tip ? &tip->template Add<T>() : nullptr;
  }
  static void TipsItemLack(int itemId);
  /// Adds a line to the stack that names the items just gained.
  static void GainItemTip(const std::shared_ptr<Model::IItem>& item, std::int64_t amount);
  static void ItemDetailsShow(const std::shared_ptr<Model::IItem>& item);
  static std::string GetQualityStrInfo(int quality);
  static Engine::Color GetAppointColor(int index);
  /// The name of the growth row for the player's level, or for the one beside it.
  static std::string GetAppointTable(const Model::PlayerKernalData& player, bool nextLevel,
                                     bool previousLevel);
  /// Whether this player may like another, who has `likes` already; says why not.
  static bool CheckLikeTarget(int targetPid, int likes);
  static void LoadAssetReportErrors();

  // Names.

  /// Whether a name is within `limit` bytes and clean; says why not.
  static bool CheckNameStr(const std::string& name, int limit);

  // Numbers.

  /// An amount as players read it: plain below 100000, then with one of the units for 10^4, 10^8 and 10^12.
  static std::string NumericalConversion(std::int64_t amount, const std::array<std::string, 3>& units);
  /// How much a shown number grows with each tick while it rolls to its new value.
  static int dataRollSpeed(float size);
  static bool IsOdd(int number);
  /// False for whole multiples of the divisor. The callers expect it this way round.
  static bool Divisible(int dividend, int divisor);
  /// A point on the arc from start to end, `height` above the straight line in the middle.
  static Engine::Vec3 Parabola(Engine::Vec3 start, Engine::Vec3 end, float height, float t);
  static Engine::Vec2 Parabola(Engine::Vec2 start, Engine::Vec2 end, float height, float t);

  // Items and currencies. Amounts only ever change by adding.

  static std::int64_t GetAppointPropNum(int itemId);
  static void SetAppointPropNum(int itemId, int change);
  /// Adds rows of item and count, but for the coins: the server sends their new totals itself.
  static void SetAppointPropNum(const std::vector<std::vector<std::int32_t>>& rows);
  static void SetAppointPropNum(const std::vector<std::vector<std::int64_t>>& rows);
  static bool CheckIsCoin(int itemId);
  /// What stands in an item's place, with the counts.
  static Model::IdMap<std::int32_t> GetReplaceItem(Engine::Lua& lua, int itemId, int count);
  static Model::IdMap<std::int32_t> GetReplaceItem(Engine::Lua& lua, const Model::IdMap<std::int32_t>& items);

  // Random draws, all from one generator.

  /// From `min` to below `max`; `min` when they are equal.
  static int GetRandomNext(int min, int max);
  /// The place of the entry drawn; -1 when all weights are 0. The first entry has one chance more than its
  /// weight.
  static int RandomByWeight(const std::vector<int>& weights);
  /// A rate of 0 still succeeds once in `ratio` times.
  static bool RateCalculation(int rate, int ratio);

  // Digests.

  /// The MD5 of a file, as 32 lower-case hexadecimal digits; none when there is no such file.
  static std::optional<std::string> GetMD5HashFromFile(const std::string& path);
  static std::optional<std::string> GetMD5HashFromFile(const std::vector<std::uint8_t>& bytes);

 private:
  static Engine::Ref<Engine::Node> MakeTip(const std::string& assetName);
  static Engine::Random _random;
};

}  // namespace Global
