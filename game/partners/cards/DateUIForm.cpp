#include "game/partners/cards/DateUIForm.hpp"

#include <utility>

#include "engine/animation/Tween.hpp"
#include "engine/graphics/Image.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/foundation/AB_Define.hpp"
#include "game/foundation/AssetBundleMgr.hpp"
#include "game/foundation/AudioManager.hpp"
#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/Setting.hpp"
#include "game/model/rows/ICard.hpp"
#include "game/model/rows/IMisc_conf.hpp"
#include "game/social/family/ChildData.hpp"

namespace View {

using Global::BlackBoard;

void DateUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp);
}

void DateUIForm::Opened() {
  HOTFIX(this);
  UpdateUI();
}

void DateUIForm::UpdateUI() {
  HOTFIX(this);
  isClick = false;
  auto& board = BlackBoard::Instance();
  dateTarget = std::exchange(board.dateTarget, nullptr);
  dateChild = std::exchange(board.dateChild, nullptr);
  const auto outings = Global::SysHelper::Get_Misc_conf_Data("date_told");
  if (outings && !outings->desc.empty())
    told->text = outings->desc[static_cast<std::size_t>(
        Global::SysHelper::GetRandomNext(0, static_cast<int>(outings->desc.size())))];
  if (dateTarget)
    dateImage->picture = AssetBundleFW::AssetBundleMgr::GetInstance().LoadAssetSprite(
        AssetBundleFW::AB_Define::AB_TEXTURES_CARD_ORI, dateTarget->picture, false, nullptr);
}

void DateUIForm::OnClickContinue() {
  HOTFIX(this);
  if (std::exchange(isClick, true)) return;
  constexpr std::size_t dateVoice = 1;
  if (dateChild && dateChild->parent && dateChild->parent->voice.size() > dateVoice)
    Global::AudioManager::PlayAudioSource_2(
        Global::AudioManager::GetAudioClip(dateChild->parent->voice[dateVoice]));
  Engine::Tween(*this).Wait(0.1f).Then([this] {
    CloseUIForm();
    if (dateChild)
      ShowGainChildPanel();
    else
      ShowRewardPanel();
  });
}

void DateUIForm::ShowGainChildPanel() {
  HOTFIX(this);
  auto& board = BlackBoard::Instance();
  const auto award = Model::Settings("data_award");
  if (award.size() > 1) board.itemRewards = {{award[0], award[1]}};
  board.dateChild = dateChild;
  OpenUIForm("ChildGainUIForm");
}

void DateUIForm::ShowRewardPanel() {
  HOTFIX(this);
  const auto award = Model::Settings("data_award");
  if (award.size() < 2) return;
  BlackBoard::Instance().itemRewards = {{award[0], award[1]}};
  OpenUIForm("ItemGainUIForm");
}

}  // namespace View
