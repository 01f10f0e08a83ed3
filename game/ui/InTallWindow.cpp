/*
 * Follows the window's height, changing position and scale only when it differs from the last one
 * seen.
 */
#include "game/ui/InTallWindow.hpp"

#include <utility>

#include "engine/graphics/Screen.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Rect.hpp"

namespace UIFW {

void InTallWindow::Shown() {
  HOTFIX(this);
  Update();
}

void InTallWindow::Update() {
  HOTFIX(this);
  using namespace Engine::Screen;
  const float now = (height - lowest) / (highest - lowest), before = std::exchange(part, now);
  Engine::Rect* rect = GetNode().GetRect();
  if (now == before || !rect) return;
  // Only the difference is applied, which keeps the node's own placement. Going from 0 to 0.5 with
  // a rise of 40 adds 20, and a growth of 0.1 multiplies the scale by 1.05.
  rect->SetAnchoredPosition(rect->AnchoredPosition() + Engine::Vec2{0, rise * (now - before)});
  GetNode().SetLocalScale(GetNode().LocalScale() * ((1 + growth * now) / (1 + growth * before)));
}

}  // namespace UIFW
