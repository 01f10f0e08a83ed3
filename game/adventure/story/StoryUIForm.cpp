#include "game/adventure/story/StoryUIForm.hpp"

#include <array>
#include <utility>

#include "engine/graphics/Camera.hpp"
#include "engine/graphics/Image.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/adventure/story/InfoStoryRole.hpp"
#include "game/foundation/AB_Define.hpp"
#include "game/foundation/AssetBundleMgr.hpp"
#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/model/Player.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IStory.hpp"
#include "game/model/rows/IStoryDialogue.hpp"
#include "game/model/rows/IStoryPart.hpp"
#include "game/network/Net_Define.hpp"
#include "game/network/Net_Helps.hpp"
#include "game/network/Replies.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Adventure.hpp"
#include "game/ui/UIHelps.hpp"
#include "game/ui/UI_Define.hpp"

namespace View {

using AssetBundleFW::AB_Define;
using AssetBundleFW::AssetBundleMgr;
using Engine::Tween;
using Global::SysDefine;
using Model::Player;

void StoryUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp, Mask::Translucence);
  for (const auto& button : {autoBtn, skipBtn}) UIFW::UIHelps::MoveByNotch(button->GetNode());
  whileAlive.Hear<Network::S2C_COMPLETE_STORY>({this, &StoryUIForm::OnMsgCompleteStoryRequest});
}

void StoryUIForm::Opened() {
  HOTFIX(this);
  whileShown.Hear(Network::Net_Define::ID_S2C_CONNECT_SUCC, {this, &StoryUIForm::OnMsgConnectSucc});
  SetNextStep(StoryStep::Start);
}

void StoryUIForm::Hidden() {
  HOTFIX(this);
  Stop();
  step = StoryStep::None;
}

/// Nothing moves on by itself any more.
void StoryUIForm::Stop() {
  HOTFIX(this);
  StopAutoNext();
  for (auto* tween : {&textTween, &backgroundTween, &shake}) tween->Kill();
  for (const auto& role : roles.rows)
    if (role) role->Stop();
}

// From step to step.

void StoryUIForm::SetNextStep(StoryStep next) {
  HOTFIX(this, next);
  step = next;
  UpdateStep();
}

void StoryUIForm::UpdateStep() {
  HOTFIX(this);
  switch (step) {
    case StoryStep::None:
    case StoryStep::DialogueFinish:
      return;
    case StoryStep::Start:
      return RestStory();
    case StoryStep::EnterEffect:
      return EnterEffect();
    case StoryStep::Dialogue:
      return ShowDialogue();
    case StoryStep::ExitEffect:
      return ExitEffect();
    case StoryStep::Next:
      return NextStory();
    case StoryStep::NextDialogue:
      return NextDialogue();
    case StoryStep::NextPart:
      return NextPart();
    case StoryStep::EnterPartEffect:
      return EnterPartEffect();
    case StoryStep::ExitPartEffect:
      return ExitPartEffect();
    case StoryStep::AllCompleted:
      step = StoryStep::None;
      return SendCompleteStoryRequest();
  }
}

void StoryUIForm::RestStory() {
  HOTFIX(this);
  Stop();
  storyData = std::exchange(Global::BlackBoard::Instance().storyData, nullptr);
  isAuto = false;
  storyPart = nullptr;
  storyDialogue = nullptr;
  partIndex = dialogueIndex = -1;
  for (const auto& text : {content, roleNameLeft, roleNameRight, contentTop, contentMid, contentBottom})
    text->text = "";
  for (const auto& node :
       {roleNameLeft->GetNode().Parent(), roleNameRight->GetNode().Parent(), contentFrame.Get(),
        autoText.Get(), nextStepTip.Get(), blackBoard.Get(), skipConfirmPanel.Get()})
    node->SetActive(false);
  roles.Clear();
  dicInfo.clear();
  if (!storyData) return CloseUIForm();
  SetNextStep(StoryStep::Next);
}

void StoryUIForm::NextStory() {
  HOTFIX(this);
  const auto count = [](const auto& list) { return static_cast<std::int32_t>(list.size()); };
  if (storyPart && dialogueIndex + 1 < count(storyPart->dialogues))
    return SetNextStep(StoryStep::NextDialogue);
  if (partIndex + 1 < count(storyData->parts))
    return SetNextStep(storyPart ? StoryStep::ExitPartEffect : StoryStep::NextPart);
  SetNextStep(StoryStep::AllCompleted);
}

// Its parts, each before a picture.

void StoryUIForm::NextPart() {
  HOTFIX(this);
  ++partIndex;
  dialogueIndex = -1;
  const auto id = storyData->parts[static_cast<std::size_t>(partIndex)];
  storyPart = Model::Row<Model::IStoryPart>(id);
  if (!storyPart) return SetNextStep(StoryStep::Next);
  const auto& name = storyPart->background;  // bundle|picture
  const auto bar = name.find('|');
  background->GetNode().SetActive(!name.empty());
  baseBG->color = {0, 0, 0, storyPart->bg_alpha};
  if (bar != std::string::npos)
    background->picture = AssetBundleMgr::GetInstance().LoadAssetSprite(
        name.substr(0, bar), name.substr(bar + 1), false, &LoadAssetReportErrors);
  SetNextStep(StoryStep::EnterPartEffect);
}

