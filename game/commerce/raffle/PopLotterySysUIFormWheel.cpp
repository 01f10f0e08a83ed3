#include <algorithm>

#include "engine/core/Format.hpp"
#include "engine/graphics/Image.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/text/Label.hpp"

#include "game/commerce/raffle/PopLotterySysUIForm.hpp"
#include "game/foundation/AudioManager.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/model/rows/IMisc_conf.hpp"
#include "game/model/rows/IRaffle_jackpot.hpp"

namespace View {

using Global::SysHelper;
using UIFW::UIHelps;

void PopLotterySysUIForm::InitUI() {
  HOTFIX(this);
  const auto prizes = Model::Rows<Model::IRaffle_jackpot>();
  for (int i = 0; i < root->ChildCount(); ++i) {
    InfoItem& cell = root->Child(i).GetOrAdd<InfoItem>();
    awardList.push_back(cell);
    if (i >= static_cast<int>(prizes.size()) || prizes[i]->item_id.size() < 2) continue;
    const auto item = Model::Row<Model::IItem>(prizes[i]->item_id[0]);
    if (!item) continue;
    cell.Load(std::make_shared<Model::ItemData>(Model::ItemData{item, prizes[i]->item_id[1]}));
    cell.sourceCallback = [this, id = item->id] {
      if (!lotteryCostValue) UIHelps::GotoGetStuffPathUIForm(this, id);
    };
  }
  if (lotteryItem)
    for (const auto& icon : {lotteryIcon, costIcon, costTenIcon}) UIHelps::SetIcon(*icon, lotteryItem->icon);
  if (raffle_cost && raffle_cost->value.size() > 1) cost->text = std::to_string(raffle_cost->value[1]);
  if (raffle_cost_ten && raffle_cost_ten->value.size() > 1)
    costTen->text = std::to_string(raffle_cost_ten->value[1]);
}

/// Takes the marks of the last draw away.
void PopLotterySysUIForm::UpdateUI() {
  HOTFIX(this);
  for (const auto& cell : awardList) {
    cell->ShowSelected(false);
    cell->ShowSelected2(false);
    if (cell->itemValueText2) cell->itemValueText2->GetNode().SetActive(false);
  }
  host->SetActive(true);
  hostCheers->SetActive(false);
  UpdateTitleUI();
}

void PopLotterySysUIForm::PlayLotteryAnim(const Rewards& rewards, bool isSkip) {
  HOTFIX(this, rewards, isSkip);
  selectedIndex = 0;
  PlayNextLotteryAnim(-1, rewards, isSkip);
}

void PopLotterySysUIForm::PlayNextLotteryAnim(std::int32_t lotteryAwardIndex, const Rewards& rewards,
                                              bool isSkip) {
  HOTFIX(this, lotteryAwardIndex, rewards, isSkip);
  const std::int32_t next = lotteryAwardIndex + 1;
  if (next >= static_cast<std::int32_t>(rewards.size()) || awardList.empty()) return ShowAll(rewards);
  const auto target = GetNextAwardIndex(static_cast<std::int32_t>(rewards[next][0]));
  ShowLotteryAnim(
      target,
      [this, next, rewards, isSkip] {
        Stop();
        PlayNextLotteryAnim(next, rewards, isSkip);
      },
      isSkip);
}

/// The star runs more than half a ring to each prize. Whoever has no dish of his own sits at the last one.
std::int32_t PopLotterySysUIForm::GetNextAwardIndex(std::int32_t id) const {
  HOTFIX_RETURN(std::int32_t, this, id);
  const auto places = static_cast<std::int32_t>(awardList.size());
  std::int32_t index = -1;
  for (std::int32_t i = 0; i < places && index < 0; ++i)
    if (awardList[i]->data && awardList[i]->data->staticData->id == id) index = i;
  while (index - selectedIndex <= places / 2) index += places;
  return index;
}

void PopLotterySysUIForm::ShowLotteryAnim(std::int32_t endValue, const Engine::Delegate<void()>& callback,
                                          bool isSkip) {
  HOTFIX(this, endValue, callback, isSkip);
  if (isSkip) {
    selectedIndex = endValue;
    return callback();
  }
  run = Engine::Tween(*this)
            .CountWhole(selectedIndex, endValue, 0.6f,
                        [this](std::int64_t to) { MoveCursor(static_cast<std::int32_t>(to)); })
            .Ease(Engine::Ease::Linear)
            .Then([] { Global::AudioManager::PlayAudioSource_1(Global::SysDefine::MUSIC_EF_LUCK_DRAW); })
            .Wait(0.4f)
            .Then([callback] { callback(); });
}

void PopLotterySysUIForm::MoveCursor(std::int32_t to) {
  HOTFIX(this, to);
  const auto places = static_cast<std::int32_t>(awardList.size());
  InfoItem& before = *awardList[selectedIndex % places];
  if (!before.itemValueText2 || !before.itemValueText2->GetNode().IsActiveSelf()) before.ShowSelected(false);
  before.ShowSelected2(false);
  selectedIndex = to;
  InfoItem& now = *awardList[selectedIndex % places];
  now.ShowSelected(true);
  now.ShowSelected2(true);
}

/// Counts how often the dish was hit.
void PopLotterySysUIForm::Stop() {
  HOTFIX(this);
  selectedIndex %= static_cast<std::int32_t>(awardList.size());
  InfoItem& cell = *awardList[selectedIndex];
  cell.ShowSelected(true);
  if (!cell.data || !cell.itemValueText2) return;
  Engine::Node& tally = cell.itemValueText2->GetNode();
  cell.data->itemValue2 = tally.IsActiveSelf() ? cell.data->itemValue2 + 1 : 1;
  cell.UpdateUI();
  tally.SetActive(true);
}

void PopLotterySysUIForm::ShowAll(const Rewards& rewards) {
  HOTFIX(this, rewards);
  lotteryCostValue = nullptr;
  host->SetActive(false);
  hostCheers->SetActive(true);
  Model::IdMap<std::int64_t> sums;
  for (const auto& reward : rewards) sums[static_cast<std::int32_t>(reward[0])] += reward[1];
  UIHelps::GoToGetRewardUIForm(sums);
  for (const auto& reward : rewards)
    if (IsForPartner(reward)) SysHelper::Tips(Engine::Format(SysHelper::GetLanguage(2308), reward[1]));
}

/// Another number of something than its dish holds comes in place of a partner who is here already.
bool PopLotterySysUIForm::IsForPartner(const std::vector<std::int64_t>& reward) const {
  HOTFIX_RETURN(bool, this, reward);
  return std::ranges::any_of(awardList, [&](const auto& dish) {
    return dish->data && dish->data->staticData->id == reward[0] && dish->data->itemValue != reward[1];
  });
}

}  // namespace View
