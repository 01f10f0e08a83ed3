#pragma once
#include "game/ui/BaseUIForm.hpp"
#include "game/ui/RowList.hpp"

namespace Engine {
class Image;
class Label;
}  // namespace Engine

namespace View {

class InfoStory;

/// Who a partner is, and the stories that friends are told.
class PartnerRoleInfoPopUIForm : public UIFW::BaseUIForm {
 protected:
  void Wake() override;
  void Shown() override;
  void Opened() override;

 private:
  void CardInfoUpdate();

  Bound<Engine::Label> tex_StoryContent, tex_Favour;
  Bound<Engine::Image> portrait;
  Bound<> storyModule, storyRoot;
  UIFW::RowList<InfoStory> infoStories{storyModule, storyRoot};
};

}  // namespace View
