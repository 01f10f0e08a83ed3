#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "engine/animation/Tween.hpp"
#include "engine/core/Delegate.hpp"
#include "engine/core/Geometry.hpp"
#include "engine/reflect/OrNone.hpp"

#include "game/ui/BaseUIForm.hpp"

namespace Control {
class AIManager;
class Gold;
}  // namespace Control
namespace Engine {
class Button;
class Image;
class Label;
class Rect;
class ScrollView;
}  // namespace Engine
namespace Model {
struct GuideData;
struct ShopData;
}  // namespace Model

namespace View {

class InfoGuide;

/// Shows one step of the tutorial after the other: somebody says something, points at what the player should
/// tap, and waits for it.
class GuideUIForm : public UIFW::BaseUIForm {
 public:
  /// A scene that the player only watches: dark bars, and nothing of the hub.
  void ShowBars(bool isShow);

 protected:
  void Wake() override;
  void Opened() override;
  void Hidden() override;
  void SizeChanged() override;

 private:
  // The step: GuideUIForm.cpp.
  void UpdateUI();
  /// While a step waits to begin, taps go nowhere.
  void BlockInput(bool isOn);
  Engine::Routine WaitForTarget();
  Engine::Routine WaitToExecute(float seconds);
  void OnMsgStart(const std::shared_ptr<Model::GuideData>& guide);
  bool HasBegun();
  void ToExecuteGuide();
  void ExecuteGuide();
  void ShowSpeaker();
  void SetRoleIcon(const std::string& name);
  void WaitForEnd();
  void WaitForTap(Engine::Node& target);
  Engine::Routine WatchTask(Engine::Ref<Engine::Node> button);
  void OnMsgEnd(const std::shared_ptr<Model::GuideData>& guide);
  void FinishGuide();
  void OnClickSkip();
  void StopStep();
  void OnMsgRemoveAllGuide();
  void OnClickOther();
  Engine::Ref<Engine::Node> GetPathTarget();
  void ShowFocus(Engine::Vec3 targetPos);
  /// Whatever is said never lies over the focus.
  void MakeRoomForFocus();
  /// It glides there from where it is seen.
  void MoveTalk(float height);
  void HideFocus();
  /// How dark everything round the focus is; it changes softly, also from step to step.
  void Shade(float depth);

  // What a step does to the restaurant and the screen: GuideUIFormActions.cpp.
  /// Wherever they take the map, it glides there.
  void ExecuteGuideActions();
  void ExecuteGuideAction(const std::vector<std::int32_t>& action);
  /// The focus gets a button that does this.
  void SetOtherClick(const Engine::Delegate<void()>& callback);
  void FocusPath();
  void GenerateCustomer(std::int32_t count);
  void FocusCustomer();
  /// The first coin, or star, that lies on the floor.
  void FocusDrop(const std::string& tag);
  void FocusMenu();
  void AdjustScorll();
  void Follow(const Engine::Ref<Engine::Node>& somebody, bool isOn);
  void ScaleCamera(std::int32_t size, std::int32_t time);
  void FocusBusinessEvent();
  void FocusCook();
  void FocusFurniture(std::int32_t mapPos);
  /// Slides the map until somebody or something on it stands in the middle.
  void FocusOnMap(const Engine::Ref<Engine::Node>& target);
  void MoveMap(float x, float y);
  static Engine::OrNone<std::shared_ptr<Model::ShopData>> Shop();
  static Engine::Ref<Engine::Node> FirstCustomer();

  std::shared_ptr<Model::GuideData> data;
  Engine::Ref<InfoGuide> info;
  Engine::Ref<Engine::Node> pathTarget;
  Engine::Ref<Engine::ScrollView> list;  // that the target is in, while a tap is awaited
  Engine::Delegate<void()> otherClickCallback;
  Engine::Tween clickEffect, topTween, bottomTween, hubTween, shadeTween, talkTween;
  Engine::Vec2 focusSize;              // of the hole when nothing asks for another
  float shade = 0;                     // of the cover now
  float talkPlace = 0, ringWidth = 0;  // where the talk stands, and how large the ring is, if there is room

  Bound<> root, blockRoot, leftPos, rightPos, leftFrameRoot, rightFrameRoot;
  Bound<Engine::Image> backdrop, masked;
  Bound<> contentRoot{"ContentFrame"}, effectRoot;
  Bound<Engine::Rect> mask, talk, clickEffectObj;
  Bound<Engine::Label> leftNameText{"RoleNameLeft"}, rightNameText{"RoleNameRight"}, contentText{"Content"};
  Bound<Engine::Image> roleIcon;
  Bound<> tipText;
  Bound<Engine::Button> anyClickBtn{this, &GuideUIForm::FinishGuide};
  Bound<Engine::Button> skipBtn{this, &GuideUIForm::OnClickSkip};
  Bound<Engine::Button> otherClickBtn{this, &GuideUIForm::OnClickOther};
  Bound<> blackTop, blackBottom, blackTopBeginPos, blackTopEndPos, blackBottomBeginPos, blackBottomEndPos;
};

}  // namespace View
