#pragma once
#include <cstdint>

#include "engine/animation/Tween.hpp"
#include "engine/scene/Routine.hpp"

#include "game/ui/BaseUIForm.hpp"

namespace Engine {
class Button;
class Label;
}  // namespace Engine

namespace View {

/// What a rush has earned, and how it ranks.
class FeverResultUIForm : public UIFW::BaseUIForm {
 protected:
  void Wake() override;
  void Shown() override;
  void Opened() override;
  void Hidden() override;

 private:
  void UpdateUI();
  void ShowParts(bool isShow);
  void SendFinishFever();
  Engine::Routine WaitForReply();
  void OnMsgFinishFever(const std::string& message);
  /// Whether the server has taken a run whose reply is missing, the runs left tell.
  void OnMsgFeverCount();
  /// The gold isn't lost: the player may send it once more, or leave: it is sent again before the next
  /// rush.
  void OfferRetry();
  void StartEffect(std::int32_t rank, std::int32_t dailyGoldMax);
  void ShowRank(std::int32_t dailyGoldMax);
  void OnClickAgain();
  void OnClickShare();
  void OnClickRetry();

  std::int32_t totalMoney = 0;
  std::int32_t currentMoneyValue = 0;
  std::int32_t userRank = 0;     // 0: none, -1: unknown
  std::int32_t countBefore = 0;  // the runs left, this one included
  bool isTaken = false;
  Engine::Tween effect;
  Engine::RoutineHandle waiting;

  Bound<> blockObj, title, midRoot, moneyRoot, rankRoot, tipText;
  Bound<Engine::Label> moneyText, rankText, historyText;
  Bound<Engine::Button> cover{this, &FeverResultUIForm::OnClickExit};
  Bound<Engine::Button> againBtn{this, &FeverResultUIForm::OnClickAgain};
  Bound<Engine::Button> shareBtn{this, &FeverResultUIForm::OnClickShare};
  Bound<Engine::Button> retryBtn{this, &FeverResultUIForm::OnClickRetry};
};

}  // namespace View
