#pragma once
#include <array>
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "engine/animation/Tween.hpp"
#include "engine/scene/Routine.hpp"

#include "game/ui/BaseUIForm.hpp"
#include "game/ui/RowList.hpp"

namespace Engine {
class Button;
class FadeGroup;
class Image;
class Label;
}  // namespace Engine
namespace Model {
struct IRole_grow;
struct ShopInfoData;
}  // namespace Model

namespace View {

/// The feast when a restaurant has risen, or a new one opened: fireworks, clouds that part over the new room,
/// a look at it, and what the level brings. Whatever else is to come waits until this closes.
class PopShopExpendSuccUIForm : public UIFW::BaseUIForm {
 protected:
  void Wake() override;
  void Shown() override;
  void Opened() override;
  void Hidden() override;
  void FinishUp() override;
  void OnClickExit() override;

 private:
  void OnMsgOpenUIForm();
  void ListNews();
  /// The names of what the player's own restaurant opens with a level.
  static std::string NewFeatures(std::int32_t level);
  Engine::Routine Play();
  void ShowFrame(int frame);
  static Engine::Tween Burst(Engine::Node& part, float delay);
  void OnClickCurtain();
  /// Brings the restaurant into view as its new level has it. Once for each feast, however that ends.
  void SwitchScene();
  void ResetFireworks();
  void PartClouds();
  void ShowNews();

  std::shared_ptr<Model::ShopInfoData> shopInfo;  // none once its scene is there
  std::shared_ptr<Model::IRole_grow> role_Grow;
  std::int32_t shopId = 0;
  UIFW::RowList<> lis_InfoObj{expendSuccInfoModule, contents};
  std::vector<Engine::Ref<Engine::Node>> fireworks, clouds;
  std::vector<Engine::Tween> bursts, parting;
  Engine::Tween show;  // until the clouds part

  Bound<> expendSuccInfoModule, contents{"Data_bg/Empty_DetailContents"}, flowe_ani_bg, risen, opened,
      headline, card, exitBtn;
  Bound<Engine::FadeGroup> sky;
  /// Nothing behind is touched before the new room has been seen.
  Bound<Engine::Button> curtain{this, &PopShopExpendSuccUIForm::OnClickCurtain};
  Bound<Engine::Image> left_fireworks, right_fireworks, shopImg;
  Bound<Engine::Label> levelText, headlineText;
};

}  // namespace View
