// Shows a furnished shop of a package as a picture, without a server:
//   room PACKAGE PICTURE.png [level=1] [hour=12] [look=1] [size=9.6] [x=0] [y=0] [people=1]
// look 1 or 2 chooses among the pieces of each kind, 0 leaves the places empty; size is the camera's
// half-height, x and y the point of the map in the middle.
#include <cstdio>
#include <exception>
#include <map>

#include "engine/animation/Animator.hpp"
#include "engine/graphics/Picture.hpp"
#include "engine/graphics/Screen.hpp"
#include "engine/graphics/SpriteRenderer.hpp"

#include "game/model/rows/IFurniture.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/model/rows/IMap.hpp"
#include "game/model/rows/IMisc_conf.hpp"
#include "game/premises/furniture/FurnitureComp.hpp"

#include "tests/fixtures/Restaurants.hpp"
#include "tools/pack/Stage.hpp"

using namespace Engine;
using namespace Model;
using AssetBundleFW::AssetBundleMgr;

namespace {

/// The people of a furnished restaurant: its staff, guests at the tables, passers-by.
class People {
 public:
  // All the work happens here, and the nodes stay in the scene under the shop's root after this
  // object is gone. The place counts every position, also those Serve skips, so removing one piece
  // of furniture doesn't change the dishes and guests of the others.
  explicit People(ShopData& s) : shop(s) {
    int place = 0;
    for (auto& [key, slot] : shop.dicPosToFurnitureOrder)
      Serve(key, *Row<IFurniture>("furniture" + slot), place++);
    Staff();
    Street();
  }

 private:
  template <class T>
  static std::shared_ptr<T> Row(const std::string& name) {
    auto row = LuaFW::LuaHelper::GetInstance().GetLuaEnv()->Row<T>(name);
    if (!row) throw std::runtime_error("there is no row " + name);
    return row;
  }

  // Throws if the bundle has no such object. The copy hangs under the shop's root, so main can
  // shift the whole picture with one move.
  Node& Copy(const char* bundle, const std::string& name, Vec3 at) {
    auto node = AssetBundleMgr::GetInstance().LoadAssetObjAndInstance(bundle, name, false, nullptr);
    if (!node) throw std::runtime_error("there is no " + name + " in " + bundle);
    node->SetParent(shop.targetObjTran.Get());
    node->SetWorldPosition(at);
    return *node;
  }

  Vec3 At(const std::string& key) const { return shop.dicMapPosObj.at(key)->WorldPosition(); }

  void Serve(const std::string& key, const IFurniture& slot, int place) {
    // Only types up to 3 that really hold a piece get a dish and guests; with look=0 the places
    // stay bare.
    if (slot.type > 3 || !shop.dicPosFurniture.at(key)->Get<Control::FurnitureComp>()->item) return;
    Dish(At(key), slot, place);
    // Seats and directions are parallel lists. Numbers run on from the place, so neighbouring
    // tables overlap: place 4 with two seats has guests 4 and 5, place 5 starts with 5.
    for (std::size_t i = 0; i < slot.sit.size(); ++i)
      Seat(At(slot.sit[i]), slot.sit_direction[i], static_cast<std::size_t>(place) + i);
  }

  void Dish(Vec3 at, const IFurniture& slot, int which) {
    Node& dish = Copy("prefabs/map_prop.ab", "MapPropDisplay",
                      {at.x + slot.food_pos_fit[0], at.y + slot.food_pos_fit[1], 0});
    // Eight items take turns: place 10 gives 10 % 8 = 2, hence item3003.
    dish.Get<SpriteRenderer>()->picture = AssetBundleMgr::GetInstance().LoadAssetSprite(
        "textures/icon.ab", Row<IItem>("item" + std::to_string(3001 + which % 8))->icon, false, nullptr);
    // Takes back the lift given to the dish, so it is sorted as if it lay 0.01 below the
    // furniture's own point.
    dish.Get<SpriteRenderer>()->sortingOffset = {0, -slot.food_pos_fit[1] - 0.01f, 0};
    // The row holds a percentage; the cast comes before the division, so 80 gives 0.8 and not 0.
    float scale = static_cast<float>(Row<IMisc_conf>("misc_conffood_scale")->value[0]) / 100;
    dish.SetLocalScale({scale, scale, 1});
  }

