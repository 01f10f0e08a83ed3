/*
 * Lists the dishes queued in the current restaurant with their counts, and follows the counts
 * while the list is open. GenerateList makes a row for each queued dish, and UpdateList later
 * rewrites or hides a single row, found through _dicFoodLisObj. The rows and that map are always
 * emptied together, since the map refers to the rows.
 */
#include "game/kitchen/dishes/PopFoodMakeLisUIForm.hpp"

#include "engine/script/Lua.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/foundation/SysDefine.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IFood.hpp"
#include "game/restaurant/sim/ShopData.hpp"
#include "game/ui/UIHelps.hpp"

namespace View {

using Global::SysDefine;

void PopFoodMakeLisUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp, Mask::Translucence, Mode::ReverseChange);
  SysDefine::makeListPanel = GetNode();
  // Heard for the whole life of the form. News that comes while it is hidden finds the map empty
  // and changes nothing.
  whileAlive.Hear(SysDefine::actIntHandle, {this, &PopFoodMakeLisUIForm::UpdateList});
}

void PopFoodMakeLisUIForm::Opened() {
  HOTFIX(this);
  GenerateList();
}

void PopFoodMakeLisUIForm::Hidden() {
  HOTFIX(this);
  rows.Clear();
  _dicFoodLisObj.clear();
}

void PopFoodMakeLisUIForm::GenerateList() {
  HOTFIX(this);
  // Empties the rows and the map first, so that building twice doesn't list a dish twice.
  Hidden();
  const auto* shop = SysDefine::dicShops.Find(SysDefine::currShopPid);
  if (!shop) return;
  for (const auto& [dish, count] : (*shop)->dicFoodMakeList) {
    auto& row = rows.Add();
    Write(row, dish, ":", count);
    _dicFoodLisObj[dish] = row;
  }
  nothing->SetActive(_dicFoodLisObj.empty());
}

void PopFoodMakeLisUIForm::UpdateList(const std::string& key, std::int32_t dish) {
  HOTFIX(this, key, dish);
  const auto* row = _dicFoodLisObj.Find(dish);
  const auto* shop = SysDefine::dicShops.Find(SysDefine::currShopPid);
  if (key != SysDefine::DEL_UPDATE_LIST || !row || !shop) return;
  const auto* count = (*shop)->dicFoodMakeList.Find(dish);
  if (count) return Write(**row, dish, ":  ", *count);
  (*row)->SetActive(false);
  // A dish that has left the queue loses its map entry, so the empty check below counts only the
  // rows still in use.
  _dicFoodLisObj.erase(dish);
  nothing->SetActive(_dicFoodLisObj.empty());
}

void PopFoodMakeLisUIForm::Write(Engine::Node& row, std::int32_t dish, const char* between,
                                 std::int32_t count) {
  HOTFIX(row, dish, between, count);
  const auto food = Model::Row<Model::IFood>(dish);
  if (const auto label = UIFW::UIHelps::GetTheChildNodeComponentScripts<Engine::Label>(row, "Tex_LisInfo"))
    label->text = (food ? food->name : "") + between + std::to_string(count);
}

void PopFoodMakeLisUIForm::OnClickHideTips() {
  HOTFIX(this);
  tips_bg->SetActive(!tips_bg->IsActiveSelf());
}

}  // namespace View
