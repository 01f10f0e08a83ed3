#include "game/kitchen/events/FeverConfirmUIForm.hpp"

#include <utility>

#include "engine/core/Format.hpp"
#include "engine/graphics/Image.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Rect.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/Player.hpp"
#include "game/model/Setting.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/network/Net_Helps.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Customers.hpp"

namespace View {

using Global::SysDefine;
using Global::SysHelper;
using Model::Player;

void FeverConfirmUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp);
  feverCountMaxMisc = SysHelper::Get_Misc_conf_Data(SysDefine::TABLE_FEVER_COUNT);
}

void FeverConfirmUIForm::Shown() {
  HOTFIX(this);
  whileShown.Hear(SysDefine::MSG_GET_FEVER_COUNT, {this, &FeverConfirmUIForm::OnMsgFeverCount});
}

void FeverConfirmUIForm::Opened() {
  HOTFIX(this);
  UpdateUI();
  isToldAgain = false;
  Network::Net_Helps::SendMsgGetFeverCount();
}

void FeverConfirmUIForm::UpdateUI() {
  HOTFIX(this);
  root->SetActive(true);
  effectRoot->SetActive(false);
  feverCountText->text = Engine::Format(SysHelper::GetLanguage()->language4422, Player().feverCount,
                                        Model::ValueOf(feverCountMaxMisc));
}

void FeverConfirmUIForm::OnMsgFeverCount() {
  HOTFIX(this);
  const auto gold = Global::BlackBoard::Instance().feverTotalMoney;
  const bool isUnderWay = Network::Requests::IsUnderWay<Network::C2S_FINISH_FEVER>();
  if (gold > 0 && !isUnderWay && !std::exchange(isToldAgain, true)) {  // not taken yet
    Network::Requests::Send(Network::C2S_FINISH_FEVER{Player().Pid, gold});
    Network::Net_Helps::SendMsgGetFeverCount();
  }
  if (!effect) UpdateUI();  // else it begins already
}

void FeverConfirmUIForm::OnClickConfirm() {
  HOTFIX(this);
  constexpr float TWEEN_TIME = 1.5f, OPENING_TIME = 0.6f;
  if (Player().feverCount < 1) return SysHelper::Tips(SysHelper::GetLanguage()->language4423);
  if (effect) return;
  root->SetActive(false);
  effectRoot->SetActive(true);
  const float away = effectRoot->GetRect()->Size().x;
  const auto place = [](Engine::Node& cloud, float x) {
    cloud.GetRect()->SetAnchoredPosition({x, cloud.GetRect()->AnchoredPosition().y});
  };
  place(*leftCloud, -away);
  place(*rightCloud, away);
  rainbow->Get<Engine::Image>()->color.a = 0;
  effect = Engine::Tween(*leftCloud).MoveX(0, TWEEN_TIME).Ease(Engine::Ease::Linear);
  effect.With().On(*rightCloud).MoveX(0, TWEEN_TIME).Ease(Engine::Ease::Linear);
  effect.With().On(*rainbow).Fade(1, TWEEN_TIME);
  effect.Then([this] { SendMessage(SysDefine::MSG_CHOICE_FEVER); });
  effect.On(*leftCloud).MoveX(-away, OPENING_TIME).With().On(*rightCloud).MoveX(away, OPENING_TIME);
  effect.With().On(*rainbow).Fade(0, OPENING_TIME).OnDone([this] { CloseUIForm(); });
}

void FeverConfirmUIForm::Hidden() {
  HOTFIX(this);
  effect.Kill();
}

}  // namespace View
