#include "engine/animation/Animator.hpp"

#include <algorithm>

#include "engine/core/Clock.hpp"

namespace Engine {

void Animator::Play(const std::string& layer, const std::string& state, float seconds,
                    const std::string& tag) {
  std::erase_if(layers, [&](const Layer& one) { return one.name == layer; });
  layers.push_back({layer, state, tag, seconds, Clock::Shared().Game()});
}

const Animator::Layer* Animator::FindLayer(const std::string& layer) const {
  const auto found = std::ranges::find(layers, layer, &Layer::name);
  return found == layers.end() ? nullptr : &*found;
}

double Animator::Passes(const Layer& layer) {
  return layer.seconds > 0 ? (Clock::Shared().Game() - layer.begun) / layer.seconds : 1;
}

}  // namespace Engine
