// The pictures of the partner and of the neighbours in the list: they slide past, already loaded.
#include <algorithm>
#include <cmath>

#include "engine/core/Clock.hpp"
#include "engine/graphics/Image.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Rect.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/foundation/AB_Define.hpp"
#include "game/foundation/AssetBundleMgr.hpp"
#include "game/foundation/Debugger.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/ICard.hpp"
#include "game/partners/cards/PartnerRoleInfoUIForm.hpp"
#include "game/ui/UIHelps.hpp"

namespace View {

using Global::SysDefine;
using Global::SysHelper;
using UIFW::UIHelps;

namespace {
constexpr float aside = 1200;
}

void PartnerRoleInfoUIForm::IniDetailsDisplay() {
  HOTFIX(this);
  boxes.Clear();
  _lisDisplayBox.clear();
  leaving = nullptr;
  for (const float x : {aside, -aside, aside}) {
    auto& box = boxes.Add();
    box.GetNode().SetLocalScale({1.1f, 1.1f, 1});
    box.GetNode().GetRect()->SetAnchoredPosition({x, 100});
    _lisDisplayBox.push_back(box);
  }
  ShowHead();
  const auto& list = SysDefine::lisSortDownCard;
  const auto place = std::ranges::find(list, SysDefine::patnerSelectCardID);
  _currentCardIndex = place == list.end() ? 0 : static_cast<int>(place - list.begin());
  _lisDisplayBox[2]->picture = AssetBundleFW::AssetBundleMgr::GetInstance().LoadAssetSprite(
      AssetBundleFW::AB_Define::AB_TEXTURES_CARD_ORI, card->picture, false, nullptr);
  LisSort(1);
  leaving = boxes.Add();
  leaving->GetNode().SetLocalScale({1.1f, 1.1f, 1});
  leaving->GetNode().GetRect()->SetAnchoredPosition({-aside, 100});
  leaving->GetNode().SetAsFirstSibling();
  IniDetailsImgPreloading();
  // No other picture goes before it, so its edge is seen.
  if (const auto haze = UIHelps::FindTheChildNode(_lisDisplayBox[1]->GetNode(), "Haze")) {
    haze->SetActive(true);
    Engine::Tween(*haze).Fade(0, 1.2f).Ease(Engine::Ease::InQuad);
  }
  InteractionRegister();
}

/// Whoever stands in the middle then, the slide begins as the boxes stand now.
void PartnerRoleInfoUIForm::LisSort(int dir) {
  HOTFIX(this, dir);
  moveDir = dir;
  const auto& changesSides = _lisDisplayBox[dir == 1 ? 0 : 2];
  if (leaving) {
    leaving->picture = changesSides->picture;
    leaving->GetNode().GetRect()->SetAnchoredPosition(changesSides->GetNode().GetRect()->AnchoredPosition());
  }
  moveBoxes.clear();
  for (const auto& box : _lisDisplayBox) moveBoxes.push_back(box->GetNode().GetRect());
  isStartSwich = true;
  if (dir == 1) std::ranges::rotate(_lisDisplayBox, _lisDisplayBox.begin() + 1);
  if (dir == 2) std::ranges::rotate(_lisDisplayBox, _lisDisplayBox.begin() + 2);
}

void PartnerRoleInfoUIForm::ShowPicture(std::size_t box, int index) {
  HOTFIX(this, box, index);
  const auto neighbour =
      Model::Row<Model::ICard>(SysDefine::lisSortDownCard.at(static_cast<std::size_t>(index)));
  if (!neighbour) return;
  _lisDisplayBox[box]->picture = AssetBundleFW::AssetBundleMgr::GetInstance().LoadAssetSprite(
      AssetBundleFW::AB_Define::AB_TEXTURES_CARD_ORI, neighbour->picture, false, nullptr);
}

void PartnerRoleInfoUIForm::IniDetailsImgPreloading() {
  HOTFIX(this);
  const bool hasNext = _currentCardIndex + 1 < static_cast<int>(SysDefine::lisSortDownCard.size());
  const bool hasPrevious = _currentCardIndex > 0;
  btn_next->GetNode().SetActive(hasNext);
  btn_back->GetNode().SetActive(hasPrevious);
  if (hasNext) ShowPicture(2, _currentCardIndex + 1);
  if (hasPrevious) ShowPicture(0, _currentCardIndex - 1);
}

void PartnerRoleInfoUIForm::SwichNext() {
  HOTFIX(this);
  Switch(1);
}

void PartnerRoleInfoUIForm::SwichBack() {
  HOTFIX(this);
  Switch(2);
}

void PartnerRoleInfoUIForm::Switch(int dir) {
  HOTFIX(this, dir);
  const auto& list = SysDefine::lisSortDownCard;
  const int index = _currentCardIndex + (dir == 1 ? 1 : -1);
  if (index < 0 || index >= static_cast<int>(list.size())) return;
  _currentCardIndex = index;
  SysDefine::patnerSelectCardID = list[static_cast<std::size_t>(index)];
  Say("");
  CultureInfoDisplay();
  LisSort(dir);
  IniDetailsImgPreloading();
  ShowHead();
  InteractionRegister();
}

void PartnerRoleInfoUIForm::DisplayBoxMove() {
  HOTFIX(this);
  const auto move = [](Engine::Rect& box, float to) {
    auto at = box.AnchoredPosition();
    if (at.x == to) return true;
    at.x = std::lerp(at.x, to, std::min(Engine::Clock::Shared().GameStep() * 3, 1.0f));
    if (std::round(at.x) == to) at.x = to;
    box.SetAnchoredPosition(at);
    return at.x == to;
  };
  const auto jump = [](Engine::Rect& box, float to) {
    box.SetAnchoredPosition({to, box.AnchoredPosition().y});
  };
  const bool isForward = moveDir == 1;
  move(*moveBoxes[1], isForward ? -aside : aside);
  move(*leaving->GetNode().GetRect(), isForward ? -aside : aside);
  jump(*moveBoxes[isForward ? 0 : 2], isForward ? aside : -aside);
  if (move(*moveBoxes[isForward ? 2 : 0], 0)) isStartSwich = false;
}

void PartnerRoleInfoUIForm::ShowHead() {
  HOTFIX(this);
  tex_roleName->text = card->name;
  tex_showName->text = card->name;
  SysHelper::CampAffectAssi(*img_camp, card->skill, false);
  constexpr const char* ranks[] = {"color_card_shishi", "color_card_chuanqi", "color_card_wushuang"};
  if (card->color < 3 || card->color > 5)
    return Global::Debugger::LogError("未定义当前品质：" + std::to_string(card->color));
  UIHelps::SetIcon(*card_quality, ranks[card->color - 3]);
}

}  // namespace View
