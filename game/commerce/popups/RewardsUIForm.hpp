#pragma once
#include <cstdint>
#include <memory>
#include <vector>

#include "engine/animation/Tween.hpp"
#include "engine/reflect/OrNone.hpp"

#include "game/commerce/items/InfoItem.hpp"
#include "game/ui/BaseUIForm.hpp"
#include "game/ui/RowList.hpp"

namespace Engine {
class Image;
class Label;
}  // namespace Engine

namespace View {

/// What the pop-ups that show rewards have in common. They only show: whoever granted the items has counted
/// them. Whoever is new among them comes as an event, with the list below.
class RewardsUIForm : public UIFW::BaseUIForm {
 protected:
  /// Adds a cell, and a line that names the item in passing. None when there is no such item.
  Engine::OrNone<std::shared_ptr<Model::IItem>> ShowReward(UIFW::RowList<InfoItem>& rewards,
                                                           std::int32_t itemId, std::int64_t amount);
  /// Once all cells are there: the list appears, or first whoever is new.
  void Present(Engine::Node& root);
  /// A new partner shows up in person; with 0 there is none. The list comes with the last of them.
  void ShowPartner(std::int32_t cardId);
  /// For a tap on the form: it hurries whoever is coming, or lets the next one in. False when there is nobody
  /// to wait for.
  bool KeepsGreeting();

  Bound<> itemModule;
  std::vector<std::int32_t> newcomers;  // who hasn't come in yet

 private:
  bool GreetNext();
  /// Makes the list as high as its rewards, as far as the screen can hold them.
  void FitList(Engine::Node& root);

  Bound<> rewardList, sheet, ribbon, rim, light, partner, back, welcome, name_bg, moreComing;
  Bound<Engine::Image> partnerImg, card_quality;
  Bound<Engine::Label> partnerName, partnerWords;
  Engine::Tween arrival;
};

}  // namespace View