  void Seat(Vec3 at, int way, std::size_t guest) {
    // Every third seat stays empty: 2, 5, 8 and so on. As 12 is a multiple of 3, customers 3, 6, 9
    // and 12 never sit.
    if (guest % 3 == 2) return;
    const bool towardsUs = way == 1 || way == 4;
    const float aside = way == 2 ? -0.05f : way == 3 ? 0.05f : 0;
    Node& person = Person("customer" + std::to_string(guest % 12 + 1),
                          {at.x + aside, at.y + (towardsUs ? 0.25f : 0.28f), towardsUs ? 0.5f : 0.6f},
                          "tri_sit_" + std::to_string(way));
    // Even numbers eat, the others just sit: guest 4 is customer5 and eats, guest 7 is customer8
    // and doesn't.
    if (guest % 2 == 0) person.Get<Animator>()->SetTrigger("tri_eat");
  }

  Node& Person(const std::string& name, Vec3 at, const std::string& trigger) {
    Node& person = Copy("prefabs/q_roleani.ab", name, at);
    person.Get<Animator>()->SetTrigger(trigger);
    return person;
  }

  void Staff() {
    // Rows are posts, columns the places within a post. The map may have at most five posts of
    // three people, and post 1 must be empty, since its zeros would ask for card0.
    const int cards[5][3] = {
        {4109, 4110, 4109}, {}, {4101, 4102, 4103}, {4104, 4105, 4106}, {4107, 4108, 4107}};
    const char* const idle[] = {"", "tri_idle_4", "tri_idle_1", "tri_idle_2", "tri_idle_3"};  // by direction
    for (std::size_t post = 0; post < shop.role_Grow->person_pos.size(); ++post)
      for (std::size_t i = 0; i < shop.role_Grow->person_pos[post].size(); ++i)
        Person("card" + std::to_string(cards[post][i]), At(shop.role_Grow->person_pos[post][i]),
               idle[shop.role_Grow->person_direct[post][i]]);
  }

  // Customers 4, 5 and 6 queue, so the map needs at least three queue positions. The rest stand at
  // single points of the map's paths.
  void Street() {
    int guest = 4;
    for (std::size_t i = 0; i < 3; ++i)
      Person("customer" + std::to_string(guest++), At(shop.map->queue_pos[i]), "tri_idle_1");
    Person("customer7", At(shop.map->customer_born_path[0][1]), "tri_run_1");
    Person("customer9", At(shop.map->check_out.back()), "tri_run_1");
    Person("Business", At(shop.map->business_born_pos[0]), "tri_run_3");
  }

  ShopData& shop;
};

}  // namespace

// The try covers the whole body: whatever throws ends as one line on stderr and exit code 1, while
// wrong usage gives 2.
int main(int count, char** words) try {
  if (count < 3) {
    std::fputs("room PACKAGE PICTURE.png [level=1] [hour=12] [look=1] [size=9.6] [x=0] [y=0] [people=1]\n",
               stderr);
    return 2;
  }
  // The defaults are also the list of accepted words; a new option has to be entered here.
  std::map<std::string, float> wishes{{"level", 1}, {"hour", 12}, {"look", 1},  {"size", 9.6f},
                                      {"x", 0},     {"y", 0},     {"people", 1}};
  for (int i = 3; i < count; ++i) {
    std::string word = words[i];
    auto equals = word.find('=');
    if (!wishes.contains(word.substr(0, equals))) throw std::runtime_error("what is " + word + "?");
    // Without an equals sign npos + 1 wraps to 0, so the whole word is taken as the number and
    // stof throws.
    wishes[word.substr(0, equals)] = std::stof(word.substr(equals + 1));
  }
  Pack::Stage stage(words[1]);
  constexpr int midnight = 57600;  // in the game's time zone
  // Fractions of an hour work: hour=9.5 adds 34200 seconds to midnight.
  PlayerKernalData::GetInstance().SetTimestamp(midnight + static_cast<int>(wishes["hour"] * 3600));
  Tests::Restaurants restaurants;
  restaurants.camera->halfHeight = wishes["size"];
  ShopData& shop =
      restaurants.Open(0, static_cast<int>(wishes["level"]), static_cast<int>(wishes["look"]) - 1);
  if (wishes["people"] > 0) People people(shop);
  // The shop moves the opposite way instead of the camera: x=3 puts its root at -3. The people are
  // its children and come along.
  shop.targetObjTran->SetWorldPosition({-wishes["x"], -wishes["y"], 1});
  stage.Steps(20);
  stage.Save(words[2]);
  return 0;
} catch (const std::exception& e) {
  std::fprintf(stderr, "room: %s\n", e.what());
  return 1;
}