void StoryUIForm::EnterPartEffect() {
  HOTFIX(this);
  StartPartEffect(static_cast<StoryPartEffect>(storyPart->enter_effect),
                  [this] { SetNextStep(StoryStep::Next); });
}

void StoryUIForm::ExitPartEffect() {
  HOTFIX(this);
  StartPartEffect(static_cast<StoryPartEffect>(storyPart->exit_effect),
                  [this] { SetNextStep(StoryStep::NextPart); });
}

void StoryUIForm::StartPartEffect(StoryPartEffect effect, std::function<void()> callback) {
  HOTFIX(this, effect, callback);
  const bool fadesIn = effect == StoryPartEffect::FadeIn;
  if (!fadesIn && effect != StoryPartEffect::FadeOut) {
    background->color.a = 1;
    return callback();
  }
  background->color.a = fadesIn ? 0.0f : 1.0f;
  backgroundTween = Tween(*background).Fade(fadesIn ? 1.0f : 0.0f, 1).OnDone(std::move(callback));
}

// Its lines.

void StoryUIForm::NextDialogue() {
  HOTFIX(this);
  ++dialogueIndex;
  const auto id = storyPart->dialogues[static_cast<std::size_t>(dialogueIndex)];
  storyDialogue = Model::Row<Model::IStoryDialogue>(id);
  if (!storyDialogue) return SetNextStep(StoryStep::Next);
  const auto& line = *storyDialogue;
  contentFrame->SetActive(line.isAside < 1);
  if (!line.name.empty()) {
    auto& role = dicInfo[line.name];
    if (!role) {
      role = roles.Add();
      role->Load(line.picture);
    }
    const float side = line.size * static_cast<float>(line.flip) < 0 ? -1.0f : 1.0f;
    role->GetNode().SetLocalScale({line.size * side, line.size, line.size});
  }
  for (const auto& name : {roleNameLeft, roleNameRight}) name->GetNode().Parent()->SetActive(false);
  content->text = "";
  SetNextStep(StoryStep::EnterEffect);
}

void StoryUIForm::EnterEffect() {
  HOTFIX(this);
  StartEffect(static_cast<StoryDialogueEffect>(storyDialogue->enter_effect),
              [this] { SetNextStep(StoryStep::Dialogue); });
}

void StoryUIForm::ExitEffect() {
  HOTFIX(this);
  StartEffect(static_cast<StoryDialogueEffect>(storyDialogue->exit_effect),
              [this] { SetNextStep(StoryStep::Next); });
}

InfoStoryRole* StoryUIForm::CurrentRole() const {
  HOTFIX_RETURN(InfoStoryRole*, this);
  const auto role = dicInfo.find(storyDialogue->name);
  return role == dicInfo.end() ? nullptr : role->second.Get();
}

void StoryUIForm::StartEffect(StoryDialogueEffect effect, std::function<void()> callback) {
  HOTFIX(this, effect, callback);
  switch (effect) {
    case StoryDialogueEffect::Shack:
      if (!UIFW::UI_Define::UICamera) return callback();
      shake = Tween(*UIFW::UI_Define::UICamera).Shake(0.2f, 0.5f, 40, 180).OnDone(std::move(callback));
      return;
    case StoryDialogueEffect::ShowBlackBoard:
      blackBoard->SetActive(true);
      return callback();
    case StoryDialogueEffect::HideBlackBoard:
      blackBoard->SetActive(false);
      return callback();
    case StoryDialogueEffect::ClearAside:
      for (const auto& text : {contentTop, contentMid, contentBottom}) text->text = "";
      return callback();
    default:
      break;
  }
  if (auto* role = CurrentRole()) return StartRoleEffect(effect, *role, std::move(callback));
  callback();
}

void StoryUIForm::StartRoleEffect(StoryDialogueEffect effect, InfoStoryRole& role,
                                  std::function<void()> callback) {
  HOTFIX(this, effect, role, callback);
  const auto moveTo = [&](const Engine::Node& place) {
    role.tween = Tween(role).MoveLocalX(place.LocalPosition().x, 1).OnDone(std::move(callback));
  };
  switch (effect) {
    case StoryDialogueEffect::FadeIn:
      return role.FadeIn(1, std::move(callback));
    case StoryDialogueEffect::FadeOut:
      return role.FadeOut(1, std::move(callback));
    case StoryDialogueEffect::MoveLeft:
      return moveTo(*posLeft);
    case StoryDialogueEffect::MoveRight:
      return moveTo(*posRight);
    case StoryDialogueEffect::MoveMid:
      return moveTo(*posMid);
    case StoryDialogueEffect::Nod:
      role.tween = Tween(role)
                       .MoveLocalY(40, 0.15f)
                       .Relative()
                       .Ease(Engine::Ease::Linear)
                       .BackAndForth(5)
                       .OnDone(std::move(callback));
      return;
    case StoryDialogueEffect::Hide:
      role.GetNode().SetActive(false);
      break;
    case StoryDialogueEffect::Display:
      role.GetNode().SetActive(true);
      role.Shadow(false);
      break;
    case StoryDialogueEffect::Shadow:
      role.Shadow(true);
      break;
    default:
      break;
  }
  callback();
}

