#pragma once
#include <cstdint>
#include <memory>
#include <string>

#include "game/foundation/PlaceMusic.hpp"
#include "game/restaurant/sim/WorldWindow.hpp"
#include "game/ui/BaseUIForm.hpp"
#include "game/ui/RowList.hpp"

namespace Engine {
class Button;
class Image;
class Label;
}  // namespace Engine
namespace Model {
struct ICard;
struct IItem;
}  // namespace Model
namespace Network {
struct S2C_Explore_SingleProp;
}

namespace View {

/// A walk. The server has said already what is found there; partners cross the place one by one and find it.
class PopEnterExploreUIForm : public UIFW::BaseUIForm {
 public:
  /// What the latest walk has found becomes the player's.
  static void CountFinds();

 protected:
  void Wake() override;
  void Opened() override;
  void Hidden() override;
  void FinishUp() override;

 private:
  Engine::Routine IniExplorePanel();
  void BuildMap();
  void SendCard(std::int32_t cardId);
  void UpdateProps(const std::string& key);
  void AddProp(const Network::S2C_Explore_SingleProp& prop);
  Engine::Routine ShowPropHandle();
  Engine::Routine ExplorEnd();
  void ShowEnd();
  void Confirm();
  void ShowAllProps();
  void Collect();
  void OnMsgBackpack();
  void CloseCurrentUIForm();

  std::shared_ptr<Model::ICard> card;  // who walks now
  bool _isGenera = true;               // the next one may come
  bool _isOverExplore = false;
  bool isCounted = false;        // the player's items hold what was found
  std::size_t _generaOrder = 0;  // how many finds are shown
  Control::WorldWindow world;
  Global::PlaceMusic music;

  Bound<Engine::Label> tex_PlaceName, tex_goldTitle, tex_goldNum, tex_CardName, tex_CardGetPropInfo;
  Bound<Engine::Image> img_goldIcon, img_GetProp;
  Bound<> explore_end_bg, getPropModule, empty_DetailContents;
  UIFW::RowList<> _lisShowProps{getPropModule, empty_DetailContents};
  Bound<Engine::Button> btn_Confirm{this, &PopEnterExploreUIForm::Confirm};
  Bound<Engine::Button> btn_Jump{this, &PopEnterExploreUIForm::Confirm};
};

}  // namespace View
