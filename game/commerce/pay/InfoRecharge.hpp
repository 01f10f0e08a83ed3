#pragma once
#include "engine/core/Delegate.hpp"

#include "game/model/rows/IPay.hpp"
#include "game/ui/InfoBase.hpp"

namespace Engine {
class Button;
class Image;
class Label;
}  // namespace Engine

namespace View {

/// A price, with what it brings the first time or each further time.
class InfoRecharge : public UIFW::InfoBase<Model::IPay> {
 public:
  void Load(std::shared_ptr<Model::IPay> record) override;
  /// The currency's picture, and the one of the whole.
  void ShowIcons(const std::string& currency, const std::string& whole);

  Engine::Delegate<void()> onBuy;

 private:
  void OnClickRecharge();

  Bound<> img_extra_TipsBg, img_double_TipsBg;
  Bound<Engine::Label> again{"Img_extra_TipsBg/Tex_rechargeTips"},
      first{"Img_double_TipsBg/Tex_rechargeTips"};
  Bound<Engine::Label> tex_ExtraNum, tex_CoinNum, tex_moneyNum;
  Bound<Engine::Image> img_exchangeShowIcon, img_giftIcon, img_CoinIcon;
  Bound<Engine::Button> btn_Recharge{this, &InfoRecharge::OnClickRecharge};
};

}  // namespace View
