#include "game/adventure/battle/Fanfare.hpp"

#include <algorithm>

#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Rect.hpp"

namespace Control {

Engine::Routine Fanfare::TurnRays(Engine::Ref<Engine::Node> rays) {
  HOTFIX_TASK(rays);
  for (float angle = -1; rays; --angle) {
    rays->SetLocalRotation({0, 0, angle});
    co_await Engine::NextFrame();
  }
}

Engine::Routine Fanfare::LandTitle(Engine::Ref<Engine::Node> title) {
  HOTFIX_TASK(title);
  constexpr float fontLength = 260, step = 20;
  for (float size = 500; title; size -= step) {
    title->GetRect()->SetSize({std::max(size, fontLength), std::max(size, fontLength)});
    if (size <= fontLength) co_return;
    co_await Engine::NextFrame();
  }
}

}  // namespace Control
