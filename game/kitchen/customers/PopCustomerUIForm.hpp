#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "game/ui/BaseUIForm.hpp"
#include "game/ui/RowList.hpp"

namespace Engine {
class Button;
class Image;
class Label;
class Toggle;
}  // namespace Engine
namespace Model {
struct ICustomer;
struct ICustomer_friendship;
struct ICustomer_trammels;
}  // namespace Model

namespace View {

/// The page of one kind of guest: how close they are, and what they share with the player's partners.
class PopCustomerUIForm : public UIFW::BaseUIForm {
 protected:
  void Wake() override;
  void Shown() override;
  void Opened() override;

 private:
  void IniCustomerDetail();
  void TakeLevels(std::int32_t friendship, std::int32_t trammels);
  void SendMsgCustomerAttr();
  void OnMsgCustomerAttr(const std::string& message);
  void AssignmentPanel();
  void OnClickFriend(bool isOn);
  void OnClickTrammel(bool isOn);
  void IntroduceAssig();
  void FettersAssi();
  void ShowCards();
  /// What the next level costs, or why there is none yet.
  void UpdateUI();
  void ShowCost(const std::vector<std::int32_t>& cost);
  bool IsBestFriend() const;
  bool IsBondDeepest() const;
  std::string LevelText(const std::string& title, std::int32_t level, bool isTop) const;

  void SenMsgUpgrade();
  void OnMsgFriendLev(const std::string& message);
  void OnMsgFettersLev(const std::string& message);
  void OnMsgUpdateTotalScore();
  bool IsShown(std::int32_t customerId) const;

  std::shared_ptr<Model::ICustomer> customer;
  std::shared_ptr<Model::ICustomer_friendship> customer_Friendship, customerFriendshipMax;
  std::shared_ptr<Model::ICustomer_trammels> customer_Trammels, customerTrammelsMax;
  std::vector<std::int32_t> lisUnlockCard;
  std::int32_t lastTotalScore = 0;
  bool isScoreAwaited = false;  // a bond has grown, and the score with it
  UIFW::RowList<> lisCardHeadObj{pop_ImgCardHead, cardRoot};

  Bound<Engine::Button> blackMask{this, &PopCustomerUIForm::OnClickExit};
  Bound<Engine::Button> confirmBtn{this, &PopCustomerUIForm::OnClickExit};
  Bound<Engine::Button> upgradeFriendMaxBtn{this, &PopCustomerUIForm::OnClickExit};
  Bound<Engine::Button> upgradeTrammelMaxBtn{this, &PopCustomerUIForm::OnClickExit};
  Bound<Engine::Button> upgradeBtn{this, &PopCustomerUIForm::SenMsgUpgrade};
  Bound<Engine::Toggle> friendshipToggle, trammelToggle;
  Bound<Engine::Image> img_Q_Cus, ima_ConIcon;
  Bound<Engine::Label> tex_CusName, tex_FriendlyLev, tex_Feature, tex_Exp, tex_FettersLevel, tex_Story,
      tex_ConPropValua, tex_desc, upgradeMaxText, costName{"Consume_bg/Tex_TitleName"};
  Bound<> consume_bg, unlock_desc, pop_ImgCardHead, cardRoot{"Fetters_Detail/Empty_DetailContents"};
  Bound<> friendshipRedDot, trammelRedDot, upgradeRedDot;
};

}  // namespace View
