#pragma once
#include <cstdint>
#include <set>
#include <string>

#include "game/social/family/InfoChild.hpp"
#include "game/ui/BaseUIForm.hpp"
#include "game/ui/RowList.hpp"

namespace Model {
struct IChild;
}

namespace View {

/// All kinds of children. First those who have been with the player.
class ChildHandBookUIForm : public UIFW::BaseUIForm {
 public:
  void SendUnlockChildrenRequest();

 protected:
  void Wake() override;
  void Opened() override;

 private:
  void OnMsgUnlockChildrenRequest(const std::string& message);
  void UpdateUI();
  void AddChildInfo(const std::shared_ptr<Model::IChild>& kind, bool isUnlocked);
  void OnClickGoRaise();

  std::set<std::int32_t> childMap;  // the kinds who have been here

  Bound<> childBookModule, childRoot;
  UIFW::RowList<InfoChild> childInfoList{childBookModule, childRoot};
  Bound<Engine::Button> goRaiseBtn{this, &ChildHandBookUIForm::OnClickGoRaise};
};

}  // namespace View
