#pragma once
#include <cstdint>
#include <string>

#include "engine/core/Delegate.hpp"

#include "game/ui/UIComponent.hpp"

namespace Engine {
class Button;
class Label;
}  // namespace Engine

namespace View {

/// A place on one of the boards.
class InfoRank : public UIFW::UIComponent {
 public:
  struct RankData {
    std::int32_t pid = 0;
    std::string userName;
    std::int32_t value = 0;
  };

  void Load(const RankData& data, std::int32_t place);

  /// Hears whom the player has tapped.
  Engine::Delegate<void(std::int32_t)> onTap;

 private:
  void OnClick();

  std::int32_t pid = 0;
  Bound<Engine::Button> tap{this, &InfoRank::OnClick};
  Bound<> one, two, three;
  Bound<Engine::Label> playerRankText, playerNameText, playerRankValueText;
};

}  // namespace View
