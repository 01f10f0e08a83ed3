/*
 * Stacks up to three lines for gained items, the newest at the bottom. Tip moves the older lines
 * up, sends the surplus one away and adds the new one from a pool. When a fade ends, Recycle takes
 * the line out of the list and returns it to the pool for later use.
 */
#include "game/commerce/popups/ItemTipUIForm.hpp"

#include <cmath>

#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Rect.hpp"

#include "game/commerce/popups/InfoItemTip.hpp"

namespace View {

using UIFW::UIHelps;

void ItemTipUIForm::Wake() {
  HOTFIX(this);
  const auto tipModule = UIHelps::FindTheChildNode(GetNode(), "TipModule");
  root = UIHelps::FindTheChildNode(GetNode(), "Root");
  pool = UIFW::ObjectPool(tipModule);
  moduleHeight = std::floor(tipModule->GetRect()->Height());
}

void ItemTipUIForm::Tip(const std::shared_ptr<Model::ItemData>& item) {
  HOTFIX(this, item);
  for (std::size_t i = 0; i < infoList.size();) {
    const auto line = infoList[i];
    // Counts the line itself. With A, B and C in the list, A gets 3, moves to height 4 and fades
    // without a wait; after it is erased, B moves to 3 and C to 2, and the new line takes 1.
    const std::size_t newer = infoList.size() - i;
    line->MoveY(static_cast<float>(newer + 1) * moduleHeight);
    if (newer < SHOW_TIP_NUM_MAX) {
      ++i;
      continue;
    }
    line->Fade([this, line] { Recycle(line); }, FADE_TIME, 0);
    infoList.erase(infoList.begin() + static_cast<std::ptrdiff_t>(i));
  }
  Engine::Node& node = *pool.GetObject();
  // Recycle switches lines off, so a reused one has to be switched on.
  node.SetActive(true);
  node.SetParent(root.Get());
  Engine::Rect& rect = *node.GetRect();
  rect.SetAnchoredPosition({rect.AnchoredPosition().x, 0});
  Engine::Ref<InfoItemTip> line = node.GetOrAdd<InfoItemTip>();
  // Load comes before Fade, which needs the group and the cleared flag.
  line->Load(item);
  line->Fade([this, line] { Recycle(line); }, FADE_TIME, FADE_WAIT_TIME);
  line->MoveY(moduleHeight);
  infoList.push_back(line);
}

void ItemTipUIForm::Recycle(const Engine::Ref<InfoItemTip>& line) {
  HOTFIX(this, line);
  const auto gone = line;  // the tween that tells this ends with it
  gone->StopTween();
  gone->GetNode().SetActive(false);
  // Finds nothing for a line that was pushed out, as Tip has erased it already.
  std::erase(infoList, gone);
  pool.RecycleObject(gone->GetNode());
}

}  // namespace View
