#include "engine/reflect/Hotfix.hpp"

#include "game/city/hud/MainCity_Info.hpp"

// Stand-ins until their feature is built: nothing happens.
namespace View {

void MainCity_Info::CheckSatisfyFoodOrder() { HOTFIX(this); }

}  // namespace View
