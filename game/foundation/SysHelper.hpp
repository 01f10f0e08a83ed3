#pragma once
#include <array>
#include <cstdint>
#include <memory>
#include <optional>
#include <string>
#include <utility>
#include <vector>

#include "engine/core/Geometry.hpp"
#include "engine/core/OrderedMap.hpp"
#include "engine/core/Random.hpp"
#include "engine/core/RecordText.hpp"
#include "engine/reflect/OrNone.hpp"
#include "engine/scene/Node.hpp"

#include "game/model/BattleRoleAttribute.hpp"
#include "game/model/IdMap.hpp"
#include "game/model/PosToFurniture.hpp"

namespace Engine {
class Image;
class Lua;
class Prefab;
}  // namespace Engine
namespace Model {
struct IComfortLevel;
struct IFurniture;
struct IItem;
struct ILanguage;
struct IMap;
struct IMisc_conf;
struct IMonster;
class PlayerKernalData;
struct ShopData;
}  // namespace Model
namespace Network {
struct S2C_CardScoreFrom;
struct S2C_UserFurnitureInfo;
}  // namespace Network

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
  static Engine::RecordText GetLanguage(int id);
  /// A single setting, with or without the prefix of its table.
  static std::shared_ptr<Model::IMisc_conf> Get_Misc_conf_Data(const std::string& key);
  /// Shows a short toast. A new one takes the place of the one on screen.
  static void Tips(const Engine::OrNone<std::string>& text);
  /// A copy of a small layout that lies above all forms, with its component; none while its bundle is
  /// missing.
  template <class T>
  static Engine::Ref<T> AddTip(const std::string& assetName) {
    const auto tip = MakeTip(assetName);
    return tip ? &tip->template GetOrAdd<T>() : nullptr;
  }
  static void TipsItemLack(int itemId);
  /// Adds a line to the stack that names the items just gained.
  static void GainItemTip(const Engine::OrNone<std::shared_ptr<Model::IItem>>& item, std::int64_t amount);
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
  static bool CheckNameStr(const Engine::OrNone<std::string>& name, int limit);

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

  // Partners: what they are good at, and what that is worth. Values are by attribute.

  /// What a partner, its equipment and its food add up to. `index` is its place in the reply.
  static Model::IdMap<std::int32_t> GetCardAttributtion(Engine::Lua& lua,
                                                        const Network::S2C_CardScoreFrom& scores, int index);
  static int CalculateCardSorce(const Model::IdMap<std::int32_t>& attributes);
  /// The restaurant's score, of the sums that the server sent last.
  static float TotalScore(Engine::Lua& lua);
  /// A value by its attribute's weight.
  static float CardCount(float value, int attributionId);
  /// The partners by their value for the post being edited, highest first. One of the two lists holds them.
  static std::vector<std::int32_t>& SortDown(std::vector<std::int32_t>& first,
                                             std::vector<std::int32_t>& second);
  /// The icon of the camp that a skill helps, else the skill's own.
  static void CampAffectAssi(Engine::Image& image, int skillId, bool small);
  /// The tag of the post that suits a partner, 1 to 4.
  static void CardPostTagAssi(Engine::Image& image, int type);
  /// Hands the chapter's battle, as the server fought it, to its form.
  static void EnterBattle(Engine::Lua& lua, const Model::IMonster& monster, const std::string& background);
  /// A side of a battle. A monster brings its own values.
  static Model::BattleRoleAttribute GetBattleRoleAttribute(Engine::Lua& lua, int id, Model::EnemyType type,
                                                           int warrior, int king, int wisdom, int speed,
                                                           const std::string& name, int hp,
                                                           Model::BattlePostion postion,
                                                           const std::vector<std::int32_t>& cards);

  // Furniture and comfort.

  /// What stands and waits at each place of each shop, by shop and place, and how comfortable it is in all.
  static Model::IdMap<Engine::OrderedMap<std::string, Model::PosToFurniture>> CreateDicUserFurniture(
      Engine::Lua& lua, const Model::IdMap<std::int32_t>& shopLevels,
      const Network::S2C_UserFurnitureInfo& reply, std::int32_t& comfort);
  /// Fills a place: the piece in use is the j-th of the first text, the second lists those owned for it.
  static void FurniDataAdd(const std::string& strPosList, int j, Model::PosToFurniture& furniture,
                           const std::string& strCurrPosOwn);
  /// What guests expect after so many seconds of play.
  static Engine::OrNone<std::shared_ptr<Model::IComfortLevel>> GetComfortLevel(int totalOnlineTime);
  /// What comfort adds to takings, or takes off, in percent.
  static int GetComfortRate(int comfort, const Model::IComfortLevel& level);
  static int GetDecorateRate(Engine::Lua& lua,
                             const Engine::OrderedMap<std::string, Model::PosToFurniture>& furniture);

  // Random draws, all from one generator.

  /// From `min` to below `max`; `min` when they are equal.
  static int GetRandomNext(int min, int max);
  /// The place of the entry drawn; -1 when all weights are 0. The first entry has one chance more than its
  /// weight.
  static int RandomByWeight(const std::vector<int>& weights);
  /// A rate of 0 still succeeds once in `ratio` times.
  static bool RateCalculation(int rate, int ratio);

  // The restaurants' scenes.

  /// The background, the light and the fixed furniture's places, as the restaurant's level has them.
  static void SwichScenesMap(Model::ShopData& shop);
  /// The light of the hour.
  static void SwichSceneMapMask(Model::ShopData& shop);
  /// The light's picture and its sorting order: only the night lies over the people.
  static std::pair<std::string, std::int32_t> FindSceneMapMask(const Model::IMap& map);
  /// Whether a restaurant shows another light than that of the hour.
  static bool CheckSwitchSceneMapMask(const Model::IMap& map, std::int32_t shopId);
  /// Puts all furniture in its place anew. Empty places show that there could be some, on request.
  static void UpdateMapDisplay(Engine::Lua& luaEnv, Model::ShopData& shop,
                               const Engine::OrderedMap<std::string, Model::PosToFurniture>& places,
                               bool isShowEmpty);
  /// Puts a piece, or what marks an empty place, in the place of what stood there. `display` is what its
  /// picture is shown on, or the marker itself.
  static void MapSwitchFurniture(Model::ShopData& shop, const std::string& abName, const std::string& mapPos,
                                 const Engine::OrNone<std::shared_ptr<Model::IItem>>& item,
                                 const Model::IFurniture& furniture,
                                 const Engine::OrNone<std::shared_ptr<Engine::Prefab>>& display,
                                 bool isPlayAni, bool isEmpty);
  /// Moves the map on screen so that a place comes to the middle, as near as the map's edges allow.
  static void MapLocation(std::int32_t shopId, const std::string& mapPos);
  /// Fits a piece into the map; it pops in, on request.
  static void IsPlayAniHandle(bool isPlayAni, Engine::Node& piece, float scale, Engine::Node& parent,
                              Engine::Vec3 position);

  // Digests.

  /// The MD5 of a file, as 32 lower-case hexadecimal digits; none when there is no such file.
  static std::optional<std::string> GetMD5HashFromFile(const std::string& path);
  static std::optional<std::string> GetMD5HashFromFile(const std::vector<std::uint8_t>& bytes);

 private:
  static void PlaceChairs(Model::ShopData& shop, const std::string& abName, const Model::IItem& item,
                          const Model::IFurniture& furniture, Engine::Prefab& display, Engine::Node& table,
                          float scale);
  static Engine::Ref<Engine::Node> MakeTip(const std::string& assetName);
  static Engine::Random _random;
};

}  // namespace Global
