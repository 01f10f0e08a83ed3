// Shows a furnished shop of a package as a picture, without the game, from the numbers of its tables:
//   room PACKAGE PICTURE.png [level=1] [hour=12] [look=1] [size=9.6] [x=0] [y=0] [people=1]
// look 1 or 2 chooses among the pieces of each kind, 0 leaves the places empty; size is the camera's
// half-height, x and y the point of the map in the middle.
#include <cmath>
#include <cstdio>
#include <exception>
#include <filesystem>
#include <map>

#include "engine/assets/Bundle.hpp"
#include "engine/assets/Prefab.hpp"
#include "engine/graphics/Camera.hpp"
#include "engine/graphics/Painter.hpp"
#include "engine/graphics/SceneDrawing.hpp"
#include "engine/graphics/Screen.hpp"
#include "engine/graphics/SpriteRenderer.hpp"
#include "engine/platform/Window.hpp"
#include "engine/scene/Scene.hpp"
#include "engine/script/Lua.hpp"

#include "game/model/rows/IFurniture.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/model/rows/IMap.hpp"
#include "game/model/rows/IMisc_conf.hpp"
#include "game/model/rows/IRole_grow.hpp"

using namespace Engine;
using namespace Model;

namespace {

template <class T>
std::shared_ptr<T> Load(const char* bundle, const std::string& asset) {
  auto found = Bundle::Find(bundle) ? Bundle::Find(bundle)->Load<T>(asset) : nullptr;
  if (!found) throw std::runtime_error("there is no " + asset + " in " + bundle);
  return found;
}

std::vector<std::shared_ptr<Bundle>> LoadAll(const std::filesystem::path& package) {
  std::vector<std::shared_ptr<Bundle>> bundles;
  for (auto& entry : std::filesystem::recursive_directory_iterator(package / "Android"))
    if (entry.path().extension() == ".ab") bundles.push_back(Bundle::Read(entry.path()));
  return bundles;
}

class Room {
 public:
  Room(Lua& l, std::map<std::string, float>& w) : lua(l), wishes(w), look(static_cast<int>(w["look"])) {
    grow = Row<IRole_grow>("role_grow", static_cast<int>(w["level"]));
    map = Row<IMap>("map", grow->map_id);
    shop = &Load<Prefab>("prefabs/common.ab", "BG_Map")->Instantiate();
    Show(*shop, "textures/background.ab", map->background);
    Show(*shop->Find("BGMapFront"), "textures/background.ab", map->background_front);
    Light(static_cast<int>(w["hour"]));
    FixedPieces();
    int place = 0;
    for (std::size_t kind = 0; kind < 5; ++kind)
      for (int i = 0; i < grow->furniture[kind]; ++i) Furnish(kind, static_cast<std::size_t>(place++));
    if (w["people"] > 0) Staff(), Street();
    shop->SetWorldPosition({-w["x"], -w["y"], 1});
  }

 private:
  template <class T>
  std::shared_ptr<T> Row(const char* table, int id) {
    auto row = lua.Row<T>(table + std::to_string(id));
    if (!row) throw std::runtime_error(std::string("there is no row ") + table + std::to_string(id));
    return row;
  }

  static void Show(Node& node, const char* bundle, const std::string& picture) {
    node.Get<SpriteRenderer>()->picture = Load<Picture>(bundle, picture);
  }

  void Light(int hour) {
    bool night = hour >= 18 || hour < 5;
    auto& picture = night       ? map->bg_night
                    : hour < 10 ? map->bg_morning
                    : hour < 16 ? map->bg_noon
                                : map->bg_afternoon;
    Node& mask = *shop->Find("BGMapTimeMask");
    Show(mask, "textures/background.ab", picture);
    mask.Get<SpriteRenderer>()->sortingOrder = night ? 9 : 0;
  }

