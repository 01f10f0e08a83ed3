#include "game/adventure/dungeon/InfoDungeonEvent.hpp"

#include <utility>

#include "engine/core/Format.hpp"
#include "engine/graphics/FadeGroup.hpp"
#include "engine/graphics/Image.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/Slider.hpp"

#include "game/foundation/SysHelper.hpp"
#include "game/model/rows/IDungenoEvent.hpp"
#include "game/model/rows/ILanguage.hpp"

namespace View {

using UIFW::UIHelps;

namespace {
constexpr float fadeTime = 0.5f;
}

void InfoDungeonEvent::Load(std::shared_ptr<Model::DungeonEventData> record) {
  HOTFIX(this, record);
  InfoBase::Load(std::move(record));
  const auto& row = *data->staticData;
  const bool isBattle = data->type == Model::DungenoEventType::Monster;
  if (normalRoot) normalRoot->SetActive(!isBattle);
  if (enemyRoot) enemyRoot->SetActive(isBattle);
  if (continueBtn) continueBtn->GetNode().SetActive(!isBattle);
  if (isBattle) ShowEnemy();
  if (!isBattle && icon) UIHelps::SetIcon(*icon, row.icon);
  if (eventName) eventName->text = isBattle ? data->name : row.name;
  if (description) description->text = row.desc;
  if (clickText) clickText->text = row.enter_name;
}

void InfoDungeonEvent::ShowEnemy() {
  HOTFIX(this);
  const auto& texts = *Global::SysHelper::GetLanguage();
  const float left = data->hpMax > 0 ? static_cast<float>(data->hp) / static_cast<float>(data->hpMax) : 0;
  if (enemyIcon) UIHelps::SetIcon(*enemyIcon, data->enemyIcon);
  if (enemyHPSlider) enemyHPSlider->SetValue(left);
  if (enemyHPRate)
    enemyHPRate->text = Engine::Format(texts.language4224, static_cast<std::int32_t>(left * 100));
  if (enemyCombat) enemyCombat->text = Engine::Format(texts.language4225, data->hpMax);
}

Engine::FadeGroup& InfoDungeonEvent::canvasGroup() {
  HOTFIX_RETURN(Engine::FadeGroup&, this);
  return GetNode().GetOrAdd<Engine::FadeGroup>();
}

void InfoDungeonEvent::ResetInfo() {
  HOTFIX(this);
  fading.Kill();
  continueCallBack = nullptr;
  clickCallBack = nullptr;
  canvasGroup().alpha = 1;
  canvasGroup().catchesTouches = true;
}

void InfoDungeonEvent::HideInfo() {
  HOTFIX(this);
  canvasGroup().alpha = 0;
  canvasGroup().catchesTouches = false;
}

void InfoDungeonEvent::PlayFadeIn(const std::function<void()>& fadeInCallBack) {
  HOTFIX(this, fadeInCallBack);
  fading.Kill();
  fading = Engine::Tween(*this).Fade(0, fadeTime).Then([this, fadeInCallBack] {
    HideInfo();
    if (fadeInCallBack) fadeInCallBack();
  });
}

void InfoDungeonEvent::PlayFadeInOut(const std::function<void()>& fadeInCallBack,
                                     const std::function<void()>& fadeOutCallBack) {
  HOTFIX(this, fadeInCallBack, fadeOutCallBack);
  fading.Kill();
  fading = Engine::Tween(*this)
               .Fade(0, fadeTime)
               .Then([fadeInCallBack] {
                 if (fadeInCallBack) fadeInCallBack();
               })
               .Fade(1, fadeTime)
               .Then([fadeOutCallBack] {
                 if (fadeOutCallBack) fadeOutCallBack();
               });
}

void InfoDungeonEvent::OnClick() {
  HOTFIX(this);
  clickCallBack();
}

void InfoDungeonEvent::OnClickContinue() {
  HOTFIX(this);
  continueCallBack();
}

}  // namespace View
