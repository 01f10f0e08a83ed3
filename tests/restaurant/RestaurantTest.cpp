/*
 * Builds small restaurants from Lua rows and drawn pictures, then checks grid, light, furniture,
 * purchases and the handling of touches. Build() has AI_Helper set up a shop and returns its
 * ShopData from SysDefine::dicShops, on which the tests then call SysHelper and FurnitureHelper.
 * The touch tests feed Input and advance frames with Steps, since DragZoom acts on input only as
 * frames pass. Camera, shops and player data are reached through globals, so SetUp and TearDown
 * must put them up and take them down around each test.
 */
#include <cmath>

#include "engine/assets/Prefab.hpp"
#include "engine/graphics/Camera.hpp"
#include "engine/graphics/Canvas.hpp"
#include "engine/graphics/Image.hpp"
#include "engine/graphics/SpriteRenderer.hpp"
#include "engine/picking/BoxCollider.hpp"
#include "engine/scene/Rect.hpp"
#include "engine/script/Lua.hpp"

#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/PlayerKernalData.hpp"
#include "game/model/rows/IFurniture.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/model/rows/IMap.hpp"
#include "game/model/rows/IRole_grow.hpp"
#include "game/premises/furniture/FurnitureComp.hpp"
#include "game/premises/furniture/FurnitureHelper.hpp"
#include "game/restaurant/sim/AI_Helper.hpp"
#include "game/restaurant/sim/DragZoom.hpp"
#include "game/restaurant/sim/MapNode.hpp"
#include "game/restaurant/sim/ShopData.hpp"

#include "tests/fixtures/SmallGame.hpp"

namespace Control {
namespace {

using Engine::Input;
using Engine::Node;
using Engine::SpriteRenderer;
using Engine::Vec2;
using Engine::Vec3;
using Global::SysDefine;
using Global::SysHelper;
using Model::PlayerKernalData;

// The same size goes to the drawing and to its rectangle, so the grey fills it whole. With 100
// pixels to a unit, 2800 by 2000 makes a map of 28 by 20 units.
std::string Drawing(int width, int height) {
  const auto size = " width=\"" + std::to_string(width) + "\" height=\"" + std::to_string(height) + "\"";
  return "<svg xmlns=\"http://www.w3.org/2000/svg\"" + size + "><rect fill=\"#808080\"" + size + "/></svg>";
}

/// Two levels of a restaurant on a grid of 14 rows and 14 columns, with a place for each kind of furniture.
constexpr const char* rows = R"(
  local function map(id, picture)
    return { id = id, background = picture, background_front = 'front', background_prefab = 'Room', walk_unable = { '0101', '0101', '9999' },
      bg_morning = 'morning', bg_noon = 'noon', bg_afternoon = 'afternoon', bg_night = 'night' }
  end
  map1, map2 = map(1, 'town'), map(2, 'large_town')
  local function level(number)
    return { level = number, map_id = number, border = { { 0, 0 }, { 5, -5 }, { 5, 5 } },
      furniture = { 1, 1, 0, 1, 0, 1, 1, 1, 1, 1, 1 }, furn_pos = { '0303', '0606', '0909' }, furn_id = { '11', '12', '14' },
      single_table = { 101 }, double_table = { 102 }, descri = { 104 }, wall = { 108 } }
  end
  role_grow1, role_grow2 = level(1), level(2)
  furniture11 = { id = 11, type = 1, spin = 180, pos_fit = { 0.25, 0.5 }, sit = { '0305' }, sit_direction = { 1 },
    empty_prefab = 'Marker', empty_pos_fit = { 0, 1, 0.5 } }
  furniture12 = { id = 12, type = 2, sit = { '0604', '0608' }, sit_direction = { 2, 3 }, empty_prefab = 'Marker' }
  furniture14 = { id = 14, type = 4, empty_prefab = 'Marker' }
  local chairs = { { 'back', 'front_of_back' }, { 'chair' } }
  item101 = { id = 101, sub_type = 1, picture = 'table', chair_pic = chairs, price = { { { 900001, 50 } }, { { 900001, 80 } } }, beauty_limit = { 0, 5 } }
  item102 = { id = 102, sub_type = 2, picture = 'table', chair_pic = chairs, price = { { { 900001, 90 }, { 900003, 2 } } }, beauty_limit = { 10 } }
  item104 = { id = 104, sub_type = 4, picture = 'plant', price = { {} }, beauty_limit = { 30 } }
  item108 = { id = 108, sub_type = 8, chair_pic = { { 'wall1' }, { 'wall2' } }, price = { { { 900001, 1000 } } }, beauty_limit = { 0 } }
  misc_conffuriture_scale = { value = { 80 } }
)";

// Furnishes the bundles, layouts and rows that the game's own code loads by name. The tests
// compare picture names, so the drawings only need to exist and have the right size.
class RestaurantTest : public Tests::SmallGame {
 public:
  static void SetUpTestSuite() {
    std::map<std::string, std::string> files{
        {"bundles.lua",
         "return { 'configurejson/configurejson.ab', 'luafiles/luafiles.ab', 'textures/background.ab', "
         "'textures/furniture.ab', 'prefabs/common.ab', 'prefabs/map_prop.ab' }"},
        {"forms/common/BG_Map.lua", R"(
           local function Picture(name) return Place { name, components = { Component 'Engine.SpriteRenderer' {} } } end
           return Place { 'BG_Map', tag = '_tagSceneMap', at = { 0, 0, 1 }, 
             components = { Component 'Engine.SpriteRenderer' { picture = Asset 'textures/background.ab:town' } },
             Place { 'MapFurnitureRoot' }, Picture 'BGMapFront', Picture 'BGMapTimeMask' })"},
        {"forms/common/MapPos.lua", "return Place { 'MapPos' }"},
        {"forms/map_prop/Room.lua", R"(
           local function Picture(name) return Place { name, components = { Component 'Engine.SpriteRenderer' {} } } end
           return Place { 'Room', Picture 'CookTable', Picture 'Cashier', Picture 'Wall', Picture 'Floor', Picture 'Fence', Picture 'Door' })"},
        {"forms/map_prop/MapPropDisplay.lua",
         "return Place { 'MapPropDisplay', components = { Component 'Engine.SpriteRenderer' {} } }"},
        {"forms/map_prop/Marker.lua", "return Sprite { 'Marker', picture = 'furniture/table' }"},
        {"art/background/town.svg", Drawing(2800, 2000)},
        {"art/background/large_town.svg", Drawing(3200, 2400)}};
    for (const char* name : {"front", "morning", "noon", "afternoon", "night", "wall1", "wall2"})
      files["art/background/" + std::string(name) + ".svg"] = Drawing(40, 40);
    for (const char* name : {"table", "plant", "chair", "back", "front_of_back"})
      files["art/furniture/" + std::string(name) + ".svg"] = Drawing(100, 60);
    Start(files);
  }

