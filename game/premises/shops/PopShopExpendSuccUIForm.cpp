#include "game/premises/shops/PopShopExpendSuccUIForm.hpp"

#include <algorithm>
#include <array>
#include <utility>

#include "engine/core/Format.hpp"
#include "engine/graphics/FadeGroup.hpp"
#include "engine/graphics/Image.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Rect.hpp"
#include "engine/script/Lua.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/foundation/AB_Define.hpp"
#include "game/foundation/AssetBundleMgr.hpp"
#include "game/foundation/AudioManager.hpp"
#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/Player.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IChains.hpp"
#include "game/model/rows/IFood.hpp"
#include "game/model/rows/IFunction.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/model/rows/IMap.hpp"
#include "game/model/rows/IRole_grow.hpp"
#include "game/premises/shops/ShopInfoData.hpp"
#include "game/premises/shops/ShopView.hpp"
#include "game/ui/UIHelps.hpp"

namespace View {

using AssetBundleFW::AB_Define;
using AssetBundleFW::AssetBundleMgr;
using Global::BlackBoard;
using Global::SysDefine;

void PopShopExpendSuccUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp, Mask::Penetrate);
  for (int i = 1; i <= 6; ++i) clouds.push_back(Child("Sky/cloud_" + std::to_string(i)));
  for (int i = 1; i <= 11; ++i) fireworks.push_back(Child("Flowe_ani_bg/fire_" + std::to_string(i)));
}

void PopShopExpendSuccUIForm::Shown() {
  HOTFIX(this);
  whileShown.Hear(SysDefine::MSG_OPEN_UIFORM, {this, &PopShopExpendSuccUIForm::OnMsgOpenUIForm});
}

/// The hub can be used round the card. A page would lie below it, and the next feast wouldn't begin.
void PopShopExpendSuccUIForm::OnMsgOpenUIForm() {
  HOTFIX(this);
  using UIFW::UIHelps;
  if (!card->IsActiveSelf() || UIHelps::IsInFront(SysDefine::UI_PRE_POP_SHOP_EXPEND_SUCC_UIFORM)) return;
  if (!UIHelps::IsInFront(SysDefine::UI_PRE_POP_RECONNECTION_UIFORM)) OnClickExit();  // that one goes by
}

void PopShopExpendSuccUIForm::Opened() {
  HOTFIX(this);
  SysDefine::playingOtherUIform = true;
  shopInfo = std::exchange(BlackBoard::Instance().upgradeShopInfo, nullptr);
  shopId = shopInfo ? shopInfo->shopId : SysDefine::upgradeShopId;
  ListNews();
  ResetFireworks();
  for (const auto& cloud : clouds) cloud->GetRect()->SetAnchoredPosition({});
  for (const auto& part : {&sky->GetNode(), &curtain->GetNode()}) part->SetActive(true);
  sky->alpha = 1;
  GetNode().Get<Engine::FadeGroup>()->alpha = 1;  // at once, for the clouds have closed already
  StartRoutine(Play());
}

void PopShopExpendSuccUIForm::ListNews() {
  HOTFIX(this);
  lis_InfoObj.Clear();
  role_Grow = shopInfo ? Model::Row<Model::IRole_grow>(shopInfo->level) : nullptr;
  const bool isNew = role_Grow && role_Grow->level == 1;
  risen->SetActive(!isNew);
  opened->SetActive(isNew);
  if (!role_Grow) return;
  levelText->text = std::to_string(role_Grow->level) + Global::SysHelper::GetLanguage()->language1015;
  const auto chain = Model::Row<Model::IChains>(shopInfo->chainsId);
  headlineText->text = (chain ? chain->name + "\n" : "") + levelText->text;
  const auto map = Model::Row<Model::IMap>(role_Grow->map_id);
  if (map) UIFW::UIHelps::SetIcon(*shopImg, map->map_icon);
  const auto add = [this](const std::string& news) {
    auto& row = lis_InfoObj.Add();
    UIFW::UIHelps::GetTheChildNodeComponentScripts<Engine::Label>(row, "Tex_change_desc")->text = news;
  };
  for (const auto& line : role_Grow->desc)
    if (!line.empty()) add(line.front());
  for (const auto& next : Model::Rows<Model::IChains>())
    if (next->id > 0 && next->unlock == std::vector{shopInfo->chainsId, role_Grow->level})
      add(Global::SysHelper::GetLanguage(1272));
  if (shopInfo->shopId != 0 || isNew) return;  // all else comes with the first restaurant's levels
  const auto dishes = std::ranges::count_if(Model::Rows<Model::IFood>(), [this](const auto& food) {
    return food->lvl_limit == role_Grow->level &&
           (food->card_limit == 0 || Model::Player().DicCardLevel.contains(food->card_limit));
  });
  if (dishes > 0) add(Engine::Format(Global::SysHelper::GetLanguage(1271), dishes));
  if (const auto features = NewFeatures(role_Grow->level); !features.empty())
    add(Engine::Format(Global::SysHelper::GetLanguage(1258), features));
}

std::string PopShopExpendSuccUIForm::NewFeatures(std::int32_t level) {
  HOTFIX_RETURN(std::string, level);
  std::string names;
  for (const auto& function : Model::Rows<Model::IFunction>())
    if (function->lvl_limit == level && level > 1 && !function->jump_to.empty() && !function->desc.empty())
      names += (names.empty() ? "" : "、") + function->name;
  return names;
}

