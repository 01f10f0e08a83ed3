#include "game/kitchen/fair/PopEndExhibitionUIForm.hpp"

#include <algorithm>

#include "engine/graphics/Image.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Rect.hpp"
#include "engine/script/Lua.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/foundation/AB_Define.hpp"
#include "game/foundation/AssetBundleMgr.hpp"
#include "game/foundation/AudioManager.hpp"
#include "game/foundation/Debugger.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/kitchen/fair/FairProfit.hpp"
#include "game/kitchen/fair/PopCutSceneAniUIForm.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IFair.hpp"
#include "game/model/rows/IFair_result.hpp"
#include "game/network/Replies.hpp"
#include "game/premises/shops/ShopView.hpp"
#include "game/restaurant/sim/AI_Helper.hpp"
#include "game/ui/UIHelps.hpp"
#include "game/ui/UIManager.hpp"

namespace View {

using Global::AudioManager;
using Global::SysDefine;
using UIFW::UIHelps;

namespace {

void Resize(Engine::Node& node, std::int32_t width, std::int32_t height) {
  node.GetRect()->SetSize({static_cast<float>(width), static_cast<float>(height)});
}

}  // namespace

void PopEndExhibitionUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp, Mask::Penetrate, Mode::ReverseChange);
  board = {endChatModule, empty_chatDispaly, "Tex_chat", {900, 80}, 5};
  for (int i = 1; i <= 4; ++i) words.push_back(Find<Engine::Image>("Img_fontEnd" + std::to_string(i)));
  HideParts();
}

void PopEndExhibitionUIForm::Opened() {
  HOTFIX(this);
  IniPanel();
}

void PopEndExhibitionUIForm::IniPanel() {
  HOTFIX(this);
  const auto id = SysDefine::exhibitionResultID;
  Global::Debugger::Log("打印展销会ID：" + std::to_string(id));
  result = Model::Row<Model::IFair_result>(id);
  news = result ? result->commit : std::vector<std::string>{};
  StartRoutine(PlaySettlement());
  StartRoutine(UpdateNewsInfo());
}

Engine::Routine PopEndExhibitionUIForm::PlaySettlement() {
  HOTFIX_TASK(this);
  co_await ShowWords();
  co_await Engine::Seconds(2);
  RestFont();
  profitDisplay->SetActive(true);
  co_await HoriizontalAni(905, 250, 20);
  co_await Engine::Seconds(1);
  co_await ShowProfits();
  co_await ShowExtras();
  ShowEvaluation();
  co_await EvaluateAni();
  co_await Engine::Seconds(0.5);
  btn_Receive->GetNode().SetActive(true);
}

// The words that announce the end.

Engine::Routine PopEndExhibitionUIForm::ShowWords() {
  HOTFIX_TASK(this);
  completeTips_bg->SetActive(true);
  for (std::size_t i = 0; i < words.size(); ++i)
    words[i]->picture = AssetBundleFW::AssetBundleMgr::GetInstance().LoadAssetSprite(
        AssetBundleFW::AB_Define::AB_TEXTURES_ART_WORD, "zxh_ymcg_wz" + std::to_string(i + 1), false,
        nullptr);
  for (std::size_t i = 0; i < words.size(); ++i) co_await FontZoomAni(words[i]->GetNode(), 168, 200, 10);
}

Engine::Routine PopEndExhibitionUIForm::FontZoomAni(Engine::Ref<Engine::Node> word, std::int32_t sideL,
                                                    std::int32_t sideL_max, std::int32_t speed) {
  HOTFIX_TASK(this, word, sideL, sideL_max, speed);
  std::int32_t side = 0;
  while (side < sideL_max) {
    side = std::min(side + speed, sideL_max);
    Resize(*word, side, side);
    co_await Engine::EndOfFrame();
  }
  while (side > sideL) {
    side = std::max(side - speed, sideL);
    Resize(*word, side, side);
    co_await Engine::EndOfFrame();
  }
}

void PopEndExhibitionUIForm::RestFont() {
  HOTFIX(this);
  completeTips_bg->SetActive(false);
  for (const auto& word : words) Resize(word->GetNode(), 0, 0);
}

Engine::Routine PopEndExhibitionUIForm::HoriizontalAni(std::int32_t width, std::int32_t height,
                                                       std::int32_t speed) {
  HOTFIX_TASK(this, width, height, speed);
  for (std::int32_t now = 0; now < width;) {
    now = std::min(now + speed, width);
    Resize(*img_Title, now, height);
    co_await Engine::EndOfFrame();
  }
}

// What it has brought.

