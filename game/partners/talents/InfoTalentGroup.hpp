#pragma once
#include <cstdint>
#include <memory>

#include "engine/core/Delegate.hpp"

#include "game/model/rows/ICard.hpp"
#include "game/ui/InfoBase.hpp"

namespace Engine {
class Button;
class Image;
}  // namespace Engine

namespace View {

/// The partner whose talents a tree holds.
class InfoTalentGroup : public UIFW::InfoBase<Model::ICard> {
 public:
  void Load(std::shared_ptr<Model::ICard> record) override;
  void ShowSelected(bool on);
  void ShowRedDot(bool on);

  std::int32_t root = 0;  // the first talent of the tree
  bool isOwned = false;
  Engine::Delegate<void()> onTap;

 private:
  void OnClick();

  Bound<Engine::Image> img_roleIcon;
  Bound<> img_selected, redDot, cover{"mask"};
  Bound<Engine::Button> clickBtn{this, &InfoTalentGroup::OnClick};
};

}  // namespace View
