#include "game/kitchen/dishes/InfoMakeFood.hpp"

#include <algorithm>
#include <cmath>

#include "engine/core/Format.hpp"
#include "engine/graphics/Image.hpp"
#include "engine/script/Lua.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Slider.hpp"

#include "game/foundation/ButtonEx.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/ICustomer.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/restaurant/npc/CookData.hpp"
#include "game/restaurant/npc/CookStates.hpp"
#include "game/restaurant/npc/CustomerController.hpp"
#include "game/restaurant/npc/CustomerData.hpp"
#include "game/restaurant/sim/AIManager.hpp"
#include "game/restaurant/sim/ShopData.hpp"

namespace View {

using Global::SysDefine;
using Global::SysHelper;
using Model::CountOf;
using UIFW::UIHelps;

void InfoMakeFood::Load(std::shared_ptr<Model::IFood> record) {
  HOTFIX(this, record);
  InfoBase::Load(std::move(record));
  btn_Make->callback = btn_Make->shortCallback = {this, &InfoMakeFood::OnMake};
  UIHelps::SetIcon(*img_FoodIcon, data->icon);
  dishName->text = data->name;
  if (const auto item = Model::Row<Model::IItem>(data->id))
    UIHelps::SetIcon(*imgFrame, UIHelps::GetItemFrame(item->color));
  ShowStock();
  ShowQueue();
}

void InfoMakeFood::ShowLevel(std::int32_t level) {
  HOTFIX(this, level);
  tex_FoodLevel->text = "Lv" + std::to_string(level);
  const auto step = static_cast<std::size_t>(std::max(level, 1) - 1);
  if (step >= data->price.size() || data->price[step].size() < 2) return;
  const auto& price = data->price[step];
  tex_PriceValue->text = std::to_string(price[1]);
  if (const auto coin = Model::Row<Model::IItem>(price[0])) UIHelps::SetIcon(*img_PriceIcon, coin->icon);
}

void InfoMakeFood::ShowStock() {
  HOTFIX(this);
  tex_StockValue->text = std::to_string(SysHelper::GetAppointPropNum(data->id));
}

void InfoMakeFood::ShowQueue() {
  HOTFIX(this);
  const auto* shop = SysDefine::dicShops.Find(SysDefine::currShopPid);
  const auto queued = shop ? CountOf((*shop)->dicFoodMakeList, data->id) : 0;
  sliderValueText->text = Engine::Format(SysHelper::GetLanguage()->language3928, queued);
  cooking->SetActive(queued > 0);
  ShowCooking();
  Beckon();
}

void InfoMakeFood::ShowDemand() {
  HOTFIX(this);
  const auto* shop = SysDefine::dicShops.Find(SysDefine::currShopPid);
  const auto wanted = shop ? CountOf((*shop)->dicFoodDemand, data->id) : 0;
  if (wanted > 0) {
    customerText->text = Engine::Format(SysHelper::GetLanguage()->language3927, wanted);
    ShowCustomers();
  }
  customerRoot->SetActive(wanted > 0);
  low_stocks_tips->SetActive(SysHelper::GetAppointPropNum(data->id) < wanted);
  Beckon();
}

void InfoMakeFood::Beckon() {
  HOTFIX(this);
  const auto* shop = SysDefine::dicShops.Find(SysDefine::currShopPid);
  const bool isMissing =
      shop && CountOf((*shop)->dicFoodDemand, data->id) >
                  CountOf((*shop)->dicFoodMakeList, data->id) + SysHelper::GetAppointPropNum(data->id);
  if (isMissing == static_cast<bool>(beckoning)) return;
  if (isMissing) {
    beckoning = Engine::Tween(*pot).Scale(1.3f, 0.45f).Ease(Engine::Ease::InOutQuad).BackAndForth();
  } else {
    beckoning.Rewind().Kill();
  }
}

void InfoMakeFood::ShowCustomers() {
  HOTFIX(this);
  customers.Clear();
  const auto* waiting = SysDefine::dicShops.at(SysDefine::currShopPid)->dicCustomerOrder.Find(data->id);
  if (!waiting) return;
  for (std::size_t i = 0; i < std::min(waiting->size(), CUSTOME_ORDER_MAX); ++i) {
    const auto& guest = (*waiting)[i];
    if (!guest || !guest->data() || !guest->data()->customer) continue;  // left meanwhile
    const auto& face = customers.Add();
    if (const auto icon = UIHelps::GetTheChildNodeComponentScripts<Engine::Image>(face, "Icon"))
      UIHelps::SetIcon(*icon, guest->data()->customer->icon);
  }
}

void InfoMakeFood::ShowCooking() {
  HOTFIX(this);
  const auto* shop = SysDefine::dicShops.Find(SysDefine::currShopPid);
  if (!shop || !(*shop)->aiManager) return;
  const Control::CookWork* next = nullptr;
  for (const auto& [card, cook] : (*shop)->aiManager->GetAllCookMap()) {
    const auto* work = dynamic_cast<const Control::CookWork*>(cook->stateHandle->state.get());
    const bool isMaking = work && work->makeTime > 0 && cook->data()->food->id == data->id;
    if (isMaking && (!next || work->makeTime < next->makeTime)) next = work;
  }
  progress.Kill();
  cooksBusy->SetActive(!next);
  slider->GetNode().SetActive(next);
  time->GetNode().SetActive(next);
  if (!next) return;
  time->text = Engine::Format("{0}<size=70%> S</size>", static_cast<int>(std::ceil(next->makeTime)));
  slider->SetValue(1 - next->makeTime / next->makeTimeMax);
  progress = Engine::Tween(*slider).Slide(1, next->makeTime).Ease(Engine::Ease::Linear);
}

void InfoMakeFood::OnMake() {
  HOTFIX(this);
  onMake(*this);
}

}  // namespace View
