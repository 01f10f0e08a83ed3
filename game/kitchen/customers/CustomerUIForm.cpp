/*
 * Fills the book of customers and opens the details of the one tapped. IniUIForm rebuilds the
 * whole list on opening, after either kind of upgrade and on a matching update key, and each
 * InfoCustomer draws its own row. A tap passes the customer on through static fields of SysDefine,
 * which the details form reads.
 */
#include "game/kitchen/customers/CustomerUIForm.hpp"

#include <algorithm>

#include "engine/graphics/Image.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/script/Lua.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/foundation/AB_Define.hpp"
#include "game/foundation/AssetBundleMgr.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/kitchen/customers/CustomerHelper.hpp"
#include "game/model/Player.hpp"
#include "game/model/Setting.hpp"
#include "game/model/Tables.hpp"
#include "game/ui/UIManager.hpp"

namespace View {

using Control::CustomerHelper;
using Global::SysDefine;
using Model::Config;
using Model::Player;
using Model::Row;

void InfoCustomer::Load(std::shared_ptr<Model::ICustomer> record) {
  HOTFIX(this, record);
  // The record is moved away here, so the lines below must use data.
  InfoBase::Load(std::move(record));
  isOwned = Player().DicCustomer.contains(data->id);
  nameText->text = data->name;
  picture->picture = AssetBundleFW::AssetBundleMgr::GetInstance().LoadAssetSprite(
      AssetBundleFW::AB_Define::AB_TEXTURES_Q_ROLE, data->picture, false, nullptr);
  mask->SetActive(!isOwned);
  // One dot stands for both upgrades. Customers the player lacks get none, since both checks
  // refuse them.
  redDot->SetActive(CustomerHelper::CheckUpgradeFriendship(Config(), data->id) ||
                    CustomerHelper::CheckUpgradeTrammels(Config(), data->id));
}

void InfoCustomer::Q_CustomerDetails() {
  HOTFIX(this);
  // Both fields must be set before the form is shown, because PopCustomerUIForm reads them as it
  // opens. isUnlocking is true for a customer already owned.
  SysDefine::currCustomer = data;
  SysDefine::isUnlocking = isOwned;
  UIFW::UIManager::GetInstance().ShowUIForm_(SysDefine::UI_PREFABS_POP_CUSTOMER_UIFORM);
}

void CustomerUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp);
}

void CustomerUIForm::Shown() {
  HOTFIX(this);
  whileShown.Hear(SysDefine::actNormalHandle, {this, &CustomerUIForm::UpdatePage});
  whileShown.Hear(SysDefine::MSG_UPGRADE_CUSTOMER_FRIENDSHIP, {this, &CustomerUIForm::IniUIForm});
  whileShown.Hear(SysDefine::MSG_UPGRADE_CUSTOMER_FETTERS, {this, &CustomerUIForm::IniUIForm});
}

void CustomerUIForm::Opened() {
  HOTFIX(this);
  IniUIForm();
}

void CustomerUIForm::UpdatePage(const std::string& key) {
  HOTFIX(this, key);
  // The handle carries keys for other listeners too, so the rest are ignored.
  if (key == SysDefine::DEL_UPDATE_CUSTOMER_UIFORM) IniUIForm();
}

void CustomerUIForm::IniUIForm() {
  HOTFIX(this);
  // Without clearing, each refresh would add the rows a second time.
  lisModule.Clear();
  const auto add = [this](std::int32_t id) {
    if (auto row = Row<Model::ICustomer>(id)) lisModule.Add().Load(std::move(row));
  };
  // This is a reference, so sorting reorders the player's own list.
  auto& owned = Player().LisCustomer;
  std::ranges::sort(owned);
  for (const auto id : owned) add(id);
  // A copy of the full list; ids in DicCustomer are passed over below, as they belong to the first
  // group.
  auto others = Model::Settings(SysDefine::TABLE_CUSTOMER_LIST);
  std::ranges::sort(others);
  for (const auto id : others)
    if (!Player().DicCustomer.contains(id)) add(id);
}

}  // namespace View
