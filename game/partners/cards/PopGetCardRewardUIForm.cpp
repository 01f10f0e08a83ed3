#include "game/partners/cards/PopGetCardRewardUIForm.hpp"

#include "engine/graphics/Image.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/foundation/AB_Define.hpp"
#include "game/foundation/AssetBundleMgr.hpp"
#include "game/foundation/AudioManager.hpp"
#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/model/Player.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/ICard.hpp"
#include "game/network/Net_Helps.hpp"
#include "game/ui/UIHelps.hpp"
#include "game/ui/UIManager.hpp"

namespace View {

using Global::AudioManager;
using Global::SysDefine;
using Model::Player;
using UIFW::UIHelps;

void PopGetCardRewardUIForm::Announce(std::int32_t id) {
  HOTFIX(id);
  SysDefine::playingOtherUIform = true;
  auto& forms = UIFW::UIManager::GetInstance();
  forms.ShowUIForm_(SysDefine::UI_PRE_GET_CARD_REWARD_UIFORM);
  const auto form = forms.GetForm<PopGetCardRewardUIForm>(SysDefine::UI_PRE_GET_CARD_REWARD_UIFORM);
  if (form) return form->AssiCard(id);
  SysDefine::playingOtherUIform = false;
}

void PopGetCardRewardUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp, Mask::Translucence, Mode::ReverseChange);
}

void PopGetCardRewardUIForm::Shown() {
  HOTFIX(this);
  whileShown.Hear(SysDefine::MSG_UPDATE_TOTAL_SCORE, {this, &PopGetCardRewardUIForm::OnMsgUpdateTotalScore});
}

void PopGetCardRewardUIForm::AssiCard(std::int32_t id) {
  HOTFIX(this, id);
  cardDate = Model::Row<Model::ICard>(id);
  if (!cardDate) return CloseUIForm();
  img_card_show->GetNode().Get<Engine::Image>()->picture =
      AssetBundleFW::AssetBundleMgr::GetInstance().LoadAssetSprite(
          AssetBundleFW::AB_Define::AB_TEXTURES_CARD_ORI, cardDate->picture, false, nullptr);
  tex_cardName->text = cardDate->name;
  tex_solo->text = cardDate->solo_talk;
  constexpr const char* ranks[] = {"color_card_shishi", "color_card_chuanqi", "color_card_wushuang"};
  if (cardDate->color >= 3 && cardDate->color <= 5)
    UIHelps::SetIcon(*card_quality, ranks[cardDate->color - 3]);
  if (!cardDate->voice.empty() && !cardDate->voice[0].empty())
    AudioManager::PlayAudioSource_2(cardDate->voice[0]);
  lastTotalScore = Player().TotalScore;
  Arrive();
}

void PopGetCardRewardUIForm::Arrive() {
  HOTFIX(this);
  arrival.Complete();
  Engine::Node& picture = img_card_show->GetNode();
  picture.SetActive(false);
  back->SetActive(true);
  back->SetLocalScale({1.5f, 1.5f, 1});
  picture.SetLocalScale({0, 1, 1});
  for (const auto& later : {frame, title, name_bg, tex_continue}) later->SetActive(false);
  card_quality->GetNode().SetActive(false);
  tex_solo->GetNode().SetActive(false);
  arrival = Engine::Tween(*back)
                .Scale(1, 0.4f)
                .Ease(Engine::Ease::OutBack)
                .ScaleX(0, 0.15f)
                .Then([this] {
                  back->SetActive(false);
                  img_card_show->GetNode().SetActive(true);
                })
                .On(picture)
                .ScaleX(1, 0.2f)
                .Then([this] {
                  frame->SetActive(true);
                  title->SetActive(true);
                  card_quality->GetNode().SetActive(true);
                  AudioManager::PlayAudioSource_1(SysDefine::MUSIC_EF_GET_ITEM);
                })
                .Wait(0.25f)
                .Then([this] { name_bg->SetActive(true); })
                .Wait(0.25f)
                .Then([this] {
                  tex_solo->GetNode().SetActive(true);
                  tex_continue->SetActive(true);
                  Network::Net_Helps::SendGetTotalScore();  // its gain shows over the card
                });
}

void PopGetCardRewardUIForm::OnMsgUpdateTotalScore() {
  HOTFIX(this);
  UIHelps::ShowScoreChange(this, lastTotalScore, Player().TotalScore - lastTotalScore);
  lastTotalScore = Player().TotalScore;
}

void PopGetCardRewardUIForm::OnClickContinue() {
  HOTFIX(this);
  if (arrival) return arrival.Complete();  // the first tap only hurries
  CloseUIForm();
}

void PopGetCardRewardUIForm::Hidden() {
  HOTFIX(this);
  arrival.Kill();
  SysDefine::playingOtherUIform = false;
}

void PopGetCardRewardUIForm::FinishUp() {
  HOTFIX(this);
  if (Global::BlackBoard::Instance().unlockCustomer) SendMessage(SysDefine::MSG_SHOW_NEW_UNLOCK_CUSTOMER);
}

}  // namespace View
