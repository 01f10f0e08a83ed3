#pragma once
#include <cstdint>
#include <memory>
#include <string>

#include "game/commerce/items/AmountPicker.hpp"
#include "game/commerce/items/InfoItem.hpp"
#include "game/ui/BaseUIForm.hpp"

namespace View {

/// Uses some of an item where the player needs it, without the way to the bag.
class UsePropUIForm : public UIFW::BaseUIForm {
 public:
  /// Opens it for an item. `position` tells the server where it is used, if that matters: whose energy it is.
  static void Offer(const std::shared_ptr<Model::IItem>& item, std::int32_t position = 0);

 protected:
  void Wake() override;
  void Opened() override;

 private:
  void OnMsgCaughtUp();
  void ShowStock(std::int64_t chosen);
  void ShowCount(std::int64_t count);
  void OnClickUse();
  void OnMsgPropUse(const std::string& key, const std::string& message);

  std::shared_ptr<Model::ItemData> data;
  std::int32_t position = 0;
  bool isAsked = false;  // for scripts only

  Bound<InfoItem> infoItem;
  Bound<Engine::Label> usePropCountText;
  Bound<AmountPicker> amount;
  Bound<Engine::Button> useBtn{this, &UsePropUIForm::OnClickUse};
};

}  // namespace View