 protected:
  // The rows must be there before a test calls Build(), which reads them. The camera hangs below
  // _environment, so destroying that node in TearDown takes camera and DragZoom with it.
  void SetUp() override {
    LuaFW::LuaHelper::GetInstance().DoString(rows, "rows");
    SysDefine::_environment = Node::Create("_environment");
    camera = Node::Create("MainCamera", SysDefine::_environment.Get()).Add<Engine::Camera>();
    SysDefine::dragZoom = camera->GetNode().Add<DragZoom>();
    Steps(1);
  }
  void TearDown() override {
    SysDefine::_environment->Destroy();
    PlayerKernalData::ResetPlayerData();
    SmallGame::TearDown();
  }

  static Engine::Lua& Lua() { return *LuaFW::LuaHelper::GetInstance().GetLuaEnv(); }
  // Building an existing shop again updates the same ShopData, so a reference returned earlier
  // stays usable and shows the new state.
  static Model::ShopData& Build(int shop, int level = 1) {
    AI_Helper::UpdateShop(Lua(), shop, level);
    return *SysDefine::dicShops.at(shop);
  }
  // Gives null if the asset isn't a prefab.
  static std::shared_ptr<Engine::Prefab> Layout(const char* bundle, const char* name) {
    return std::dynamic_pointer_cast<Engine::Prefab>(
        AssetBundleFW::AssetBundleMgr::GetInstance().LoadAssetObj(bundle, name, false, nullptr));
  }
  // Places move with their restaurant, so the answer changes when the map is dragged. An unknown
  // key throws.
  static Vec3 PlaceOf(const Model::ShopData& shop, const char* key) {
    return shop.dicMapPosObj.at(key)->WorldPosition();
  }
  static std::string PictureOf(const Node& node) { return node.Get<SpriteRenderer>()->picture->name; }

