#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "engine/animation/Tween.hpp"

#include "game/commerce/items/InfoItem.hpp"
#include "game/ui/BaseUIForm.hpp"

namespace Engine {
class Button;
class Image;
class Label;
class Toggle;
}  // namespace Engine
namespace Model {
struct IFunction;
struct IMisc_conf;
}  // namespace Model

namespace View {

/// The raffle: tickets are spent, the server draws, and the star runs round the ring from prize to prize
/// (PopLotterySysUIFormWheel.cpp). One draw at a time.
class PopLotterySysUIForm : public UIFW::BaseUIForm {
 public:
  using Rewards = std::vector<std::vector<std::int64_t>>;

 protected:
  void Wake() override;
  void Shown() override;
  void Opened() override;
  void Hidden() override;

 private:
  static constexpr const char* LOTTERY_SKIP_KEY = "LotterySkip";

  static std::string SkipKey();
  void SendMsgLotteryBestReward();
  void Draw(const std::shared_ptr<Model::IMisc_conf>& cost, std::int32_t more);
  bool SendMsgLotteryDraw(std::int32_t drawNum);
  void OnMsgUpdateBackpack();
  void OnMsgLotteryDraw(const std::string& message);
  void OnMsgLotteryBestReward(const std::string& message);
  void UpdateBestRewardTips();
  void UpdateTitleUI();
  void UpdateRedDot();
  void ProbabilityDisplay();
  void HideProbability();
  /// Whether a draw is going on; then the player is told to wait.
  bool IsBusy() const;

  void OnClickExitBg();
  void OnClickBuy();
  void OnClickExchange();
  void OnClickDraw();
  void OnClickTenDraw();

  // The ring.
  void InitUI();
  void UpdateUI();
  void PlayLotteryAnim(const Rewards& rewards, bool isSkip);
  void PlayNextLotteryAnim(std::int32_t lotteryAwardIndex, const Rewards& rewards, bool isSkip);
  std::int32_t GetNextAwardIndex(std::int32_t id) const;
  bool IsForPartner(const std::vector<std::int64_t>& reward) const;
  void ShowLotteryAnim(std::int32_t endValue, const Engine::Delegate<void()>& callback, bool isSkip);
  void MoveCursor(std::int32_t to);
  void Stop();
  void ShowAll(const Rewards& rewards);

  std::shared_ptr<Model::IItem> lotteryItem;
  std::shared_ptr<Model::IFunction> function;  // whose lines explain the raffle
  std::shared_ptr<Model::IMisc_conf> raffle_cost, raffle_cost_ten;
  std::shared_ptr<Model::IMisc_conf> lotteryCostValue;  // of the draw that is going on; none when idle
  std::int32_t bestRewardNum = 0;
  std::vector<Engine::Ref<InfoItem>> awardList;
  std::int32_t selectedIndex = 0;
  Engine::Tween run;

  Bound<Engine::Toggle> skipToggle{"Toggle_skip_ani"};
  Bound<> root, probabilityTipsMask, exchangeRedDot, tenLuckDrawRedDot, host{"Host"}, hostCheers;
  Bound<Engine::Label> lotteryNum{"Tex_lotteryNum"}, bestRewardTips{"Tex_bestRewardTips"},
      cost{"LuckDrawBtnBg/Tex_consuNum"}, costTen{"TenLuckDrawBtnBg/Tex_consuNum"}, rule{"Tex_Rule"},
      probability{"Tex_Probability"};
  Bound<Engine::Image> lotteryIcon{"Img_lotteryIcon"}, costIcon{"LuckDrawBtnBg/Img_consuIcon"},
      costTenIcon{"TenLuckDrawBtnBg/Img_consuIcon"};
  Bound<Engine::Button> exitBg{this, &PopLotterySysUIForm::OnClickExitBg};
  Bound<Engine::Button> buyBtn{this, &PopLotterySysUIForm::OnClickBuy, "Btn_buyLottery"};
  Bound<Engine::Button> tipsBtn{this, &PopLotterySysUIForm::ProbabilityDisplay, "Btn_ProbabilityTips"};
  Bound<Engine::Button> tipsReturnBtn{this, &PopLotterySysUIForm::HideProbability, "Btn_probabilityRetuen"};
  Bound<Engine::Button> tipsMask{this, &PopLotterySysUIForm::HideProbability, "ProbabilityTipsMask"};
  Bound<Engine::Button> exchangeBtn{this, &PopLotterySysUIForm::OnClickExchange, "Btn_MallExchange"};
  Bound<Engine::Button> drawBtn{this, &PopLotterySysUIForm::OnClickDraw, "Btn_luckDraw"};
  Bound<Engine::Button> tenDrawBtn{this, &PopLotterySysUIForm::OnClickTenDraw, "Btn_tenLuckDraw"};
};

}  // namespace View
