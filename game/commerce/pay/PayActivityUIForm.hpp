#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "game/commerce/pay/InfoPayActivity.hpp"
#include "game/commerce/pay/InfoPayActivityType.hpp"
#include "game/commerce/pay/PayPage.hpp"
#include "game/model/IdMap.hpp"

namespace View {

/// The thanks for purchases, a tab for each kind. The hub asks for the same, for its dot: this form takes one
/// reply for each of its own requests.
class PayActivityUIForm : public PayPage {
 protected:
  void Wake() override;
  void Shown() override;
  void Opened() override;

 private:
  void InitStart();
  void LoadTabs();
  void OnChangePage();
  void SendInfo(Model::PayActivityType type);
  void SendAllInfo();
  void SendGetPayDailyInfo();
  void SendGetPayContinuedInfo();
  void SendGetPayTotalInfo();
  void OnMsgGetPayDailyInfo(const std::string& message);
  void OnMsgGetPayContinuedInfo(const std::string& message);
  void OnMsgGetPayTotalInfo(const std::string& message);
  template <class Reply>
  void TakeInfo(Model::PayActivityType type, const std::string& message);
  void DoPayActivity(Model::PayActivityType type, std::int32_t value,
                     const std::vector<std::int32_t>& receivedList, std::int32_t endTime);
  void UpdatePayActivityUI();
  void UpdateTitleToggleRedDot(Model::PayActivityType type, bool isOn);

  bool TickEndTime();
  void UpdateEndTime();
  bool CheckEndTime() const;

  void OnClickReceive(const Model::PayActivityData& step);
  void OnMsgGetPayDailyReward(const std::string& message);
  void OnMsgGetPayContinuedReward(const std::string& message);
  void OnMsgGetPayTotalReward(const std::string& message);
  void ShowPayActivityReward(Model::PayActivityType type, std::int32_t stepId);
  void OnMsgOnClickPayActivityItem(const UIFW::Payload& kv);
  void OnMsgPayPropFall();

  Model::IdMap<std::vector<std::shared_ptr<Model::IPayActivity>>> payActivityMap;  // by kind
  Model::PayActivityType currentType{};
  std::vector<std::shared_ptr<Model::PayActivityData>> activityDatas;  // of the kind on show
  std::int32_t currentActivityEndTime = 0;
  bool isFirstTick = false;
  Model::IdMap<bool> initMap;  // by kind: a reply is awaited

  Bound<> pageRoot, payActivityToggleModule, payActivityRoot, payActivityModule;
  Bound<Engine::Label> titleText, endTimeText;
  UIFW::RowList<InfoPayActivityType> payActivityToggleList{payActivityToggleModule, pageRoot};
  UIFW::RowList<InfoPayActivity> infoPayActivities{payActivityModule, payActivityRoot};
};

}  // namespace View