Engine::Routine PopEndExhibitionUIForm::ShowProfits() {
  HOTFIX_TASK(this);
  rewardPropTitle_bg->SetActive(true);
  UIHelps::SetIcon(*img_goldIcon, FairProfit::AwardIcon(0));
  img_goldIcon->GetNode().SetActive(true);
  tex_goldNum->GetNode().SetActive(true);
  co_await DataRoll(FairProfit::At(0).count, tex_goldNum);
  UIHelps::SetIcon(*img_expIcon, FairProfit::AwardIcon(1));
  img_expIcon->GetNode().SetActive(true);
  tex_expNum->GetNode().SetActive(true);
  co_await DataRoll(FairProfit::At(1).count, tex_expNum);
}

Engine::Routine PopEndExhibitionUIForm::ShowExtras() {
  HOTFIX_TASK(this);
  rewardExtraTitle_bg->SetActive(true);
  const std::size_t first = SysDefine::currFair ? SysDefine::currFair->award_1.size() : 2;
  for (std::size_t i = first; i < SysDefine::lisExhibitionResult.size(); ++i) {
    const auto profit = FairProfit::At(i);
    auto& cell = extraItemList.Add();
    UIHelps::SetIcon(*UIHelps::GetTheChildNodeComponentScripts<Engine::Image>(cell, "Icon"), profit.Icon());
    co_await DataRoll(profit.count,
                      UIHelps::GetTheChildNodeComponentScripts<Engine::Label>(cell, "ItemValue"));
  }
}

Engine::Routine PopEndExhibitionUIForm::DataRoll(std::int64_t dataNum, Engine::Ref<Engine::Label> text) {
  HOTFIX_TASK(this, dataNum, text);
  const auto step = Global::SysHelper::dataRollSpeed(static_cast<float>(dataNum));
  for (std::int64_t shown = 0; shown < dataNum; shown += step) {
    text->text = std::to_string(shown);
    co_await Engine::NextFrame();
  }
  text->text = std::to_string(dataNum);
}

// What people say.

void PopEndExhibitionUIForm::ShowEvaluation() {
  HOTFIX(this);
  img_evaluate->GetNode().SetActive(result != nullptr);
  tex_evaluate->GetNode().SetActive(result != nullptr);
  if (!result) return;
  UIHelps::SetIcon(*img_evaluate, result->pic);
  tex_evaluate->outlineColor = UIHelps::HexToColor(result->result_outline);
  tex_evaluate->text = result->result_text;
}

Engine::Routine PopEndExhibitionUIForm::EvaluateAni() {
  HOTFIX_TASK(this);
  constexpr std::int32_t evaluateSize = 226;
  AudioManager::PlayAudioSource_1(SysDefine::MUSIC_EF_SHOP_UPGRADE);
  std::int32_t side = 500;
  Resize(img_evaluate->GetNode(), side, side);
  while (side > evaluateSize) {
    co_await Engine::EndOfFrame();
    side = std::max(side - 20, evaluateSize);
    Resize(img_evaluate->GetNode(), side, side);
  }
}

// The way out.

void PopEndExhibitionUIForm::OnClickReceive() {
  HOTFIX(this);
  for (const auto& profit : SysDefine::lisExhibitionResult) FairProfit::Read(profit).ShowGain();
  CloseUIForm();
  CloseUIForm(SysDefine::UI_PRE_POP_ENTER_EXHIBITION_UIFORM);
  LeaveFair();
}

void PopEndExhibitionUIForm::LeaveFair() {
  HOTFIX();
  if (const auto opening = UIFW::UIManager::GetInstance().GetForm<PopCutSceneAniUIForm>(
          SysDefine::UI_PRE_POP_CUT_SCENE_ANI_UIFORM))
    opening->music.End();
  Control::ShopView::PauseTips(false);
}

void PopEndExhibitionUIForm::HideParts() {
  HOTFIX(this);
  RestFont();
  Resize(img_evaluate->GetNode(), 0, 0);
  Resize(*img_Title, 0, 250);
  for (const auto& part : {profitDisplay, rewardPropTitle_bg, rewardExtraTitle_bg}) part->SetActive(false);
  for (const auto& icon : {img_goldIcon, img_expIcon}) icon->GetNode().SetActive(false);
  for (const auto& text : {tex_goldNum, tex_expNum, tex_evaluate}) text->GetNode().SetActive(false);
  btn_Receive->GetNode().SetActive(false);
}

void PopEndExhibitionUIForm::Hidden() {
  HOTFIX(this);
  HideParts();
  SysDefine::lisExhibitionResult.clear();
  ClearNews();
  extraItemList.Clear();
  Control::AI_Helper::HideOrShow_AI_Item(true);
}

}  // namespace View
