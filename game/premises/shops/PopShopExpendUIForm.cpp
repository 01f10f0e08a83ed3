#include "game/premises/shops/PopShopExpendUIForm.hpp"

#include <algorithm>

#include "engine/core/Format.hpp"
#include "engine/graphics/Image.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/script/Lua.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/commerce/items/CostHelper.hpp"
#include "game/commerce/pay/PrivilegeHelper.hpp"
#include "game/foundation/Debugger.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/Player.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IFunction.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/model/rows/IRole_grow.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Premises.hpp"
#include "game/premises/shops/ExpendHelper.hpp"
#include "game/restaurant/sim/ShopData.hpp"

namespace View {

using Control::CostHelper;
using Control::ExpendHelper;
using Global::SysDefine;
using Global::SysHelper;
using Model::Config;
using Model::Player;
using Model::Row;
using Network::Requests;
using State = InfoShop::State;

void PopShopExpendUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp);
  whileAlive.Hear<Network::S2C_RestrUpgrade>({this, &PopShopExpendUIForm::OnMsgRestrUpgrade});
  whileAlive.Hear<Network::S2C_ShopUpgrade>({this, &PopShopExpendUIForm::OnMsgShopUpgrade});
  whileAlive.Hear<Network::S2C_ShopExpend>({this, &PopShopExpendUIForm::OnMsgShopExpend});
  whileAlive.Hear(SysDefine::MSG_CAUGHT_UP, {this, &PopShopExpendUIForm::OnMsgCaughtUp});
  topLevel = static_cast<std::int32_t>(Config().Names("role_growIds").size());
  funcExtendShop = Control::PrivilegeHelper::FindFunction(SysDefine::CONST_FUNC_EXTEND_SHOP);
  if (funcExtendShop && !funcExtendShop->production.empty())
    storeExp = Row<Model::IItem>(funcExtendShop->production.front());
}

void PopShopExpendUIForm::Shown() {
  HOTFIX(this);
  whileShown.Hear(SysDefine::MSG_NEW_DAY, {this, &PopShopExpendUIForm::ShowDropsLeft});
  whileShown.Hear(SysDefine::MSG_JUMP_UI, {this, &PopShopExpendUIForm::OnMsgJumpUIForm});
}

void PopShopExpendUIForm::Opened() {
  HOTFIX(this);
  SysDefine::playingOtherUIform = true;
  confirmPanel->SetActive(false);
  tipsPanel->SetActive(false);
  UpdateUI();
}

void PopShopExpendUIForm::OnMsgCaughtUp() {
  HOTFIX(this);
  if (!IsShown()) return;
  const auto chosen = _lastSelectShop ? _lastSelectShop->data : nullptr;
  UpdateUI();
  for (const auto& row : _lisIniShops.rows)
    if (row->data == chosen) OnSelect(*row);
}

void PopShopExpendUIForm::OnMsgJumpUIForm() {
  HOTFIX(this);
  isTask = true;
  UpdateUI();
}

void PopShopExpendUIForm::Hidden() {
  HOTFIX(this);
  isTask = false;
  SysDefine::playingOtherUIform = false;
}

void PopShopExpendUIForm::OnClickExit() {
  HOTFIX(this);
  if (!isSendingFurnInfo) CloseUIForm();
}

void PopShopExpendUIForm::UpdateUI() {
  HOTFIX(this);
  const auto texts = SysHelper::GetLanguage();
  if (storeExp) {
    UIFW::UIHelps::SetIcon(*storeIcon, storeExp->icon);
    storeName->text = storeExp->name;
    storeCount->text = std::to_string(SysHelper::GetAppointPropNum(storeExp->id));
  }
  const auto wanted = isTask ? 0 : SysDefine::currShopPid;
  _lisIniShops.Clear();
  _lastSelectShop = nullptr;
  for (const auto& chain : Model::Rows<Model::IChains>()) {
    auto& row = _lisIniShops.Add();
    row.Load(chain);
    row.onSelect = {this, &PopShopExpendUIForm::OnSelect};
    if (row.state == State::CanOpen) row.SetTitle(texts->language1251);
    row.ShowRedDot(row.state == State::Open      ? ExpendHelper::CheckUpgradeRoleShop(Config(), row.shopId)
                   : row.state == State::CanOpen ? ExpendHelper::CheckExpendRoleShop(*row.data)
                                                 : false);
    if (row.state == State::Open && row.shopId == wanted) OnSelect(row);
  }
  ShowDropsLeft();
}

void PopShopExpendUIForm::ShowDropsLeft() {
  HOTFIX(this);
  const auto growth = Row<Model::IRole_grow>(Player().Level);
  const auto drops = growth ? growth->exp_drop - Player().expCountText : 0;
  expCountText->text = Engine::Format(SysHelper::GetLanguage()->language1268, std::max(drops, 0));
}

