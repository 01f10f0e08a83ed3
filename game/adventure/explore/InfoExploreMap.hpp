#pragma once
#include <memory>

#include "engine/core/Delegate.hpp"

#include "game/model/rows/IExplore.hpp"
#include "game/ui/InfoBase.hpp"
#include "game/ui/RowList.hpp"

namespace Engine {
class Button;
class Image;
class Label;
}  // namespace Engine

namespace View {

/// A place to go for a walk: what is found there, and what the way costs.
class InfoExploreMap : public UIFW::InfoBase<Model::IExplore> {
 public:
  void Load(std::shared_ptr<Model::IExplore> record) override;
  void ShowSelected(bool on);

  /// A place that the player's level has opened was chosen.
  Engine::Delegate<void()> selectCallback;

 private:
  void ShowCost();
  void ShowFinds();
  void OnClick();

  Bound<Engine::Image> img_place, img_ConIcon;
  Bound<Engine::Label> tex_placeName, tex_conNum, unlock_condition;
  Bound<> mask, unlockCon_bg, img_select, img_DropOut, dropOutEmpty;
  UIFW::RowList<> finds{img_DropOut, dropOutEmpty};
  bool isLocked = false;
};

}  // namespace View
