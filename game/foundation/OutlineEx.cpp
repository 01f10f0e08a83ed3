/*
 * Copies the outline's colour and width to the label on its node, at the start and whenever a
 * colour is set; without a label only the stored colour changes.
 */
#include "game/foundation/OutlineEx.hpp"

#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Node.hpp"
#include "engine/text/Label.hpp"

namespace Global {

void OutlineEx::Start() {
  HOTFIX(this);
  Refresh();
}

Engine::Color OutlineEx::OutlineColor() const {
  HOTFIX_RETURN(Engine::Color, this);
  return outlineColor;
}

void OutlineEx::SetOutlineColor(Engine::Color color) {
  HOTFIX(this, color);
  outlineColor = color;
  Refresh();
}

void OutlineEx::Refresh() {
  HOTFIX(this);
  const auto label = GetNode().Get<Engine::Label>();
  if (!label) return;
  label->outlineColor = outlineColor;
  label->outlineWidth = static_cast<float>(OutlineWidth);
}

}  // namespace Global
