#pragma once
#include <string>
#include <vector>

#include "engine/scene/Component.hpp"

namespace Engine {

/// Says which state each of its layers is in, and how far. A stand-in until figures move: nothing shows yet.
class Animator : public Component {
 public:
  struct Layer {
    std::string name;
    std::string state, tag;
    float seconds = 0;  // one pass of the state
    double begun = 0;   // game time
  };
  std::vector<Layer> layers;

  /// Begins a state, from its start even if the layer is in it already. A layer that is new comes to be.
  void Play(const std::string& layer, const std::string& state, float seconds, const std::string& tag = {});
  const Layer* FindLayer(const std::string& layer) const;
  /// How many times the layer's state has been played through; 0.5 is the middle of the first pass.
  static double Passes(const Layer& layer);
};

}  // namespace Engine
