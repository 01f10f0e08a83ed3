/*
 * Declares the form that plays a story as parts, each with lines of dialogue, where `step` holds
 * the phase the form is in. Effects on parts, lines and roles take a callback, so whatever follows
 * an effect can hang on its end. The indices and the three story pointers hold the place in the
 * story, and taps on the buttons enter through the `OnClick` handlers.
 */
#pragma once
#include <cstdint>
#include <functional>
#include <memory>
#include <string>
#include <unordered_map>

#include "engine/animation/Tween.hpp"
#include "engine/reflect/OrNone.hpp"

#include "game/ui/BaseUIForm.hpp"
#include "game/ui/RowList.hpp"

namespace Engine {
class Button;
class Image;
class Label;
}  // namespace Engine
namespace Model {
struct IStory;
struct IStoryDialogue;
struct IStoryPart;
}  // namespace Model

namespace View {

class InfoStoryRole;

enum class StoryStep {
  None,
  Start,
  EnterEffect,
  Dialogue,
  DialogueFinish,
  ExitEffect,
  Next,
  NextDialogue,
  NextPart,
  EnterPartEffect,
  ExitPartEffect,
  AllCompleted,
};
enum class StoryDialogueEffect {
  None,
  Hide,
  Display,
  Shadow,
  FadeIn,
  FadeOut,
  MoveLeft,
  MoveRight,
  MoveMid,
  Nod,
  Shack,
  ShowBlackBoard,
  HideBlackBoard,
  ClearAside,
};
enum class StoryPartEffect { None, FadeIn, FadeOut };
enum class StoryPosition { None, BottomLeft, BottomMid, BottomRight, Mid };
enum class ContentPosition { None, Top, Mid, Bottom };

/// Tells a story, the board's `storyData`, line by line. "StoryCompleted" says when it is over.
class StoryUIForm : public UIFW::BaseUIForm {
 protected:
  void Wake() override;
  void Opened() override;
  void Hidden() override;

 private:
  // From step to step.
  void SetNextStep(StoryStep next);
  void UpdateStep();
  void RestStory();
  void NextStory();

  void NextPart();
  void EnterPartEffect();
  void ExitPartEffect();
  // The callback is taken by value, so an effect that lasts longer than the call can keep its own
  // copy.
  void StartPartEffect(StoryPartEffect effect, std::function<void()> callback);

  void NextDialogue();
  void EnterEffect();
  void ExitEffect();
  void StartEffect(StoryDialogueEffect effect, std::function<void()> callback);
  void StartRoleEffect(StoryDialogueEffect effect, InfoStoryRole& role, std::function<void()> callback);
  void ShowDialogue();
  void ShowDialogueCompleted();
  // The result may hold no role, so a caller has to check it before using the pointer.
  Engine::OrNone<InfoStoryRole*> CurrentRole() const;
  void Stop();

  // What the player taps.
  void StartAutoNext();
  void StopAutoNext();
  void OnClickAuto();
  void OnClickNext();
  void OnClickSkip();
  void OnClickSkipConfirm();
  void OnClickSkipCancel();

  void SendCompleteStoryRequest();
  void OnMsgConnectSucc(const std::string& message);
  void OnMsgCompleteStoryRequest(const std::string& message);
  void StoryCompleted();

  static constexpr std::int32_t AUTO_INTERVAL = 1;  // seconds
  std::shared_ptr<Model::IStory> storyData;
  std::shared_ptr<Model::IStoryPart> storyPart;
  std::shared_ptr<Model::IStoryDialogue> storyDialogue;
  // -1 lies just before the first entry: one increment gives index 0.
  std::int32_t partIndex = -1, dialogueIndex = -1;
  StoryStep step = StoryStep::None;
  bool isAuto = false;
  // One entry for each name, so two roles of the same name can't both be held here.
  std::unordered_map<std::string, Engine::Ref<InfoStoryRole>> dicInfo;  // by name
  Engine::Tween textTween, backgroundTween, shake;
  Engine::Tween autoSequence;  // the pending step of auto mode

  Bound<Engine::Image> baseBG, background;
  Bound<Engine::Label> content, roleNameLeft, roleNameRight, contentTop, contentMid, contentBottom;
  Bound<> contentFrame, posLeft, posMid, posRight, posMidMid, nextStepTip, autoText, skipConfirmPanel,
      storyRoleRoot, storyRoleInfoModule, blackBoard;
  // Has to stay below `storyRoleInfoModule` and `storyRoleRoot`: members are initialised in the
  // order of their declaration, and this one takes both.
  UIFW::RowList<InfoStoryRole> roles{storyRoleInfoModule, storyRoleRoot};
  // Each button gets its handler here, with its declaration, so a renamed or removed handler must
  // be changed in this block too.
  Bound<Engine::Button> autoBtn{this, &StoryUIForm::OnClickAuto};
  Bound<Engine::Button> skipBtn{this, &StoryUIForm::OnClickSkip};
  Bound<Engine::Button> nextBtn{this, &StoryUIForm::OnClickNext};
  Bound<Engine::Button> skipCancelBtn{this, &StoryUIForm::OnClickSkipCancel};
  Bound<Engine::Button> skipConfirmBtn{this, &StoryUIForm::OnClickSkipConfirm};
};

}  // namespace View
