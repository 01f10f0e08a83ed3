#include "game/kitchen/staff/ManageUIForm.hpp"

#include <algorithm>
#include <array>
#include <utility>

#include "engine/scene/Rect.hpp"
#include "engine/script/Lua.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/foundation/Debugger.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/kitchen/staff/ManageHelper.hpp"
#include "game/kitchen/staff/Posts.hpp"
#include "game/model/Player.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IRole_grow.hpp"
#include "game/network/Net_Define.hpp"
#include "game/network/Net_Helps.hpp"
#include "game/network/Replies.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Restaurant.hpp"
#include "game/restaurant/sim/ShopData.hpp"
#include "game/ui/UIHelps.hpp"

namespace View {

using Control::ManageHelper;
using Global::Debugger;
using Global::SysDefine;
using Global::SysHelper;
using Model::Config;
using Model::Player;
using Model::Row;
using Network::C2S_SetStaff_StaffType;
using Network::Net_Helps;

using namespace Post;

namespace {

std::int32_t PlacesFor(const Model::IRole_grow& growth, std::int32_t post) {
  const auto index = static_cast<std::size_t>(post);
  return index < growth.person.size() ? growth.person[index] : 0;
}

std::shared_ptr<Model::IRole_grow> GrowthHere() {
  const auto* shop = SysDefine::dicShops.Find(SysDefine::currShopPid);
  return shop ? (*shop)->role_Grow : nullptr;
}

}  // namespace

void ManageUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp, Mask::Translucence, Mode::ReverseChange);
  whileAlive.Hear<Network::S2C_SetStaff>({this, &ManageUIForm::OnMsgSetStaff});
}

void ManageUIForm::Shown() {
  HOTFIX(this);
  blockInput->SetActive(false);
  whileShown.Hear(SysDefine::actNormalHandle, {this, &ManageUIForm::OpenPopManageUIForm});
  whileShown.Hear(SysDefine::MSG_ADJUST_CARD_WORK, {this, &ManageUIForm::OnMsgSetStaffSucc});
}

void ManageUIForm::Opened() {
  HOTFIX(this);
  empty_DetailContents->GetRect()->SetAnchoredPosition({});  // back to the top
  IniUIForm();
}

void ManageUIForm::Hidden() {
  HOTFIX(this);
  _lisModule.Clear();
  isPostChosen = false;
  // Whoever closes the page meanwhile gets the other posts filled all the same.
  if (Network::Requests::IsUnderWay<Network::C2S_SetStaff>() ||
      Network::Requests::IsUnderWay<Network::C2S_StaffData>())
    for (const auto& [post, cards] : autoStaffMap) SendMsgSetStaff(post, cards);
  autoStaffMap.clear();  // it was made for the restaurant that was on screen
}

// Posts and their places.

std::shared_ptr<Model::IRole_grow> ManageUIForm::NextGrowth(const Model::IRole_grow& growth) {
  HOTFIX_RETURN(std::shared_ptr<Model::IRole_grow>, growth);
  if (growth.level >= static_cast<std::int32_t>(Config().Names("role_growIds").size())) return nullptr;
  return Row<Model::IRole_grow>(growth.level + 1);
}

void ManageUIForm::IniUIForm() {
  HOTFIX(this);
  if (!autoStaffMap.empty()) return AutoSetStaff();
  _lisModule.Clear();
  const auto growth = GrowthHere();
  if (!growth) return;
  const auto next = NextGrowth(*growth);
  InstantiationModule(*growth, next ? *next : *growth);
  ShowOneKeyNote(*growth);
}

void ManageUIForm::InstantiationModule(const Model::IRole_grow& role_Grow,
                                       const Model::IRole_grow& nextRole_Grow) {
  HOTFIX(this, role_Grow, nextRole_Grow);
  for (const auto post : {owner, cook, waiter, promoter})
    AddPost(post, PlacesFor(role_Grow, post), PlacesFor(nextRole_Grow, post));
}

void ManageUIForm::AddPost(std::int32_t post, std::int32_t unlocked, std::int32_t all) {
  HOTFIX(this, post, unlocked, all);
  const auto texts = SysHelper::GetLanguage();
  const std::string titles[] = {texts->language2702, texts->language2703, texts->language2704,
                                texts->language2705, texts->language2706};
  auto& block = _lisModule.Add();
  block.SetPost(post, titles[post]);
  const auto* staff = Player().StaffMap.Find(SysDefine::currShopPid);
  const auto* cards = staff ? staff->Find(post) : nullptr;
  const bool canBeFilled = ManageHelper::CheckSetCardInEmptyPos(SysDefine::currShopPid, post);
  for (std::int32_t i = 0; i < all; ++i) {
    const auto place = static_cast<std::size_t>(i);
    const bool isUnlocked = i < unlocked, isTaken = isUnlocked && cards && place < cards->size();
    auto& slot = block.AddSlot();
    slot.post = post;
    slot.Load(isTaken ? Row<Model::ICard>((*cards)[place]) : nullptr);
    slot.ShowState(isUnlocked, canBeFilled);
    slot.onSelect = {this, &ManageUIForm::OnSelectSlot};
  }
}

void ManageUIForm::OnSelectSlot(InfoStaffSlot& slot) {
  HOTFIX(this, slot);
  CardBtnFunction(slot.post, slot.isUnlocked);
}

