#include "game/kitchen/staff/InfoStaffPost.hpp"

#include <algorithm>

#include "engine/graphics/Image.hpp"
#include "engine/text/Label.hpp"

#include "game/foundation/SysHelper.hpp"

namespace View {

void InfoStaffPost::SetPost(std::int32_t index, const std::string& title) {
  HOTFIX(this, index, title);
  BindFields();
  Global::SysHelper::CardPostTagAssi(*post, std::max(index, 1));
  tex_Title->text = title;
  slots.Clear();
}

InfoStaffSlot& InfoStaffPost::AddSlot() {
  HOTFIX_RETURN(InfoStaffSlot&, this);
  return slots.Add();
}

}  // namespace View
