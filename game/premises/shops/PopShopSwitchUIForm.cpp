#include "game/premises/shops/PopShopSwitchUIForm.hpp"

#include "engine/core/Format.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/script/Lua.hpp"

#include "game/foundation/Debugger.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/premises/shops/ShopView.hpp"

namespace View {

using Global::SysDefine;
using Global::SysHelper;

void PopShopSwitchUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp, Mask::Translucence, Mode::ReverseChange);
}

void PopShopSwitchUIForm::Opened() {
  HOTFIX(this);
  _lisIniShops.Clear();
  for (const auto& chain : Model::Rows<Model::IChains>()) {
    auto& row = _lisIniShops.Add();
    row.Load(chain);
    row.onSelect = {this, &PopShopSwitchUIForm::OnSelect};
    if (row.state != InfoShop::State::Open) row.ShowAsClosed(SysHelper::GetLanguage()->language1255);
    row.Select(row.shopId == SysDefine::currShopPid);
  }
}

void PopShopSwitchUIForm::OnSelect(InfoShop& row) {
  HOTFIX(this, row);
  Global::Debugger::Log("切换店铺：" + std::to_string(row.shopId));
  const auto texts = SysHelper::GetLanguage();
  if (row.state != InfoShop::State::Open) return SysHelper::Tips(texts->language1256);
  if (row.shopId == SysDefine::currShopPid) return;
  Control::ShopView::Show(row.shopId);
  SysHelper::Tips(Engine::Format(texts->language1254, row.data->name));
  CloseUIForm();
}

}  // namespace View
