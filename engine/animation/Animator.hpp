#pragma once
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/animation/AnimationController.hpp"
#include "engine/scene/Component.hpp"

namespace Engine {

class SpriteRenderer;

/// Plays the clips of its controller, and animates the figure of the SpriteRenderer on its node.
class Animator final : public Component {
 public:
  std::shared_ptr<AnimationController> controller;
  float speed = 1;  // 2: twice as fast

  /// Starts the trigger's clip, from the beginning even if it is already playing. Unknown triggers are
  /// ignored.
  void SetTrigger(const std::string& trigger);
  /// The same by the clip's name.
  void Play(const std::string& clip);
  /// Switches to another set of clips, and starts the first of them.
  void SetController(std::shared_ptr<AnimationController> other);

  /// Calls back each time that the clip reaches this time; without a time, at the clip's end.
  void CallAt(const std::string& clip, std::function<void()> call, float seconds = -1);
  void ClearCalls() { calls.clear(); }

  struct Layer {
    const AnimationClip* clip = nullptr;
    double time = 0;  // since the clip's start, speed included
  };
  /// None before the first clip of that layer.
  const Layer* FindLayer(std::string_view layer) const;
  /// The clips that run, one for each layer: "walk_down blink".
  std::string State() const;
  /// How many times the layer's clip has been played through; 0.5 is the middle of the first pass.
  static double Passes(const Layer& layer);

 protected:
  void Wake() override;
  void Update() override;

 private:
  struct Call {
    std::string clip;
    float seconds;
    std::function<void()> run;
  };
  void Begin(const AnimationClip* clip, double late = 0);
  void Advance(std::size_t layer, double seconds);
  bool RunCalls(const AnimationClip& clip, double before, double now);
  void Show();
  void Move();

  std::vector<Layer> layers;
  std::vector<Call> calls;
  int clipsBegun = 0;
  double variation = 0;  // from 0 to 1, where it begins clips that vary
  Ref<SpriteRenderer> sprite;
};

}  // namespace Engine
