#include "game/kitchen/fair/FairShowUIForm.hpp"

#include <algorithm>

#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Rect.hpp"
#include "engine/text/Label.hpp"

#include "game/ui/UIHelps.hpp"

namespace View {

Engine::Routine FairShowUIForm::UpdateNewsInfo() {
  HOTFIX_TASK(this);
  std::size_t next = 0;
  while (next < news.size()) {
    auto& line = _lisChatItem.Add();
    UIFW::UIHelps::GetTheChildNodeComponentScripts<Engine::Label>(line, board.textNode)->text = news[next];
    next = (next + 1) % news.size();
    co_await RollNews(line);
    if (auto& lines = _lisChatItem.rows; lines.size() >= board.most) {
      lines.front()->Destroy();
      lines.erase(lines.begin());
    }
    if (next != 1) co_await Engine::Seconds(3);  // the second one follows at once
  }
}

Engine::Routine FairShowUIForm::RollNews(Engine::Ref<Engine::Node> line) {
  HOTFIX_TASK(this, line);
  for (float height = 0.5f; height <= board.size.y; height += 0.5f) {
    line->GetRect()->SetSize({board.size.x, height});
    co_await Engine::EndOfFrame();
  }
}

void FairShowUIForm::ClearNews() {
  HOTFIX(this);
  _lisChatItem.Clear();
}

}  // namespace View
