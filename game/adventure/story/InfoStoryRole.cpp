#include "game/adventure/story/InfoStoryRole.hpp"

#include <utility>

#include "engine/graphics/Image.hpp"
#include "engine/reflect/Hotfix.hpp"

#include "game/ui/UIHelps.hpp"

namespace View {

void InfoStoryRole::Load(const std::string& path) {
  HOTFIX(this, path);
  BindFields();
  if (!picture) return;
  UIFW::UIHelps::SetIcon(*picture, path);
  Shadow(false);
}

void InfoStoryRole::Shadow(bool isShow) {
  HOTFIX(this, isShow);
  if (picture) picture->color = isShow ? Engine::Color{0.5f, 0.5f, 0.5f, 1} : Engine::Color{1, 1, 1, 1};
}

void InfoStoryRole::FadeIn(float duration, std::function<void()> callback) {
  HOTFIX(this, duration, callback);
  Fade(0, 1, duration, std::move(callback));
}

void InfoStoryRole::FadeOut(float duration, std::function<void()> callback) {
  HOTFIX(this, duration, callback);
  Fade(1, 0, duration, std::move(callback));
}

void InfoStoryRole::Fade(float from, float to, float duration, std::function<void()> callback) {
  HOTFIX(this, from, to, duration, callback);
  if (!picture) return callback();
  picture->color.a = from;
  tween = Engine::Tween(*picture).Fade(to, duration).OnDone(std::move(callback));
}

void InfoStoryRole::Stop() {
  HOTFIX(this);
  tween.Kill();
}

}  // namespace View
