#include "game/commerce/rewards/InfoLoginAward.hpp"

#include "engine/core/Format.hpp"
#include "engine/graphics/Image.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IItem.hpp"

namespace View {

using Global::SysHelper;

void InfoLoginAward::Wake() {
  HOTFIX(this);
  GetNode().Get<Engine::Button>()->onClick.Add({this, &InfoLoginAward::OnClick});
}

void InfoLoginAward::Load(std::shared_ptr<Model::ILogin_award> record) {
  HOTFIX(this, record);
  InfoBase::Load(std::move(record));
  item = Model::Row<Model::IItem>(data->award.at(0));
  if (!item) return;
  UIFW::UIHelps::ColorAssiForItem(*item, *frame);
  UIFW::UIHelps::SetIcon(*icon, item->icon);
  rewardNum->text = SysHelper::NumericalConversion(data->award.at(1), Global::SysDefine::strUnits);
}

void InfoLoginAward::SetState(State newState) {
  HOTFIX(this, newState);
  state = newState;
  available->SetActive(state == State::Available);
  redDot->SetActive(state == State::Available);
  receivedMask->SetActive(state == State::Received);
  days->text = Engine::Format(
      state == State::Available ? "<color=#A3583F>{0}</color>" : "<color=#675877>{0}</color>", data->desc);
}

void InfoLoginAward::OnClick() {
  HOTFIX(this);
  if (state == State::Available) return onReceive(*this);
  SysHelper::ItemDetailsShow(item);
}

}  // namespace View
