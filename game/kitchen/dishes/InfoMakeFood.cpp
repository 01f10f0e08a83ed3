#include "game/kitchen/dishes/InfoMakeFood.hpp"

#include <algorithm>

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
#include "game/restaurant/npc/CustomerController.hpp"
#include "game/restaurant/npc/CustomerData.hpp"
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
  time->text.clear();
  slider->SetValue(0);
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

void InfoMakeFood::ShowCooking(std::int32_t secondsLeft, std::int32_t seconds) {
  HOTFIX(this, secondsLeft, seconds);
  time->text = std::to_string(secondsLeft) + "S";
  const double done = seconds > 0 ? 1 - static_cast<double>(secondsLeft) / seconds : 1;
  slider->SetValue(done >= 1 ? 0 : done);
}

void InfoMakeFood::OnMake() {
  HOTFIX(this);
  onMake(*this);
}

}  // namespace View
