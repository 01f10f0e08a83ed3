#pragma once
#include "engine/core/Bound.hpp"
#include "engine/core/Geometry.hpp"
#include "engine/scene/Node.hpp"

#include "game/ui/UIComponent.hpp"

namespace Control {

/// A building's place on the map of the quarter, with who works there.
class BuildingComp : public UIFW::UIComponent {
 public:
  /// Takes over a figure and puts it before the building.
  void SetCard(Engine::Node& figure);
  void PlayCardAnim(const std::string& trigger);
  void DestoryCard();
  void SetLockPic(bool isLock);
  void SetPicture(const std::string& name);
  Engine::Vec3 GetUIPos() const;

 protected:
  void Destroyed() override;

 private:
  Bound<> animPos, uiPos{"UIPos"}, pic, lockPic;
  Engine::Ref<Engine::Node> card;
};

}  // namespace Control
