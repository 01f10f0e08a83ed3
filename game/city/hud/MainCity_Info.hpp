#pragma once
#include <memory>
#include <string>

#include "game/ui/BaseUIForm.hpp"

namespace Engine {
class Image;
class Label;
class Lua;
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
  void Destroyed() override;

 private:
  using Handler = UIFW::MessageCenter::DelMessageDelivery;
  /// Adds its listeners to local messages, or removes them.
  void ForMessages(void (*change)(const std::string&, const Handler&));
  void SysLanguageAssi();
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

  void OnClickSetup();

  Engine::Lua* luaEnv = nullptr;
  Engine::Ref<Engine::Image> headImg;
  Engine::Ref<Engine::Label> userNameText, chainsNameText, chainsLevelText;
  Engine::Ref<InfoItem> titleGold, titleDiamond;
  std::shared_ptr<Model::ItemData> titleGoldData, titleDiamondData;
};

}  // namespace View
