#pragma once
#include <memory>

#include "engine/core/Delegate.hpp"

#include "game/model/rows/IChildRaise.hpp"
#include "game/ui/InfoBase.hpp"

namespace Engine {
class Button;
class Image;
class Label;
}  // namespace Engine

namespace View {

/// A way to bring up a child, with what each meal costs.
class InfoChildRaise : public UIFW::InfoBase<Model::IChildRaise> {
 public:
  void Load(std::shared_ptr<Model::IChildRaise> record) override;
  void Choose(bool isOn);
  bool IsChosen() const;

  Engine::Delegate<void()> onTap;

 private:
  void OnClick();

  Bound<Engine::Button> raiseButton{this, &InfoChildRaise::OnClick};
  Bound<Engine::Label> raiseName, raiseCostValue;
  Bound<Engine::Image> raiseCostIcon;
  Bound<> raiseOutlight;
};

}  // namespace View
