#pragma once
#include <string>

#include "engine/animation/Tween.hpp"
#include "engine/scene/Node.hpp"

#include "game/ui/UIComponent.hpp"

namespace Control {

/// Something of the interface that stands over a person or a place of the map, and goes where that goes.
class NpcStatus : public UIFW::UIComponent {
 public:
  /// A new copy of one of these layouts, below one of the two roots for what floats over the restaurant.
  /// Its component is added by the caller. None when the layout can't be had.
  static Engine::Ref<Engine::Node> CreateStatus(const std::string& assetName,
                                                const Engine::Ref<Engine::Node>& root);

  /// An icon over somebody's head, below all else that floats there. None when the layout can't be had.
  static Engine::Ref<NpcStatus> CreateIcon(Engine::Node& person, float y_offset, const std::string& iconName);

  /// The offset is in canvas units. Without an icon's name the layout's own picture stays.
  void SetStatus(Engine::Ref<Engine::Node> displayObj, float x_offset, float y_offset,
                 const std::string& iconName);
  /// Shows a hand that taps, or hides it.
  void ShowHandTween(bool isShow);

 protected:
  void Wake() override;
  void Shown() override;
  void Start() override;

 protected:
  void Place();
  Engine::Ref<Engine::Node> _displayObj;
  float lift = 0;  // above its offset

 private:
  void StartFollow();
  Engine::Routine Follow();

  float _x_offset = 0, _y_offset = 0;
  std::string _statusName;
  bool isInit = false;
  Bound<> handObj{"Hand?"};
  Engine::Tween handTween;
  Engine::RoutineHandle followRoutine;
};

}  // namespace Control
