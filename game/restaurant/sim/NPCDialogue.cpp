#include "game/restaurant/sim/NPCDialogue.hpp"

#include "engine/reflect/Hotfix.hpp"

namespace Control {

void NPCDialogue::ShowDialogue(const std::string& text) {
  HOTFIX(this, text);
  if (!content) return;
  textTween.Kill();
  content->text = text;
  textTween = Engine::Tween(*this).Wait(3).Then([this] { GetNode().SetActive(false); });
  GetNode().SetActive(true);
}

}  // namespace Control
