#include "game/commerce/pay/InfoRecharge.hpp"

#include "engine/core/Contains.hpp"
#include "engine/graphics/Image.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/foundation/SysHelper.hpp"
#include "game/model/Player.hpp"
#include "game/model/rows/ILanguage.hpp"

namespace View {

void InfoRecharge::Load(std::shared_ptr<Model::IPay> record) {
  HOTFIX(this, record);
  InfoBase::Load(std::move(record));
  const auto texts = Global::SysHelper::GetLanguage();
  const bool isBought = Engine::Contains(Model::Player().lisRechargedIds, data->id);
  img_extra_TipsBg->SetActive(isBought);
  img_double_TipsBg->SetActive(!isBought);
  again->text = texts->language3202;
  first->text = texts->language3203;
  tex_ExtraNum->text = std::to_string(isBought ? data->charge_award : data->fisrt_charge_award);
  tex_CoinNum->text = data->name;
  tex_moneyNum->text = std::to_string(data->price) + texts->language3204;
}

void InfoRecharge::ShowIcons(const std::string& currency, const std::string& whole) {
  HOTFIX(this, currency, whole);
  UIFW::UIHelps::SetIcon(*img_exchangeShowIcon, whole);
  UIFW::UIHelps::SetIcon(*img_giftIcon, currency);
  UIFW::UIHelps::SetIcon(*img_CoinIcon, currency);
}

void InfoRecharge::OnClickRecharge() {
  HOTFIX(this);
  if (onBuy) onBuy();
}

}  // namespace View
