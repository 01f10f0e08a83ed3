#include "game/kitchen/fair/PopCutSceneAniUIForm.hpp"

#include <algorithm>

#include "engine/animation/Tween.hpp"
#include "engine/core/Clock.hpp"
#include "engine/graphics/Image.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Rect.hpp"
#include "engine/ui/Button.hpp"

#include "game/foundation/AB_Define.hpp"
#include "game/foundation/AssetBundleMgr.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/ui/UIHelps.hpp"

namespace View {

using Global::SysDefine;

namespace {

constexpr float length = 4;  // seconds

/// How far something has come that begins at a moment and takes so long.
float Part(float moment, float begin, float seconds, Engine::Ease curve) {
  return static_cast<float>(Engine::Eased(curve, std::clamp((moment - begin) / seconds, 0.0f, 1.0f)));
}

void SetY(Engine::Node& node, float y) {
  auto& rect = *node.GetRect();
  rect.SetAnchoredPosition({rect.AnchoredPosition().x, y});
}

}  // namespace

void PopCutSceneAniUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp, Mask::Translucence, Mode::ReverseChange);
  for (const char* name : {"Img_font", "Img_font (1)", "Img_font (2)", "Img_font (3)", "Img_font (4)"})
    words.push_back(Find<Engine::Image>(name));
}

void PopCutSceneAniUIForm::Opened() {
  HOTFIX(this);
  speed = 1;
  IniCutAniPanel();
  StartRoutine(Play());
}

void PopCutSceneAniUIForm::IniCutAniPanel() {
  HOTFIX(this);
  music.Play(SysDefine::MUSIC_BG_EXHIBITION);
  for (std::size_t i = 0; i < words.size(); ++i)
    words[i]->picture = AssetBundleFW::AssetBundleMgr::GetInstance().LoadAssetSprite(
        AssetBundleFW::AB_Define::AB_TEXTURES_ART_WORD, "zxh_kswz" + std::to_string(i + 1), false, nullptr);
}

void PopCutSceneAniUIForm::ClickPage() {
  HOTFIX(this);
  speed = 10;
}

Engine::Routine PopCutSceneAniUIForm::Play() {
  HOTFIX_TASK(this);
  for (float moment = 0; moment < length; moment += speed * Engine::Clock::Shared().RealStep()) {
    Pose(moment);
    co_await Engine::NextFrame();
  }
  Pose(length);
  co_await Engine::RealSeconds(1);
  EnterExhibition();
}

void PopCutSceneAniUIForm::Pose(float moment) {
  HOTFIX(this, moment);
  using Engine::Ease;
  SetY(*lanterns, 700 - 700 * Part(moment, 0, 0.7f, Ease::OutBack));
  SetY(*stalls, -1100 + 1100 * Part(moment, 0.3f, 0.8f, Ease::OutBack));
  SetY(*front, -1300 + 1300 * Part(moment, 0.7f, 0.8f, Ease::OutBack));
  const float glow = Part(moment, 1.2f, 0.6f, Ease::OutQuad);
  rays->SetLocalScale({glow, glow, 1});
  rays->SetLocalRotation({0, 0, 12 * moment});
  for (std::size_t i = 0; i < words.size(); ++i) {
    const float begin = 1.5f + 0.28f * static_cast<float>(i);
    SetY(words[i]->GetNode(), 1240 - 1240 * Part(moment, begin, 0.55f, Ease::OutBack));
  }
}

void PopCutSceneAniUIForm::EnterExhibition() {
  HOTFIX(this);
  CloseUIForm();
  if (UIFW::UIHelps::CheckOpenUIForm(SysDefine::UI_PRE_POP_EXHIBITION_UIFORM))
    CloseUIForm(SysDefine::UI_PRE_POP_EXHIBITION_UIFORM);
  OpenUIForm(SysDefine::UI_PRE_POP_ENTER_EXHIBITION_UIFORM);
}

}  // namespace View
