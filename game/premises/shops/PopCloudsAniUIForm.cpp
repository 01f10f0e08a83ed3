#include "game/premises/shops/PopCloudsAniUIForm.hpp"

#include "engine/graphics/Image.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Rect.hpp"

#include "game/foundation/SysDefine.hpp"

namespace View {

using Global::SysDefine;

void PopCloudsAniUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp, Mask::Translucence, Mode::ReverseChange);
  clouds = {cloud_1, cloud_2, cloud_3, cloud_4, cloud_5, cloud_6};
  for (std::size_t i = 0; i < clouds.size(); ++i)
    dicCloudOriVec[i] = clouds[i]->GetRect()->AnchoredPosition();
}

void PopCloudsAniUIForm::Opened() {
  HOTFIX(this);
  SysDefine::playingOtherUIform = true;
  moves[6] = Engine::Tween(*rainbow).Fade(1, 0.5f);
  for (std::size_t i = 0; i < clouds.size(); ++i) moves[i] = Engine::Tween(*clouds[i]).Move({0, 0}, 2);
  moves[5].OnDone([this] { OnCovered(); });
}

void PopCloudsAniUIForm::OnCovered() {
  HOTFIX(this);
  CloseUIForm();
  OpenUIForm(SysDefine::UI_PRE_POP_SHOP_EXPEND_SUCC_UIFORM);
}

void PopCloudsAniUIForm::Hidden() {
  HOTFIX(this);
  for (auto& move : moves) move.Kill();
  rainbow->Get<Engine::Image>()->color = {1, 1, 1, 0};
  for (std::size_t i = 0; i < clouds.size(); ++i)
    clouds[i]->GetRect()->SetAnchoredPosition(dicCloudOriVec[i]);
}

}  // namespace View
