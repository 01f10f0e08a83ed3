#include "game/city/tutorial/InfoGuide.hpp"

#include <utility>

#include "game/city/tutorial/GuideEventTrigger.hpp"
#include "game/city/tutorial/GuideHelper.hpp"
#include "game/foundation/AssetBundleMgr.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/ui/ClickEffect.hpp"

namespace View {

using Control::GuideHelper;

Engine::Ref<InfoGuide> InfoGuide::Create(Engine::Node& target,
                                         const std::shared_ptr<Model::GuideData>& guide) {
  HOTFIX_RETURN(Engine::Ref<InfoGuide>, target, guide);
  const auto copy = AssetBundleFW::AssetBundleMgr::GetInstance().LoadAssetObjAndInstance(
      "prefabs/guide.ab", "GuideModule", true, {});
  if (!copy) return nullptr;
  copy->SetParent(&target);
  const auto hint = copy->Get<InfoGuide>();
  hint->Load(guide);
  return hint;
}

void InfoGuide::Wake() {
  HOTFIX(this);
  clickEffect = UIFW::ClickEffect(*clickEffectObj);
  whileAlive.Hear(Global::SysDefine::MSG_GUIDE_REMOVE_ALL, {this, &InfoGuide::OnMsgRemoveAllGuide});
}

void InfoGuide::Shown() {
  HOTFIX(this);
  if (trigger) clickEffect.Restart();
}

void InfoGuide::Hidden() {
  HOTFIX(this);
  clickEffect.Pause();
}

void InfoGuide::SetGuideTarget(const Engine::Ref<Engine::Node>& target,
                               const Engine::Delegate<void()>& finishCallback, bool showEffect) {
  HOTFIX(this, target, finishCallback, showEffect);
  root->SetActive(showEffect);
  trigger = target->GetOrAdd<Control::GuideEventTrigger>();
  GuideHelper::AddGuideClickCallback(*trigger, {this, &InfoGuide::OnClickTrigger});
  if (finishCallback) callback = finishCallback;
  clickEffect.Restart();
}

/// Whatever follows may already hang on the same target.
void InfoGuide::OnClickTrigger() {
  HOTFIX(this);
  const auto tell = callback;
  FinishGuide();
  tell();
}

void InfoGuide::OnMsgRemoveAllGuide() {
  HOTFIX(this);
  FinishGuide();
}

void InfoGuide::FinishGuide() {
  HOTFIX(this);
  if (trigger) GuideHelper::RemoveGuideClickCallback(*trigger, {this, &InfoGuide::OnClickTrigger});
  trigger = nullptr;
  callback = nullptr;
  clickEffect.Kill();
  GetNode().Destroy();
}

}  // namespace View
