#include "game/ui/ScoreChangeUIForm.hpp"

#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Node.hpp"

#include "game/foundation/BlackBoard.hpp"
#include "game/ui/UIHelps.hpp"

namespace View {

using UIFW::UIHelps;

void ScoreChangeUIForm::Wake() {
  HOTFIX(this);
  constexpr std::array names{"Score", "Like", "Comfort"};
  for (std::size_t i = 0; i < rows.size(); ++i) {
    const std::string name = names[i];
    const auto root = UIHelps::FindTheChildNode(GetNode(), name + "Root");
    rows[i] = {root->Get<Engine::FadeGroup>(),
               UIHelps::GetTheChildNodeComponentScripts<Engine::Label>(*root, name + "Text"),
               UIHelps::FindTheChildNode(*root, "Add" + name + "Pos")};
  }
  addText = UIHelps::GetTheChildNodeComponentScripts<Engine::Label>(GetNode(), "AddText");
  Reset();
}

void ScoreChangeUIForm::Shown() {
  HOTFIX(this);
  if (_isCacheUIForm) ShowRequest();
}

void ScoreChangeUIForm::Start() {
  HOTFIX(this);
  _isCacheUIForm = true;
  ShowRequest();
}

void ScoreChangeUIForm::ShowRequest() {
  HOTFIX(this);
  auto& board = Global::BlackBoard::Instance();
  const std::array requests{&board.originScoreValue, &board.originLikeValue, &board.originComfortValue};
  for (std::size_t kind = 0; kind < requests.size(); ++kind) {
    if (*requests[kind] < 0) continue;
    const int oldValue = std::exchange(*requests[kind], -1);
    effectRoutine.Stop();
    effectRoutine = StartRoutine(Play(static_cast<int>(kind), oldValue, board.originAddValue));
    return;
  }
}

Engine::Routine ScoreChangeUIForm::Play(int kind, int oldValue, int gain) {
  HOTFIX_TASK(this, kind, oldValue, gain);
  const Row& row = rows[static_cast<std::size_t>(kind)];
  auto& root = row.root->GetNode();
  const bool isThere = root.IsActiveSelf();  // the same has grown again: its row stays and counts on
  tween.Kill();
  Reset();
  auto& gainNode = addText->GetNode();
  row.value->text = std::to_string(oldValue);
  addText->text = "+" + std::to_string(gain);
  root.SetActive(true);
  row.root->alpha = isThere ? 1 : 0;
  co_await Engine::EndOfFrame();  // the layout places the marker

  row.root->alpha = 1;
  const auto place = root.LocalPosition();
  if (!isThere) root.SetLocalPosition({place.x, -100, place.z});
  const auto showGain = [this, row] {
    const auto at = row.gainPlace->WorldPosition();
    addText->GetNode().SetActive(true);
    addText->GetNode().SetWorldPosition({at.x + 1, at.y, at.z});
  };
  tween = Engine::Tween(root)
              .MoveLocalY(0, 0.5f)
              .Then(showGain)
              .On(gainNode)
              .MoveWorldX(-1, 0.5f)
              .Relative()
              .Fade(0, 0.5f)
              .CountWhole(oldValue, oldValue + gain, counting,
                          [row](std::int64_t value) { row.value->text = std::to_string(value); })
              .On(root)
              .Fade(0, 0.5f)
              .Then([this] {
                Reset();
                GetNode().SetActive(false);
              });
}

void ScoreChangeUIForm::Reset() {
  HOTFIX(this);
  for (const auto& row : rows) row.root->GetNode().SetActive(false);
  addText->color.a = 1;
  addText->GetNode().SetActive(false);
}

}  // namespace View
