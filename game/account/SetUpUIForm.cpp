#include "game/account/SetUpUIForm.hpp"

#include "engine/core/Format.hpp"
#include "engine/graphics/Image.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/InputField.hpp"
#include "engine/ui/Slider.hpp"

#include "game/commerce/pay/PrivilegeHelper.hpp"
#include "game/foundation/AudioManager.hpp"
#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/PlayerKernalData.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/model/rows/IMonthCard.hpp"
#include "game/network/Net_Helps.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Account.hpp"
#include "game/ui/UIHelps.hpp"

namespace View {

using Global::AudioManager;
using Global::PlayMusicType;
using Global::SysDefine;
using Global::SysHelper;
using Model::PlayerKernalData;
using Network::Requests;

namespace {

bool IsHeard(PlayMusicType type) {
  const auto source = AudioManager::GetAppointAudioSource(type);
  return source && !source->mute;
}

}  // namespace

void SetUpUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp, Mask::Translucence);
  whileAlive.Hear<Network::S2C_REDEEM_CODE>({this, &SetUpUIForm::OnMsgRedeemCode});
}

void SetUpUIForm::Shown() {
  HOTFIX(this);
  whileShown.Hear(SysDefine::MSG_UPDATE_USER_INFO, {this, &SetUpUIForm::IniSetUp});
}

void SetUpUIForm::Opened() {
  HOTFIX(this);
  IniSetUp();
  _InputFieldCode->SetText("");
}

void SetUpUIForm::Hidden() {
  HOTFIX(this);
  SaveVolume();
}

// What is shown.

void SetUpUIForm::IniSetUp() {
  HOTFIX(this);
  ShowPlayer();
  SetSwitch(*_Slider_musicSwitch, IsHeard(PlayMusicType::BgMusic));
  SetSwitch(*_Slider_EffectSwitch, IsHeard(PlayMusicType::SoundEffect));
  SetSwitch(*_Slider_TipSwitch, PlayerKernalData::GetInstance().IsShowFoodTip());
}

void SetUpUIForm::ShowPlayer() {
  HOTFIX(this);
  const auto& player = PlayerKernalData::GetInstance();
  const auto cards = Control::PrivilegeHelper::ParseMonthCard(player.MonthCardMapStr);
  const auto runs = [&](const std::shared_ptr<Model::IMonthCard>& card) {
    const auto* end = card ? cards.Find(card->id) : nullptr;
    return end && player.Timestamp() < *end;
  };
  yearCardFrame->SetActive(runs(SysDefine::yearCardData));
  monthCardFrame->SetActive(runs(SysDefine::monthCardData) && !yearCardFrame->IsActiveSelf());
  UIFW::UIHelps::SetIcon(*headIcon, player.HeadImgID);
  const auto texts = SysHelper::GetLanguage();
  _Tex_nickname->text = player.PlayerName;
  _Tex_AreaServer->text = Engine::Format(texts->language3604, player.AreaServer);
  _Tex_ID->text = Engine::Format(texts->language3605, player.Pid);
}

void SetUpUIForm::SetSwitch(Engine::Slider& slider, bool on) {
  HOTFIX(slider, on);
  slider.SetValue(on ? 1 : 0);
  using UIFW::UIHelps;
  const auto open = UIHelps::GetTheChildNodeComponentScripts<Engine::Label>(slider.GetNode(), "Tex_open");
  const auto shut = UIHelps::GetTheChildNodeComponentScripts<Engine::Label>(slider.GetNode(), "Tex_shud");
  if (!open || !shut) return;
  open->GetNode().SetActive(on);
  shut->GetNode().SetActive(!on);
  open->color = UIHelps::HexToColor("88FF99");
  shut->color = UIHelps::HexToColor("E9D9C1");
}

// What the switches do.

void SetUpUIForm::MusicSwitch() {
  HOTFIX(this);
  const bool on = _Slider_musicSwitch->Value() == 0;
  SetSwitch(*_Slider_musicSwitch, on);
  AudioManager::SetAudioSourceMute(PlayMusicType::BgMusic, !on);
}

void SetUpUIForm::EffectSwitch() {
  HOTFIX(this);
  const bool on = _Slider_EffectSwitch->Value() == 0;
  SetSwitch(*_Slider_EffectSwitch, on);
  AudioManager::SetAudioSourceMute(PlayMusicType::SoundEffect, !on);
  AudioManager::SetAudioSourceMute(PlayMusicType::AmbientSound, !on);
}

void SetUpUIForm::TipSwitch() {
  HOTFIX(this);
  const bool on = _Slider_TipSwitch->Value() == 0;
  SetSwitch(*_Slider_TipSwitch, on);
  PlayerKernalData::GetInstance().SetIsShowFoodTip(on);
  SendMessage(SysDefine::MSG_UPDATE_SETUP);
}

void SetUpUIForm::SaveVolume() { HOTFIX(this); }

// Redeem codes.

void SetUpUIForm::SendExchangeCode() {
  HOTFIX(this);
  if (!_InputFieldCode->Text().empty()) SendRedeemCode(_InputFieldCode->Text());
}

void SetUpUIForm::SendRedeemCode(const std::string& code) {
  HOTFIX(this, code);
  // A code works once, so a second tap would be told that it is used up.
  Requests::SendOnce(Network::C2S_REDEEM_CODE{PlayerKernalData::GetInstance().Pid, code});
}

void SetUpUIForm::OnMsgRedeemCode(const std::string& message) {
  HOTFIX(this, message);
  const auto reply = Engine::FromJson<Network::S2C_REDEEM_CODE>(message);
  if (reply.result != 1) return SysHelper::Tips(SysHelper::GetLanguage(reply.langId));
  SysHelper::Tips(SysHelper::GetLanguage()->language3614);
  _InputFieldCode->SetText("");
}

// Ways out.

void SetUpUIForm::OnClickExitLogin() {
  HOTFIX(this);
  // The server closes the connection then, and the game starts anew.
  PlayerKernalData::GetInstance().isLogout = true;
  Network::Net_Helps::SendLogout();
}

void SetUpUIForm::OnClickSetHead() {
  HOTFIX(this);
  OpenUIForm(SysDefine::UI_PRE_SET_PORTRAIT_UIFORM);
}

void SetUpUIForm::OnClickCat() {
  HOTFIX(this);
  auto& board = Global::BlackBoard::Instance();
  board.catUserPid = PlayerKernalData::GetInstance().Pid;
  board.isCatUserShop = true;
  OpenUIForm(SysDefine::UI_PRE_USER_INFO_DETAIL_UIFORM);
}

}  // namespace View
