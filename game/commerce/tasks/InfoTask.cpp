#include "game/commerce/tasks/InfoTask.hpp"

#include <algorithm>

#include "engine/reflect/Hotfix.hpp"

#include "game/model/rows/ITaskType.hpp"

namespace View {

void TaskProgress::Show(Engine::Label* text, Engine::Slider* slider, std::int64_t value,
                        std::int64_t condition, const Model::ITaskType* type, std::int32_t state) {
  HOTFIX(text, slider, value, condition, type, state);
  if (type && type->no_progress == 1) {
    value = state == NotComplete ? 0 : 1;
    condition = 1;
  }
  if (text) text->text = std::to_string(std::min(value, condition)) + "/" + std::to_string(condition);
  if (slider)
    slider->SetValue(condition == 0 ? 1 : static_cast<double>(value) / static_cast<double>(condition));
}

}  // namespace View
