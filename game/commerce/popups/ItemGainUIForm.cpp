#include "game/commerce/popups/ItemGainUIForm.hpp"

#include <utility>

#include "engine/graphics/Image.hpp"
#include "engine/script/Lua.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/foundation/AudioManager.hpp"
#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/ICard.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/network/Net_Helps.hpp"

namespace View {

void ItemGainUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp);
}

/// Shown again without new rewards, as after a battle that hid it, it still has the old ones.
void ItemGainUIForm::Opened() {
  HOTFIX(this);
  if (!Global::BlackBoard::Instance().itemRewards) return;
  UpdateUI();
  Global::AudioManager::PlayAudioSource_1(Global::SysDefine::MUSIC_EF_GET_ITEM);
}

void ItemGainUIForm::UpdateUI() {
  HOTFIX(this);
  constexpr std::int32_t aPartner = 4;
  auto& board = Global::BlackBoard::Instance();
  const auto granted =
      std::exchange(board.itemRewards, std::nullopt).value_or(std::vector<std::vector<std::int64_t>>());
  itemGainCallBack = std::exchange(board.itemGainCallBack, {});
  std::int32_t newPartner = 0;
  rewards.Clear();
  for (const auto& reward : granted) {
    if (reward.size() < 2) continue;
    const auto item = ShowReward(rewards, static_cast<std::int32_t>(reward[0]), reward[1]);
    if (item && item->main_type == aPartner) newPartner = item->id;
  }
  FitList(*itemRoot);
  ShowPartner(newPartner);
  if (newPartner == 0) return;
  Network::Net_Helps::SendMsgCardSoreFrom();
  Network::Net_Helps::SendMsgUserCardInfo();
  Network::Net_Helps::SendMsgForDevelopFoods();
}

void ItemGainUIForm::ShowPartner(std::int32_t cardId) {
  HOTFIX(this, cardId);
  const auto card = cardId == 0 ? nullptr : Model::Row<Model::ICard>(cardId);
  partner->SetActive(card != nullptr);
  if (!card) return;
  UIFW::UIHelps::SetIcon(*partnerImg, card->half_pic);
  partnerName->text = card->name;
}

void ItemGainUIForm::OnClickExit() {
  HOTFIX(this);
  OnClickConfirm();
}

/// What came while the player was reading is shown next.
void ItemGainUIForm::OnClickConfirm() {
  HOTFIX(this);
  CloseUIForm();
  std::exchange(itemGainCallBack, {})();
  if (Global::BlackBoard::Instance().itemRewards) OpenUIForm(Global::SysDefine::UI_PREFABS_ITEM_GAIN_UIFORM);
}

}  // namespace View