  Engine::Ref<Engine::Camera> camera;
};

// The first corner is place 0101, the second spans the columns and the third the rows. Counts are
// twice the distance without its fraction: 5 by 5 is 7.07 long and gives 14 columns. Places divide
// the span by that count, so row 20, column 14 lies 19/20 of the way along the rows and 13/14
// along the columns.
TEST_F(RestaurantTest, ItsGridIsSpannedByThreeCorners) {
  struct Case {
    std::vector<std::vector<int>> border;
    std::size_t rows, columns;
    const char* key;
    Vec2 place;
  };
  const Case cases[] = {
      {{{0, 0}, {5, 5}, {10, 0}}, 20, 14, "0101", {0, 0}},
      {{{0, 0}, {5, 5}, {10, 0}}, 20, 14, "2014", {9.5f + 65 / 14.0f, 65 / 14.0f}},
      {{{-14, -3}, {0, -10}, {0, 4}}, 31, 31, "0112", {-14 + 14 * 11 / 31.0f, -3 - 7 * 11 / 31.0f}},
      {{{0, 0}, {0, 0}, {10, 0}}, 20, 0, nullptr, {}},
      {{{0, 0}, {50, 0}, {0, 1}}, 2, 100, "02100", {49.5f, 0.5f}},
  };
  auto& shop = Build(0);
  const auto marker = Layout("prefabs/common.ab", "MapPos");
  for (const Case& c : cases) {
    // The shop gets a changed copy of its row, and the grid is then made anew on the same shop.
    // Sizes are compared each time, so nodes left from the previous case would show.
    Model::IRole_grow growth = *shop.role_Grow;
    growth.border = c.border;
    shop.role_Grow = std::make_shared<Model::IRole_grow>(growth);
    AI_Helper::DynamicCreateMapPos(Lua(), shop, marker);
    ASSERT_EQ(shop.allMapNode.size(), c.rows);
    EXPECT_EQ(shop.allMapNode[0].size(), c.columns);
    EXPECT_EQ(shop.dicMapNode.size(), c.rows * c.columns);
    // With two corners in one spot there are no columns; the rows exist but are empty, and there
    // is no place to look at.
    if (!c.key) continue;
    EXPECT_NEAR(PlaceOf(shop, c.key).x, c.place.x, 1e-4) << c.key;
    EXPECT_NEAR(PlaceOf(shop, c.key).y, c.place.y, 1e-4) << c.key;
    EXPECT_EQ(PlaceOf(shop, c.key).z, 0);
    EXPECT_FALSE(shop.dicMapPosObj.at(c.key)->IsActive());
  }
  // The rows block 0101 twice and also 9999, which isn't on the grid. Neither the repetition nor
  // the stray key may add a node or upset the rest.
  EXPECT_FALSE(shop.dicMapNode.at("0101")->canWalk);
  EXPECT_TRUE(shop.dicMapNode.at("0102")->canWalk);
}

// The direction leads from the first node to the second. A difference in x decides before one in
// y, so from (5, 5) to (4, 6) is Left and not Down. Two equal nodes give Up.
TEST_F(RestaurantTest, StepsOnTheGridHaveADirection) {
  const auto way = [](int x, int y) {
    return AI_Helper::GetDirection(Model::MapNode(5, 5, nullptr, true), Model::MapNode(x, y, nullptr, true));
  };
  using Model::AIDirection;
  EXPECT_EQ(way(5, 6), AIDirection::Down);
  EXPECT_EQ(way(5, 4), AIDirection::Up);
  EXPECT_EQ(way(5, 5), AIDirection::Up);
  EXPECT_EQ(way(6, 5), AIDirection::Right);
  EXPECT_EQ(way(4, 6), AIDirection::Left);
}

TEST_F(RestaurantTest, RestaurantsKeepTheirDistance) {
  SysDefine::currShopPid = 0;
  auto &first = Build(0), &second = Build(3);
  EXPECT_EQ(first.targetObjTran->WorldPosition(), (Vec3{0, 0, 1}));
  EXPECT_EQ(second.targetObjTran->WorldPosition(), (Vec3{100, 0, 1}));
  EXPECT_FLOAT_EQ(PlaceOf(second, "0101").x, 100);

  const auto director = second.aiManager;
  const auto before = Scene().Count();
  Build(3);
  Steps(1);
  // Counted one step after the rebuild: it may replace nodes but must not pile up new ones beside
  // the old.
  EXPECT_EQ(Scene().Count().nodes, before.nodes);
  EXPECT_EQ(Scene().Count().components, before.components);
  EXPECT_EQ(SysDefine::dicShops.at(3)->aiManager, director);
  EXPECT_EQ(second.targetObjTran->WorldPosition().x, 100);

  // second was taken before this call, and it must show the new level and picture all the same.
  Build(3, 2);
  EXPECT_EQ(PictureOf(*second.targetObjTran), "large_town");
  EXPECT_EQ(second.level, 2);
}

TEST_F(RestaurantTest, TheLightIsThatOfTheHour) {
  struct Case {
    int hour, minute;
    const char* picture;
    int order;
  };
  // The cases sit on the borders: night until 4:59, morning from 5:00, noon from 10:00, afternoon
  // from 16:00 and night again by 18:00. Only the night picture is sorted at 9.
  const Case cases[] = {{4, 59, "night", 9}, {5, 0, "morning", 0}, {9, 59, "morning", 0},
                        {10, 0, "noon", 0},  {15, 59, "noon", 0},  {16, 0, "afternoon", 0},
                        {18, 0, "night", 9}, {0, 0, "night", 9}};
  auto& shop = Build(0);
  for (const Case& c : cases) {
    const std::string when = std::to_string(c.hour) + ":" + std::to_string(c.minute);
    // Without a picture a switch is due whatever the hour. Clearing it makes neighbouring cases
    // with the same picture, such as 5:00 and 9:59, prove the switch again.
    shop.bg_map_time_mask->picture = nullptr;
    EXPECT_TRUE(SysHelper::CheckSwitchSceneMapMask(*shop.map, 0));
    // The base second is 8:00 on the game's clock, hence the 8 taken from the hour: 5:00 lies
    // 10800 seconds before it.
    PlayerKernalData::GetInstance().SetTimestamp(1766620800 + (c.hour - 8) * 3600 + c.minute * 60);
    SysHelper::SwichSceneMapMask(shop);
    EXPECT_EQ(shop.bg_map_time_mask->picture->name, c.picture) << when;
    EXPECT_EQ(shop.bg_map_time_mask->sortingOrder, c.order) << when;
    EXPECT_FALSE(SysHelper::CheckSwitchSceneMapMask(*shop.map, 0)) << when;
  }
}

/// What a player owns: a single table and a wall in use, nothing on the other places.
Engine::OrderedMap<std::string, Model::PosToFurniture> Owned() {
  // The four-digit keys are the places in furn_pos. The short keys belong to special entries,
  // which are for the room as a whole; 8 is the sub_type of the wall item 108.
  return {{"0303", {.usingFurni = 101, .posToFurniLis = {101}}},
          {"0606", {}},
          {"0909", {}},
          {"6", {.isSpecial = true}},
          {"8", {.usingFurni = 108, .isSpecial = true, .posToFurniLis = {108}}}};
}

TEST_F(RestaurantTest, FurnitureStandsWhereItsRowsSay) {
  auto& shop = Build(0);
  auto places = Owned();
  SysHelper::UpdateMapDisplay(Lua(), shop, places, false);
  // With the last argument false, empty places get no marker. The wall isn't counted either,
  // because it changes a picture of the room instead of standing on a place.
  EXPECT_EQ(shop.dicPosFurniture.size(), 1u);
  const auto single = shop.dicPosFurniture.at("0303");
  EXPECT_EQ(PictureOf(*single), "table");
  EXPECT_EQ(single->WorldPosition(), (PlaceOf(shop, "0303") + Vec3{0.25f, 0.5f, 0}));
  // The scale row says 80, which is taken as percent.
  EXPECT_EQ(single->LocalScale(), (Vec3{0.8f, 0.8f, 1}));
  // The local scale stays positive, so the mirroring comes from the spin of 180 in the slot's row.
  EXPECT_LT(single->World().x.x, 0) << "it is mirrored";
  EXPECT_EQ(single->tag, "_tagFurniture");
  EXPECT_EQ(single->Get<FurnitureComp>()->item->id, 101);
  EXPECT_EQ(PictureOf(*shop.targetObjTran->Find("Wall")), "wall1");

  places["0606"].usingFurni = 102;
  SysHelper::UpdateMapDisplay(Lua(), shop, places, true);
  // The display is built anew, so even a table that stays in use gets a new node and the old Ref
  // is empty.
  EXPECT_FALSE(single);
  const auto marker = shop.dicPosFurniture.at("0909");
  EXPECT_EQ(marker->name, "Marker(Clone)");
  // Markers keep their full size; the 80 percent is for furniture.
  EXPECT_EQ(marker->LocalScale(), (Vec3{1, 1, 1}));
  EXPECT_FALSE(marker->Get<FurnitureComp>()->item);
}

TEST_F(RestaurantTest, EmptyPlacesAreMarkedWhereTheirRowSays) {
  auto& shop = Build(0);
  SysHelper::UpdateMapDisplay(Lua(), shop, {{"0303", {}}}, true);
  // An empty place takes its offset from empty_pos_fit, not from the pos_fit of 0.25 and 0.5 that
  // a table standing there would get.
  EXPECT_EQ(shop.dicPosFurniture.at("0303")->WorldPosition(), (PlaceOf(shop, "0303") + Vec3{0, 1, 0.5f}));
}

TEST_F(RestaurantTest, ChairsFaceTheirTable) {
  struct Chair {
    const char* picture;
    const char* seat;
    float z;
    bool mirrored;
  };
  // Direction 1 uses the second picture list, a lone chair. Directions 2 and 3 use the first, a
  // back and a front part on the same seat with the front part at z 0.5, and direction 2 is
  // mirrored.
  const Chair single[] = {{"chair", "0305", 0, false}};
  const Chair both[] = {{"back", "0604", 0, true},
                        {"front_of_back", "0604", 0.5f, true},
                        {"back", "0608", 0, false},
                        {"front_of_back", "0608", 0.5f, false}};
  auto& shop = Build(0);
  auto places = Owned();
  places["0606"].usingFurni = 102;
  SysHelper::UpdateMapDisplay(Lua(), shop, places, false);
  const auto check = [&](const char* key, std::span<const Chair> chairs) {
    const Node& table = *shop.dicPosFurniture.at(key);
    // This also guards the loop, which indexes chairs by the child's number. Children must come in
    // the order of the list.
    ASSERT_EQ(table.ChildCount(), static_cast<int>(chairs.size()));
    for (int i = 0; i < table.ChildCount(); ++i) {
      const Node& chair = table.Child(i);
      const Chair& wanted = chairs[static_cast<std::size_t>(i)];
      EXPECT_EQ(PictureOf(chair), wanted.picture);
      EXPECT_NEAR(chair.WorldPosition().x, PlaceOf(shop, wanted.seat).x, 1e-4);
      EXPECT_NEAR(chair.WorldPosition().y, PlaceOf(shop, wanted.seat).y, 1e-4);
      EXPECT_NEAR(chair.WorldPosition().z, wanted.z, 1e-4);
      // The table at 0303 is itself mirrored, yet its chair must come out at +0.8 in the world: a
      // chair's facing follows its own direction, not the table's spin.
      EXPECT_NEAR(chair.World().x.x, wanted.mirrored ? -0.8f : 0.8f, 1e-4) << wanted.picture << " " << i;
    }
  };
  check("0303", single);
  check("0606", both);
}

TEST_F(RestaurantTest, ABoughtPieceComesIntoViewAndPopsIn) {
  auto& shop = Build(0);
  const auto item = Lua().Row<Model::IItem>("item104");
  const auto slot = Lua().Row<Model::IFurniture>("furniture14");
  const auto display =
      std::dynamic_pointer_cast<Engine::Prefab>(AssetBundleFW::AssetBundleMgr::GetInstance().LoadAssetObj(
          "prefabs/map_prop.ab", "MapPropDisplay", false, nullptr));
  SysHelper::MapSwitchFurniture(shop, "textures/furniture.ab", "0909", item, *slot, display, true, false);
  // Place 0909 starts at x 5.71, as 8/14 of both spans add up. Zero means the map was moved to
  // bring it to the middle.
  EXPECT_NEAR(PlaceOf(shop, "0909").x, 0, 1e-4);
  const auto plant = shop.dicPosFurniture.at("0909");
  // The piece starts larger than its final size and has shrunk to the usual 0.8 after 31 steps,
  // about half a second.
  EXPECT_FLOAT_EQ(plant->LocalScale().x, 1.2f);
  Steps(31);
  EXPECT_FLOAT_EQ(plant->LocalScale().x, 0.8f);

  shop.mapMoveX = 2;
  // Centring 1414 would need the map at -9.29, but mapMoveX holds it at -2. The depth must stay 1.
  SysHelper::MapLocation(0, "1414");
  EXPECT_EQ(shop.targetObjTran->WorldPosition().x, -2);
  EXPECT_EQ(shop.targetObjTran->WorldPosition().z, 1);
}

TEST_F(RestaurantTest, FurnitureCanBeBoughtForEachPlaceApart) {
  struct Case {
    int id, index, comfort, gold, exp;
    bool can;
  };
  // The index says which copy is bought and picks both price and comfort limit: the second table
  // 101 needs 80 gold and comfort 5. Reaching a limit exactly is enough. A copy without a price
  // entry, like index 2, and an unknown item can't be bought, while an empty price means free.
  const Case cases[] = {
      {101, 0, 0, 50, 0, true},    {101, 0, 0, 49, 0, false},  {101, 1, 5, 80, 0, true},
      {101, 1, 4, 80, 0, false},   {101, 1, 5, 79, 0, false},  {101, 2, 99, 999, 9, false},
      {102, 0, 10, 90, 2, true},   {102, 0, 10, 90, 1, false}, {104, 0, 30, 0, 0, true},
      {999, 0, 99, 999, 9, false},
  };
  auto& player = PlayerKernalData::GetInstance();
  for (const Case& c : cases) {
    player.comfort = c.comfort, player.Gold = c.gold, player.Exp = c.exp;
    EXPECT_EQ(FurnitureHelper::CheckBuyFurniture(Lua(), c.id, c.index), c.can) << c.id << " " << c.index;
  }

  // Gold of 60 pays for the single table at 50 but not for the double one at 90. Exp is still 9
  // from the last case, so it isn't what holds anything back.
  player.comfort = 0, player.Gold = 60;
  EXPECT_FALSE(FurnitureHelper::CheckHasBuyFurniture(Lua())) << "there is no restaurant yet";
  Build(0);
  EXPECT_TRUE(FurnitureHelper::CheckHasBuyFurniture(Lua()));
  player.dicUserFurniture[0] = Owned();
  EXPECT_FALSE(FurnitureHelper::CheckHasBuyFurniture(Lua())) << "the single table is owned there already";
  // Comfort 30 meets the plant's limit exactly. The double table's limit is met as well, but 60
  // gold still doesn't buy it.
  player.comfort = 30;
  EXPECT_TRUE(FurnitureHelper::CheckHasBuyFurniture(Lua())) << "the plant costs nothing";
}

// The player's fingers. The camera shows 10.8 by 19.2 units at first; the map measures 28 by 20.

class MapTouchTest : public RestaurantTest {
 protected:
  // The base set-up has to run first, because Build() needs the rows and the camera that it
  // creates.
  void SetUp() override {
    RestaurantTest::SetUp();
    shop = &Build(0);
  }
  Vec3 Map() const { return shop->targetObjTran->WorldPosition(); }
  // The way is the whole distance in pixels, split evenly over the steps with a frame after each.
  // A way of zero is a finger held still for 20 frames and then lifted.
  static void Drag(Vec2 from, Vec2 way, int steps = 20) {
    auto& input = Input::Current();
    input.Press(0, from);
    Steps(1);
    for (int i = 1; i <= steps; ++i) {
      input.Move(0, from + way * (static_cast<float>(i) / static_cast<float>(steps)));
      Steps(1);
    }
    input.Release(0);
    Steps(1);
  }
  // The fingers lie level on both sides of the middle and their distance goes from one value to
  // the other. The steps must be at least 1, since they divide.
  static void Pinch(Vec2 middle, float from, float to, int steps) {
    auto& input = Input::Current();
    for (int i = 0; i <= steps; ++i) {
      const Vec2 half{(from + (to - from) * static_cast<float>(i) / static_cast<float>(steps)) / 2, 0};
      if (i == 0) {
        // Both fingers come down before the next frame, so no frame sees a single finger that
        // could start a drag.
        input.Press(0, middle - half);
        input.Press(1, middle + half);
      } else {
        input.Move(0, middle - half);
        input.Move(1, middle + half);
      }
      Steps(1);
    }
    input.Release(0);
    input.Release(1);
    Steps(1);
  }

