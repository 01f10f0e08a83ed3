/*
 * Shows one customer's details on a friendship tab and a bond tab, and carries out upgrades of
 * both. Opening takes the customer from SysDefine, draws the levels known locally and asks the
 * server for fresh ones; the reply runs through TakeLevels and AssignmentPanel again. The handler
 * of the open tab fills its texts and ends in UpdateUI, which sets costs, buttons and red dots.
 * Upgrade replies change the player's data first, then redraw if the same customer is still on
 * view, and tell other forms by message.
 */
#include "game/kitchen/customers/PopCustomerUIForm.hpp"

#include <algorithm>
#include <utility>

#include "engine/core/Format.hpp"
#include "engine/graphics/Image.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/script/Lua.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/Toggle.hpp"

#include "game/commerce/items/CostHelper.hpp"
#include "game/foundation/AB_Define.hpp"
#include "game/foundation/AssetBundleMgr.hpp"
#include "game/foundation/Debugger.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/kitchen/customers/CustomerHelper.hpp"
#include "game/model/Player.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/ICard.hpp"
#include "game/model/rows/ICustomer.hpp"
#include "game/model/rows/ICustomer_friendship.hpp"
#include "game/model/rows/ICustomer_trammels.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/network/Net_Helps.hpp"
#include "game/network/Replies.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Customers.hpp"
#include "game/ui/UIHelps.hpp"

namespace View {

using Control::CustomerHelper;
using Global::Debugger;
using Global::SysDefine;
using Global::SysHelper;
using Model::Config;
using Model::Player;
using Model::Row;
using Network::Requests;

void PopCustomerUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp, Mask::Translucence, Mode::ReverseChange);
  // Replies are heard for as long as the form lives, not just while it shows, so an upgrade
  // answered after closing is still booked.
  whileAlive.Hear<Network::S2C_CustomerAttr>({this, &PopCustomerUIForm::OnMsgCustomerAttr});
  whileAlive.Hear<Network::S2C_CustomerFriendship>({this, &PopCustomerUIForm::OnMsgFriendLev});
  whileAlive.Hear<Network::S2C_CustomerFetters>({this, &PopCustomerUIForm::OnMsgFettersLev});
  friendshipToggle->onChanged.Add({this, &PopCustomerUIForm::OnClickFriend});
  trammelToggle->onChanged.Add({this, &PopCustomerUIForm::OnClickTrammel});
  // The last listed id is taken as the top level, so the list must be in rising order. If it is
  // empty, the maximum stays null and each level counts as the top.
  if (const auto levels = Config().Names("customer_friendshipIds"); !levels.empty())
    customerFriendshipMax = Row<Model::ICustomer_friendship>(levels.back());
  if (const auto levels = Config().Names("customer_trammelsIds"); !levels.empty())
    customerTrammelsMax = Row<Model::ICustomer_trammels>(levels.back());
}

void PopCustomerUIForm::Shown() {
  HOTFIX(this);
  whileShown.Hear(SysDefine::MSG_CAUGHT_UP, {this, &PopCustomerUIForm::SendMsgCustomerAttr});
  whileShown.Hear(SysDefine::MSG_UPDATE_TOTAL_SCORE, {this, &PopCustomerUIForm::OnMsgUpdateTotalScore});
}

void PopCustomerUIForm::Opened() {
  HOTFIX(this);
  // The form keeps its own pointer, so a later change of currCustomer does not switch the customer
  // on view.
  customer = SysDefine::currCustomer;
  IniCustomerDetail();
}

void PopCustomerUIForm::IniCustomerDetail() {
  HOTFIX(this);
  lisCardHeadObj.Clear();
  if (!customer) return CloseUIForm();
  tex_CusName->text = customer->name;
  // Drops the previous customer's cards, which could otherwise show as owned until the reply
  // comes.
  lisUnlockCard.clear();
  // A customer without an entry is shown at level 1, so that there is a row to draw from.
  const auto levelIn = [this](const auto& levels) {
    const auto* level = levels.Find(customer->id);
    return level ? *level : 1;
  };
  TakeLevels(levelIn(Player().DicCustomer), levelIn(Player().DicCustomerTrammels));  // until the reply
  AssignmentPanel();
  friendshipToggle->SetOn(true);
  Debugger::Log("—————— 顾客ID：" + std::to_string(customer->id));
  SendMsgCustomerAttr();
}

void PopCustomerUIForm::SendMsgCustomerAttr() {
  HOTFIX(this);
  if (customer) Requests::Send(Network::C2S_CustomerAttr{customer->id, Player().Pid});
}

