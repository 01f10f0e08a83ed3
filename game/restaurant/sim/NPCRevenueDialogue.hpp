#pragma once
#include <cstdint>

#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/restaurant/sim/NpcStatus.hpp"

namespace Control {

/// The cashier's bubble: what the restaurant has earned while the player was away. A tap opens its form. The
/// words go after a while; a coin stays until that is collected.
class NPCRevenueDialogue : public NpcStatus {
 public:
  void ShowRevenueDialgue(std::int64_t revenue);
  void HideRevenueDialgue();

 private:
  void OnClick();
  Bound<Engine::Label> revenueText;
  Engine::Tween wordsTween;
  Bound<Engine::Button> clickBtn{this, &NPCRevenueDialogue::OnClick};
};

}  // namespace Control
