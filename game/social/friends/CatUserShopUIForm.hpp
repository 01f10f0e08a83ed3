#pragma once
#include <cstdint>
#include <memory>
#include <string>

#include "game/restaurant/sim/ShopData.hpp"
#include "game/restaurant/sim/WorldWindow.hpp"
#include "game/social/friends/UserData.hpp"
#include "game/ui/BaseUIForm.hpp"

namespace Engine {
class Button;
class Label;
}  // namespace Engine

namespace View {

/// A visit to another player's restaurant: its rooms, its furniture and its people at their posts. Nothing
/// goes on there. The player's own restaurant stands aside meanwhile, and comes back however the visit ends.
class CatUserShopUIForm : public UIFW::BaseUIForm {
 protected:
  void Wake() override;
  void Shown() override;
  void Opened() override;
  void Hidden() override;

 private:
  void PutOwnShopAside();

  void UpdateUI();
  void CreateMap(Engine::Node& map);
  void CreateStaff();
  void CreateFigure(std::int32_t card, const std::string& place, std::int32_t direction);

  void UpdateLikeUI();
  void OnClickLike();
  void OnClickLiked();
  void OnMsgFinishPraise();
  void OnClickBackBtn();

  std::shared_ptr<Model::UserData> userData;
  Model::ShopData shop;
  Control::WorldWindow world;
  float ownCamSize = 0;  // from how far the player sees the own restaurant

  Bound<> info, likeRoot;
  Bound<Engine::Label> nameText, comfortText, likeRateText;
  Bound<Engine::Button> likeBtn{this, &CatUserShopUIForm::OnClickLike};
  Bound<Engine::Button> likedBtn{this, &CatUserShopUIForm::OnClickLiked};
  Bound<Engine::Button> backBtn{this, &CatUserShopUIForm::OnClickBackBtn};
};

}  // namespace View
