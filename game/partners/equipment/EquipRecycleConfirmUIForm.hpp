#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "game/commerce/items/InfoItem.hpp"
#include "game/ui/BaseUIForm.hpp"
#include "game/ui/RowList.hpp"

namespace Model {
struct EquipData;
}

namespace View {

/// Shows what pieces of equipment bring when they are given away, and asks once more.
class EquipRecycleConfirmUIForm : public UIFW::BaseUIForm {
 protected:
  void Wake() override;
  void Opened() override;

 private:
  using Pieces = std::vector<std::shared_ptr<Model::EquipData>>;

  /// Items and counts, in the order in which the pieces name them.
  static std::vector<std::vector<std::int64_t>> Returns(const Pieces& pieces);
  void OnClickConfirm();
  void OnMsgRecycleEquip(const std::string& message);

  Pieces equips;
  Pieces asked;  // those of the request under way
  Bound<Engine::Label> gainText;
  Bound<> recycleGainItemModule, recycleGainItemRoot;
  Bound<Engine::Button> cancelBtn{this, &EquipRecycleConfirmUIForm::OnClickExit};
  Bound<Engine::Button> confirmBtn{this, &EquipRecycleConfirmUIForm::OnClickConfirm};
  UIFW::RowList<InfoItem> gains{recycleGainItemModule, recycleGainItemRoot};
};

}  // namespace View
