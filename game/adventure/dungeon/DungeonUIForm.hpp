#pragma once
#include <cstdint>
#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "engine/animation/Tween.hpp"
#include "engine/core/Delegate.hpp"
#include "engine/reflect/OrNone.hpp"

#include "game/adventure/dungeon/InfoDungeonBuff.hpp"
#include "game/adventure/dungeon/InfoDungeonEvent.hpp"
#include "game/commerce/items/InfoItem.hpp"
#include "game/foundation/PlaceMusic.hpp"
#include "game/partners/cards/InfoCard.hpp"
#include "game/partners/skills/InfoSkill.hpp"
#include "game/ui/BaseUIForm.hpp"
#include "game/ui/RowList.hpp"

namespace Engine {
class Button;
class Image;
class Label;
class Slider;
class ToggleGroup;
}  // namespace Engine
namespace Network {
struct DUNGEON_EventData;
}

namespace View {

class InfoCost;

/// A run through the cellar: the server deals a row of events, and the party works through them with strength
/// that lasts for the whole run.
class DungeonUIForm : public UIFW::BaseUIForm {
 public:
  using DungeonEventData = Model::DungeonEventData;
  using Event = std::shared_ptr<DungeonEventData>;

  /// What a partner who is offered is worth: a value of its card, with what its level and its rank add. The
  /// growth is in ten-thousandths.
  static std::int32_t OfferedValue(std::int32_t card, std::int32_t grow, std::int32_t advanced,
                                   std::int32_t growth);
  /// The mean level of these skills, rounded up.
  static std::int32_t AverageLevel(const std::vector<std::int32_t>& skills);

 protected:
  void Wake() override;
  void Opened() override;
  void Hidden() override;

 private:
  // The state of the run.
  void SendDungeonInfoRequest();
  void OnMsgDungeonInfoRequest(const std::string& message);
  Event CreateDungeonEventData(const Network::DUNGEON_EventData& eventData, std::int32_t index) const;
  std::int32_t BossId() const;
  Engine::OrNone<std::shared_ptr<Model::CardData>> CreateCardData(std::int32_t cardId) const;
  std::int32_t FindDungeonEventData(std::int32_t eventIndex) const;
  void UpdateUI();
  bool isDungeonFinish() const;
  bool IsBossThere() const;
  void UpdateDungeonFinish();
  /// A number of the party, once the server has told about it.
  std::string Tell(std::int32_t number) const;
  void UpdateDungeonCardCount();
  void UpdateDungeonEvent();
  void UpdateUserCombat();
  void UpdateDungeonRefreshTime();
  void CloseAll();
  /// Shows a panel that asks about tonight's run.
  void Ask(Engine::Node& panel);
  void Close(Engine::Node& panel);
  /// A choice has closed just now: whoever taps twice doesn't mean what lies beneath it.
  bool IsSecondTap() const;

  // A new row comes with the next day.
  void StartTickRefreshTime();
  Engine::Routine TickRefreshTime();
  bool CheckeDungeonRefreshTime() const;
  void OnMsgNewDay();

  // Buttons around the row.
  void OnClickTeam();
  void OnClickSkillEditor();
  void OnClickExit() override;
  void OnClickReborn();
  void OnMsgDungeonRebornRequest(const std::string& message);
  void OnClickSkip();
  void OnClickSkipExit();
  void OnClickSkipConfirm();
  void OnMsgDungeonSkipRequest(const std::string& message);
  void ShowDungeonReward();
  void CloseDungeonReward();