  Model::ShopData* shop = nullptr;
};

TEST_F(MapTouchTest, ADragTakesTheMapAlongWithinItsEdges) {
  Drag({540, 960}, {-200, 100});
  // At 100 pixels to a unit, 200 pixels are 2 units. A step is 10 pixels or 0.1 units sideways,
  // and the tolerance leaves room for the one that is lost.
  EXPECT_NEAR(Map().x, -2, 0.11);  // the first step only finds out the direction
  EXPECT_NEAR(Map().y, 1, 0.06);
  EXPECT_EQ(Map().z, 1);
  for (int i = 0; i < 5; ++i) Drag({1000, 960}, {-900, 900});
  // At half height 9.6 the view counts as 23 * 0.48 = 11.04 wide, where 0.48 is 9.6 / 20. That
  // leaves (28 - 11.04) / 2 = 8.48 to either side, and (20 - 9.12) / 2 = 5.44 up. The wide
  // tolerance is for the little the map may rest beyond its edge.
  EXPECT_NEAR(Map().x, -(28 - 23 * 0.48f) / 2, 0.5);
  EXPECT_NEAR(Map().y, (20 - 19 * 0.48f) / 2, 0.5);
  EXPECT_FLOAT_EQ(shop->mapMoveX, (28 - 23 * 0.48f) / 2);
}

TEST_F(MapTouchTest, TheMapMayRestALittleBeyondItsEdge) {
  // Solves the width formula backwards so that the limit is 3.2: the view must be 28 - 6.4 = 21.6
  // wide. IniMapMoveDis then has to be called, as the limits are worked out for the current camera
  // size.
  camera->halfHeight = 20 * (28 - 2 * 3.2f) / 23;
  SysDefine::dragZoom->IniMapMoveDis(*shop->targetObjTran, 0);
  // No finger touches the map here, so DragZoom is handed the map to look after directly.
  SysDefine::dragZoom->targetObjTran = shop->targetObjTran;
  // A map 0.2 past its limit is left there; at 0.4 past, it is set back to the limit itself and
  // not to the end of the tolerated strip.
  for (const auto& [x, rests] : {std::pair{3.4f, 3.4f}, {3.6f, 3.2f}, {-3.4f, -3.4f}, {-3.6f, -3.2f}}) {
    shop->targetObjTran->SetWorldPosition({x, 0, 1});
    Steps(1);
    EXPECT_NEAR(Map().x, rests, 1e-4) << x;
  }
  // At half its size the map is 14 wide, less than the 21.6 in view, so there is no room to move.
  shop->targetObjTran->SetLocalScale({0.5f, 0.5f, 1});
  SysDefine::dragZoom->IniMapMoveDis(*shop->targetObjTran, 0);
  Steps(1);
  EXPECT_EQ(Map().x, 0) << "smaller than the view, it stays in the middle";
}

TEST_F(MapTouchTest, APinchZoomsWithinItsSizesAtItsOwnSpeed) {
  Pinch({540, 960}, 200, 260, 12);
  // Twelve steps at 0.25 each bring the half height from 9.6 down to 6.6.
  EXPECT_NEAR(camera->halfHeight, 9.6f - 12 * 0.25f, 0.01);
  EXPECT_EQ(SysDefine::currCamSize, camera->halfHeight);
  // These pinches last far longer than the range needs, so what counts is that the size stops
  // exactly at 4.5 and at 20.
  Pinch({540, 960}, 100, 900, 100);
  EXPECT_EQ(camera->halfHeight, 4.5f);
  Pinch({540, 960}, 900, 100, 200);
  EXPECT_EQ(camera->halfHeight, 20);
}

TEST_F(MapTouchTest, ZoomedOutTheMapStaysWithinItsEdges) {
  // Puts the map into a corner that is only allowed close up. Zooming out afterwards shrinks the
  // limits to 2.5 and 0.5, and the map has to be drawn back within them.
  for (int i = 0; i < 5; ++i) Drag({1000, 960}, {-900, 900});
  Pinch({540, 960}, 900, 100, 100);
  EXPECT_NEAR(Map().x, -(28 - 23) / 2.0f, 0.5);
  EXPECT_NEAR(Map().y, 0.5f, 0.5);
}

TEST_F(MapTouchTest, AFingerMoreOrLessDoesNotMoveTheMap) {
  auto& input = Input::Current();
  input.Press(0, {300, 900});
  Steps(1);
  input.Move(0, {330, 900});
  Steps(2);
  const Vec3 before = Map();
  input.Press(1, {900, 1200});
  Steps(2);
  // A second finger ends the drag without a jump, although it lies 600 pixels from the first.
  EXPECT_EQ(Map(), before);
  input.Release(0);
  Steps(3);
  // The finger that stays takes over from where it is. If the drag went on from the lifted
  // finger's position, the map would leap here.
  EXPECT_EQ(Map(), before);
  input.Move(1, {950, 1200});
  Steps(1);
  // The 50 pixels moved since then count as 0.5 units, and nothing from before is added.
  EXPECT_NEAR(Map().x, before.x + 0.5f, 0.01);
  input.Release(1);
  Steps(1);
}

TEST_F(MapTouchTest, TheWheelZoomsAtTheMouse) {
  auto& input = Input::Current();
  // Moving without a press only places the mouse.
  input.Move(0, {840, 960});
  Steps(1);
  // The mouse is 300 pixels right of the middle, 3 units at first. After zooming to 7.6 it is
  // 2.375, so the map has to shift by -0.625 to keep the same spot under it.
  const float under = camera->ToWorld({840, 960}).x - Map().x;
  input.Wheel({840, 960}, {0, 2});
  Steps(1);
  EXPECT_FLOAT_EQ(camera->halfHeight, 7.6f);
  EXPECT_NEAR(camera->ToWorld({840, 960}).x - Map().x, under, 1e-4);
}

TEST_F(MapTouchTest, ADragMayBeginOnFurniture) {
  auto places = Owned();
  SysHelper::UpdateMapDisplay(Lua(), *shop, places, false);
  const auto table = shop->dicPosFurniture.at("0303");
  const Vec2 at = camera->ToScreen(table->WorldPosition());
  Drag(at, {-200, 0});
  EXPECT_NEAR(Map().x, -2, 0.11);
  // Starts where the table has gone and takes the map back, so that the point in at lies on the
  // table again for the checks below.
  Drag(at - Vec2{200, 0}, {200, 0});
  table->Get<SpriteRenderer>()->SetEnabled(false);
  // Picking goes by the collider and not by the picture; only switching off the collider lets the
  // map behind be hit.
  EXPECT_EQ(Engine::BoxCollider::Pick(*camera, at), table) << "it is hidden, and still there";
  Pinch(at, 100, 160, 4);
  EXPECT_LT(camera->halfHeight, 9.6f) << "two fingers take hold of the map";
  table->Get<Engine::BoxCollider>()->SetEnabled(false);
  EXPECT_EQ(Engine::BoxCollider::Pick(*camera, at), shop->targetObjTran);
}

TEST_F(MapTouchTest, PeopleActWhenTheyAreTouchedAndFurnitureWhenItIsTapped) {
  const auto run = [](const char* script) { LuaFW::LuaHelper::GetInstance().DoString(script, "test"); };
  // The hooks stand in for the click handlers and note the touched node's name, so the order and
  // number of clicks can be read from one string.
  run(R"(touched = ''
         local function hear(_, node) touched = touched .. node.name .. ' ' end
         hotfix(native.Control.DragZoom, 'ClickNPC', hear)
         hotfix(native.Control.DragZoom, 'ClickFurniture', hear))");
  const auto touched = [] { return Lua().Globals().Get<std::string>("touched"); };
  SysHelper::UpdateMapDisplay(Lua(), *shop, Owned(), false);
  const auto table = shop->dicPosFurniture.at("0303");
  table->name = "table";
  Node& guest = Node::Create("guest", shop->targetObjTran.Get());
  guest.tag = SysDefine::TAG_CUSTOMER;
  // The guest stands nearer to the camera than the map and has a collider of one unit around its
  // middle.
  guest.SetLocalPosition({3, 3, -0.5f});
  guest.Add<Engine::BoxCollider>().area = {-0.5f, -0.5f, 1, 1};

  const Vec2 atTable = camera->ToScreen(table->WorldPosition()),
             atGuest = camera->ToScreen(guest.WorldPosition());
  // A long drag, a short one of 60 pixels and a pinch all begin on something that could be
  // clicked, and none may count as a click. Each drag is followed by its way back, so the screen
  // points stay right.
  Drag(atTable, {-200, 0});
  Drag(atTable - Vec2{200, 0}, {200, 0});
  Drag(atTable, {60, 0}, 2);
  Drag(atTable + Vec2{60, 0}, {-60, 0}, 2);
  for (const Vec2 at : {atTable, atGuest}) Pinch(at, 100, 160, 4);
  EXPECT_EQ(touched(), "");
  // The pinches changed the zoom, and atTable and atGuest were worked out for the view before
  // them.
  camera->halfHeight = 9.6f;
  shop->targetObjTran->SetWorldPosition({0, 0, 1});

  auto& input = Input::Current();
  for (const Vec2 at : {atTable, atGuest}) {
    input.Press(0, at);
    Steps(1);
    // A guest acts as soon as the finger is down, the table only when it is lifted again.
    EXPECT_EQ(touched(), at == atTable ? "" : "table guest ");
    // The finger slips by 5 pixels before it is lifted, which must still pass for a tap.
    input.Move(0, at + Vec2{4, 3});
    input.Release(0);
    Steps(1);
  }
  EXPECT_EQ(touched(), "table guest ");

  Global::BlackBoard::Instance().CanRayHit = false;
  Drag(atGuest, {-200, 0});
  // A way of zero is a tap, at the spot where the drag before it has taken the table.
  Drag(atTable - Vec2{200, 0}, {0, 0});
  EXPECT_EQ(touched(), "table guest ") << "nothing acts in somebody else's restaurant";
  EXPECT_NEAR(Map().x, -2, 0.2);
  // The flag and the hooks outlive the test's own objects, so both are put back for the tests that
  // follow.
  Global::BlackBoard::Instance().CanRayHit = true;
  run(R"(hotfix(native.Control.DragZoom, 'ClickNPC', nil) hotfix(native.Control.DragZoom, 'ClickFurniture', nil))");
}

TEST_F(MapTouchTest, ATouchOfTheInterfaceNeverDragsTheMap) {
  Node& form = Node::Create("form");
  form.Add<Engine::Rect>().SetSizeDelta({400, 400});
  form.Add<Engine::Canvas>().camera = camera;
  form.Add<Engine::Image>();
  auto& input = Input::Current();
  // Leaves a touch whose release falls while a key is held. If the map were still held because of
  // it, the drag below would move it by about one unit even though it begins on the form.
  input.Press(0, {100, 300});
  Steps(1);
  input.Press(Engine::Key::Control);
  Steps(1);
  input.Release(0);  // the map isn't let go of
  Steps(1);
  input.Release(Engine::Key::Control);
  Drag({540, 960}, {-100, 0});
  EXPECT_EQ(Map().x, 0);
  form.Destroy();
}

TEST_F(MapTouchTest, TheTutorialHasTheMapToItself) {
  // Makes the game believe a tutorial step is running, which must switch off both dragging and
  // zooming.
  LuaFW::LuaHelper::GetInstance().DoString(
      "hotfix(native.Control.GuideManager, 'CheckExecutingGuide', function() return true end)", "test");
  Drag({540, 960}, {-200, 100});
  Pinch({540, 960}, 100, 300, 10);
  EXPECT_EQ(Map(), (Vec3{0, 0, 1}));
  EXPECT_EQ(camera->halfHeight, 9.6f);

  Node& guest = Node::Create("guest", shop->targetObjTran.Get());
  guest.SetLocalPosition({3, 1, 0});
  SysDefine::dragZoom->StartFollowCustomer(guest);
  // Following centres the guest at once: it stands at (3, 1) on the map, so the map goes to (-3,
  // -1).
  EXPECT_EQ(Map(), (Vec3{-3, -1, 1}));
  guest.SetLocalPosition({30, 1, 0});
  Steps(2);
  // The usual limit at this zoom is 8.48, so -30 shows that it doesn't hold while a guest is
  // followed.
  EXPECT_EQ(Map().x, -30) << "at the end of the frame it is followed anywhere";
  SysDefine::dragZoom->StopFollowCustomer();
  EXPECT_FALSE(SysDefine::dragZoom->targetObjTran);
  SysDefine::dragZoom->StartFollowCustomer(guest);
  // The guest disappears while it is being followed. The next frame must cope with that, and
  // stopping must still let go of the map.
  guest.Destroy();
  Steps(1);
  SysDefine::dragZoom->StopFollowCustomer();
  EXPECT_FALSE(SysDefine::dragZoom->targetObjTran) << "the next touch of a button would drag the map";
  LuaFW::LuaHelper::GetInstance().DoString("hotfix(native.Control.GuideManager, 'CheckExecutingGuide', nil)",
                                           "test");
}

TEST_F(MapTouchTest, MapAndInterfaceFindEachOthersPlaces) {
  auto& interface = Node::Create("UICamera");
  // The interface camera carries this tag; it is never handed to AI_Helper directly.
  interface.tag = "_TabUICamera";
  interface.Add<Engine::Camera>();
  Node& guest = Node::Create("guest");
  guest.SetWorldPosition({2, 4, 0.5f});
  // At 4.8 the map's camera shows half as much as the interface's, so the same point on the screen
  // has doubled coordinates there: (2, 4) becomes (4, 8). The depth isn't carried over.
  camera->halfHeight = 4.8f;
  const Vec3 above = AI_Helper::WorldSysToUISys(guest);
  EXPECT_FLOAT_EQ(above.x, 4);
  EXPECT_FLOAT_EQ(above.y, 8);
  EXPECT_EQ(above.z, 0);
  Node& hand = Node::Create("hand");
  hand.SetWorldPosition({4, 8, 0});
  const Vec3 back = AI_Helper::UISystemToWorldSystem(hand);
  EXPECT_FLOAT_EQ(back.x, 2);
  EXPECT_FLOAT_EQ(back.y, 4);
  guest.Destroy();
  // Once the guest is destroyed, the answer is the zero vector.
  EXPECT_EQ(AI_Helper::WorldSysToUISys(guest), Vec3());
  interface.Destroy();
  hand.Destroy();
}

}  // namespace
}  // namespace Control