// Levels below 1 are raised to 1, so a reply of 0 still finds the first row. A level without a row
// leaves null, which AssignmentPanel checks before drawing.
void PopCustomerUIForm::TakeLevels(std::int32_t friendship, std::int32_t trammels) {
  HOTFIX(this, friendship, trammels);
  customer_Friendship = Row<Model::ICustomer_friendship>(std::max(friendship, 1));
  customer_Trammels = Row<Model::ICustomer_trammels>(std::max(trammels, 1));
}

// Guards against late replies: the player may have closed the form or opened another customer
// since the request was sent.
bool PopCustomerUIForm::IsShown(std::int32_t customerId) const {
  HOTFIX_RETURN(bool, this, customerId);
  return GetActiveSelf() && customer && customer->id == customerId;
}

void PopCustomerUIForm::OnMsgCustomerAttr(const std::string& message) {
  HOTFIX(this, message);
  const auto reply = Network::Read<Network::S2C_CustomerAttr>(message);
  const auto request = Requests::Answered<Network::C2S_CustomerAttr>();
  // A reply with no known request is accepted for the present customer; one with a request must
  // match the customer on view.
  if (!reply || !customer || (request && !IsShown(request->CustomerID))) return;
  lisUnlockCard = reply->UnlockCardLis;
  TakeLevels(reply->FriendlyLev, reply->FettersLev);
  AssignmentPanel();
}

void PopCustomerUIForm::AssignmentPanel() {
  HOTFIX(this);
  // Both rows are needed even for a single tab, because UpdateUI reads both levels.
  if (!customer_Friendship || !customer_Trammels) return;
  img_Q_Cus->picture = AssetBundleFW::AssetBundleMgr::GetInstance().LoadAssetSprite(
      AssetBundleFW::AB_Define::AB_TEXTURES_Q_ROLE, customer->picture, false, nullptr);
  // Both handlers are called, but each returns at once if its tab is off, so just the open tab is
  // drawn.
  OnClickFriend(friendshipToggle->IsOn());
  OnClickTrammel(trammelToggle->IsOn());
}

void PopCustomerUIForm::OnClickFriend(bool isOn) {
  HOTFIX(this, isOn);
  // The toggle also reports being switched off, which must not redraw the tab being left.
  if (!isOn || !customer_Friendship) return;
  IntroduceAssig();
  SysDefine::actNormalHandle("PopCustomerUIForm_conAssi");
}

void PopCustomerUIForm::OnClickTrammel(bool isOn) {
  HOTFIX(this, isOn);
  if (!isOn || !customer_Trammels) return;
  FettersAssi();
  SysDefine::actNormalHandle("PopCustomerUIForm_conAssi");
}

// True also when no top level is known, which keeps UpdateUI from looking for a next row.
bool PopCustomerUIForm::IsBestFriend() const {
  HOTFIX_RETURN(bool, this);
  return !customerFriendshipMax ||
         customer_Friendship->friendship_lvl >= customerFriendshipMax->friendship_lvl;
}

bool PopCustomerUIForm::IsBondDeepest() const {
  HOTFIX_RETURN(bool, this);
  return !customerTrammelsMax || customer_Trammels->trammels_lvl >= customerTrammelsMax->trammels_lvl;
}

// At the top a fixed text replaces the number, so level is then ignored.
std::string PopCustomerUIForm::LevelText(const std::string& title, std::int32_t level, bool isTop) const {
  HOTFIX_RETURN(std::string, this, title, level, isTop);
  const auto texts = SysHelper::GetLanguage();
  return Engine::Format("{0}:<color=#159F32>{1}</color>", title,
                        isTop ? texts->language1903 : std::to_string(level) + texts->language1015);
}

void PopCustomerUIForm::IntroduceAssig() {
  HOTFIX(this);
  const auto texts = SysHelper::GetLanguage();
  const auto& level = *customer_Friendship;
  tex_FriendlyLev->text = LevelText(texts->language1902, level.friendship_lvl, IsBestFriend());
  const auto gain = [](std::int32_t percent) {
    return "<color=#CC4E00>+" + std::to_string(percent) + "%</color>";
  };
  // The level's bonus and the customer's own are added: 5 and 3 show as +8%.
  tex_Feature->text = texts->language1910 + texts->language1904 + " " +
                      gain(level.tip_rate + customer->tip_rate) + " " + texts->language1905 +
                      gain(level.tip_add + customer->tip_add);
  tex_Exp->text = Engine::Format(texts->language1920, customer->exp);
  tex_Story->text = customer->sign;
  UpdateUI();
}

