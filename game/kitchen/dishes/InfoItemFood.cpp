#include "game/kitchen/dishes/InfoItemFood.hpp"

#include "engine/text/Label.hpp"

namespace View {

void InfoItemFood::Load(std::shared_ptr<Model::ItemFoodData> record) {
  HOTFIX(this, record);
  InfoBase::Load(std::move(record));
  baseInfo->Load(data->baseData);
  UpdateUI();
}

void InfoItemFood::UpdateUI() {
  HOTFIX(this);
  if (baseInfo->data) baseInfo->UpdateUI();
  selectInfo->GetNode().SetActive(data->selectData != nullptr);
  if (data->selectData) selectInfo->Load(data->selectData);
  if (lockRoot) lockRoot->SetActive(!data->selectData && !data->isUnlock);
  if (blackRoot) blackRoot->SetActive(!data->isBase);
}

}  // namespace View
