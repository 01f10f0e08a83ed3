#pragma once
#include <memory>

#include "engine/animation/Tween.hpp"
#include "engine/core/Delegate.hpp"

#include "game/partners/skills/SkillData.hpp"
#include "game/ui/InfoBase.hpp"

namespace Engine {
class Image;
class Label;
}  // namespace Engine

namespace View {

/// A skill in the order in which a side tries them. Layouts leave out what they don't show.
class InfoSkill : public UIFW::InfoBase<Model::SkillData> {
 public:
  void Load(std::shared_ptr<Model::SkillData> record) override;
  /// For a row that is about to be used for another skill.
  void ResetInfo();
  void OnSelect(bool isShow);

  /// Called on every press.
  Engine::Delegate<void()> selectCallBack;
  /// Called when the row is held.
  Engine::Delegate<void()> holdCallBack;
  Bound<> selectRoot{Optional};

 protected:
  void Wake() override;
  void Hidden() override;

 private:
  static constexpr float touchTime = 1;
  void OnPointerDown();
  void OnPointerUp();
  void OnTouchTime();

  Bound<Engine::Label> order{Optional}, rate{Optional}, skillName{"Name?"};
  Bound<Engine::Image> icon{Optional};
  Engine::Tween touchSquence;
};

}  // namespace View