  // What the events do: DungeonUIFormEvents.cpp.
  void SetActions(InfoDungeonEvent& info, const Event& data);
  void ChangeNextEvent(const std::shared_ptr<Network::DUNGEON_EventData>& eventData, std::int32_t eventIndex);
  void PlayNextEvent(InfoDungeonEvent& info, const Event& nextData);
  void OnClickEvent();
  void OnClickEventContinue();
  void SendDungeonBattleRequest();
  void OnMsgDungeonBattleRequest(const std::string& message);
  void SendDungeonCureRequest();
  void OnMsgDungeonCureRequest(const std::string& message);
  void Cure(const DungeonEventData& event);
  void SendDungeonTreasureRequest();
  void OnMsgDungeonTreasureRequest(const std::string& message);
  void SendDungeonRefreshRequest();
  void OnMsgDungeonRefreshRequest(const std::string& message);
  void SendDungeonAbandonEventRequest();
  void OnMsgDungeonAbandonRequest(const std::string& message);
  /// The lamp goes out for a moment.
  void PlayBlack(std::function<void()> whileDark, std::function<void()> afterwards);

  // Choices: DungeonUIFormChoices.cpp.
  void ShowDungeonUpgradePanel();
  void CloseDungeonUpgradePanel();
  void SendDungeonSkillsRequest();
  void OnMsgDungeonSkillsRequest(const std::string& message);
  void UpdateUpgradeUI();
  void ClickSkill(const InfoSkill& pressed);
  bool CheckSelectUpgrade() const;
  void OnClickUpgrade();
  void SendDungeonSkillUpgradeRequest();
  void OnMsgDungeonSkillUpgradeRequest(const std::string& message);
  void OnClickExitUpgrade();
  void ShowDungeonSkillDetailPanel();
  void OnClickExitSkillDetail();

  void ShowDungeonCardPanel();
  void CloseDungeonCardPanel();
  void UpdateCardUI();
  bool CheckSelectCard() const;
  void OnClickCardConfirm();
  void SendDungeonSelectCardRequest();
  void OnMsgDungeonSelectCardRequest(const std::string& message);
  void OnClickCardExit();

  void ShowDungeonBuffPanel();
  void CloseDungeonBuffPanel();
  void UpdateBuffUI();
  bool CheckSelectBuff() const;
  void OnClickDungeonBuff();
  void SendDungeonSelectBuffRequest(std::int32_t buffId);
  void OnMsgDungeonSelectBuffRequest(const std::string& message);
  void OnClickExitDungeonBuff();

  void ShowAbandonPanel(std::int32_t type);
  void CloseAbandonPanel();
  void OnClickConfirm();
  void OnClickCancel();

  std::int32_t cardNum = 0;
  std::int32_t combat = 0, combatMax = 0;
  Event currentDungeonEvent;  // the one pressed last; the same as long as its request is under way
  std::int32_t cardAverageLevel = 0, cardAverageAdvanced = 0, cardSkillAverageLevel = 0;
  bool isDungeonBossFinish = false;
  std::int32_t nextRefreshTime = 0;  // by the server's clock; 0 for none
  double closedAt = -1;              // when a choice closed last, in real seconds
  bool isSending = false;            // what an event asks for is under way
  bool isShowDungenoReawrd = false, isFinishTold = false;
  std::shared_ptr<Model::IDungenoEvent> dungenoReawrdData;
  std::vector<Event> dungeonEvents;  // in the order of their places, some of which are empty
  Engine::RoutineHandle timeCoroutine;
  Global::PlaceMusic music;
  Engine::Tween blackTween, combatTween;

  std::vector<std::shared_ptr<Model::DungeonBuffData>> dungeonBuffs;
  std::vector<std::shared_ptr<Model::SkillData>> skillDatas;
  std::shared_ptr<Model::DungeonBuffData> currentSelectBuff;
  std::shared_ptr<Model::CardData> currentSelectCard;
  std::shared_ptr<Model::SkillData> currentSelectSkill;
  Engine::Delegate<void()> confirmCallBack;