  void FixedPieces() {
    Node& holder = Load<Prefab>("prefabs/map_prop.ab", map->background_prefab)
                       ->Instantiate(&*shop->Find("MapFurnitureRoot"));
    std::pair<const char*, std::vector<int>*> pieces[] = {
        {"CookTable", &grow->cook_table}, {"Cashier", &grow->cashier}, {"Wall", &grow->wall},
        {"Floor", &grow->floor},          {"Fence", &grow->fence},     {"Door", &grow->door}};
    for (auto& [name, choice] : pieces) {
      auto item = Row<IItem>("item", choice->at(static_cast<std::size_t>(std::max(look, 1) - 1)));
      Show(*holder.Find(name), "textures/background.ab",
           item->chair_pic[static_cast<std::size_t>(grow->level - 1)][0]);
    }
  }

  /// As the game lays its grid: two steps for a world unit.
  Vec3 At(const std::string& key) const {
    auto& b = grow->border;
    auto steps = [](float x, float y) { return std::floor(std::sqrt(x * x + y * y) * 2); };
    float right = static_cast<float>(b[1][0] - b[0][0]), down = static_cast<float>(b[1][1] - b[0][1]);
    float across = static_cast<float>(b[2][0] - b[0][0]), up = static_cast<float>(b[2][1] - b[0][1]);
    float row = static_cast<float>(std::stoi(key.substr(0, 2)) - 1) / steps(across, up);
    float column = static_cast<float>(std::stoi(key.substr(2)) - 1) / steps(right, down);
    return {static_cast<float>(b[0][0]) + across * row + right * column,
            static_cast<float>(b[0][1]) + up * row + down * column, 0};
  }

  Node& Piece(const std::string& picture, Vec3 at, bool mirrored) {
    Node& node = Load<Prefab>("prefabs/map_prop.ab", "MapPropDisplay")->Instantiate(shop);
    Show(node, "textures/furniture.ab", picture);
    node.SetWorldPosition(at);
    node.SetLocalRotation({0, mirrored ? 180.0f : 0.0f, 0});
    return node;
  }

  void Furnish(std::size_t kind, std::size_t place) {
    auto slot = Row<IFurniture>("furniture", std::stoi(grow->furn_id[place]));
    Vec3 at = At(grow->furn_pos[place]);
    if (look == 0) {
      Node& marker = Load<Prefab>("prefabs/map_prop.ab", slot->empty_prefab)->Instantiate(shop);
      return marker.SetWorldPosition(at);
    }
    std::vector<int>* choices[] = {&grow->single_table, &grow->double_table, &grow->triable_table,
                                   &grow->descri, &grow->sale_table};
    auto& choice = *choices[kind];
    std::size_t which = kind == 3 ? place % choice.size() : static_cast<std::size_t>(look - 1);
    auto item = Row<IItem>("item", choice[which]);
    Piece(item->picture, at, slot->spin == 180);
    if (kind > 2) return;
    if (wishes["people"] > 0) Dish(at, *slot, static_cast<int>(place));
    for (std::size_t i = 0; i < slot->sit.size(); ++i)
      Seat(*item, At(slot->sit[i]), slot->sit_direction[i], place + i);
  }

  void Dish(Vec3 at, const IFurniture& slot, int which) {
    Node& dish = Load<Prefab>("prefabs/map_prop.ab", "MapPropDisplay")->Instantiate(shop);
    Show(dish, "textures/icon.ab", Row<IItem>("item", 3001 + which % 8)->icon);
    dish.Get<SpriteRenderer>()->sortingOrder = 5;
    dish.SetWorldPosition({at.x + slot.food_pos_fit[0], at.y + slot.food_pos_fit[1], 0});
    float scale = static_cast<float>(lua.Row<IMisc_conf>("misc_conffood_scale")->value[0]) / 100;
    dish.SetLocalScale({scale, scale, 1});
  }

  void Seat(const IItem& item, Vec3 at, int way, std::size_t guest) {
    bool towardsUs = way == 1 || way == 4;
    if (towardsUs) {
      Piece(item.chair_pic[1][0], at, way == 4);
    } else {
      Piece(item.chair_pic[0][0], at, way == 2);
      Piece(item.chair_pic[0][1], {at.x, at.y, 0.5f}, way == 2);
    }
    if (wishes["people"] <= 0 || guest % 3 == 2) return;
    float aside = way == 2 ? -0.05f : way == 3 ? 0.05f : 0;
    Node& person =
        Person("customer" + std::to_string(guest % 12 + 1),
               {at.x + aside, at.y + (towardsUs ? 0.25f : 0.28f), towardsUs ? 0.5f : 0.6f}, way - 1, true);
    person.Get<SpriteRenderer>()->sortsAt = towardsUs ? Vec3{0, -0.3f, -0.5f} : Vec3{0, -0.2f, -0.6f};
  }

