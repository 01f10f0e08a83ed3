#include "game/premises/buildings/BuildingComp.hpp"

#include "engine/animation/Animator.hpp"
#include "engine/graphics/SpriteRenderer.hpp"
#include "engine/reflect/Hotfix.hpp"

#include "game/foundation/AB_Define.hpp"
#include "game/foundation/AssetBundleMgr.hpp"

namespace Control {

void BuildingComp::SetCard(Engine::Node& figure) {
  HOTFIX(this, figure);
  DestoryCard();
  card = figure;
  figure.SetWorldPosition(animPos->WorldPosition());
  figure.SetLocalScale(animPos->LocalScale());  // as large as suits the map
}

void BuildingComp::PlayCardAnim(const std::string& trigger) {
  HOTFIX(this, trigger);
  if (const auto animator = card ? card->Get<Engine::Animator>() : nullptr) animator->SetTrigger(trigger);
}

void BuildingComp::DestoryCard() {
  HOTFIX(this);
  if (card) card->Destroy();
  card = nullptr;
}

void BuildingComp::SetLockPic(bool isLock) {
  HOTFIX(this, isLock);
  lockPic->SetActive(isLock);
  pic->SetActive(!isLock);
}

void BuildingComp::SetPicture(const std::string& name) {
  HOTFIX(this, name);
  for (const auto& shown : {pic, lockPic})
    shown->Get<Engine::SpriteRenderer>()->picture =
        AssetBundleFW::AssetBundleMgr::GetInstance().LoadAssetSprite(
            AssetBundleFW::AB_Define::AB_TEXTURES_ICON, name, false, nullptr);
}

Engine::Vec3 BuildingComp::GetUIPos() const {
  HOTFIX_RETURN(Engine::Vec3, this);
  return uiPos->WorldPosition();
}

void BuildingComp::Destroyed() {
  HOTFIX(this);
  DestoryCard();
}

}  // namespace Control
