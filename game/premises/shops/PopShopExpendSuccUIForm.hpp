#pragma once
#include <array>
#include <memory>
#include <vector>

#include "engine/animation/Tween.hpp"
#include "engine/scene/Routine.hpp"

#include "game/ui/BaseUIForm.hpp"
#include "game/ui/RowList.hpp"

namespace Engine {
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
/// and what the level brings.
class PopShopExpendSuccUIForm : public UIFW::BaseUIForm {
 protected:
  void Wake() override;
  void Opened() override;
  void Hidden() override;
  void FinishUp() override;
  void OnClickExit() override;

 private:
  void ListNews();
  Engine::Routine Play();
  void ShowFrame(int frame);
  /// Brings the restaurant into view as its new level has it. Once for each feast, however that ends.
  void SwitchScene();
  void ResetFireworks();
  /// As they have closed before this form.
  void CoverWithClouds();
  void PartClouds();

  std::shared_ptr<Model::ShopInfoData> shopInfo;  // none once its scene is there
  std::shared_ptr<Model::IRole_grow> role_Grow;
  std::int32_t shopId = 0;
  UIFW::RowList<> lis_InfoObj{expendSuccInfoModule, contents};
  std::vector<Engine::Ref<Engine::Node>> fireworks, clouds;
  std::vector<Engine::Tween> fades, parting;

  Bound<> expendSuccInfoModule, contents{"Data_bg/Empty_DetailContents"}, flowe_ani_bg, risen, opened;
  Bound<Engine::FadeGroup> sky, card, exitBtn;
  Bound<Engine::Image> left_fireworks, right_fireworks, shopImg;
  Bound<Engine::Label> levelText, headlineText;
};

}  // namespace View