  /// way: 0 lower left, 1 upper left, 2 upper right, 3 lower right.
  Node& Person(const std::string& name, Vec3 at, int way, bool sits) {
    Node& person = Load<Prefab>("prefabs/q_roleani.ab", name)->Instantiate(shop);
    person.SetWorldPosition(at);
    bool back = way == 1 || way == 2;
    person.Find("Front")->SetActive(!back);
    person.Find("Back")->SetActive(back);
    Node& view = *person.Find(back ? "Back" : "Front");
    if (way < 2) view.SetLocalScale({-1, 1, 1});
    if (!sits) return person;
    person.Get<SpriteRenderer>()->picture = nullptr;
    view.SetLocalPosition({0, -0.12f, 0});
    view.Find("LegNear")->SetActive(false);
    view.Find("LegFar")->SetActive(false);
    if (!back) view.Find("Lap")->SetActive(true);
    return person;
  }

  void Staff() {
    const int cards[5][3] = {
        {4109, 4110, 4109}, {}, {4101, 4102, 4103}, {4104, 4105, 4106}, {4107, 4108, 4107}};
    const int ways[] = {0, 1, 3, 0, 2};  // the game counts: up, down, left, right
    for (std::size_t post = 0; post < grow->person_pos.size(); ++post)
      for (std::size_t i = 0; i < grow->person_pos[post].size(); ++i)
        Person("card" + std::to_string(cards[post][i]), At(grow->person_pos[post][i]),
               ways[grow->person_direct[post][i]], false);
  }

  void Street() {
    int guest = 4;
    for (std::size_t i = 0; i < 3; ++i)
      Person("customer" + std::to_string(guest++), At(map->queue_pos[i]), 3, false);
    Person("customer7", At(map->customer_born_path[0][1]), 2, false);
    Person("customer9", At(map->check_out.back()), 2, false);
    Person("Business", At(map->business_born_pos[0]), 0, false);
  }

  Lua& lua;
  std::map<std::string, float>& wishes;
  int look;
  std::shared_ptr<IRole_grow> grow;
  std::shared_ptr<IMap> map;
  Node* shop = nullptr;
};

}  // namespace

int main(int count, char** words) try {
  if (count < 3) {
    std::fputs("room PACKAGE PICTURE.png [level=1] [hour=12] [look=1] [size=9.6] [x=0] [y=0] [people=1]\n",
               stderr);
    return 2;
  }
  std::map<std::string, float> wishes{{"level", 1}, {"hour", 12}, {"look", 1},  {"size", 9.6f},
                                      {"x", 0},     {"y", 0},     {"people", 1}};
  for (int i = 3; i < count; ++i) {
    std::string word = words[i];
    auto equals = word.find('=');
    if (!wishes.contains(word.substr(0, equals))) throw std::runtime_error("what is " + word + "?");
    wishes[word.substr(0, equals)] = std::stof(word.substr(equals + 1));
  }
  auto bundles = LoadAll(words[1]);
  Lua lua;
  lua.Run(Load<TextAsset>("luafiles/luafiles.ab", "luaData.lua.txt")->text, "luaData");

  Window window("room", static_cast<int>(Screen::width), static_cast<int>(Screen::height));
  Painter painter;
  Scene scene;
  Node& camera = Load<Prefab>("prefabs/common.ab", "MainCamera")->Instantiate();
  camera.Get<Camera>()->halfHeight = wishes["size"];
  Room room(lua, wishes);
  for (int frame = 0; frame < 2; ++frame) scene.Step();
  painter.Begin(window.View());
  SceneDrawing::Run(scene, painter);
  painter.End();
  window.Read().Save(words[2]);
  return 0;
} catch (const std::exception& e) {
  std::fprintf(stderr, "room: %s\n", e.what());
  return 1;
}
