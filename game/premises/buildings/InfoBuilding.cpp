#include "game/premises/buildings/InfoBuilding.hpp"

#include <algorithm>

#include "engine/core/Format.hpp"
#include "engine/graphics/Image.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/script/Lua.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/commerce/items/InfoItem.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/ItemData.hpp"
#include "game/model/Player.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IBuilding.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/partners/cards/InfoCard.hpp"

namespace View {

using Model::BuildingState;

namespace {

/// Hours in all, so that long work doesn't look short.
std::string Clock(std::int32_t seconds) {
  return Engine::Format("{0:D2}:{1:D2}:{2:D2}", seconds / 3600, seconds / 60 % 60, seconds % 60);
}

void Write(const Engine::Ref<Engine::Label>& label, const std::string& text) {
  if (label) label->text = text;
}

}  // namespace

void InfoBuilding::Load(std::shared_ptr<Model::BuildingData> record) {
  HOTFIX(this, record);
  InfoBase::Load(std::move(record));
  const auto texts = Global::SysHelper::GetLanguage();
  const auto& row = *data->staticData;
  Write(titleText, Engine::Format(texts->language4709, row.name, row.lvl));
  Write(nameText, row.name);
  Write(levelText, std::to_string(row.lvl));
  Write(descText, row.desc);
  Write(timeText, Engine::Format(texts->language4711, Clock(row.time)));
  if (pic) UIFW::UIHelps::SetIcon(*pic, row.pic);
  const bool isPreview = data->state == BuildingState{};  // of the next level
  if (conditionText) conditionText->GetNode().SetActive(isPreview);
  Write(conditionText,
        Engine::Format(data->state == BuildingState::Lock ? texts->language4700 : texts->language4701,
                       row.condition));
  ShowRewards(rewards, rewardTitle, rewardRoot, row.rewards);
  ShowRewards(randomRewards, randomTitle, randomRoot, row.random_rewards);
  UpdateUI();
}

void InfoBuilding::ShowRewards(UIFW::RowList<InfoItem>& rows, const Engine::Ref<Engine::Node>& title,
                               const Engine::Ref<Engine::Node>& list, const Pairs& pairs) {
  HOTFIX(this, rows, title, list, pairs);
  if (title) title->SetActive(!pairs.empty());
  if (!list || !rewardModule) return;
  rows.Clear();
  for (const auto& pair : pairs)
    if (auto item = pair.size() < 2 ? nullptr : Model::Row<Model::IItem>(pair[0]))
      rows.Add().Load(std::make_shared<Model::ItemData>(std::move(item), pair[1]));
}

void InfoBuilding::UpdateUI() {
  HOTFIX(this);
  if (!data) return;
  const auto show = [this](const Engine::Ref<Engine::Node>& root, BuildingState state) {
    if (root) root->SetActive(data->state == state);
  };
  show(workRoot, BuildingState::InWork);
  show(idleRoot, BuildingState::NotSet);
  show(finishRoot, BuildingState::Finish);
  show(lockRoot, BuildingState::Lock);
  if (buildRoot && waitRoot) ShowPlot();
  if (data->state != BuildingState::InWork) return;
  if (infoCard && data->card && infoCard->data != data->card) infoCard->Load(data->card);
  Write(remainText, Clock(std::max(data->completeTime - Model::Player().Timestamp(), 0)));
}

/// What isn't built has no level yet.
void InfoBuilding::ShowPlot() {
  HOTFIX(this);
  if (titleText) titleText->GetNode().SetActive(data->state != BuildingState::Lock);
  const auto level = data->staticData->condition;
  const bool isHighEnough = Model::Player().Level >= level;
  buildRoot->SetActive(isHighEnough && Model::Player().isUnlockBulding);
  waitRoot->SetActive(!isHighEnough);
  Write(needText, Engine::Format(Global::SysHelper::GetLanguage()->language4710, level));
}

void InfoBuilding::OnClick() {
  HOTFIX(this);
  clickCallback();
}

}  // namespace View
