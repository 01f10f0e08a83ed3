#pragma once
#include <cstdint>
#include <string>

#include "game/kitchen/staff/InfoStaffSlot.hpp"
#include "game/ui/RowList.hpp"
#include "game/ui/UIComponent.hpp"

namespace Engine {
class Image;
class Label;
}  // namespace Engine

namespace View {

/// A post of the restaurant with all its places.
class InfoStaffPost : public UIFW::UIComponent {
 public:
  /// Empties it. What it shows next is added place by place.
  void SetPost(std::int32_t index, const std::string& title);
  InfoStaffSlot& AddSlot();

 private:
  UIFW::RowList<InfoStaffSlot> slots{img_RoleDetails, empty_manage};
  Bound<Engine::Label> tex_Title{"Tex_Title"};
  Bound<Engine::Image> post{"Head/Post"};
  Bound<> empty_manage{"Empty_manage"}, img_RoleDetails{"Img_RoleDetails"};
};

}  // namespace View
