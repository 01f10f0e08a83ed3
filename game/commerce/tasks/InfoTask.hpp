#pragma once
#include <cstdint>

namespace Engine {
class Label;
class Slider;
}  // namespace Engine
namespace Model {
struct ITaskType;
}

namespace View {

/// What the rows of daily tasks and of achievements have in common: the states, and how far a task is.
class InfoTask {
 public:
  enum State : std::int32_t { Received = 1, NotComplete, ToReceive };

  /// Kinds without a count show 0/1 or 1/1.
  static void ShowProgress(Engine::Label* text, Engine::Slider* slider, std::int64_t value,
                           std::int64_t condition, const Model::ITaskType* type, std::int32_t state);
};

}  // namespace View
