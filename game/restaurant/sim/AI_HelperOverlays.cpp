/*
 * Scales and places what floats over the map, and runs the bubble that tells the queue's length.
 * PlaceOverMap finds a grid place's marker, carries its position to the interface and scales the
 * item by the clamped zoom. The bubble belongs to its shop: it is made when first shown, then
 * reused, and made anew after it has been destroyed.
 */
#include <algorithm>

#include "engine/graphics/Camera.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/text/Label.hpp"

#include "game/foundation/AB_Define.hpp"
#include "game/foundation/AssetBundleMgr.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/model/rows/IMap.hpp"
#include "game/restaurant/sim/AI_Helper.hpp"
#include "game/restaurant/sim/NpcStatus.hpp"
#include "game/restaurant/sim/ShopData.hpp"
#include "game/ui/UIHelps.hpp"
#include "game/ui/UI_Define.hpp"

namespace Control {

using Global::SysDefine;

float AI_Helper::MapScale() {
  HOTFIX_RETURN(float);
  const auto camera = MainCamera();
  // Half the usual halfHeight shows things twice as large, so the result is 2.
  return camera ? SysDefine::normalCamSize / camera->halfHeight : 1;
}

float AI_Helper::OverlayScale() {
  HOTFIX_RETURN(float);
  // A map scale of 2 becomes 1.35, and 0.5 becomes 0.7.
  return std::clamp(MapScale(), 0.7f, 1.35f);
}

void AI_Helper::PlaceOverMap(Engine::Node& item, std::int32_t shopPid, const std::string& mapPos) {
  HOTFIX(item, shopPid, mapPos);
  const auto* shop = SysDefine::dicShops.Find(shopPid);
  const auto* place = shop ? (*shop)->dicMapPosObj.Find(mapPos) : nullptr;
  if (!place) return;
  const float scale = OverlayScale();
  item.SetWorldPosition(WorldSysToUISys(*place));
  item.SetLocalScale({scale, scale, 1});
}

void AI_Helper::QueueNumberShow(std::int32_t shopPid, std::int32_t queueNum) {
  HOTFIX(shopPid, queueNum);
  auto& shop = *SysDefine::dicShops.at(shopPid);
  auto& bubble = shop.queueNumberObj;
  if (!bubble) {
    const auto& queue = shop.map->queue_pos;
    // Six places give index 2, five give 1. Raising the half to 1 first keeps a queue of one at
    // index 0 instead of wrapping below zero.
    const std::size_t middle = std::max<std::size_t>(queue.size() / 2, 1) - 1;
    bubble = NpcStatus::CreateStatus("AI_queue_number", UIFW::UI_Define::AI_ItemRoot);
    if (!bubble) return;
    bubble->Add<NpcStatus>().SetStatus(shop.dicMapPosObj.at(queue.at(middle)), 0, 90, "");
  }
  bubble->SetActive(true);
  if (const auto text = UIFW::UIHelps::GetTheChildNodeComponentScripts<Engine::Label>(*bubble, "Tex_content"))
    text->text = Global::SysHelper::GetLanguage()->language4301 + std::to_string(queueNum);
}

void AI_Helper::QueueNumberHide(std::int32_t shopPid, bool isDestory) {
  HOTFIX(shopPid, isDestory);
  const auto* shop = SysDefine::dicShops.Find(shopPid);
  if (!shop || !(*shop)->queueNumberObj) return;
  auto& bubble = (*shop)->queueNumberObj;
  bubble->SetActive(false);
  if (!isDestory) return;
  bubble->Destroy();
  // The reference is to the shop's own field, so clearing it makes the next QueueNumberShow build
  // a new bubble.
  bubble = nullptr;
}

}  // namespace Control
