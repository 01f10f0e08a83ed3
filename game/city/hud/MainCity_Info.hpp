#pragma once
#include <memory>
#include <string>

#include "game/ui/BaseUIForm.hpp"

namespace Engine {
class Button;
class Image;
class Label;
class Lua;
class Rect;
}  // namespace Engine
namespace Model {
struct ItemData;
}

namespace View {

class InfoItem;

/// What lies over the city all the time: who plays, the shop on screen and what the player owns. Its other
/// parts come with the features that they belong to.
class MainCity_Info : public UIFW::BaseUIForm {
 protected:
  void Wake() override;
  void Shown() override;
  void Start() override;

 private:
  void MakeRoomForNotch();

  // The top bar.
  std::shared_ptr<Model::ItemData> LoadTitleCell(const Engine::Ref<InfoItem>& cell, const std::string& key,
                                                 bool isConversion);
  void LoadHeadImg();
  /// The name and the level of the shop on screen.
  void UpdateMainUI();
  void OnMsgRefreshTitleInfo(const std::string& message);
  void OnMsgMainItemRefresh();
  void OnMsgUpdateUserInfo();
  void OnMsgGetRoleShopInfo();
  void OnMsgShopSwitch();
  void OnClickHeadImg();

  // The travelling merchant, and people with requests: MainCity_InfoVisitors.cpp.
  void AskForEvent();
  void OnMsgRefreshRandomShop();
  void OnMsgRandomShopInfo(const std::string& message);
  void OnMsgOpenRandomShop();

  void OnClickSetup();

  Engine::Lua* luaEnv = nullptr;
  Bound<Engine::Rect> titleFrame;
  Bound<Engine::Image> headImg{"Img_Head"};
  Bound<Engine::Button> headFrame{this, &MainCity_Info::OnClickHeadImg};
  Bound<Engine::Label> userNameText{"Tex_Role_Name"}, chainsNameText, chainsLevelText;
  Bound<Engine::Button> setUpBtn{this, &MainCity_Info::OnClickSetup};
  Bound<> titleRoot;
  Bound<InfoItem> titleGold, titleDiamond;
  std::shared_ptr<Model::ItemData> titleGoldData, titleDiamondData;
};

}  // namespace View
