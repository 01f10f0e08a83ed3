#pragma once
#include <cstdint>
#include <functional>
#include <string>
#include <vector>

#include "engine/animation/Tween.hpp"

#include "game/ui/BaseUIForm.hpp"

namespace Engine {
class Lua;
class Slider;
}  // namespace Engine

namespace Control {
class StateList;
}

namespace View {

/// Stands between the login and the city: goes through the list of what the restaurants are built from, one
/// thing after the other, and then builds the restaurants. Most replies that report a failure don't hold it
/// up.
class LoadingUIForm : public UIFW::BaseUIForm {
 public:
  /// What makes up the player, first of all the level and the money.
  static void OnMsgKernalData(const std::string& message);

 protected:
  void Wake() override;
  void Shown() override;
  void Start() override;

 private:
  friend class Control::StateList;
  /// A request, and the id of the reply that ends the step.
  struct Step {
    std::function<void()> send;
    std::int32_t reply;
  };

  void InitEnviroment();
  /// What the loading leads to comes with many pictures. They are unpacked while the replies come.
  static void PrepareHub();
  static void PrepareRooms();
  void AddRequests();
  void AddRequest(std::function<void()> send, std::int32_t reply);
  void StartInit();
  void NextStep();
  /// Hears every message, after its listeners.
  void OnMsgEvent(std::int32_t id, const std::string& message);
  /// Whether a reply failed without which there is no player or no restaurant.
  static bool LacksEssentials(std::int32_t id, const std::string& message);
  void UpdateSlider(std::function<void()> then);

  Engine::Routine TryFinishLoading();
  Engine::Routine FinishLoading();
  /// For what can't be mended here; the player may try again.
  void ReturnToLogin();
  /// One a frame, for each takes long.
  Engine::Routine BuildShops();
  void StartSpawner();
  void OnMsgStoryCompledted();
  void EnterCity();

  void SendKernalData();
  void SendGetFriendApplyList();
  void SendGetFriendApplyList2();
  void SendGetFriendChatList();
  void SendRandomShopInfoRequest();
  void OnMsgFriendApplyList(const std::string& message);
  void OnMsgGetFriendChatList(const std::string& message);
  void OnMsgRandomShopInfoRequest(const std::string& message);

  Engine::Lua* _luaEnv = nullptr;
  Bound<Engine::Slider> slider{"SliderRoot"};
  std::vector<Step> requestList;
  std::int32_t requestIndex = -1;  // the step that waits for its reply
  bool isAskedAgain = false;
  Engine::Tween sliderTween;
  Engine::Ref<Engine::Node> goCamera;
};

}  // namespace View
