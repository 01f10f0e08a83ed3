#include "game/social/family/ChildMarriageUIForm.hpp"

#include <algorithm>
#include <utility>

#include "engine/reflect/Hotfix.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/Toggle.hpp"

#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/model/Player.hpp"
#include "game/model/Setting.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IChild.hpp"
#include "game/model/rows/IChildQuality.hpp"
#include "game/model/rows/IChildRaise.hpp"
#include "game/model/rows/IChildResult.hpp"
#include "game/network/Replies.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Family.hpp"

namespace View {

using Global::SysDefine;
using Model::Player;
using Model::Row;
using Network::Requests;

void ChildMarriageUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp, Mask::Lucency);
  childSaleTime = Model::Setting("child_sale_time");
  raiseProcLimit = Model::Setting("raise_proc_limit");
  raiseProgAddAttrSpace = Model::Setting("raise_proc_grade");
  childAtrAddPeriod = Model::Setting("child_atrAdd_period");
  for (const auto& toggle : {unMarriedToggle, marriedToggle, singleToggle})
    toggle->onChanged.Add({this, &ChildMarriageUIForm::OnClickPage});
  for (const auto& toggle : {globalToggle, friendToggle})
    toggle->onChanged.Add({this, &ChildMarriageUIForm::OnClickOffers});
  whileAlive.Hear<Network::S2C_GET_MARRIAGE_LIST>({this, &ChildMarriageUIForm::OnMsgGetMarriageListRequest});
  whileAlive.Hear<Network::S2C_GET_MARRY>({this, &ChildMarriageUIForm::OnMsgMarryTargetRequest});
  whileAlive.Hear<Network::S2C_SET_GLOBAL_MARRY>({this, &ChildMarriageUIForm::OnMsgSetGlobalMarryRequest});
  whileAlive.Hear<Network::S2C_CANCEL_GLOBAL_MARRY>(
      {this, &ChildMarriageUIForm::OnMsgCancelGlobalMarryRequest});
  whileAlive.Hear<Network::S2C_GET_GLOBAL_MARRIAGE_LIST>(
      {this, &ChildMarriageUIForm::OnMsgGetGlobalMarriageListRequest});
}

void ChildMarriageUIForm::Shown() {
  HOTFIX(this);
  whileShown.Hear(SysDefine::MSG_UPDATE_TOTAL_SCORE, {this, &ChildMarriageUIForm::OnMsgUpdateTotalScore});
  // Somebody has just taken a child that is still listed here.
  whileShown.Hear(SysDefine::MSG_BE_MARRY, {this, &ChildMarriageUIForm::StartInit});
}

void ChildMarriageUIForm::Opened() {
  HOTFIX(this);
  appointPid = std::exchange(Global::BlackBoard::Instance().appointPid, 0);
  HideToMarryPanel();
  if (appointPid != 0) unMarriedToggle->SetOn(true);
  UpdateUI();
  StartInit();
}

void ChildMarriageUIForm::Hidden() {
  HOTFIX(this);
  requests.Forget();
}

void ChildMarriageUIForm::StartInit() {
  HOTFIX(this);
  isInit = true;
  SendGetMarriageListRequest();
}

void ChildMarriageUIForm::SendGetMarriageListRequest() {
  HOTFIX(this);
  Requests::Send(Network::C2S_GET_MARRIAGE_LIST{Player().Pid});
}

