#include "game/commerce/rewards/InfoSign.hpp"

#include "engine/core/Format.hpp"
#include "engine/graphics/Image.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/model/rows/ILanguage.hpp"

namespace View {

using Global::SysHelper;

void InfoSign::Wake() {
  HOTFIX(this);
  GetNode().Get<Engine::Button>()->onClick.Add({this, &InfoSign::OnClick});
}

void InfoSign::Load(std::shared_ptr<Model::ISign> record) {
  HOTFIX(this, record);
  InfoBase::Load(std::move(record));
  dayNum->text = Engine::Format(SysHelper::GetLanguage()->language3507, data->id);
  const auto item = Model::Row<Model::IItem>(data->reward.at(0));
  if (!item) return;
  UIFW::UIHelps::ColorAssiForItem(*item, *frame);
  UIFW::UIHelps::SetIcon(*icon, item->icon);
  rewardNum->text = SysHelper::NumericalConversion(data->reward.at(1), Global::SysDefine::strUnits);
}

void InfoSign::OnClick() {
  HOTFIX(this);
  SysHelper::ItemDetailsShow(Model::Row<Model::IItem>(data->reward.at(0)));
}

}  // namespace View
