#pragma once
#include <cstdint>
#include <string>

#include "engine/core/Delegate.hpp"
#include "engine/scene/Node.hpp"

namespace Engine {
class Button;
class InputField;
class Label;
class Slider;
}  // namespace Engine

namespace View {

/// A number that the player picks: by steps, which repeat while a button is held, with a slider, or by typing
/// it. The layout names those that it offers.
class AmountPicker : public Engine::Component {
 public:
  Engine::Ref<Engine::Button> less, more;
  Engine::Ref<Engine::Slider> slider;
  Engine::Ref<Engine::InputField> field;
  Engine::Ref<Engine::Label> number;

  /// Called after every change, by the player or by code.
  Engine::Event<std::int64_t> onChanged;

  /// From when on the player picks among these. With `most` below `least` there is only `least`.
  void Offer(std::int64_t least, std::int64_t most, std::int64_t amount);
  std::int64_t Amount() const;
  std::int64_t Most() const;
  void SetAmount(std::int64_t to);

 protected:
  void Wake() override;

 private:
  void Step(std::int64_t by);
  void OnSlide(double to);
  void OnType(const std::string& text);
  void Show();

  std::int64_t least = 0, most = 0, amount = 0;
  bool isShowing = false;  // so what the controls report is nobody's wish
};

}  // namespace View
