#include <utility>

#include "engine/reflect/Hotfix.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/Toggle.hpp"

#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/Player.hpp"
#include "game/model/rows/IChild.hpp"
#include "game/model/rows/IChildQuality.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/network/Net_Helps.hpp"
#include "game/network/Replies.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Family.hpp"
#include "game/social/family/ChildMarriageUIForm.hpp"

namespace View {

using Global::SysDefine;
using Model::Player;
using Network::Requests;

namespace {

std::int32_t QualityOf(const Model::ChildData& child) {
  return child.quality ? child.quality->child_quality : 0;
}

}  // namespace

void ChildMarriageUIForm::ShowToMarryPanel() {
  HOTFIX(this);
  toMarryPanel->SetActive(true);
  globalMarryList.clear();
  appointList.clear();
  SendGetGlobalMarriageListRequest();
  if (globalToggle->IsOn())
    UpdateToMarryPanel();
  else
    globalToggle->SetOn(true);
}

void ChildMarriageUIForm::HideToMarryPanel() {
  HOTFIX(this);
  toMarryPanel->SetActive(false);
  currentToMarryChild = nullptr;
}

void ChildMarriageUIForm::SendGetGlobalMarriageListRequest() {
  HOTFIX(this);
  const ChildData& child = *currentToMarryChild;
  Requests::Send(Network::C2S_GET_GLOBAL_MARRIAGE_LIST{Player().Pid, child.cid, child.staticData->child_id,
                                                       QualityOf(child)});
}

void ChildMarriageUIForm::OnMsgGetGlobalMarriageListRequest(const std::string& message) {
  HOTFIX(this, message);
  const auto reply = Network::ReadOrTip<Network::S2C_GET_GLOBAL_MARRIAGE_LIST>(message);
  const auto request = Requests::Answered<Network::C2S_GET_GLOBAL_MARRIAGE_LIST>();
  // Somebody else may look for a partner by now.
  if (!reply || !currentToMarryChild || !request || request->Cid != currentToMarryChild->cid) return;
  const auto take = [this](const auto& entries, Children& offers) {
    offers.clear();
    for (const auto& entry : entries) {
      const auto child = ChildOf(entry);
      if (!child) continue;
      child->userName = entry.UserName;
      child->userPid = entry.UserPid;
      offers.push_back(child);
    }
  };
  take(reply->MarriageList, globalMarryList);
  take(reply->appointList, appointList);
  UpdateToMarryPanel();
}

void ChildMarriageUIForm::OnClickOffers(bool isOn) {
  HOTFIX(this, isOn);
  if (isOn) UpdateToMarryPanel();
}

const ChildMarriageUIForm::Children& ChildMarriageUIForm::ShownOffers() const {
  HOTFIX_RETURN(const Children&, this);
  return globalToggle->IsOn() ? globalMarryList : appointList;
}

void ChildMarriageUIForm::UpdateToMarryPanel() {
  HOTFIX(this);
  toMarryInfoList.Show(ShownOffers().size(), {this, &ChildMarriageUIForm::ShowToMarry});
  const bool isAsking = Requests::IsUnderWay<Network::C2S_GET_GLOBAL_MARRIAGE_LIST>();
  toMarryEmpty->SetActive(ShownOffers().empty() && !isAsking);
}

void ChildMarriageUIForm::ShowToMarry(InfoChild& row, std::size_t place) {
  HOTFIX(this, row, place);
  const auto target = ShownOffers().at(place);
  row.Load(target);
  row.clickMarryCallBack = [this, target] { OnClickMarryTarget(target); };
}

void ChildMarriageUIForm::OnClickMarryTarget(const std::shared_ptr<ChildData>& target) {
  HOTFIX(this, target);
  if (!currentToMarryChild || requests.IsBusy()) return;
  if (QualityOf(*currentToMarryChild) != QualityOf(*target))
    return Global::SysHelper::Tips(Global::SysHelper::GetLanguage()->language1837);
  SendMarryTargetRequest(target);
}

void ChildMarriageUIForm::SendMarryTargetRequest(const std::shared_ptr<ChildData>& target) {
  HOTFIX(this, target);
  lastTotalScore = Player().TotalScore;
  currentTarget = target;
  requests.Send(Network::C2S_GET_MARRY{Player().Pid, currentToMarryChild->cid,
                                       QualityOf(*currentToMarryChild), Player().PlayerName, target->userPid,
                                       target->cid, QualityOf(*target), target->userName});
}

void ChildMarriageUIForm::OnMsgMarryTargetRequest(const std::string& message) {
  HOTFIX(this, message);
  const auto reply = Network::Read<Network::S2C_GET_MARRY>(message);
  if (!reply) return Network::TipFailure();
  if (!Network::Succeeded(reply)) {  // somebody was quicker: the offers are others by now
    if (currentToMarryChild) SendGetGlobalMarriageListRequest();
    return;
  }
  const auto request = Requests::Answered<Network::C2S_GET_MARRY>();
  const auto partner = std::exchange(currentTarget, nullptr);
  // Whoever has opened the form anew finds the couple in the new lists.
  if (const auto child = request && partner ? FindUnMarried(request->Cid) : nullptr) {
    child->marriageDate = reply->MarriageDate;
    child->partner = partner;
    std::erase(unMarriedList, child);
    marriedList.push_back(child);
    UpdateUI();
  }
  HideToMarryPanel();
  SendMessage(SysDefine::MSG_MARRY_CHILD);
  SendMessage(SysDefine::MSG_MARRY_OR_BE_MARRY);
  SendGetMarriageListRequest();  // for the hub and the hearth
  Network::Net_Helps::SendGetTotalScore();
}

void ChildMarriageUIForm::OnMsgUpdateTotalScore() {
  HOTFIX(this);
  if (lastTotalScore == 0) return;  // nobody has married yet
  const auto before = std::exchange(lastTotalScore, Player().TotalScore);
  UIFW::UIHelps::ShowScoreChange(this, before, Player().TotalScore - before);
}

}  // namespace View
