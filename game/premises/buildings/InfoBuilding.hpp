#pragma once
#include "engine/core/Delegate.hpp"

#include "game/premises/buildings/BuildingData.hpp"
#include "game/ui/InfoBase.hpp"
#include "game/ui/RowList.hpp"

namespace Engine {
class Button;
class Image;
class Label;
}  // namespace Engine

namespace View {

class InfoCard;
class InfoItem;

/// A building: what it is, what it brings, and what happens there. Layouts leave out what they don't show.
class InfoBuilding : public UIFW::InfoBase<Model::BuildingData> {
 public:
  void Load(std::shared_ptr<Model::BuildingData> record) override;
  /// Only what changes with time.
  void UpdateUI();

  Engine::Delegate<void()> clickCallback;

 private:
  using Pairs = std::vector<std::vector<std::int32_t>>;
  void OnClick();
  void ShowPlot();
  void ShowRewards(UIFW::RowList<InfoItem>& rows, const Engine::Ref<Engine::Node>& title,
                   const Engine::Ref<Engine::Node>& list, const Pairs& rewards);

  Bound<Engine::Label> titleText{Optional}, nameText{Optional}, levelText{Optional}, descText{Optional},
      timeText{Optional}, conditionText{Optional}, remainText{Optional}, needText{Optional};
  Bound<Engine::Image> pic{Optional};
  Bound<InfoCard> infoCard{Optional};
  Bound<> workRoot{Optional}, idleRoot{Optional}, finishRoot{Optional}, lockRoot{Optional};
  Bound<> buildRoot{Optional}, waitRoot{Optional};  // of what isn't built yet: it can be, or is for later
  Bound<Engine::Button> workBtn{this, &InfoBuilding::OnClick, Optional};
  Bound<Engine::Button> idleBtn{this, &InfoBuilding::OnClick, Optional};
  Bound<Engine::Button> finishBtn{this, &InfoBuilding::OnClick, Optional};
  Bound<Engine::Button> lockBtn{this, &InfoBuilding::OnClick, Optional};
  Bound<> rewardModule{Optional}, rewardTitle{Optional}, rewardRoot{Optional}, randomTitle{Optional},
      randomRoot{Optional};
  UIFW::RowList<InfoItem> rewards{rewardModule, rewardRoot}, randomRewards{rewardModule, randomRoot};
};

}  // namespace View
