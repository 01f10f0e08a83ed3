#include "game/adventure/explore/InfoExploreMap.hpp"

#include <string>
#include <utility>

#include "engine/core/Format.hpp"
#include "engine/graphics/Image.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/commerce/items/CostHelper.hpp"
#include "game/foundation/AB_Define.hpp"
#include "game/foundation/AssetBundleMgr.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/Player.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/ui/EventTriggerListener.hpp"
#include "game/ui/UIHelps.hpp"

namespace View {

using Global::SysHelper;
using UIFW::UIHelps;

void InfoExploreMap::Load(std::shared_ptr<Model::IExplore> record) {
  HOTFIX(this, record);
  InfoBase::Load(std::move(record));
  isLocked = Model::Player().Level < data->lvl_limit;
  tex_placeName->text = data->map_name;
  img_place->picture = AssetBundleFW::AssetBundleMgr::GetInstance().LoadAssetSprite(
      AssetBundleFW::AB_Define::AB_TEXTURES_COMBAT, data->map_path, false, nullptr);
  mask->SetActive(isLocked);
  unlock_condition->GetNode().SetActive(isLocked);
  unlockCon_bg->SetActive(!isLocked);
  unlock_condition->text = Engine::Format(SysHelper::GetLanguage()->language2215, data->lvl_limit);
  GetNode().Get<Engine::Button>()->onClick.Set({this, &InfoExploreMap::OnClick});
  ShowSelected(false);
  ShowCost();
  ShowFinds();
}

void InfoExploreMap::ShowCost() {
  HOTFIX(this);
  const auto item = data->cost.size() >= 2 ? Model::Row<Model::IItem>(data->cost[0]) : nullptr;
  if (!item) return;
  UIHelps::SetIcon(*img_ConIcon, item->icon);
  using Control::CostHelper;
  CostHelper::Show(*tex_conNum, item->id, data->cost[1], CostHelper::Order::NeededOnly);
}

void InfoExploreMap::ShowFinds() {
  HOTFIX(this);
  finds.Clear();
  for (const auto id : data->show) {
    const auto item = Model::Row<Model::IItem>(id);
    if (!item) continue;
    auto& find = finds.Add();
    UIHelps::SetIcon(*find.Find("Img_icon")->Get<Engine::Image>(), item->icon);
    UIFW::EventTriggerListener::Get(find).onClick.Set(
        [item](Engine::Node*) { SysHelper::ItemDetailsShow(item); });
  }
}

void InfoExploreMap::ShowSelected(bool on) {
  HOTFIX(this, on);
  img_select->SetActive(on);
}

void InfoExploreMap::OnClick() {
  HOTFIX(this);
  if (isLocked) return SysHelper::Tips(std::string(unlock_condition->text));
  if (selectCallback) selectCallback();
}

}  // namespace View
