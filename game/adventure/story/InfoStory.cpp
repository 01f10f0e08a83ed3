#include "game/adventure/story/InfoStory.hpp"

#include <utility>

#include "engine/reflect/Hotfix.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/model/rows/IStory.hpp"
#include "game/ui/UIManager.hpp"

namespace View {

void InfoStory::Load(std::shared_ptr<Model::StoryData> record) {
  HOTFIX(this, record);
  InfoBase::Load(std::move(record));
  if (storyName && data->staticData) storyName->text = data->staticData->name;
  if (lockNode) lockNode->GetNode().SetActive(data->isLock);
  if (unCompletedNode) unCompletedNode->SetActive(data->isUnCompleted && !data->isLock);
}

void InfoStory::OnClickShow() {
  HOTFIX(this);
  Global::BlackBoard::Instance().storyData = data->staticData;
  UIFW::UIManager::GetInstance().ShowUIForm_(Global::SysDefine::UI_PREFABS_STORY_UIFORM);
  if (unCompletedNode) unCompletedNode->SetActive(false);
}

void InfoStory::OnClickLock() {
  HOTFIX(this);
  if (lockCallback) lockCallback();
}

}  // namespace View
