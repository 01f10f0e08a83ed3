#pragma once
#include <cstdint>
#include <memory>
#include <vector>

#include "game/commerce/items/InfoItem.hpp"
#include "game/ui/BaseUIForm.hpp"
#include "game/ui/RowList.hpp"

namespace Model {
struct IBusiness_event;
struct IMonster;
}  // namespace Model

namespace View {

/// A visitor with a wish, and what the player can answer.
class BusinessEventsUIForm : public UIFW::BaseUIForm {
 public:
  enum class BusinessEventType { TakeOut = 1, SpecialCustomer, Promoter, MadCustomer, Purchase };

 protected:
  void Wake() override;
  void Shown() override;
  void Opened() override;
  void Hidden() override;
  void FinishUp() override;
  void OnClickExit() override;

 private:
  using Event = std::shared_ptr<Model::IBusiness_event>;
  /// A dish and a number of portions; 0 and 0 for none.
  struct Portions {
    std::int32_t dish = 0, count = 0;
  };
  /// An answer that the player gave. The visitor may be another one by the time its outcome is there.
  struct Answer {
    Event event;
    std::int32_t choice = 0, result = 0;
    Portions cost;
    std::int32_t shopId = 0;
    bool canPay = false;  // the dishes were there
    bool isHeard = false;
  };

  // Who is there: BusinessEventsUIForm.cpp.
  void InitStart();
  void UpdateUI();
  void ShowCashier();
  void ShowOptions(const Event& event);
  void UpdateCostUI();
  void OnMsgUpdateBusinessEvent();
  void OnMsgConnectSucc(const std::string& message);
  static Portions CostOf(const Model::IBusiness_event& event, std::int32_t index);
  void StartTickRefreshTime();
  void StopTickRefreshTime();
  bool TickRefreshTime();
  void UpdateRefreshTime();
  static std::int32_t NextRefresh();
  void OnClickOption(std::int32_t choice);
  void SendMsgUserEventSelect(const Event& event, std::int32_t choiceType, std::int32_t choiceIndex,
                              std::int32_t eventCostIndex);

  // How it ends: BusinessEventsUIFormOutcome.cpp.
  void OnMsgUserEventSelect(const std::string& message);
  void UpdateResultUI(bool isSuccess);
  void OnClickEventTipConfirm();
  /// What the answer brings. Once, whichever way the form is left.
  void Settle();
  void ClickDropGold(std::int32_t foodId, std::int32_t foodValue, std::int32_t shopId);
  void OnMsgChapterBattle(const std::string& message);
  void OnMsgBattleFinish();
  void OnMsgBackpack();
  /// Counts it once, also for who leaves the duel before its end.
  std::vector<std::int32_t> TakeBattleReward();
  /// The outcome was lost with the link: the visitor who is gone was served, and still pays.
  void PayUnheard();
  void Reward(std::int32_t item, std::int64_t count);

  Answer answer;
  bool isSending = false;
  bool isSuccess = false;
  bool isSettled = true;
  std::vector<std::int32_t> battleRewards;  // an item and its count
  bool isRewardCounted = false;
  Engine::RoutineHandle refreshTick;
  UIFW::RowList<> options{optionObj, optionRoot};

  Bound<Engine::Button> blackBoardBtn{this, &BusinessEventsUIForm::OnClickExit};
  Bound<Engine::Button> cancelBtn{this, &BusinessEventsUIForm::OnClickExit};
  Bound<Engine::Button> updateBtn{this, &BusinessEventsUIForm::UpdateCostUI};
  Bound<Engine::Button> eventTipConfirmBtn{this, &BusinessEventsUIForm::OnClickEventTipConfirm};
  Bound<> costRoot, eventTipRoot, optionRoot, optionObj;
  Bound<InfoItem> costInfo;
  Bound<Engine::Label> costUserValue, refreshTimeText, eventTitle, eventDescription, eventTipContent;
  Bound<Engine::Image> eventIcon, cashierImg;
};

}  // namespace View
