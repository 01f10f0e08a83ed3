#pragma once
#include <array>
#include <deque>
#include <functional>
#include <memory>
#include <vector>

#include "engine/animation/Tween.hpp"

namespace Engine {

/// Something that a step can change: which part of the node holds it, and how it is read and written.
struct TweenProperty {
  using Values = std::array<double, 4>;
  Object* (*find)(Node&);
  Values (*read)(Object&);
  void (*write)(Object&, const Values&);
};

/// One change on a tween's time line.
struct TweenStep {
  const TweenProperty* property = nullptr;
  unsigned axes = 0;
  bool relative = false;
  Engine::Ease curve = Ease::OutQuad;
  enum { Before, Running, After } state = Before;
  double begin = 0, seconds = 0;  // on the tween's time line
  TweenProperty::Values from{}, to{};
  Ref<Node> node;
  Ref<Object> part;  // of the node; found when the step first begins
  bool begun = false;
  std::function<void(double)> follow;  // instead of a property: gets the curve's value
  std::function<void()> call;

  double End() const { return begin + seconds; }
  void Begin();
  void Show(double time);  // from 0 to 1
};

/// A tween's steps on one time line, and where it stands on it.
struct TweenRun {
  Ref<Node> owner;
  std::deque<TweenStep> steps;  // a callback may add some
  Ref<Node> target;             // of the steps to come
  bool together = false;
  double total = 0;
  double at = 0;  // within the present pass over the line
  int pass = 0, passes = 1;
  bool passOver = false;
  bool backAndForth = false, backwards = false, playing = true, realTime = false, kept = false, over = false;
  bool listed = false;  // the scene advances it
  int orders = 0;       // calls of the control methods; a callback may make some
  std::function<void()> onUpdate, onDone;

  bool Alive() const { return !over && owner; }
  bool LastPass() const { return pass == passes - 1; }
  bool AtEnd() const { return passOver && LastPass(); }
  TweenStep& Add(double seconds);
  void Stretch();
  void Advance(double seconds);
  void Rewind();

 private:
  // False when a callback took over.
  bool Forward(double seconds);
  bool Backward(double seconds);
  bool Show();
  bool ShowForwards(double time);
  bool ShowBackwards(double time);
  void Finish();
};

/// The tweens of a scene that play.
class Tweens {
 public:
  explicit Tweens(Scene& scene);
  void List(const std::shared_ptr<TweenRun>& run);
  std::size_t Count() const { return runs.size(); }

 private:
  void Advance();
  std::vector<std::shared_ptr<TweenRun>> runs;
};

}  // namespace Engine
