#include "game/commerce/items/AmountPicker.hpp"

#include <algorithm>
#include <charconv>
#include <cmath>
#include <utility>

#include "engine/reflect/Hotfix.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/InputField.hpp"
#include "engine/ui/Slider.hpp"

#include "game/foundation/ButtonEx.hpp"

namespace View {

void AmountPicker::Wake() {
  HOTFIX(this);
  const auto repeat = [this](const Engine::Ref<Engine::Button>& button, std::int64_t by) {
    if (!button) return;
    auto& press = button->GetNode().GetOrAdd<Global::ButtonEx>();
    press.callback = press.shortCallback = [this, by] { Step(by); };
  };
  repeat(less, -1);
  repeat(more, 1);
  if (slider) slider->onChanged.Add({this, &AmountPicker::OnSlide});
  if (field) field->onChanged.Add({this, &AmountPicker::OnType});
}

void AmountPicker::Offer(std::int64_t from, std::int64_t to, std::int64_t start) {
  HOTFIX(this, from, to, start);
  least = from;
  most = std::max(from, to);
  SetAmount(start);
}

std::int64_t AmountPicker::Amount() const {
  HOTFIX_RETURN(std::int64_t, this);
  return amount;
}

std::int64_t AmountPicker::Most() const {
  HOTFIX_RETURN(std::int64_t, this);
  return most;
}

void AmountPicker::SetAmount(std::int64_t to) {
  HOTFIX(this, to);
  const auto before = std::exchange(amount, std::clamp(to, least, most));
  Show();
  if (amount != before) onChanged(amount);
}

void AmountPicker::Step(std::int64_t by) {
  HOTFIX(this, by);
  if (by < 0 ? amount > least : amount < most) SetAmount(amount + by);
}

void AmountPicker::OnSlide(double to) {
  HOTFIX(this, to);
  if (!isShowing) SetAmount(std::llround(to));
}

/// What is no number gives way to the least, marked so that the next digit takes its place.
void AmountPicker::OnType(const std::string& text) {
  HOTFIX(this, text);
  if (isShowing) return;
  std::int64_t typed = 0;
  const char* const end = text.data() + text.size();
  const auto [rest, fault] = std::from_chars(text.data(), end, typed);
  const bool isNumber = fault == std::errc() && rest == end;
  SetAmount(isNumber ? typed : least);
  if (!isNumber) field->SelectAll();
}

void AmountPicker::Show() {
  HOTFIX(this);
  isShowing = true;
  if (slider) {
    slider->min = static_cast<double>(least);
    slider->max = static_cast<double>(most);
    slider->SetValue(static_cast<double>(amount));
  }
  if (field) field->SetText(std::to_string(amount));
  if (number) number->text = std::to_string(amount);
  isShowing = false;
}

}  // namespace View
