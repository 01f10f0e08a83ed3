/*
 * Fills one entry of a restaurant list from a chain row and the player's own shops. Load finds out
 * whether the restaurant is open, can be opened or is locked, and sets texts and icons to match.
 * ShowAsClosed lays the locked look over that, either from Load or from a list that calls it
 * afterwards. A click hands the entry itself to onSelect, so the listener can read state and
 * shopId.
 */
#include "game/premises/shops/InfoShop.hpp"

#include <algorithm>

#include "engine/core/Format.hpp"
#include "engine/graphics/Image.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/script/Lua.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/Player.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/model/rows/IMap.hpp"
#include "game/premises/shops/ShopInfoData.hpp"
#include "game/restaurant/sim/ShopData.hpp"

namespace View {

using Global::SysDefine;
using Model::Player;
using Model::Row;

void InfoShop::Load(std::shared_ptr<Model::IChains> record) {
  HOTFIX(this, record);
  // The record is moved away here, so everything after this reads data instead.
  InfoBase::Load(std::move(record));
  const auto texts = Global::SysHelper::GetLanguage();
  const auto& shops = Player().shopInfoList;
  const auto own = std::ranges::find(shops, data->id, [](const auto& shop) { return shop->chainsId; });
  const auto& wanted = data->unlock;
  shopId = own == shops.end() ? -1 : (*own)->shopId;
  // The unlock list is a chain id and a level: {3, 5} asks for the restaurant of chain 3 at level
  // 5 or higher. Fewer than two numbers mean no condition. An open restaurant is never tested
  // against it.
  state = shopId >= 0                                            ? State::Open
          : wanted.size() < 2 || LevelOf(wanted[0]) >= wanted[1] ? State::CanOpen
                                                                 : State::Locked;
  const bool isOpen = state == State::Open;

  Select(false);
  ShowRedDot(false);
  pictureFrame->SetActive(isOpen);
  plus->SetActive(state == State::CanOpen);
  lock->SetActive(false);
  SetTitle(data->name);
  level->text = isOpen ? std::to_string((*own)->level) + texts->language1015 : "";
  wantedLevel->GetNode().SetActive(state == State::CanOpen);
  wantedLevel->text = "【" + data->name + "】";
  wantedHint->GetNode().SetActive(state == State::CanOpen);
  wantedHint->text = PriceText();
  // The icon comes from the loaded shop, so an open restaurant that is not in dicShops keeps the
  // picture it had.
  if (const auto* shop = isOpen ? SysDefine::dicShops.Find(shopId) : nullptr)
    UIFW::UIHelps::SetIcon(*picture, (*shop)->map->map_icon);
  // Has to come last, since it overrides the plus, the lock and the texts set above.
  if (state == State::Locked) ShowAsClosed("【{0}】");
}

// Each cost is an item id and an amount. Amounts of 200 and 3 give "200 A，3 B", with A and B as
// the items' names; entries that are too short or name an unknown item are left out.
std::string InfoShop::PriceText() const {
  HOTFIX_RETURN(std::string, this);
  std::string text;
  for (const auto& cost : data->award) {
    const auto item = cost.size() > 1 ? Row<Model::IItem>(cost[0]) : nullptr;
    if (item) text += (text.empty() ? "" : "，") + std::to_string(cost[1]) + " " + item->name;
  }
  return text;
}

void InfoShop::ShowAsClosed(const std::string& format) {
  HOTFIX(this, format);
  const auto texts = Global::SysHelper::GetLanguage();
  const auto& wanted = data->unlock;
  plus->SetActive(false);
  lock->SetActive(true);
  level->text.clear();
  // Without a condition only the lock is shown, and the two hint texts stay as they were.
  if (wanted.size() < 2) return;
  const auto first = Row<Model::IChains>(wanted[0]);
  wantedLevel->GetNode().SetActive(true);
  // The level is added behind the formatted name: "【{0}】" with name A and level 5 gives "【A】5" and
  // then the level word.
  wantedLevel->text =
      Engine::Format(format, first ? first->name : "") + std::to_string(wanted[1]) + texts->language1015;
  wantedHint->GetNode().SetActive(true);
  wantedHint->text = texts->language1225;
}

// A restaurant that is not open counts as level 0, so it fails a condition of level 1 or more.
std::int32_t InfoShop::LevelOf(std::int32_t chainsId) const {
  HOTFIX_RETURN(std::int32_t, this, chainsId);
  for (const auto& shop : Player().shopInfoList)
    if (shop->chainsId == chainsId) return shop->level;
  return 0;
}

void InfoShop::Select(bool on) {
  HOTFIX(this, on);
  highlight->SetActive(on);
}

void InfoShop::ShowRedDot(bool on) {
  HOTFIX(this, on);
  redDot->SetActive(on);
}

void InfoShop::SetTitle(const std::string& text) {
  HOTFIX(this, text);
  title->text = text;
}

void InfoShop::OnClick() {
  HOTFIX(this);
  onSelect(*this);
}

}  // namespace View
