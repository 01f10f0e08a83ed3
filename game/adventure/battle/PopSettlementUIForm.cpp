#include "game/adventure/battle/PopSettlementUIForm.hpp"

#include <string>
#include <utility>

#include "engine/graphics/Image.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/adventure/battle/BattleData.hpp"
#include "game/adventure/battle/Fanfare.hpp"
#include "game/commerce/pay/PrivilegeHelper.hpp"
#include "game/foundation/AB_Define.hpp"
#include "game/foundation/AssetBundleMgr.hpp"
#include "game/foundation/AudioManager.hpp"
#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/Debugger.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/rows/IFunction.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/ui/UIHelps.hpp"

namespace View {

using AssetBundleFW::AB_Define;
using Global::AudioManager;
using Global::Debugger;
using Global::SysDefine;
using Model::BattleResult;

void PopSettlementUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp);
  fail_bg->SetActive(false);
  RigisterButton(GetNode(), [this](Engine::Node*) { OnClickExit(); });
  const auto& texts = *Global::SysHelper::GetLanguage();
  tex_quit->text = texts.language1440;
  tex_become_stronger->text = texts.language1441;
  tex_quit_tips->text = texts.language1022;
}

void PopSettlementUIForm::Opened() {
  HOTFIX(this);
  CombatResults();
}

void PopSettlementUIForm::Hidden() {
  HOTFIX(this);
  if (fail_bg) fail_bg->SetActive(false);
}

void PopSettlementUIForm::CombatResults() {
  HOTFIX(this);
  AudioManager::StopAudioSource(Global::PlayMusicType::BgMusic);
  StartRoutine(Control::Fanfare::TurnRays(img_effect_base->GetNode()));
  StartRoutine(Control::Fanfare::LandTitle(img_font->GetNode()));
  battleData = std::exchange(Global::BlackBoard::Instance().battleData, nullptr);
  const auto result = battleData ? battleData->battleResult : BattleResult{};
  if (result != BattleResult::Win && result != BattleResult::Fail)
    return Debugger::Log("战斗结算错误：请检查！" + std::to_string(static_cast<int>(result)));
  ShowArt(result == BattleResult::Win);
}

void PopSettlementUIForm::ShowArt(bool isWon) {
  HOTFIX(this, isWon);
  const std::string name = isWon ? "battle_victory_" : "battle_failed_";
  const auto show = [&](Engine::Image& image, const char* bundle, const char* part) {
    image.picture =
        AssetBundleFW::AssetBundleMgr::GetInstance().LoadAssetSprite(bundle, name + part, false, nullptr);
  };
  show(*img_effect_base, AB_Define::AB_TEXTURES_COMBAT, "s");
  show(*img_base, AB_Define::AB_TEXTURES_COMBAT, "b");
  show(*img_font, "textures/artword.ab", "f");
  show(*img_decorate, AB_Define::AB_TEXTURES_COMBAT, "d");
  fail_bg->SetActive(!isWon);
  won->SetActive(isWon);
  AudioManager::PlayAudioSource_1(isWon ? SysDefine::MUSIC_EF_BATTLE_VICTORY
                                        : SysDefine::MUSIC_EF_BATTLE_FAILED);
}

void PopSettlementUIForm::OnClickExit() {
  HOTFIX(this);
  CloseCurrentUIForm();
}

void PopSettlementUIForm::OnClickQuit() {
  HOTFIX(this);
  Debugger::Log("退出战斗。。。。。");
  CloseCurrentUIForm();
}

void PopSettlementUIForm::CloseCurrentUIForm() {
  HOTFIX(this);
  CloseUIForm();
  CloseUIForm(SysDefine::UI_PRE_NOR_BATTLE_UIFORM);
  SendMessage(SysDefine::MSG_BATTLE_FINISH);
}

void PopSettlementUIForm::BecomeStronger() {
  HOTFIX(this);
  Debugger::Log("我要变强。。。。。");
  if (const auto partners = Control::PrivilegeHelper::FindFunction(SysDefine::CONST_FUNC_PARTNER))
    UIFW::UIHelps::GotoTargetUIForm(this, partners);
}

}  // namespace View