void StoryUIForm::ShowDialogue() {
  HOTFIX(this);
  const auto& line = *storyDialogue;
  if (line.isAside < 1) {
    const bool isRight = line.position == static_cast<std::int32_t>(StoryPosition::BottomRight);
    const auto& plate = isRight ? roleNameRight : roleNameLeft;
    plate->text = line.name == "user" ? Player().PlayerName : line.name;
    plate->GetNode().Parent()->SetActive(!line.name.empty());
  }
  const std::array places{posLeft, posMid, posRight, posMidMid};
  const auto place = static_cast<std::size_t>(line.position - 1);
  if (const auto* role = CurrentRole(); role && place < places.size())
    role->GetNode().SetLocalPosition(places[place]->LocalPosition());
  if (line.content.empty()) return SetNextStep(StoryStep::ExitEffect);

  const std::array targets{content, contentTop, contentMid, contentBottom};
  const auto target = static_cast<std::size_t>(line.content_position);
  textTween = Tween(*targets[target < targets.size() ? target : 0]).Write(line.content, 0.3f).OnDone([this] {
    ShowDialogueCompleted();
  });
}

void StoryUIForm::ShowDialogueCompleted() {
  HOTFIX(this);
  SetNextStep(StoryStep::DialogueFinish);
  nextStepTip->SetActive(!isAuto);
  StartAutoNext();
}

// What the player taps.

void StoryUIForm::StartAutoNext() {
  HOTFIX(this);
  if (!isAuto || autoSequence) return;
  autoSequence = Tween(*this).Wait(AUTO_INTERVAL).Then([this] {
    autoSequence = {};
    SetNextStep(StoryStep::ExitEffect);
  });
}

void StoryUIForm::StopAutoNext() {
  HOTFIX(this);
  autoSequence.Kill();
  autoSequence = {};
}

void StoryUIForm::OnClickAuto() {
  HOTFIX(this);
  isAuto = !isAuto;
  autoText->SetActive(isAuto);
  if (isAuto) nextStepTip->SetActive(false);
  if (!isAuto) return StopAutoNext();
  if (step == StoryStep::DialogueFinish) StartAutoNext();
}

void StoryUIForm::OnClickNext() {
  HOTFIX(this);
  if (isAuto) OnClickAuto();
  if (step == StoryStep::None) return SendCompleteStoryRequest();  // the server has refused it
  if (step == StoryStep::Dialogue) return textTween.Complete();
  if (step != StoryStep::DialogueFinish) return;
  nextStepTip->SetActive(false);
  SetNextStep(StoryStep::ExitEffect);
}

void StoryUIForm::OnClickSkip() {
  HOTFIX(this);
  skipConfirmPanel->SetActive(true);
}

void StoryUIForm::OnClickSkipCancel() {
  HOTFIX(this);
  skipConfirmPanel->SetActive(false);
}

void StoryUIForm::OnClickSkipConfirm() {
  HOTFIX(this);
  SendCompleteStoryRequest();
}

// Its end.

void StoryUIForm::SendCompleteStoryRequest() {
  HOTFIX(this);
  if (!storyData) return;
  if (storyData->isRepeat > 0) return StoryCompleted();
  Network::Requests::SendOnce(Network::C2S_COMPLETE_STORY{Player().Pid, storyData->id}, this);
}

/// The end that was told on a lost link is told again.
void StoryUIForm::OnMsgConnectSucc(const std::string& message) {
  HOTFIX(this, message);
  if (step == StoryStep::None) SendCompleteStoryRequest();
}

/// A story ends once, though its last line and a skip may both report it.
void StoryUIForm::OnMsgCompleteStoryRequest(const std::string& message) {
  HOTFIX(this, message);
  if (!Network::ReadOrTip<Network::S2C_COMPLETE_STORY>(message)) return;
  const auto asked = Network::Requests::Answered<Network::C2S_COMPLETE_STORY>();
  const std::int32_t seen = asked ? asked->StoryId : storyData ? storyData->id : 0;
  if (seen != 0) Player().StoryMap[seen] = true;
  Network::Net_Helps::SendGetStoriesCompletedRequest();
  if (storyData && storyData->id == seen && IsShown()) StoryCompleted();
}

void StoryUIForm::StoryCompleted() {
  HOTFIX(this);
  const auto told = std::exchange(storyData, nullptr);
  CloseUIForm();
  SendMessage(SysDefine::MSG_STORY_COMPLETED, SysDefine::MSG_STORY_COMPLETED, Engine::Any(told));
}

}  // namespace View
