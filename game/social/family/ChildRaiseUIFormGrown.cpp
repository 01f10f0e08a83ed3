#include <algorithm>
#include <utility>

#include "engine/reflect/Hotfix.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/commerce/items/InfoItem.hpp"
#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/model/Player.hpp"
#include "game/network/Replies.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Family.hpp"
#include "game/social/family/ChildRaiseUIForm.hpp"

namespace View {

using Global::SysDefine;
using Model::Player;

void ChildRaiseUIForm::GrowUp(const std::shared_ptr<ChildData>& child) {
  HOTFIX(this, child);
  if (GetActiveSelf()) CreateChildAdultEffect(*childInfos.rows[child->adoptIndex - 1], child);
  Global::BlackBoard::Instance().adultChild = child;
  childDataMap.erase(child->adoptIndex);
  if (currentChildData == child) currentChildData = nullptr;
  UpdateUI();
  OpenUIForm(SysDefine::UI_PREFABS_CHILD_ADULT_UIFORM);
  SendMessage(SysDefine::MSG_ADULT_CHILD);
  SendGetMarriageListRequest();
}

/// A copy waits over the empty place until the player has read what became of the child.
void ChildRaiseUIForm::CreateChildAdultEffect(InfoChild& origin, const std::shared_ptr<ChildData>& child) {
  HOTFIX(this, origin, child);
  const auto copy = UIFW::ObjectPool(childModule).GetObject();
  copy->SetParent(&GetNode());
  copy->SetAsLastSibling();
  copy->SetActive(true);
  copy->SetWorldPosition(origin.GetNode().WorldPosition());
  copy->Get<InfoChild>()->Load(child);
  const auto goal = marryButton->GetNode().WorldPosition();
  auto flight = Engine::Tween(*copy).MoveWorld(goal.XY(), 1).OnDone([copy] { copy->Destroy(); });
  childAdultEffectQueue.push_back(flight.Pause());
}

/// The window tells of whoever grew up last; all who wait by then go.
void ChildRaiseUIForm::StartChildAdultEffect() {
  HOTFIX(this);
  for (auto& flight : std::exchange(childAdultEffectQueue, {})) flight.Play();
}

void ChildRaiseUIForm::OnMsgGoMarry() {
  HOTFIX(this);
  OnClickMarry();
  for (auto& flight : std::exchange(childAdultEffectQueue, {})) flight.Complete();
}

void ChildRaiseUIForm::OnClickMarry() {
  HOTFIX(this);
  OpenUIForm(SysDefine::UI_PREFABS_CHILD_MARRIAGE_UIFORM);
}

void ChildRaiseUIForm::OnClickHandBook() {
  HOTFIX(this);
  OpenUIForm(SysDefine::UI_PREFABS_CHILD_HANDBOOK_UIFORM);
}

void ChildRaiseUIForm::SendGetMarriageListRequest() {
  HOTFIX(this);
  Network::Requests::Send(Network::C2S_GET_MARRIAGE_LIST{Player().Pid});
}

void ChildRaiseUIForm::OnMsgGetMarriageListRequest(const std::string& message) {
  HOTFIX(this, message);
  const auto reply = Network::ReadOrTip<Network::S2C_GET_MARRIAGE_LIST>(message);
  if (!reply) return;
  marryRedDot->SetActive(std::ranges::any_of(reply->UnMarriedList,
                                             [](const auto& child) { return child.GlobalMarryTime == 0; }));
}

void ChildRaiseUIForm::StartRaiseRewardEffect() {
  HOTFIX(this);
  const auto effect = raiseRewardEffectPool.GetObject();
  effect->SetParent(&GetNode());
  effect->SetAsLastSibling();
  effect->SetActive(true);
  effect->SetWorldPosition(raiseButton->WorldPosition());
  if (!effect->Get<InfoItem>())
    effect->Add<InfoItem>().Load(std::make_shared<Model::ItemData>(Model::ItemData{cardExpItem}));
  const auto counter = topCardExpText->GetNode().WorldPosition();
  Engine::Tween(*effect).MoveWorld(counter.XY(), 1).Then([this, effect] {
    effect->SetActive(false);
    raiseRewardEffectPool.RecycleObject(effect);
  });
}

void ChildRaiseUIForm::OnMsgUpdateTotalScore() {
  HOTFIX(this);
  if (UIFW::UIHelps::CheckOpenUIForm(SysDefine::UI_PREFABS_CHILD_MARRIAGE_UIFORM)) return;
  if (lastTotalScore == 0) return;  // nobody was fed yet
  const auto before = std::exchange(lastTotalScore, Player().TotalScore);
  UIFW::UIHelps::ShowScoreChange(this, before, Player().TotalScore - before);
}

}  // namespace View
