/*
 * Shows one gained item as a line of text that can move and fade. Load must come first, as it
 * finds the group that Fade works on. Moving and fading run as two separate tweens, so a line can
 * be pushed up while it waits or fades.
 */
#include "game/commerce/popups/InfoItemTip.hpp"

#include "engine/core/Format.hpp"
#include "engine/graphics/FadeGroup.hpp"
#include "engine/text/Label.hpp"

#include "game/foundation/SysHelper.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/model/rows/ILanguage.hpp"

namespace View {

void InfoItemTip::Load(std::shared_ptr<Model::ItemData> record) {
  HOTFIX(this, record);
  InfoBase::Load(record);
  group = GetNode().GetOrAdd<Engine::FadeGroup>();
  const auto& item = *record->staticData;
  tipText->text = Engine::Format(Global::SysHelper::GetLanguage()->language1257,
                                 UIFW::UIHelps::GetColor(item.color, item.name), record->itemValue);
  // Lines are reused, and one that has faded before would otherwise refuse to fade again.
  isFading = false;
}

void InfoItemTip::Fade(Engine::Delegate<void()> callback, float fadeTime, float waitTime) {
  HOTFIX(this, callback, fadeTime, waitTime);
  // A fade under way keeps its own callback, and the new one is dropped. During the wait, a new
  // call replaces the old tween, wait and callback.
  if (isFading) return;
  fadeTween.Kill();
  group->alpha = 1;
  fadeTween = Engine::Tween(*this);
  // The flag is set only after the wait, so that a waiting line can still be told to fade at once.
  fadeTween.Wait(waitTime).Then([this] { isFading = true; }).Fade(0, fadeTime).Then(callback);
}

void InfoItemTip::MoveY(float y) {
  HOTFIX(this, y);
  moveTween.Kill();
  moveTween = Engine::Tween(*this).MoveY(y, 0.5f);
}

void InfoItemTip::StopTween() {
  HOTFIX(this);
  fadeTween.Kill();
  moveTween.Kill();
}

}  // namespace View
