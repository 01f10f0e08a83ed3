/*
 * Polls the waiting time each frame and switches the sign and its swing together, only when that
 * changes something.
 */
#include "game/ui/WaitingLantern.hpp"

#include "engine/reflect/Hotfix.hpp"

#include "game/network/Requests.hpp"

namespace UIFW {

void WaitingLantern::Wake() {
  HOTFIX(this);
  constexpr float angle = 14;
  lantern->SetLocalRotation({0, 0, -angle});
  swing = Engine::Tween(*lantern).Rotate(angle, 0.6f).Ease(Engine::Ease::InOutQuad);
  swing.BackAndForth().RealTime().Pause();
}

/// Once in sight, it stays until all is answered.
void WaitingLantern::Update() {
  HOTFIX(this);
  constexpr double patience = 0.4;
  const auto wait = Network::Requests::PlayerWaits();
  // A wait of 0.3 shows nothing and one of 0.5 does; once seen, the length no longer counts.
  const bool isSeen = sign->IsActiveSelf(), isWanted = wait && (isSeen || *wait > patience);
  if (isWanted == isSeen) return;
  sign->SetActive(isWanted);
  isWanted ? swing.Play() : swing.Pause();
}

}  // namespace UIFW
