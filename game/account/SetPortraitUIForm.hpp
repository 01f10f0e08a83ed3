#pragma once
#include <memory>
#include <string>
#include <vector>

#include "game/account/InfoHead.hpp"
#include "game/ui/BaseUIForm.hpp"
#include "game/ui/RowList.hpp"

namespace Engine {
class Button;
}

namespace View {

/// The choice of the player's portrait.
class SetPortraitUIForm : public UIFW::BaseUIForm {
 protected:
  void Wake() override;
  void Shown() override;
  void Opened() override;

 private:
  void UpdateUI();
  Model::HeadState GetHeadState(const Model::IHead& row) const;
  void OnClickConfirm();
  void SendSetPortrait(const std::string& icon);
  void OnMsgSetPortrait(const std::string& message);

  Bound<> module, defaultRoot, root;
  Bound<InfoHead> currentHead;
  Bound<Engine::Button> confirmBtn{this, &SetPortraitUIForm::OnClickConfirm};
  Bound<Engine::Button> exitBtn{this, &SetPortraitUIForm::OnClickExit};
  Bound<Engine::Button> blockBtn{this, &SetPortraitUIForm::OnClickExit, "Block"};
  UIFW::RowList<InfoHead> infoHeads{module, root};
  std::vector<std::shared_ptr<Model::HeadData>> headDatas;
  std::shared_ptr<Model::HeadData> selectData;  // sent last
};

}  // namespace View
