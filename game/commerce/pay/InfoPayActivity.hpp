#pragma once
#include "engine/core/Delegate.hpp"

#include "game/commerce/items/InfoItem.hpp"
#include "game/commerce/pay/PayActivityData.hpp"
#include "game/ui/InfoBase.hpp"
#include "game/ui/RowList.hpp"

namespace Engine {
class Slider;
}

namespace View {

/// A step of the thanks for purchases: what it takes, what it brings, and the button that its state calls
/// for.
class InfoPayActivity : public UIFW::InfoBase<Model::PayActivityData> {
 public:
  void Load(std::shared_ptr<Model::PayActivityData> record) override;
  void UpdateUI();

  Engine::Delegate<void()> clickCallback;

 private:
  void LoadRewards();
  void OnClick();

  Bound<Engine::Label> description{Optional}, silderText{"SliderText?"};
  Bound<Engine::Slider> slider{Optional};
  Bound<> rewardRoot{Optional}, itemModule{Optional};
  Bound<> gotoBtn{Optional}, receiveBtn{Optional}, receivedBtn{Optional};
  Bound<Engine::Button> clickBtn{this, &InfoPayActivity::OnClick, Optional};
  UIFW::RowList<InfoItem> infoItems{itemModule, rewardRoot};
};

}  // namespace View
