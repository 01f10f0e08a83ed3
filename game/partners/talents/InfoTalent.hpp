#pragma once
#include <cstdint>
#include <memory>

#include "engine/core/Delegate.hpp"

#include "game/model/rows/ITalent_tree.hpp"
#include "game/ui/InfoBase.hpp"

namespace Engine {
class Button;
class Image;
class Label;
}  // namespace Engine

namespace View {

/// A talent in its tree.
class InfoTalent : public UIFW::InfoBase<Model::ITalent_tree> {
 public:
  void Load(std::shared_ptr<Model::ITalent_tree> record) override;
  void ShowLevel(std::int32_t level);
  void ShowLight(bool lit);
  void ShowRedDot(bool on);

  Engine::Delegate<void()> onTap;

 private:
  void OnClick();

  Bound<Engine::Image> img_skill_icon;
  Bound<Engine::Label> tex_talentPointNum;
  Bound<> img_mask, img_level_bg, redDot;
  Bound<Engine::Button> clickBtn{this, &InfoTalent::OnClick};
};

}  // namespace View