/// The hub and the hearth ask for the same lists. Only what this form waits for changes what it shows.
void ChildMarriageUIForm::OnMsgGetMarriageListRequest(const std::string& message) {
  HOTFIX(this, message);
  if (!std::exchange(isInit, false)) return;
  const auto reply = Network::ReadOrTip<Network::S2C_GET_MARRIAGE_LIST>(message);
  if (!reply) return;
  unMarriedList.clear();
  for (const auto& entry : reply->UnMarriedList) {
    const auto child = ChildOf(entry);
    if (!child) continue;
    const bool isOver = std::int64_t{entry.GlobalMarryTime} + childSaleTime < Player().Timestamp();
    child->globalMarrytime = isOver ? 0 : entry.GlobalMarryTime;
    child->appointPid = entry.appointPid;
    unMarriedList.push_back(child);
  }
  marriedList.clear();
  for (const auto& entry : reply->MarriedList) {
    if (!entry.Child || !entry.Partner) continue;
    const auto child = ChildOf(*entry.Child), partner = ChildOf(*entry.Partner);
    if (!child || !partner) continue;
    child->marriageDate = entry.MarriageDate;
    partner->userName = entry.PartnerUserName;
    child->partner = partner;
    marriedList.push_back(child);
  }
  singleList.clear();
  for (const auto& entry : reply->SingleList)
    if (const auto child = ChildOf(entry)) singleList.push_back(child);
  if (currentToMarryChild && !FindUnMarried(currentToMarryChild->cid)) HideToMarryPanel();
  UpdateUI();
}

std::shared_ptr<Model::ChildData> ChildMarriageUIForm::InitChildData(std::int32_t id, const std::string& name,
                                                                     std::int32_t raiseId,
                                                                     std::int32_t qualityId,
                                                                     std::int32_t adultResultId,
                                                                     std::int32_t progressValue) const {
  HOTFIX_RETURN(std::shared_ptr<ChildData>, this, id, name, raiseId, qualityId, adultResultId, progressValue);
  const auto kind = Row<Model::IChild>(id);
  if (!kind) return nullptr;
  auto child = std::make_shared<ChildData>(ChildData{.staticData = kind});
  child->state = Model::ChildState::Child;
  child->name = name;
  child->raise = Row<Model::IChildRaise>(raiseId);
  child->quality = Row<Model::IChildQuality>(qualityId);
  child->adultResult = Row<Model::IChildResult>(adultResultId);
  child->raiseProgressValue = progressValue;
  child->attribute = child->CalculateAttribute(raiseProgAddAttrSpace, childAtrAddPeriod);
  return child;
}

template <class Entry>
std::shared_ptr<Model::ChildData> ChildMarriageUIForm::ChildOf(const Entry& entry) const {
  HOTFIX_RETURN(std::shared_ptr<ChildData>, this, entry);
  auto child =
      InitChildData(entry.Id, entry.Name, entry.Raise, entry.Quality, entry.AdultResult, raiseProcLimit);
  if (child) child->cid = entry.Cid;
  return child;
}
// The page for choosing a partner reads these.
template std::shared_ptr<Model::ChildData> ChildMarriageUIForm::ChildOf(
    const Network::S2C_GET_GLOBAL_MARRIAGE_LIST_ChildData&) const;

// The pages.

void ChildMarriageUIForm::OnClickPage(bool isOn) {
  HOTFIX(this, isOn);
  if (isOn) UpdateUI();
}

void ChildMarriageUIForm::UpdateUI() {
  HOTFIX(this);
  UpdateUnMarriedUI(unMarriedToggle->IsOn());
  UpdateMarriedUI(marriedToggle->IsOn());
  UpdateSingleUI(singleToggle->IsOn());
}

void ChildMarriageUIForm::UpdateUnMarriedUI(bool isOn) {
  HOTFIX(this, isOn);
  unMarriedInfoList.Show(isOn ? unMarriedList.size() : 0, {this, &ChildMarriageUIForm::ShowUnMarried});
  unMarriedEmpty->SetActive(unMarriedList.empty() && !isInit);
  if (isOn) UpdateRedDot();
}

void ChildMarriageUIForm::UpdateMarriedUI(bool isOn) {
  HOTFIX(this, isOn);
  marriedInfoList.Show(isOn ? marriedList.size() : 0, {this, &ChildMarriageUIForm::ShowMarried});
  marriedEmpty->SetActive(marriedList.empty() && !isInit);
}

void ChildMarriageUIForm::UpdateSingleUI(bool isOn) {
  HOTFIX(this, isOn);
  singleInfoList.Show(isOn ? singleList.size() : 0, {this, &ChildMarriageUIForm::ShowSingle});
  singleEmpty->SetActive(singleList.empty() && !isInit);
}

