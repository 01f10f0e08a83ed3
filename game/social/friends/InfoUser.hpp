#pragma once
#include "game/social/friends/UserData.hpp"
#include "game/ui/InfoBase.hpp"

namespace Engine {
class Image;
class Label;
class Picture;
}  // namespace Engine
namespace Model {
struct IMonthCard;
}

namespace View {

/// The cell that shows another player, wherever there is one: among friends, ranks and in the chat. A layout
/// leaves out what it doesn't show.
class InfoUser : public UIFW::InfoBase<Model::UserData> {
 public:
  void Load(std::shared_ptr<Model::UserData> record) override;

 private:
  void ShowPortrait();
  /// Whether the player's card, of month or year, lasts still.
  bool HasCard(const std::shared_ptr<Model::IMonthCard>& card) const;

  Bound<Engine::Image> icon{Optional};
  std::shared_ptr<Engine::Picture> anybody;
  Bound<Engine::Label> nameText{"Name?"}, descriptionText{"Description?"}, scoreText{"Score?"};
  Bound<> monthCardTitle{Optional}, monthCardFrame{Optional}, yearCardTitle{Optional},
      yearCardFrame{Optional};
};

}  // namespace View
