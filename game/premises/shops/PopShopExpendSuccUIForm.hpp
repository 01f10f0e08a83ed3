#pragma once
#include <array>
#include <memory>
#include <vector>

#include "engine/animation/Tween.hpp"
#include "engine/scene/Routine.hpp"

#include "game/ui/BaseUIForm.hpp"
#include "game/ui/RowList.hpp"

namespace Engine {
class Image;
class Label;
}  // namespace Engine
namespace Model {
struct IRole_grow;
struct ShopInfoData;
}  // namespace Model

namespace View {

/// The feast when a restaurant has risen: fireworks, what the level brings, and behind them the new room.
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

  std::shared_ptr<Model::ShopInfoData> shopInfo;  // none once its scene is there
  std::shared_ptr<Model::IRole_grow> role_Grow;
  std::int32_t shopId = 0;
  UIFW::RowList<> lis_InfoObj{expendSuccInfoModule, contents};
  std::vector<Engine::Ref<Engine::Node>> fireworks;
  std::vector<Engine::Tween> fades;

  Bound<> expendSuccInfoModule, contents{"Data_bg/Empty_DetailContents"}, flowe_ani_bg;
  Bound<Engine::Image> left_fireworks, right_fireworks, shopImg;
  Bound<Engine::Label> levelText;
};

}  // namespace View
