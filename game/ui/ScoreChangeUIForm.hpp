#pragma once
#include <array>

#include "engine/animation/Tween.hpp"
#include "engine/graphics/FadeGroup.hpp"
#include "engine/scene/Component.hpp"
#include "engine/text/Label.hpp"

namespace View {

/// Floats up when the score, a partner's favour or the comfort has grown, and counts the gain. What to show
/// waits on the board; a new request cuts the one before short.
class ScoreChangeUIForm final : public Engine::Component {
 public:
  static constexpr float untilCounting = 1.5f, counting = 1;  // seconds

 protected:
  void Wake() override;
  void Shown() override;
  void Start() override;

 private:
  /// One for each kind of value: score, favour, comfort.
  struct Row {
    Engine::Ref<Engine::FadeGroup> root;
    Engine::Ref<Engine::Label> value;
    Engine::Ref<Engine::Node> gainPlace;
  };
  void ShowRequest();
  Engine::Routine Play(int kind, int oldValue, int gain);
  /// Everything as before the effect.
  void Reset();

  std::array<Row, 3> rows;
  Engine::Ref<Engine::Label> addText;  // the gain, shared by the rows
  Engine::Tween tween;
  Engine::RoutineHandle effectRoutine;
  bool _isCacheUIForm = false;  // it has started: from now on it shows a request whenever it is shown
};

}  // namespace View
