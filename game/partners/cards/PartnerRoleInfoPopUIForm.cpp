#include "game/partners/cards/PartnerRoleInfoPopUIForm.hpp"

#include "engine/core/Format.hpp"
#include "engine/graphics/Image.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/adventure/story/InfoStory.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/Player.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/ICard.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/model/rows/IStory.hpp"
#include "game/partners/cards/PartnerHelper.hpp"
#include "game/ui/UIHelps.hpp"

namespace View {

using Control::PartnerHelper;
using Global::SysHelper;
using Model::Player;

void PartnerRoleInfoPopUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp, Mask::Translucence, Mode::ReverseChange);
}

void PartnerRoleInfoPopUIForm::Shown() {
  HOTFIX(this);
  whileShown.Hear(Global::SysDefine::MSG_CAUGHT_UP, {this, &PartnerRoleInfoPopUIForm::CardInfoUpdate});
}

void PartnerRoleInfoPopUIForm::Opened() {
  HOTFIX(this);
  CardInfoUpdate();
}

void PartnerRoleInfoPopUIForm::CardInfoUpdate() {
  HOTFIX(this);
  infoStories.Clear();
  const auto card = Model::Row<Model::ICard>(Global::SysDefine::patnerSelectCardID);
  if (!card) return CloseUIForm();
  const auto favour = Model::CountOf(Player().DicCardFavors, card->id);
  tex_StoryContent->text = card->desc;
  tex_Favour->text = std::to_string(favour);
  UIFW::UIHelps::SetIcon(*portrait, card->icon2);
  for (const auto& pair : card->favor_stroy) {
    if (pair.size() < 2) continue;
    const auto needed = pair[0], story = pair[1];
    const auto record = std::make_shared<Model::StoryData>(
        Model::StoryData{.staticData = Model::Row<Model::IStory>(story),
                         .isLock = favour < needed || story == PartnerHelper::notWritten,
                         .isUnCompleted = !Player().StoryMap.contains(story)});
    if (!record->staticData) continue;
    auto& row = infoStories.Add();
    row.Load(record);
    row.lockCallback = [needed, story] {
      const auto texts = SysHelper::GetLanguage();
      SysHelper::Tips(story == PartnerHelper::notWritten ? texts->language1128
                                                         : Engine::Format(texts->language2946, needed));
    };
  }
}

}  // namespace View
