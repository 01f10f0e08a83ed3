#include "game/ui/WaitingLantern.hpp"

#include "engine/reflect/Hotfix.hpp"

#include "game/network/Requests.hpp"

namespace UIFW {

void WaitingLantern::Wake() {
  HOTFIX(this);
  constexpr float angle = 14;
  lantern->SetLocalRotation({0, 0, -angle});
  swing = Engine::Tween(*lantern).Rotate(angle, 0.6f).Ease(Engine::Ease::InOutQuad).BackAndForth().RealTime();
}

/// Once in sight, it stays until all is answered.
void WaitingLantern::Update() {
  HOTFIX(this);
  constexpr double patience = 0.4;
  const auto wait = Network::Requests::PlayerWaits();
  sign->SetActive(wait && (sign->IsActiveSelf() || *wait > patience));
}

}  // namespace UIFW