void PopCustomerUIForm::FettersAssi() {
  HOTFIX(this);
  const auto& level = *customer_Trammels;
  tex_FettersLevel->text =
      LevelText(SysHelper::GetLanguage()->language1906, level.trammels_lvl, IsBondDeepest());
  ShowCards();
  UpdateUI();
}

void PopCustomerUIForm::ShowCards() {
  HOTFIX(this);
  lisCardHeadObj.Clear();
  // The rate is stored in hundredths of a percent: 250 shows as 2.5%.
  const auto gain = Engine::Format("{0} <color=#CC4E00>+{1}%</color>", SysHelper::GetLanguage()->language1908,
                                   static_cast<float>(customer_Trammels->power_rate) / 100);
  for (const auto id : customer->card_id) {
    const auto card = Row<Model::ICard>(id);
    if (!card) continue;
    auto& head = lisCardHeadObj.Add();
    head.name = std::to_string(id);
    // Ownership comes from the server's list, so until the first reply all cards are masked and
    // their gain is hidden.
    const bool isOwned = std::ranges::count(lisUnlockCard, id) > 0;
    using UIFW::UIHelps;
    UIHelps::SetIcon(*UIHelps::GetTheChildNodeComponentScripts<Engine::Image>(head, "Icon"), card->icon2);
    const auto score = UIHelps::GetTheChildNodeComponentScripts<Engine::Label>(head, "Tex_Score");
    score->text = gain;
    score->GetNode().SetActive(isOwned);
    UIHelps::FindTheChildNode(head, "MaskCard")->SetActive(!isOwned);
  }
}

// Expects an item id followed by an amount. With a shorter list or an unknown item, the labels
// keep what they showed before.
void PopCustomerUIForm::ShowCost(const std::vector<std::int32_t>& cost) {
  HOTFIX(this, cost);
  const auto item = cost.size() < 2 ? nullptr : Row<Model::IItem>(cost[0]);
  if (!item) return;
  using Control::CostHelper;
  CostHelper::Show(*tex_ConPropValua, item->id, cost[1], CostHelper::Order::NeededFirst);
  UIFW::UIHelps::SetIcon(*ima_ConIcon, item->icon);
  costName->text = item->name;
}

// Puts the form into one of three states: top level reached, upgrade possible, or blocked.
// Customers not owned are blocked and show their unlock text. For owned ones, friendship is never
// blocked here, while a bond is blocked until friendship reaches the next row's limit. Being able
// to pay affects the red dots, not the state.
void PopCustomerUIForm::UpdateUI() {
  HOTFIX(this);
  const auto texts = SysHelper::GetLanguage();
  const bool isFriendship = friendshipToggle->IsOn(), isOwned = SysDefine::isUnlocking;
  const auto friendship = customer_Friendship->friendship_lvl, trammels = customer_Trammels->trammels_lvl;
  const bool isTop = isOwned && (isFriendship ? IsBestFriend() : IsBondDeepest());
  bool isBlocked = !isOwned;
  tex_desc->text = customer->unlock_desc;
  if (isOwned && !isTop && isFriendship) {
    // Being below the top is what allows the next row to be used without a check, so the table
    // must hold each level up to its last.
    const auto next = Row<Model::ICustomer_friendship>(friendship + 1);
    ShowCost(next->cost);
  } else if (isOwned && !isTop) {
    const auto next = Row<Model::ICustomer_trammels>(trammels + 1);
    // With a limit of 5 and friendship at 4, the bond is blocked and the text names the bond level
    // waiting.
    isBlocked = friendship < next->lvlup_limit;
    tex_desc->text = Engine::Format(texts->language1907, next->trammels_lvl);
    ShowCost(next->cost);
  }
  // The level 0 is a filler, as LevelText ignores it at the top.
  upgradeMaxText->text = LevelText(isFriendship ? texts->language1902 : texts->language1906, 0, true);
  upgradeMaxText->GetNode().SetActive(isTop);
  upgradeFriendMaxBtn->GetNode().SetActive(isTop && isFriendship);
  upgradeTrammelMaxBtn->GetNode().SetActive(isTop && !isFriendship);
  upgradeBtn->GetNode().SetActive(!isTop && !isBlocked);
  consume_bg->SetActive(!isTop && !isBlocked);
  confirmBtn->GetNode().SetActive(!isTop && isBlocked);
  unlock_desc->SetActive(!isTop && isBlocked);

  const bool canFriendship = CustomerHelper::CheckUpgradeFriendship(Config(), customer->id);
  const bool canTrammels = CustomerHelper::CheckUpgradeTrammels(Config(), customer->id);
  // Both tabs show their dot whichever is open; the one on the upgrade button follows the open
  // tab.
  friendshipRedDot->SetActive(canFriendship);
  trammelRedDot->SetActive(canTrammels);
  upgradeRedDot->SetActive(isFriendship ? canFriendship : canTrammels);
}

