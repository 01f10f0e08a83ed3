#pragma once
#include <vector>

#include "engine/animation/Tween.hpp"

namespace Engine {
class Image;
class Label;
}  // namespace Engine
namespace Model {
struct ICard;
}

namespace View {

/// How somebody new comes, in each form that announces it.
class CardArrival {
 public:
  using Group = std::vector<Engine::Ref<Engine::Node>>;

  /// Puts the partner on the card, and says their first words.
  static void Introduce(const Model::ICard& card, Engine::Image& picture, Engine::Image& rank,
                        Engine::Label& name, Engine::Label& words);
  /// The back of the card falls in and turns round, and there is the picture; then follows what belongs to
  /// it, group by group.
  static Engine::Tween Turn(Engine::Node& back, Engine::Node& picture, const std::vector<Group>& followers);
  /// For a tap on the form: true when it only hurries whoever is on the way. Whoever taps twice still sees
  /// who has come.
  static bool Hurry(Engine::Tween& turn);

 private:
  static double hurriedAt;  // in real seconds
};

}  // namespace View