void ManageUIForm::CardBtnFunction(std::int32_t postType, bool postUnlock) {
  HOTFIX(this, postType, postUnlock);
  if (!postUnlock) {
    Debugger::Log("未解锁");
    return SysHelper::Tips(SysHelper::GetLanguage()->language1013);
  }
  SysDefine::manageCurrentPortType = postType;  // first: the reply brings the values for this post
  isPostChosen = true;
  Net_Helps::SendMsgUserCardInfo();
  Debugger::Log("打开岗位调配弹窗,当前岗位类型为:" + std::to_string(postType));
}

void ManageUIForm::OpenPopManageUIForm(const std::string& delID) {
  HOTFIX(this, delID);
  // The same list comes after each level of a partner, and after a lost link.
  if (delID != "OpenPopManageUIForm" || !std::exchange(isPostChosen, false)) return;
  // On a slow line the player may be at somebody's next level by then.
  if (!UIFW::UIHelps::CheckOpenUIForm(SysDefine::UI_PRE_CARD_QUICK_UPGRADE_UIFORM))
    OpenUIForm(SysDefine::UI_PREFABS_POP_MANAGE_UIFORM);
}

// All free places at once.

void ManageUIForm::ShowOneKeyNote(const Model::IRole_grow& growth) {
  HOTFIX(this, growth);
  const auto texts = SysHelper::GetLanguage();
  const bool isOfUse = !MakePlan(growth).empty();
  const bool isFull = std::ranges::all_of(std::array{cook, waiter, owner, promoter}, [&](std::int32_t post) {
    const auto& jobs = Player().LisCard.at(static_cast<std::size_t>(post));
    return std::ranges::count(jobs, SysDefine::currShopPid, &Model::CardShopJob::shopPid) >=
           PlacesFor(growth, post);
  });
  oneKeyNote->text = isOfUse ? "" : isFull ? texts->language2726 : texts->language2727;
}

void ManageUIForm::OnClickOnekeySetStaff() {
  HOTFIX(this);
  const auto growth = GrowthHere();
  if (!growth || !ManageHelper::CheckAnySetCardInEmptyPos(SysDefine::currShopPid)) return;
  if (Network::Requests::IsUnderWay<Network::C2S_SetStaff>()) return;  // of a post set by hand just now
  autoStaffMap = MakePlan(*growth);
  if (!autoStaffMap.empty()) AutoSetStaff();
}

ManageUIForm::Plan ManageUIForm::MakePlan(const Model::IRole_grow& growth) {
  HOTFIX_RETURN(Plan, growth);
  const auto work = ManageHelper::GetCardWorkMap();
  auto idle = Player().OwnedCards();
  std::erase_if(idle, [&](const auto& card) { return work.contains(card.cardId); });
  Plan plan;
  for (const auto post : {cook, waiter, owner, promoter}) {
    std::vector<std::int32_t> cards;
    for (const auto& job : Player().LisCard.at(static_cast<std::size_t>(post)))
      if (job.shopPid == SysDefine::currShopPid) cards.push_back(job.cardId);
    const auto free = PlacesFor(growth, post) - static_cast<std::int32_t>(cards.size());
    const auto count = std::min(free, static_cast<std::int32_t>(idle.size()));
    if (count < 1) continue;
    const auto comparer = ManageHelper::GetSortComparer(post);
    std::ranges::sort(idle, [&](const auto& a, const auto& b) { return comparer(a, b) < 0; });
    for (auto card = idle.begin(); card != idle.begin() + count; ++card) cards.push_back(card->cardId);
    idle.erase(idle.begin(), idle.begin() + count);
    plan[post] = std::move(cards);
  }
  return plan;
}

void ManageUIForm::AutoSetStaff() {
  HOTFIX(this);
  if (autoStaffMap.empty()) return;
  const auto [post, cards] = *autoStaffMap.begin();
  blockInput->SetActive(true);
  SendMsgSetStaff(post, cards);
}

void ManageUIForm::SendMsgSetStaff(std::int32_t type, const std::vector<std::int32_t>& cardList) {
  HOTFIX(this, type, cardList);
  Network::Requests::SendOnce(
      Network::C2S_SetStaff{Player().Pid, ConvertNumToPBStaffType(type), cardList, SysDefine::currShopPid},
      this);
}

void ManageUIForm::OnMsgSetStaff(const std::string& json) {
  HOTFIX(this, json);
  if (!Network::Requests::IsAnswerTo(*this)) return;  // the form for one post asks too
  const auto reply = Network::Read<Network::S2C_SetStaff>(json);
  if (Network::Succeeded(reply)) {
    autoStaffMap.erase(ConvertPBStaffTypeToNum(reply->staffType));
  } else {
    autoStaffMap.clear();
    Debugger::Log("错误：" + (reply ? std::string(reply->Msg) : ""));
  }
  blockInput->SetActive(false);
  SendMessage(SysDefine::MSG_SET_STAFF);
  Net_Helps::SendMsgStaffData();
}

void ManageUIForm::OnMsgSetStaffSucc() {
  HOTFIX(this);
  IniUIForm();
}

C2S_SetStaff_StaffType ManageUIForm::ConvertNumToPBStaffType(std::int32_t post) {
  HOTFIX_RETURN(C2S_SetStaff_StaffType, post);
  using enum C2S_SetStaff_StaffType;
  return post == promoter ? SaleTime
         : post == cook   ? CookSpeed
         : post == waiter ? TipsRate
         : post == owner  ? CollectLimit
                          : Zero;
}

std::int32_t ManageUIForm::ConvertPBStaffTypeToNum(C2S_SetStaff_StaffType type) {
  HOTFIX_RETURN(std::int32_t, type);
  for (const auto post : {promoter, cook, waiter, owner})
    if (ConvertNumToPBStaffType(post) == type) return post;
  return -1;
}

}  // namespace View
