/*
 * Replaces a label's text on waking with the words that the language table has for `id`, provided
 * the Lua environment exists by then.
 */
#include "game/ui/UILanguage.hpp"

#include "engine/reflect/Hotfix.hpp"

#include "game/foundation/LuaHelper.hpp"
#include "game/foundation/SysHelper.hpp"

namespace UIFW {

void UILanguage::Wake() {
  HOTFIX(this);
  if (!text || !LuaFW::LuaHelper::GetInstance().GetLuaEnv()) return;
  // atoi gives 0 for an id that doesn't start with a number.
  const std::string found = Global::SysHelper::GetLanguage(std::atoi(id.c_str()));
  if (!found.empty()) text->text = found;  // else the layout's own words stay
}

}  // namespace UIFW
