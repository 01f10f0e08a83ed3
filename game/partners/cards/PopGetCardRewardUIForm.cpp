#include "game/partners/cards/PopGetCardRewardUIForm.hpp"

#include "engine/graphics/Image.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/model/Player.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/ICard.hpp"
#include "game/network/Net_Helps.hpp"
#include "game/partners/cards/CardArrival.hpp"
#include "game/ui/UIHelps.hpp"
#include "game/ui/UIManager.hpp"

namespace View {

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
  CardArrival::Introduce(*cardDate, *img_card_show->GetNode().Get<Engine::Image>(), *card_quality,
                         *tex_cardName, *tex_solo);
  lastTotalScore = Player().TotalScore;
  Arrive();
}

void PopGetCardRewardUIForm::Arrive() {
  HOTFIX(this);
  arrival.Complete();
  arrival =
      CardArrival::Turn(*back, img_card_show->GetNode(),
                        {{title, card_quality->GetNode()}, {name_bg}, {tex_solo->GetNode(), tex_continue}});
  arrival.Then([] { Network::Net_Helps::SendGetTotalScore(); });  // its gain shows over the card
}

void PopGetCardRewardUIForm::OnMsgUpdateTotalScore() {
  HOTFIX(this);
  UIHelps::ShowScoreChange(this, lastTotalScore, Player().TotalScore - lastTotalScore);
  lastTotalScore = Player().TotalScore;
}

void PopGetCardRewardUIForm::OnClickContinue() {
  HOTFIX(this);
  if (!CardArrival::Hurry(arrival)) CloseUIForm();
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
