#pragma once
#include <cstdint>
#include <memory>
#include <vector>

#include "engine/reflect/OrNone.hpp"

#include "game/commerce/items/InfoCost.hpp"
#include "game/ui/BaseUIForm.hpp"
#include "game/ui/RowList.hpp"

namespace Engine {
class Button;
class Image;
class Label;
}  // namespace Engine
namespace Model {
struct ICard;
struct ICard_grow;
}  // namespace Model

namespace View {

/// Raises somebody at work by a level, without a way through his own page.
class CardQuickUpgradeUIForm : public UIFW::BaseUIForm {
 protected:
  void Wake() override;
  void Shown() override;
  void Opened() override;
  void OnClickExit() override;

 private:
  /// None at the highest level.
  Engine::OrNone<std::shared_ptr<Model::ICard_grow>> GetNextCardGrow(std::int32_t cardId) const;
  /// What the next level takes: past a limit only what stands there.
  std::vector<std::vector<std::int32_t>> Costs() const;
  void UpdateUI();
  void ShowPost(std::int32_t post, const Model::IdMap<std::int32_t>& attributes);
  void UpdateCostUI();
  void OnClickUpgrade();
  void SendCardUpgrade();
  static bool IsSending();

  void OnMsgUpgradeCard(UIFW::Payload raised);
  void OnMsgUpdateTotalScore();
  void OnMsgGetCardScore();

  std::shared_ptr<Model::ICard> currentCard;
  std::shared_ptr<Model::ICard_grow> card_Grow;
  std::int32_t lastTotalScore = 0;

  Bound<Engine::Image> q_Picture, staffType;
  Bound<Engine::Label> levelText, staffDescrition, staffTypeName;
  Bound<Engine::Label> promoterText, cookText, waiterText, cashierText;
  Bound<> itemModule, costRoot, goodAt, upgradeMaxBtn;
  Bound<Engine::Button> upgradeBtn{this, &CardQuickUpgradeUIForm::OnClickUpgrade};
  UIFW::RowList<InfoCost> costInfoList{itemModule, costRoot};
};

}  // namespace View
