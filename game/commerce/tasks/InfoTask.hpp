#pragma once
#include <cstdint>
#include <memory>

#include "engine/core/Delegate.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/Slider.hpp"

#include "game/ui/InfoBase.hpp"

namespace Model {
struct ITaskType;
}

namespace View {

/// How far a task is, as its row shows it.
class TaskProgress {
 public:
  enum State : std::int32_t { Received = 1, NotComplete, ToReceive };

  /// Kinds without a count show 0/1 or 1/1.
  static void Show(Engine::Label* text, Engine::Slider* slider, std::int64_t value, std::int64_t condition,
                   const Model::ITaskType* type, std::int32_t state);
};

/// What the rows of daily tasks and of achievements have in common: the progress, and the button that the
/// task's state calls for.
template <class T>
class InfoTask : public UIFW::InfoBase<T> {
 public:
  void Load(std::shared_ptr<T> record) override {
    HOTFIX(this, record);
    UIFW::InfoBase<T>::Load(std::move(record));
    const T& task = *this->data;
    const auto state = static_cast<std::int32_t>(task.state);
    TaskProgress::Show(taskProgressValueText.Get(), slider.Get(), task.value, task.staticData->condition,
                       task.taskType.get(), state);
    if (gotoBtn) gotoBtn->GetNode().SetActive(state == TaskProgress::NotComplete);
    if (receiveBtn) receiveBtn->GetNode().SetActive(state == TaskProgress::ToReceive);
    if (receivedBtn) receivedBtn->SetActive(state == TaskProgress::Received);
  }
  /// For a row that is about to show another task.
  void ResetInfo() {
    HOTFIX(this);
    this->data = nullptr;
    gotoCallBack = receiveCallBack = nullptr;
  }

  Engine::Delegate<void()> gotoCallBack, receiveCallBack;

 private:
  void OnClickGoto() {
    HOTFIX(this);
    if (gotoCallBack) gotoCallBack();
  }
  void OnClickReceive() {
    HOTFIX(this);
    if (receiveCallBack) receiveCallBack();
  }

  Engine::Bound<Engine::Label> taskProgressValueText{"?"};
  Engine::Bound<Engine::Slider> slider{"?"};
  Engine::Bound<Engine::Button> gotoBtn{this, &InfoTask::OnClickGoto, "?"};
  Engine::Bound<Engine::Button> receiveBtn{this, &InfoTask::OnClickReceive, "?"};
  Engine::Bound<Engine::Node> receivedBtn{"?"};
};

}  // namespace View
