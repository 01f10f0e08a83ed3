#include "game/restaurant/sim/NPCDialogue.hpp"

#include "engine/reflect/Hotfix.hpp"
#include "engine/ui/Layouts.hpp"

namespace Control {

void NPCDialogue::ShowDialogue(const std::string& text) {
  HOTFIX(this, text);
  if (!content) return;
  textTween.Kill();
  content->text = text;
  textTween = Engine::Tween(*this).Wait(3).Then([this] { GetNode().SetActive(false); });
  GetNode().SetActive(true);
  FitBubble();
}

/// Once for each line: layouts that are on look for changes in every frame, and there are many bubbles.
void NPCDialogue::FitBubble() {
  HOTFIX(this);
  const auto layouts = GetNode().GetInChildren<Engine::Layout>();
  for (const auto& layout : layouts) layout->SetEnabled(true);
  Engine::Layouts::Rebuild(GetNode());
  for (const auto& layout : layouts) layout->SetEnabled(false);
}

}  // namespace Control
