#pragma once
#include <array>
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "game/ui/BaseUIForm.hpp"

namespace Engine {
class Button;
class Image;
class Label;
}  // namespace Engine
namespace Model {
struct ICard;
struct IMisc_conf;
}  // namespace Model

namespace View {

/// The present for the first purchase of any price. Its button leads to the prices first, then gives the
/// present.
class PopFirstChargeUIForm : public UIFW::BaseUIForm {
 protected:
  void Wake() override;
  void Opened() override;

 private:
  enum class Receive : std::int32_t { GoTo, Claim, Received };
  using Rewards = std::vector<std::vector<std::int64_t>>;

  void IniPage();
  void ShowSlot(std::int32_t slot, const std::vector<std::int64_t>& reward);
  void UpdateOwned();
  void OnMsgFirstCharge(const std::string& key, const std::string& message);
  void ShowState(Receive state);
  void ReceiveReward();
  void OnMsgGetFirstPayAward(const std::string& message);
  void GetRewardShow();
  Rewards RewardRows() const;
  bool IsPartnerHere() const;
  /// How many come in place of the partner.

  std::shared_ptr<Model::IMisc_conf> first_misc;
  std::shared_ptr<Model::ICard> first_card;
  Receive _btn_receive_func = Receive::GoTo;

  Bound<Engine::Label> tex_card_name, tex_solo, tex_owned;
  Bound<Engine::Image> portrait;
  Bound<> img_go_to, img_receive, img_received;
  Bound<Engine::Button> btn_recive{this, &PopFirstChargeUIForm::ReceiveReward};
  Bound<Engine::Button> btn_exit{this, &PopFirstChargeUIForm::OnClickExit};
};

}  // namespace View