void ChildMarriageUIForm::UpdateRedDot() {
  HOTFIX(this);
  unMarriedRedDot->SetActive(
      std::ranges::any_of(unMarriedList, [](const auto& child) { return child->globalMarrytime == 0; }));
}

void ChildMarriageUIForm::ShowUnMarried(InfoChild& row, std::size_t place) {
  HOTFIX(this, row, place);
  const auto child = unMarriedList.at(place);
  row.Load(child);
  row.clickMarryCallBack = [this, child] { OnClickMarry(child); };
  row.clickCancelMarryCallBack = [this, child] { SendCancelGlobalMarryRequest(child); };
}

void ChildMarriageUIForm::ShowMarried(InfoCouple& row, std::size_t place) {
  HOTFIX(this, row, place);
  row.Load(marriedList.at(place));
}

void ChildMarriageUIForm::ShowSingle(InfoChild& row, std::size_t place) {
  HOTFIX(this, row, place);
  row.Load(singleList.at(place));
}

std::shared_ptr<Model::ChildData> ChildMarriageUIForm::FindUnMarried(std::int32_t cid) const {
  HOTFIX_RETURN(std::shared_ptr<ChildData>, this, cid);
  const auto found = std::ranges::find(unMarriedList, cid, &ChildData::cid);
  return found == unMarriedList.end() ? nullptr : *found;
}

// Offering a child, and taking it back.

void ChildMarriageUIForm::OnClickMarry(const std::shared_ptr<ChildData>& child) {
  HOTFIX(this, child);
  if (requests.IsBusy()) return;
  currentToMarryChild = child;
  if (appointPid == 0)
    ShowToMarryPanel();
  else
    SendSetGlobalMarryRequest(appointPid);
}

void ChildMarriageUIForm::OnClickSetGlobal() {
  HOTFIX(this);
  if (!requests.IsBusy()) SendSetGlobalMarryRequest(0);
}

void ChildMarriageUIForm::SendSetGlobalMarryRequest(std::int32_t targetPid) {
  HOTFIX(this, targetPid);
  if (!currentToMarryChild) return;
  requests.Send(
      Network::C2S_SET_GLOBAL_MARRY{Player().Pid, currentToMarryChild->cid, targetPid, Player().PlayerName});
}

void ChildMarriageUIForm::OnMsgSetGlobalMarryRequest(const std::string& message) {
  HOTFIX(this, message);
  const auto reply = Network::ReadOrTip<Network::S2C_SET_GLOBAL_MARRY>(message);
  if (!reply) return;
  const auto request = Requests::Answered<Network::C2S_SET_GLOBAL_MARRY>();
  if (const auto child = request ? FindUnMarried(request->Cid) : nullptr) {
    child->globalMarrytime = reply->GlobalMarryTime;
    child->appointPid = request->appointPid;
    UpdateUI();
  }
  HideToMarryPanel();
  SendGetMarriageListRequest();  // for the hub and the hearth, whose dots count those without an offer
}

void ChildMarriageUIForm::SendCancelGlobalMarryRequest(const std::shared_ptr<ChildData>& child) {
  HOTFIX(this, child);
  if (!requests.IsBusy()) requests.Send(Network::C2S_CANCEL_GLOBAL_MARRY{Player().Pid, child->cid});
}

void ChildMarriageUIForm::OnMsgCancelGlobalMarryRequest(const std::string& message) {
  HOTFIX(this, message);
  const auto reply = Network::Read<Network::S2C_CANCEL_GLOBAL_MARRY>(message);
  if (!reply) return Network::TipFailure();
  const auto request = Requests::Answered<Network::C2S_CANCEL_GLOBAL_MARRY>();
  const auto child = request ? FindUnMarried(request->Cid) : nullptr;
  if (!Network::Succeeded(reply) || !child) return;
  constexpr std::int32_t withdrawn = -1;  // it doesn't ask for another offer at once
  child->globalMarrytime = withdrawn;
  UpdateUI();
}

}  // namespace View
