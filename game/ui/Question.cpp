#include "game/ui/Question.hpp"

#include "engine/reflect/Hotfix.hpp"

#include "game/ui/BaseUIForm.hpp"

namespace UIFW {

void Question::Ask(Engine::Node& panel, const Engine::Delegate<bool()>& stands,
                   const Engine::Delegate<void()>& close) {
  HOTFIX(panel, stands, close);
  auto& question = panel.GetOrAdd<Question>();
  question.reason = stands;
  question.end = close;
  panel.SetActive(true);
}

void Question::Update() {
  HOTFIX(this);
  if (!reason || reason()) return;
  reason = nullptr;
  if (end) return end();
  if (const auto form = GetNode().Get<BaseUIForm>()) return form->CloseUIForm();
  GetNode().SetActive(false);
}

}  // namespace UIFW
