#include "game/commerce/popups/RewardsUIForm.hpp"

#include <algorithm>

#include "engine/graphics/Image.hpp"
#include "engine/scene/Rect.hpp"
#include "engine/script/Lua.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Layouts.hpp"

#include "game/foundation/AudioManager.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/ICard.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/partners/cards/CardArrival.hpp"

namespace View {

std::shared_ptr<Model::IItem> RewardsUIForm::ShowReward(UIFW::RowList<InfoItem>& rewards, std::int32_t itemId,
                                                        std::int64_t amount) {
  HOTFIX_RETURN(std::shared_ptr<Model::IItem>, this, rewards, itemId, amount);
  auto item = Model::Row<Model::IItem>(itemId);
  if (!item) return nullptr;
  auto& cell = rewards.Add();
  cell.Load(std::make_shared<Model::ItemData>(
      Model::ItemData{.staticData = item, .itemValue = amount, .isConversion = false}));
  cell.sourceCallback = [this, itemId] { UIFW::UIHelps::GotoGetStuffPathUIForm(this, itemId); };
  Global::SysHelper::GainItemTip(item, amount);
  constexpr std::int32_t aPartner = 4;
  if (item->main_type == aPartner) newcomers.push_back(itemId);
  return item;
}

void RewardsUIForm::Present(Engine::Node& root) {
  HOTFIX(this, root);
  FitList(root);
  arrival.Kill();  // of somebody whom the player has left standing
  if (GreetNext()) return;
  ShowPartner(0);
  Global::AudioManager::PlayAudioSource_1(Global::SysDefine::MUSIC_EF_GET_ITEM);
}

void RewardsUIForm::FitList(Engine::Node& root) {
  HOTFIX(this, root);
  const float most = newcomers.empty() ? 796 : 376;  // four rows; below a card two
  Engine::Layouts::Rebuild(root);
  Engine::Rect& view = *rewardList->GetRect();
  view.SetSize({view.Width(), std::min(root.GetRect()->Height(), most)});
}

bool RewardsUIForm::KeepsGreeting() {
  HOTFIX_RETURN(bool, this);
  return CardArrival::Hurry(arrival) || GreetNext();
}

bool RewardsUIForm::GreetNext() {
  HOTFIX_RETURN(bool, this);
  if (newcomers.empty()) return false;
  const auto next = newcomers.front();
  newcomers.erase(newcomers.begin());
  ShowPartner(next);
  return true;
}

void RewardsUIForm::ShowPartner(std::int32_t cardId) {
  HOTFIX(this, cardId);
  const auto card = cardId == 0 ? nullptr : Model::Row<Model::ICard>(cardId);
  for (const auto& node : {light, partner, welcome, rim}) node->SetActive(card != nullptr);
  partnerWords->GetNode().SetActive(card != nullptr);
  ribbon->SetActive(!card);
  moreComing->SetActive(false);
  sheet->SetActive(!card);
  sheet->GetRect()->SetAnchoredPosition({0, card ? -606.0f : 50.0f});
  if (!card) return;
  CardArrival::Introduce(*card, *partnerImg, *card_quality, *partnerName, *partnerWords);
  arrival = CardArrival::Turn(*back, partnerImg->GetNode(),
                              {{welcome, card_quality->GetNode()},
                               {name_bg},
                               {partnerWords->GetNode(), newcomers.empty() ? sheet : moreComing}});
}

}  // namespace View
