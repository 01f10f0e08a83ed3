#pragma once
#include <functional>
#include <memory>

#include "game/adventure/story/StoryData.hpp"
#include "game/ui/InfoBase.hpp"

namespace Engine {
class Button;
class Label;
}  // namespace Engine

namespace View {

/// A row of a list of stories: one that can be told, or is still locked.
class InfoStory : public UIFW::InfoBase<Model::StoryData> {
 public:
  void Load(std::shared_ptr<Model::StoryData> record) override;

  /// Says what unlocks the story.
  std::function<void()> lockCallback;

 private:
  void OnClickShow();
  void OnClickLock();

  Bound<Engine::Label> storyName{Optional};
  Bound<Engine::Button> showButton{this, &InfoStory::OnClickShow, Optional};
  Bound<Engine::Button> lockNode{this, &InfoStory::OnClickLock, Optional};
  Bound<> unCompletedNode{Optional};
};

}  // namespace View
