#include "game/social/family/InfoChildRaise.hpp"

#include "engine/graphics/Image.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/model/Tables.hpp"
#include "game/model/rows/IItem.hpp"

namespace View {

void InfoChildRaise::Load(std::shared_ptr<Model::IChildRaise> record) {
  HOTFIX(this, record);
  InfoBase::Load(std::move(record));
  raiseName->text = data->name;
  if (data->cost.size() < 2) return;
  if (const auto item = Model::Row<Model::IItem>(data->cost[0]))
    UIFW::UIHelps::SetIcon(*raiseCostIcon, item->icon);
  raiseCostValue->text = std::to_string(data->cost[1]);
}

void InfoChildRaise::Choose(bool isOn) {
  HOTFIX(this, isOn);
  raiseOutlight->SetActive(isOn);
}

bool InfoChildRaise::IsChosen() const {
  HOTFIX_RETURN(bool, this);
  return raiseOutlight->IsActiveSelf();
}

void InfoChildRaise::OnClick() {
  HOTFIX(this);
  if (onTap) onTap();
}

}  // namespace View
