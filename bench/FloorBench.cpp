#include <benchmark/benchmark.h>
#include <ctime>

#include "engine/graphics/Painter.hpp"
#include "engine/graphics/SceneDrawing.hpp"
#include "engine/platform/Window.hpp"

#include "game/boot/GameManager.hpp"
#include "game/restaurant/npc/CustomerController.hpp"
#include "game/restaurant/sim/AIManager.hpp"
#include "game/restaurant/sim/Gold.hpp"
#include "game/ui/MessageCenter.hpp"
#include "game/ui/UIManager.hpp"

#include "tests/fixtures/LoadedGame.hpp"
#include "tests/fixtures/Restaurants.hpp"
#include "tests/fixtures/TemporaryFolder.hpp"

namespace {

using Global::SysDefine;
using Model::PlayerKernalData;

double ThreadSeconds() {
  timespec time;
  clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
  return static_cast<double>(time.tv_sec) + static_cast<double>(time.tv_nsec) * 1e-9;
}

/// Four restaurants at work, one of them on the screen. A script in the server's place has every dish.
class Chain {
 public:
  explicit Chain(std::size_t people) : wanted(people) {
    UIFW::UIManager::GetInstance().ShowUIForm_(SysDefine::UI_PREFABS_MAIN_CITY_INFO, false);
    Engine::Node::Create("GameManager").Add<Control::GameManager>();
    LuaFW::LuaHelper::GetInstance().DoString(R"(
      hotfix(native.Network.NetManager, 'Send', function() end)
      hotfix(native.Network.Net_Helps, 'SendMsgCookedFoodConsume', function(order, shop)
        local reply = native.Network.S2C_CookedFoodConsume()
        reply.Result, reply.ShopId = 1, shop
        replies = replies or {}
        replies[#replies + 1] = reply
      end)
      function answer()
        local all = replies or {}
        replies = {}
        for _, reply in ipairs(all) do
          native.UIFW.MessageCenter.SendMessage('CookedFoodConsume', native.UIFW.KeyValuesUpdate('', reply))
        end
      end)",
                                             "server");
    auto& player = PlayerKernalData::GetInstance();
    player.Level = 10;
    for (int shop = 0; shop < 4; ++shop) {
      player.StaffMap[shop] = {{0, {4109}}, {2, {4101, 4102}}, {3, {4104, 4105}}, {4, {4107}}};
      for (int dish = 3001; dish < 3006; ++dish) {
        player.lisDevelopFoods[shop].push_back(dish);
        player.dicDevelopFoodsLev[shop][dish] = 1;
        player.DicMaterials[dish] = 1;
      }
      auto& director = *restaurants.Open(shop, 2).aiManager;
      for (const auto& [place, furniture] : player.dicUserFurniture.at(shop))
        if (!furniture.isSpecial) director.AddFurniture(place, false);
    }
    for (int second = 0; second < 60; ++second) {
      for (int frame = 0; frame < 60; ++frame) game.scene.Step();
      Live();
    }
  }

  ~Chain() { PlayerKernalData::ResetPlayerData(); }  // else its staff works in what is measured next

  /// What happens once a second: the server answers, coins are picked up, and there are as many people as
  /// wanted.
  void Live() {
    LuaFW::LuaHelper::GetInstance().GetLuaEnv()->Function<void()>("answer")();
    for (const auto& [id, shop] : SysDefine::dicShops) {
      while (!shop->lisGolds.empty()) shop->lisGolds.front()->GoldGuide();
      while (shop->aiManager->customerMap.size() < wanted) shop->aiManager->GenerateNextCustomerGroup(false);
    }
  }

  /// What the game's thread does for a frame before the graphics driver gets it.
  double Frame() {
    if (++frames % 60 == 0) Live();
    painter.Begin(window.View());
    const double start = ThreadSeconds();
    game.scene.Step();
    Engine::SceneDrawing::Run(game.scene, painter);
    const double taken = ThreadSeconds() - start;
    painter.End();
    window.Read();  // a driver without a screen draws on beside us
    return taken;
  }
  std::size_t People() const {
    std::size_t count = 0;
    for (const auto& [id, shop] : SysDefine::dicShops)
      count += static_cast<std::size_t>(shop->NPC_ParentNode->ChildCount());
    return count;
  }

 private:
  inline static const bool offscreen = setenv("SDL_VIDEODRIVER", "offscreen", 0) == 0;
  Engine::Window window{"bench", 270, 480};
  Engine::Painter painter;
  TemporaryFolder data;
  Tests::LoadedGame game{PACKAGE, data.path};
  Tests::Restaurants restaurants;
  std::size_t wanted;
  int frames = 0;
};

/// By the guests in each restaurant.
void FourRestaurantsAtWork(benchmark::State& state) {
  Chain chain(static_cast<std::size_t>(state.range(0)));
  for (auto _ : state) state.SetIterationTime(chain.Frame());
  state.counters["people"] = static_cast<double>(chain.People());
}
BENCHMARK(FourRestaurantsAtWork)->Arg(34)->Arg(250)->UseManualTime()->Unit(benchmark::kMicrosecond);

/// The frame in which a rush begins or ends: everybody goes, and the staff is made anew.
void ARoomMadeAnew(benchmark::State& state) {
  Chain chain(34);
  bool rush = false;
  for (auto _ : state) {
    const double start = ThreadSeconds();
    rush = !rush;
    UIFW::MessageCenter::SendMessage(rush ? SysDefine::MSG_BEGIN_FEVER : SysDefine::MSG_END_FEVER,
                                     std::make_shared<UIFW::KeyValuesUpdate>("", 0));
    const double made = ThreadSeconds() - start;
    state.SetIterationTime(made + chain.Frame());
    chain.Live();
  }
}
BENCHMARK(ARoomMadeAnew)->UseManualTime()->Unit(benchmark::kMicrosecond);

/// The frame in which a restaurant has grown: its grid is new, and everybody gets a place on it.
void ALargerRoom(benchmark::State& state) {
  Chain chain(34);
  int level = 2;
  for (auto _ : state) {
    const double start = ThreadSeconds();
    level = 5 - level;
    Control::AI_Helper::UpdateShop(*LuaFW::LuaHelper::GetInstance().GetLuaEnv(), 0, level);
    UIFW::MessageCenter::SendMessage(SysDefine::MSG_UPGRADE_SHOP_FINISH,
                                     std::make_shared<UIFW::KeyValuesUpdate>("", 0));
    const double made = ThreadSeconds() - start;
    state.SetIterationTime(made + chain.Frame());
    chain.Live();
  }
}
BENCHMARK(ALargerRoom)->UseManualTime()->Unit(benchmark::kMicrosecond);

}  // namespace
