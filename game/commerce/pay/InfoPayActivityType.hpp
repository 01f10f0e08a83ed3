#pragma once
#include "game/model/rows/IPayActivityType.hpp"
#include "game/ui/InfoBase.hpp"

namespace Engine {
class Image;
class Label;
class Toggle;
}  // namespace Engine

namespace View {

/// The tab of a kind of thanks.
class InfoPayActivityType : public UIFW::InfoBase<Model::IPayActivityType> {
 public:
  void Load(std::shared_ptr<Model::IPayActivityType> record) override;

  Bound<> redDot;
  Bound<Engine::Toggle> tab;

 private:
  Bound<Engine::Label> pageName;
  Bound<Engine::Image> icon;
};

}  // namespace View
