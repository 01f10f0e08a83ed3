#include "game/social/family/InfoCouple.hpp"

#include "engine/core/Format.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/text/Label.hpp"

#include "game/ui/UIHelps.hpp"

namespace View {

void InfoCouple::Load(std::shared_ptr<Model::ChildData> record) {
  HOTFIX(this, record);
  InfoBase::Load(std::move(record));
  child->Load(data);
  partner->Load(data->partner);
  const auto date = UIFW::UIHelps::ConvertTimeStampToDateTime(data->marriageDate);
  marriageDateText->text = Engine::Format("{0}/{1}/{2}", date.year, date.month, date.day);
}

}  // namespace View