Engine::Routine PopShopExpendSuccUIForm::Play() {
  HOTFIX_TASK(this);
  constexpr float playSpeed = 0.03f;
  Global::AudioManager::PlayAudioSource_1(SysDefine::MUSIC_EF_SHOP_UPGRADE);
  flowe_ani_bg->SetActive(true);
  headline->SetActive(true);
  for (auto* first : {headline.Get(), &left_fireworks->GetNode(), &right_fireworks->GetNode()})
    bursts.push_back(Burst(*first, 0));
  co_await Engine::Seconds(0.3f);
  for (int frame = 1; frame <= 3; ++frame) {
    ShowFrame(frame);
    co_await Engine::Seconds(playSpeed);
  }
  ShowFrame(4);
  co_await Engine::EndOfFrame();
  for (std::size_t i = 0; i < fireworks.size(); ++i) {
    fireworks[i]->SetActive(true);
    bursts.push_back(Burst(*fireworks[i], 0.15f * static_cast<float>(i % 4)));
  }
  show = Engine::Tween(*this).Wait(1).OnDone([this] { PartClouds(); });
}

/// It opens quickly and goes on growing for as long as it shows.
Engine::Tween PopShopExpendSuccUIForm::Burst(Engine::Node& part, float delay) {
  HOTFIX_RETURN(Engine::Tween, part, delay);
  part.SetLocalScale({0, 0, 1});
  return Engine::Tween(part).Wait(delay).Scale(1, 0.3f).Ease(Engine::Ease::OutQuad).Scale(1.2f, 1.5f);
}

void PopShopExpendSuccUIForm::OnClickCurtain() {
  HOTFIX(this);
  show.Complete();  // a tap only hurries
}

void PopShopExpendSuccUIForm::PartClouds() {
  HOTFIX(this);
  constexpr float seconds = 1, beyond = 1800;
  constexpr std::array sides{-1.0f, 1.0f, 1.0f, -1.0f, -1.0f, 1.0f};  // from which each came
  for (const auto& firework : fireworks) bursts.push_back(Engine::Tween(*firework).Fade(0, 0.5f));
  bursts.push_back(Engine::Tween(*left_fireworks).Fade(0, 0.5f));
  bursts.push_back(Engine::Tween(*right_fireworks).Fade(0, 0.5f).OnDone([this] { ResetFireworks(); }));
  SwitchScene();
  headline->SetActive(false);
  for (std::size_t i = 0; i < clouds.size(); ++i)
    parting.push_back(
        Engine::Tween(*clouds[i]).MoveX(sides[i] * beyond, seconds).Ease(Engine::Ease::InOutQuad));
  parting.push_back(
      Engine::Tween(*sky).Wait(seconds / 2).Fade(0, seconds / 2).Wait(1).Then([this] { ShowNews(); }));
  // Who has tapped to hurry the clouds may still do so, and what opens takes the card away.
  parting.back().Wait(0.7f).Then([this] { curtain->GetNode().SetActive(false); });
}

void PopShopExpendSuccUIForm::ShowNews() {
  HOTFIX(this);
  sky->GetNode().SetActive(false);
  for (const auto& part : {card, exitBtn}) part->SetActive(true);
}

void PopShopExpendSuccUIForm::ShowFrame(int frame) {
  HOTFIX(this, frame);
  const auto set = [&](Engine::Image& image, const char* pattern) {
    image.picture = AssetBundleMgr::GetInstance().LoadAssetSprite(
        AB_Define::AB_TEXTURES_UI, Engine::Format(pattern, frame), false, nullptr);
  };
  set(*left_fireworks, "lf_lh0{0}");
  set(*right_fireworks, "rg_lh0{0}");
}

void PopShopExpendSuccUIForm::SwitchScene() {
  HOTFIX(this);
  if (const auto shop = std::exchange(shopInfo, nullptr)) Control::ShopView::Reveal(*shop);
}

void PopShopExpendSuccUIForm::ResetFireworks() {
  HOTFIX(this);
  for (auto& burst : std::exchange(bursts, {})) burst.Kill();
  flowe_ani_bg->SetActive(false);
  for (const auto& firework : fireworks) {
    firework->SetActive(false);
    firework->Get<Engine::Image>()->color = {1, 1, 1, 1};
  }
  ShowFrame(1);
  left_fireworks->color = right_fireworks->color = {1, 1, 1, 1};
}

void PopShopExpendSuccUIForm::OnClickExit() {
  HOTFIX(this);
  CloseUIForm();
  if (shopId == 0 && role_Grow && !role_Grow->notices_id.empty())
    SendMessage(SysDefine::MSG_SHOW_NOTICE_TIP, {}, role_Grow->notices_id);
}

void PopShopExpendSuccUIForm::Hidden() {
  HOTFIX(this);
  ResetFireworks();
  show.Kill();
  for (auto& move : std::exchange(parting, {})) move.Kill();
  for (const auto& part : {&sky->GetNode(), headline.Get(), card.Get(), exitBtn.Get()})
    part->SetActive(false);
  SysDefine::playingOtherUIform = false;
}

void PopShopExpendSuccUIForm::FinishUp() {
  HOTFIX(this);
  SwitchScene();
  if (BlackBoard::Instance().unlockCustomer) SendMessage(SysDefine::MSG_SHOW_NEW_UNLOCK_CUSTOMER);
}

}  // namespace View
