#pragma once
#include <array>
#include <cstdint>
#include <vector>

#include "engine/animation/Tween.hpp"

#include "game/ui/UIComponent.hpp"

namespace Engine {
class SpriteRenderer;
}

namespace Control {

/// Partners who spar on the map of the quarter, one pair after the other. For the eye only.
class BuildingArenaController : public UIFW::UIComponent {
 public:
  void StartArenaTween(const Engine::Ref<Engine::SpriteRenderer>& background);
  void StopArenaTween();

 protected:
  void Destroyed() override;

 private:
  struct Side {
    Engine::Ref<Engine::Node> prepare, enter, exit, battle, centre, role;
    const char* run = "";
    Engine::Tween tween;
  };
  std::int32_t NextRole();
  Engine::Ref<Engine::Node> CreateRole(std::int32_t cardId);
  void EnterArena(Side& side);
  void BattleArena(Side& side);
  void ExitArena(Side& side);
  void Jump(Side& side, Engine::Vec3 from, Engine::Vec3 to);

  static constexpr float TWEEN_HEGITH = 3;  // of the jumps, in world units
  Engine::Ref<Engine::SpriteRenderer> buildingMapBG;
  std::vector<std::int32_t> cardList;  // still to come, the next one last
  std::int32_t lastRole = 0;           // so that nobody spars with himself
  Side left, right;
  Bound<> leftPreparePos, leftEnterPos, leftExitPos, leftBattlePos, leftCenterPos;
  Bound<> rightPreparePos, rightEnterPos, rightExitPos, rightBattlePos, rightCenterPos;
};

}  // namespace Control
