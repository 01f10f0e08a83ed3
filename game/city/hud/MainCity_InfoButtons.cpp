#include <utility>

#include "engine/core/Format.hpp"
#include "engine/graphics/Image.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Rect.hpp"
#include "engine/script/Lua.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/Toggle.hpp"

#include "game/city/hud/FoodTipUIForm.hpp"
#include "game/city/hud/MainCity_Info.hpp"
#include "game/city/hud/NoticeTipUIForm.hpp"
#include "game/commerce/pay/PrivilegeHelper.hpp"
#include "game/foundation/AB_Define.hpp"
#include "game/foundation/AssetBundleMgr.hpp"
#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/Player.hpp"
#include "game/model/Setting.hpp"
#include "game/model/rows/ICustomer.hpp"
#include "game/model/rows/ICustomer_friendship.hpp"
#include "game/model/rows/IFunction.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/ui/UIHelps.hpp"
#include "game/ui/UIManager.hpp"

namespace View {

using Global::SysDefine;
using Global::SysHelper;
using Model::Player;

// What the player's level allows.

std::shared_ptr<Model::IFunction> MainCity_Info::GetFunction(const std::string& constId) {
  HOTFIX_RETURN(std::shared_ptr<Model::IFunction>, this, constId);
  auto& row = funcMap[constId];
  if (!row) row = Control::PrivilegeHelper::FindFunction(constId);
  return row;
}

bool MainCity_Info::CheckUnlockFunction(const std::string& constId) {
  HOTFIX_RETURN(bool, this, constId);
  const auto function = GetFunction(constId);
  return function && Player().Level >= function->lvl_limit;
}

void MainCity_Info::TipLock(const std::string& constId) {
  HOTFIX(this, constId);
  if (const auto function = GetFunction(constId))
    SysHelper::Tips(
        Engine::Format(SysHelper::GetLanguage()->language1032, function->lvl_limit, function->name));
}

void MainCity_Info::CheckAndUpdateFunctionUI() {
  HOTFIX(this);
  const auto unlocked = [this](const char* constId) { return CheckUnlockFunction(constId); };
  shopBtn->GetNode().SetActive(unlocked(SysDefine::CONST_FUNC_SHOP));
  monthCardBtn->GetNode().SetActive(unlocked(SysDefine::CONST_FUNC_MONTH_CARD));
  lotteryBtn->GetNode().SetActive(unlocked(SysDefine::CONST_FUNC_LOTTERY_SYS));
  mailBtn->GetNode().SetActive(unlocked(SysDefine::CONST_FUNC_MAIL));
  payActivityBtn->GetNode().SetActive(unlocked(SysDefine::CONST_FUNC_PAY_ACTIVITY));
  signBtn->GetNode().SetActive(unlocked(SysDefine::CONST_FUNC_SIGN));
  dailyTaskBtn->GetNode().SetActive(unlocked(SysDefine::CONST_FUNC_DAILY_TASK));
  achievementTaskBtn->GetNode().SetActive(unlocked(SysDefine::CONST_FUNC_ACHIEVEMENT));
  Btn_Recharge->GetNode().SetActive(unlocked(SysDefine::CONST_FUNC_PAY));
  Btn_Fund->GetNode().SetActive(unlocked(SysDefine::CONST_FUNC_FUND));
  Btn_SevenDay->GetNode().SetActive(unlocked(SysDefine::CONST_FUNC_SEVEN_DAY) &&
                                    Player().sevenDayGainRewards.size() != SysDefine::loginAwardIds.size());
  Btn_FirstCharge->GetNode().SetActive(unlocked(SysDefine::CONST_FUNC_FIRST_CHARGE) && !hasFirstCharge);
  onlineAwardBtn->GetNode().SetActive(unlocked(SysDefine::CONST_FUNC_ONLINE));
  feverBtn->GetNode().SetActive(unlocked(SysDefine::CONST_FUNC_FEVER));
  surveyBtn->GetNode().SetActive(unlocked(SysDefine::CONST_FUNC_SURVEY) && !Player().isFinishSurvey);
  friendBtn->GetNode().SetActive(unlocked(SysDefine::CONST_FUNC_FRIEND));
  if (petBtn) petBtn->SetActive(unlocked("pet"));

  // These stay and show a lock.
  exploreLock->SetActive(!unlocked(SysDefine::CONST_FUNC_EXPLORE));
  rankLock->SetActive(!unlocked(SysDefine::CONST_FUNC_RANK));
  raiseLock->SetActive(!unlocked(SysDefine::CONST_FUNC_RAISE));
  dungeonLock->SetActive(!unlocked(SysDefine::CONST_FUNC_DUNGEON));
  exhibitionLock->SetActive(!unlocked(SysDefine::CONST_FUNC_EXHIBITION));
  talentTreeLock->SetActive(!unlocked(SysDefine::CONST_TALENT));
  guildLock->SetActive(!unlocked(SysDefine::CONST_GUILD));
  partnerLockBtn->GetNode().SetActive(!unlocked(SysDefine::CONST_FUNC_PARTNER));
  adventureLockBtn->GetNode().SetActive(!unlocked(SysDefine::CONST_FUNC_ADVENTURE));
  arenaLockBtn->GetNode().SetActive(!unlocked(SysDefine::CONST_FUNC_ARENA));
  backpackLockBtn->GetNode().SetActive(!unlocked(SysDefine::CONST_FUNC_BACKPACK));
  extraLockBtn->GetNode().SetActive(!unlocked(SysDefine::CONST_FUNC_EXTRA));
  buildingLockBtn->GetNode().SetActive(!unlocked(SysDefine::CONST_FUNC_BUILDING));
}

void MainCity_Info::ShowMainBtn(bool isShow) {
  HOTFIX(this, isShow);
  for (const auto& node : {leftRoot, rightRoot, midRoot, topRoot, titleRoot, mainTaskRoot, extraPanel})
    node->SetActive(isShow);
  worldChatBtn->GetNode().SetActive(isShow);
  PlaceChat(false);
  if (!isShow && feverTimeRoot->IsActiveSelf()) LeaveFeverUI();
}

/// A page's rows end above the chat, which stands on the tabs there and keeps quiet.
void MainCity_Info::PlaceChat(bool isOnPage) {
  HOTFIX(this, isOnPage);
  constexpr float lower = 154;
  chatPlace->GetRect()->SetAnchoredPosition({0, isOnPage ? -lower : 0});
  lastLine->SetActive(!isOnPage && !worldChatContent->text.empty());
}

void MainCity_Info::ShowAllBtn(bool isShow) {
  HOTFIX(this, isShow);
  ShowMainBtn(isShow);
  foodTip->GetNode().SetActive(isShow);
  noticeTip->GetNode().SetActive(isShow);
}

void MainCity_Info::OpenOrMakeRoom(const char* form, bool hasChat) {
  HOTFIX(this, form, hasChat);
  ShowAllBtn(false);
  worldChatBtn->GetNode().SetActive(hasChat);
  PlaceChat(true);
  if (!isJump) OpenUIForm(form);
}

void MainCity_Info::OpenUnlocked(const char* constId, const char* form) {
  HOTFIX(this, constId, form);
  if (CheckUnlockFunction(constId))
    OpenUIForm(form);
  else
    TipLock(constId);
}

// The row at the top.

void MainCity_Info::OnClickSign() {
  HOTFIX(this);
  OpenUIForm(SysDefine::UI_PRE_POP_SIGN_UIFORM);
}

void MainCity_Info::OnClickDailyTask() {
  HOTFIX(this);
  OpenOrMakeRoom(SysDefine::UI_PRE_DAILY_TASK_UIFORM, true);
}

void MainCity_Info::OnClickAchievementTask() {
  HOTFIX(this);
  OpenOrMakeRoom(SysDefine::UI_PRE_ACHIEVEMENT_TASK_UIFORM, true);
}

void MainCity_Info::OnClickShop() {
  HOTFIX(this);
  OpenUIForm(SysDefine::UI_PRE_SHOP_UIFORM);
}

void MainCity_Info::OnClickMonthCard() {
  HOTFIX(this);
  OpenOrMakeRoom(SysDefine::UI_PRE_MONTH_CARD_UIFORM, false);
}

void MainCity_Info::OnClickLottery() {
  HOTFIX(this);
  OpenUIForm(SysDefine::UI_PRE_POP_LOTTERY_SYS_UIFORM);
}

void MainCity_Info::OnClickPayActivity() {
  HOTFIX(this);
  OpenOrMakeRoom(SysDefine::UI_PRE_PAY_ACTIVITY_UIFORM, false);
}

void MainCity_Info::OnClickFund() {
  HOTFIX(this);
  OpenOrMakeRoom(SysDefine::UI_PRE_FUND_UIFORM, true);
}

void MainCity_Info::OnClickRecharge() {
  HOTFIX(this);
  payRedDot->SetActive(false);
  OpenOrMakeRoom(SysDefine::UI_PRE_POP_RECHARGE_SYS_UIFORM, false);
  UpdateTopCollectionRedDot();
}

void MainCity_Info::OnClickSevenDay() {
  HOTFIX(this);
  OpenUIForm(SysDefine::UI_PRE_SEVEN_DAY_LOGIN_UIFORM);
}

void MainCity_Info::OnClickFirstChar() {
  HOTFIX(this);
  iniLogin = false;
  OpenUIForm(SysDefine::UI_PRE_FIRST_CHARGE_UIFORM);
}

void MainCity_Info::OnClickSurvey() {
  HOTFIX(this);
  OpenUIForm(SysDefine::UI_PRE_SURVEY_UIFORM);
}

void MainCity_Info::OnMsgFinishSurvey() {
  HOTFIX(this);
  surveyBtn->GetNode().SetActive(false);
  UpdateTopCollectionRedDot();
}

void MainCity_Info::FoldTopRow() {
  HOTFIX(this);
  int buttons = 0;
  for (int i = 0; i < topBtnRoot->ChildCount(); ++i) buttons += topBtnRoot->Child(i).IsActiveSelf();
  if (Model::Setting("top_collection_count_limit", buttons) < buttons - 1) OnClickCollectOn();
}

void MainCity_Info::OnClickCollectOn() {
  HOTFIX(this);
  topBtnRoot->SetActive(false);
  collectOffBtn->GetNode().SetActive(true);
  UpdateTopCollectionRedDot();
}

void MainCity_Info::OnClickCollectOff() {
  HOTFIX(this);
  topBtnRoot->SetActive(true);
  collectOffBtn->GetNode().SetActive(false);
}

// At the sides.

void MainCity_Info::OnClickLeftCollection(bool isOn) {
  HOTFIX(this, isOn);
  leftCollectionHide.Pause();
  if (isOn)
    leftCollectionHide.PlayBackwards();
  else
    leftCollectionHide.Play();
  leftCollectionTurnOn->SetActive(!isOn);
  leftCollectionTurnOff->SetActive(isOn);
  leftCollectionRoot->SetActive(isOn);
}

void MainCity_Info::OnClickRightCollection(bool isOn) {
  HOTFIX(this, isOn);
  rightCollectionRoot->SetActive(isOn);
}

/// On means put away, the other way round than on the left.
void MainCity_Info::OnClickMidRightCollection(bool isOn) {
  HOTFIX(this, isOn);
  midRightRootHide.Pause();
  if (isOn)
    midRightRootHide.Play();
  else
    midRightRootHide.PlayBackwards();
  midRightCollectionTurnOn->SetActive(!isOn);
  midRightCollectionTurnOff->SetActive(isOn);
}

void MainCity_Info::OnClickMail() {
  HOTFIX(this);
  OpenUIForm(SysDefine::UI_PREFABS_MAIL_UIFORM);
}

void MainCity_Info::OnClickSetup() {
  HOTFIX(this);
  OpenUIForm(SysDefine::UI_PRE_SET_UP_UIFORM);
}

void MainCity_Info::OnClickCustomer() {
  HOTFIX(this);
  OpenUnlocked(SysDefine::CONST_FUNC_CUSTOMER, SysDefine::UI_PREFABS_CUSTOMER_UIFORM);
}

void MainCity_Info::OnClickFood() {
  HOTFIX(this);
  OpenUIForm(SysDefine::UI_PREFABS_POP_WORKTOP_UIFORM);
}

void MainCity_Info::OnClickManage() {
  HOTFIX(this);
  OpenUnlocked(SysDefine::CONST_FUNC_MANAGE, SysDefine::UI_PREFABS_MANAGE_UIFORM);
}

void MainCity_Info::OnClickFurniture() {
  HOTFIX(this);
  OpenUIForm(SysDefine::UI_PREFABS_FURNITURE_UIFORM);
}

void MainCity_Info::OnClickWorldChat() {
  HOTFIX(this);
  OpenUIForm(SysDefine::UI_PRE_WORLD_CHAT_UIFORM);
}

void MainCity_Info::OnClickFriend() {
  HOTFIX(this);
  const auto& function = SysDefine::friendFunc;
  if (function && Player().Level < function->lvl_limit)
    return SysHelper::Tips(Engine::Format(SysHelper::GetLanguage()->language4807, function->lvl_limit));
  OpenUIForm(SysDefine::UI_PRE_FRIEND_UIFORM);
}

// The extra panel.

void MainCity_Info::OnClickExplore() {
  HOTFIX(this);
  ShowMainBtn(false);
  for (const auto& node : {titleRoot, mainTaskRoot, extraPanel}) node->SetActive(true);
  worldChatBtn->GetNode().SetActive(true);
  if (isJump) return;
  if (!CheckUnlockFunction(SysDefine::CONST_FUNC_EXPLORE)) return TipLock(SysDefine::CONST_FUNC_EXPLORE);
  UIFW::UIHelps::GotoTargetUIForm(this, GetFunction(SysDefine::CONST_FUNC_EXPLORE));
}

void MainCity_Info::OnClickRaise() {
  HOTFIX(this);
  if (!CheckUnlockFunction(SysDefine::CONST_FUNC_RAISE)) return TipLock(SysDefine::CONST_FUNC_RAISE);
  OpenOrMakeRoom(SysDefine::UI_PREFABS_CHILD_RAISE_UIFORM, false);
}

void MainCity_Info::OnClickDungeon() {
  HOTFIX(this);
  OpenUnlocked(SysDefine::CONST_FUNC_DUNGEON, SysDefine::UI_PRE_DUNGEON_UIFORM);
}

void MainCity_Info::OnClickRank() {
  HOTFIX(this);
  OpenUnlocked(SysDefine::CONST_FUNC_RANK, SysDefine::UI_PREFABS_RANK_UIFORM);
}

void MainCity_Info::OnClickExhibition() {
  HOTFIX(this);
  OpenUnlocked(SysDefine::CONST_FUNC_EXHIBITION, SysDefine::UI_PRE_POP_EXHIBITION_UIFORM);
}

void MainCity_Info::OnClickTalentTree() {
  HOTFIX(this);
  OpenUnlocked(SysDefine::CONST_TALENT, SysDefine::UI_PRE_TALENT_TREE_UIFORM);
}

void MainCity_Info::OnClickGuild() { HOTFIX(this); }

// A new regular.

/// Whoever is new waits until the player has had a look at the restaurant.
void MainCity_Info::OnMsgShowNewUnlockCustomer() {
  HOTFIX(this);
  newRegular.Kill();
  if (Global::BlackBoard::Instance().unlockCustomer)
    newRegular = Engine::Tween(*this).Wait(1.2f).Then([this] { WelcomeCustomer(); }).Loop();
}

void MainCity_Info::WelcomeCustomer() {
  HOTFIX(this);
  auto& board = Global::BlackBoard::Instance();
  if (!UIFW::UIHelps::IsInFront(SysDefine::UI_PREFABS_MAIN_CITY_INFO) || !board.CanNoticeShowTip) return;
  newRegular.Kill();
  const auto customer = std::exchange(board.unlockCustomer, nullptr);
  if (!board.laterCustomers.empty()) {
    board.unlockCustomer = board.laterCustomers.back();
    board.laterCustomers.pop_back();
  }
  if (!customer) return;
  OpenUIForm(SysDefine::UI_PRE_POP_CUS_UNLOCKING_UIFORM);
  const auto form = UIFW::UIManager::GetInstance().GetBaseUIForm(SysDefine::UI_PRE_POP_CUS_UNLOCKING_UIFORM);
  if (form) IntroduceCustomer(form->GetNode(), *customer);
}

void MainCity_Info::IntroduceCustomer(Engine::Node& form, const Model::ICustomer& customer) {
  HOTFIX(this, form, customer);
  using UIFW::UIHelps;
  const auto first = luaEnv->Row<Model::ICustomer_friendship>(1);
  if (const auto name = UIHelps::GetTheChildNodeComponentScripts<Engine::Label>(form, "Tex_CusName"))
    name->text = customer.name;
  if (const auto picture = UIHelps::GetTheChildNodeComponentScripts<Engine::Image>(form, "Img_Q_Cus"))
    picture->picture = AssetBundleFW::AssetBundleMgr::GetInstance().LoadAssetSprite(
        AssetBundleFW::AB_Define::AB_TEXTURES_Q_ROLE, customer.picture, false, &LoadAssetReportErrors);
  const auto feature = UIHelps::GetTheChildNodeComponentScripts<Engine::Label>(form, "Tex_Feature");
  if (feature && first)
    feature->text = Engine::Format(SysHelper::GetLanguage()->language1913, first->tip_rate, first->tip_add);
}

}  // namespace View
