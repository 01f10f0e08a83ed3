#pragma once
#include <functional>
#include <string>

#include "engine/animation/Tween.hpp"

#include "game/ui/UIComponent.hpp"

namespace Engine {
class Image;
}

namespace View {

/// Somebody who speaks in a story.
class InfoStoryRole : public UIFW::UIComponent {
 public:
  void Load(const std::string& path);
  /// Others speak: one stands in the shade.
  void Shadow(bool isShow);
  void FadeIn(float duration, std::function<void()> callback);
  void FadeOut(float duration, std::function<void()> callback);
  /// Whatever moved or faded ends where it is, and calls nobody back.
  void Stop();

  Engine::Tween tween;

 private:
  void Fade(float from, float to, float duration, std::function<void()> callback);

  Bound<Engine::Image> picture{Optional};
};

}  // namespace View