  Bound<Engine::Label> cardCountText, refreshTimeText, userCombatText, userCombatMaxText,
      dungeonFinishRefreshTime;
  Bound<Engine::Slider> userCombatSlider;
  Bound<InfoCost> rebornRoot;
  Bound<Engine::Image> blackImg;
  Bound<> dungeonFinishPanel, dungeonUnFinishPanel, refreshTimeRoot, skipPanel;
  Bound<> dungeonEventModule, eventRoot;
  UIFW::RowList<InfoDungeonEvent> infoDungeonEvents{dungeonEventModule, eventRoot};
  Bound<Engine::Button> exitBtn;
  Bound<Engine::Button> rebornBtn{this, &DungeonUIForm::OnClickReborn};
  Bound<Engine::Button> teamBtn{this, &DungeonUIForm::OnClickTeam};
  Bound<Engine::Button> skillBtn{this, &DungeonUIForm::OnClickSkillEditor};
  Bound<Engine::Button> skipBtn{this, &DungeonUIForm::OnClickSkip};
  Bound<Engine::Button> skipExitBtn{this, &DungeonUIForm::OnClickSkipExit, "SkipPanel/ExitBtn"};
  Bound<Engine::Button> skipCancelBtn{this, &DungeonUIForm::OnClickSkipExit, "SkipPanel/CancelBtn"};
  Bound<Engine::Button> skipConfirmBtn{this, &DungeonUIForm::OnClickSkipConfirm, "SkipPanel/ConfirmBtn"};

  Bound<> dungenoRewardPanel, dungenoRewardRoot, itemModule;
  UIFW::RowList<InfoItem> dungenoRewards{itemModule, dungenoRewardRoot};
  Bound<Engine::Button> dungenoRewardExitBtn{this, &DungeonUIForm::CloseDungeonReward};

  Bound<> abandonPanel;
  Bound<Engine::Label> abandonDescription;
  Bound<Engine::Button> abandonConfirmBtn{this, &DungeonUIForm::OnClickConfirm, "AbandonPanel/ConfirmBtn"};
  Bound<Engine::Button> abandonCancelBtn{this, &DungeonUIForm::OnClickCancel, "AbandonPanel/CancelBtn"};

  Bound<> dungeonBuffPanel, dungeonBuffModule, dungeonBuffRoot;
  Bound<Engine::ToggleGroup> dungeonBuffToggleGroup;
  Bound<InfoDungeonBuff> currentSelectBuffInfo;
  UIFW::RowList<InfoDungeonBuff> infoDungeonBuffs{dungeonBuffModule, dungeonBuffRoot};
  Bound<Engine::Button> dungeonBuffConfirmBtn{this, &DungeonUIForm::OnClickDungeonBuff};
  Bound<Engine::Button> dungeonBuffExitBtn{this, &DungeonUIForm::OnClickExitDungeonBuff};

  Bound<> dungeonCardPanel, dungeonCardModule, dungeonCardRoot;
  Bound<Engine::ToggleGroup> dungeonCardToggleGroup;
  Bound<InfoCard> currentSelectCardInfo;
  UIFW::RowList<InfoCard> infoDungeonCards{dungeonCardModule, dungeonCardRoot};
  Bound<Engine::Button> cardConfirmBtn{this, &DungeonUIForm::OnClickCardConfirm};
  Bound<Engine::Button> cardExitBtn{this, &DungeonUIForm::OnClickCardExit};

  Bound<> dungeonUpgardePanel, dungeonUpgardeModule, dungeonUpgardeRoot, skillDetailPanel;
  UIFW::RowList<InfoSkill> infoSkills{dungeonUpgardeModule, dungeonUpgardeRoot};
  Bound<Engine::Label> skillNameText, skillLevelText, skillBelongCardText, skillDescriptionText;
  Bound<Engine::Image> skillIcon;
  Bound<Engine::Button> upgradeBtn{this, &DungeonUIForm::OnClickUpgrade};
  Bound<Engine::Button> upgradeExitBtn{this, &DungeonUIForm::OnClickExitUpgrade};
  Bound<Engine::Button> exitSkillDetailBtn{this, &DungeonUIForm::OnClickExitSkillDetail};
};

}  // namespace View
