/*
 * Plays the clouds that cover the street and then opens the success form. Wake stores where the
 * clouds start, Opened moves them to the middle, and Hidden puts them back for the next time. If
 * the form ends before the clouds have met, FinishUp reveals the rebuilt shop itself.
 */
#include "game/premises/shops/PopCloudsAniUIForm.hpp"

#include <utility>

#include "engine/graphics/Image.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Rect.hpp"

#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/premises/shops/ShopInfoData.hpp"
#include "game/premises/shops/ShopView.hpp"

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
  isCovered = false;
  // Slot 6 belongs to the rainbow; slots 0 to 5 belong to the clouds by their index.
  moves[6] = Engine::Tween(*rainbow).Fade(1, 0.5f);
  for (std::size_t i = 0; i < clouds.size(); ++i)
    moves[i] = Engine::Tween(*clouds[i]).Move({0, 0}, 2).Ease(Engine::Ease::Linear);
  // The clouds start together and take equally long, so the end of the last one stands for them
  // all.
  moves[5].OnDone([this] { OnCovered(); });
}

void PopCloudsAniUIForm::OnCovered() {
  HOTFIX(this);
  // Set before closing, so that a FinishUp after this returns early and leaves upgradeShopInfo in
  // place.
  isCovered = true;
  CloseUIForm();
  OpenUIForm(SysDefine::UI_PRE_POP_SHOP_EXPEND_SUCC_UIFORM);
}

void PopCloudsAniUIForm::Hidden() {
  HOTFIX(this);
  // The tweens stop first, or they could go on moving the clouds after the reset.
  for (auto& move : moves) move.Kill();
  rainbow->Get<Engine::Image>()->color = {1, 1, 1, 0};
  for (std::size_t i = 0; i < clouds.size(); ++i)
    clouds[i]->GetRect()->SetAnchoredPosition(dicCloudOriVec[i]);
}

/// A lost link may end the feast before it has begun.
void PopCloudsAniUIForm::FinishUp() {
  HOTFIX(this);
  if (isCovered) return;
  SysDefine::playingOtherUIform = false;
  // Takes the shop off the board while reading it, so it cannot be revealed a second time from
  // there.
  const auto shop = std::exchange(Global::BlackBoard::Instance().upgradeShopInfo, nullptr);
  if (shop) Control::ShopView::Reveal(*shop);
}

}  // namespace View