// Coming closer.

void PopCustomerUIForm::SenMsgUpgrade() {
  HOTFIX(this);
  // One upgrade at a time, of either kind, so a second tap cannot send another while a reply is
  // due.
  if (Requests::IsUnderWay<Network::C2S_CustomerFetters>() ||
      Requests::IsUnderWay<Network::C2S_CustomerFriendship>())
    return;
  if (trammelToggle->IsOn()) {
    Debugger::Log("—————— 请求羁绊升级：");
    // Noted before the request, since it is the base from which the gain is shown later.
    lastTotalScore = Player().TotalScore;
    Requests::SendOnce(Network::C2S_CustomerFetters{Player().Pid, customer->id});
  } else {
    Debugger::Log("—————— 请求友好度升级：");
    Requests::SendOnce(Network::C2S_CustomerFriendship{Player().Pid, customer->id});
  }
}

// Result 1 books the upgrade, result 2 leads to the place where the cost item is found, and others
// change nothing.
void PopCustomerUIForm::OnMsgFriendLev(const std::string& message) {
  HOTFIX(this, message);
  const auto reply = Network::Read<Network::S2C_CustomerFriendship>(message);
  const auto request = Requests::Answered<Network::C2S_CustomerFriendship>();
  if (!reply || !request) return;
  // On success this is the level just reached, otherwise the one above the level on view. In both
  // cases its cost is the price of this upgrade, because a row holds the cost of reaching it.
  const auto next = Row<Model::ICustomer_friendship>(
      reply->Result == 1 ? reply->FriendlyLev : customer_Friendship->friendship_lvl + 1);
  if (!next) return;
  if (reply->Result == 2 && !next->cost.empty() && IsShown(request->CustomerID))
    return UIFW::UIHelps::GotoGetStuffPathUIForm(this, next->cost[0]);
  if (reply->Result != 1) return;
  SysHelper::Tips(SysHelper::GetLanguage()->language120);
  if (next->cost.size() >= 2) SysHelper::SetAppointPropNum(next->cost[0], -next->cost[1]);
  // Stored before the redraw, because the red dot checks read the level from DicCustomer. It
  // applies to the customer in the request, even if another is now on view.
  Player().DicCustomer[request->CustomerID] = reply->FriendlyLev;
  if (IsShown(request->CustomerID)) {
    customer_Friendship = next;
    AssignmentPanel();
  }
  // Lets the customer list, if it is showing, rebuild itself with the new state.
  SendMessage(SysDefine::MSG_UPGRADE_CUSTOMER_FRIENDSHIP);
}

// Follows the same path as OnMsgFriendLev for the bond, but shows no tip and asks for the new
// total score at the end.
void PopCustomerUIForm::OnMsgFettersLev(const std::string& message) {
  HOTFIX(this, message);
  const auto reply = Network::Read<Network::S2C_CustomerFetters>(message);
  const auto request = Requests::Answered<Network::C2S_CustomerFetters>();
  if (!reply || !request) return;
  const auto next = Row<Model::ICustomer_trammels>(reply->Result == 1 ? reply->FettersLev
                                                                      : customer_Trammels->trammels_lvl + 1);
  if (!next) return;
  if (reply->Result == 2 && !next->cost.empty() && IsShown(request->CustomerID))
    return UIFW::UIHelps::GotoGetStuffPathUIForm(this, next->cost[0]);
  if (reply->Result != 1) return;
  if (next->cost.size() >= 2) SysHelper::SetAppointPropNum(next->cost[0], -next->cost[1]);
  Player().DicCustomerTrammels[request->CustomerID] = reply->FettersLev;
  if (IsShown(request->CustomerID)) {
    customer_Trammels = next;
    AssignmentPanel();
  }
  SendMessage(SysDefine::MSG_UPGRADE_CUSTOMER_FETTERS);
  // Set before asking, so that the coming score update is known to belong to this upgrade.
  isScoreAwaited = true;
  Network::Net_Helps::SendGetTotalScore();
}

void PopCustomerUIForm::OnMsgUpdateTotalScore() {
  HOTFIX(this);
  // The flag is cleared as it is read, so one upgrade shows one change and unrelated score updates
  // show none. From 1200 to 1350 the gain shown is 150.
  if (std::exchange(isScoreAwaited, false))
    UIFW::UIHelps::ShowScoreChange(this, lastTotalScore, Player().TotalScore - lastTotalScore);
}

}  // namespace View