void PopShopExpendUIForm::OnSelect(InfoShop& row) {
  HOTFIX(this, row);
  if (_lastSelectShop) _lastSelectShop->Select(false);
  _lastSelectShop = row;
  row.Select(true);
  const auto texts = SysHelper::GetLanguage();
  upgradeText->text = IsAtTop()                     ? texts->language1253
                      : row.state == State::Open    ? texts->language1014
                      : row.state == State::CanOpen ? texts->language1250
                                                    : texts->language1013;
  atTop->SetActive(IsAtTop());
  confirmText->text = row.state == State::CanOpen ? texts->language1250 : texts->language1014;
  ShowPrice(NextPrice());
}

bool PopShopExpendUIForm::IsAtTop() const {
  HOTFIX_RETURN(bool, this);
  const auto* shop = _lastSelectShop ? SysDefine::dicShops.Find(_lastSelectShop->shopId) : nullptr;
  return shop && (*shop)->role_Grow->level >= topLevel;
}

PopShopExpendUIForm::Price PopShopExpendUIForm::NextPrice() const {
  HOTFIX_RETURN(Price, this);
  if (!_lastSelectShop) return {};
  const auto* shop = SysDefine::dicShops.Find(_lastSelectShop->shopId);
  if (!shop) return _lastSelectShop->data->award;
  const auto next = Row<Model::IRole_grow>((*shop)->role_Grow->level + 1);
  return next ? next->cost : Price{};
}

void PopShopExpendUIForm::ShowPrice(const Price& price) {
  HOTFIX(this, price);
  const Engine::Ref<Engine::Node> boxes[][2] = {{priceBox1, confirmPriceBox1}, {priceBox2, confirmPriceBox2}};
  for (std::size_t i = 0; i < std::size(boxes); ++i) {
    const bool isShown = i < price.size() && price[i].size() >= 2;
    const auto item = isShown ? Row<Model::IItem>(price[i][0]) : nullptr;
    for (const auto& box : boxes[i]) {
      box->SetActive(item != nullptr);
      if (!item) continue;
      UIFW::UIHelps::SetIcon(*Find<Engine::Image>(box->name + "/Icon"), item->icon);
      CostHelper::Show(*Find<Engine::Label>(box->name + "/Count"), item->id, price[i][1],
                       CostHelper::Order::NeededOnly);
    }
  }
}

void PopShopExpendUIForm::OnClickUpgrade() {
  HOTFIX(this);
  if (isSendingFurnInfo || !_lastSelectShop) return;
  const auto texts = SysHelper::GetLanguage();
  if (_lastSelectShop->state == State::Locked) {
    Global::Debugger::Log("未解锁");
    return SysHelper::Tips(texts->language1013);
  }
  if (IsAtTop()) return SysHelper::Tips(texts->language1253);
  const auto& name = _lastSelectShop->data->name;
  confirmTitle->text = _lastSelectShop->state == State::CanOpen
                           ? name + texts->language1250 + "？"
                           : texts->language1014 + name + "，" + texts->language1245;
  confirmPanel->SetActive(true);
}

void PopShopExpendUIForm::OnClickConfirm() {
  HOTFIX(this);
  if (isSendingFurnInfo || !_lastSelectShop) return;
  // One restaurant after the other, for each has its feast.
  if (Requests::IsUnderWay<Network::C2S_ShopExpend>() || Requests::IsUnderWay<Network::C2S_RestrUpgrade>() ||
      Requests::IsUnderWay<Network::C2S_ShopUpgrade>())
    return;
  Global::Debugger::Log("---------------------- 升级、扩展：");
  const auto pid = Player().Pid;
  if (_lastSelectShop->state == State::CanOpen) {
    Requests::SendOnce(Network::C2S_ShopExpend{pid});
  } else if (_lastSelectShop->state == State::Open) {
    SysDefine::upgradeShopId = _lastSelectShop->shopId;
    if (_lastSelectShop->shopId == 0) {
      Requests::SendOnce(Network::C2S_RestrUpgrade{pid});
    } else {
      Requests::SendOnce(Network::C2S_ShopUpgrade{pid, _lastSelectShop->shopId});
    }
  }
}

void PopShopExpendUIForm::OnClickCancel() {
  HOTFIX(this);
  confirmPanel->SetActive(false);
}

void PopShopExpendUIForm::OnClickTips() {
  HOTFIX(this);
  Engine::Label* const labels[] = {&*tipsTitle1, &*tipsText1, &*tipsTitle2, &*tipsText2};
  for (std::size_t i = 0; funcExtendShop && i < std::size(labels); ++i)
    if (const auto& rules = funcExtendShop->induce; i < rules.size() && !rules[i].empty())
      labels[i]->text = rules[i].front();
  tipsPanel->SetActive(true);
}

void PopShopExpendUIForm::OnClickTipsPanel() {
  HOTFIX(this);
  tipsPanel->SetActive(false);
}

}  // namespace View
