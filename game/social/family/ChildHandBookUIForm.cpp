#include "game/social/family/ChildHandBookUIForm.hpp"

#include "engine/reflect/Hotfix.hpp"
#include "engine/ui/Button.hpp"

#include "game/commerce/pay/PrivilegeHelper.hpp"
#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/model/Player.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IChild.hpp"
#include "game/network/Replies.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Family.hpp"

namespace View {

using Global::SysDefine;

void ChildHandBookUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp, Mask::Translucence);
  whileAlive.Hear<Network::S2C_GET_UNLOCK_CHILDREN>({this, &ChildHandBookUIForm::OnMsgUnlockChildrenRequest});
}

void ChildHandBookUIForm::Opened() {
  HOTFIX(this);
  whileShown.Hear(SysDefine::MSG_CAUGHT_UP, {this, &ChildHandBookUIForm::SendUnlockChildrenRequest});
  SendUnlockChildrenRequest();
}

void ChildHandBookUIForm::SendUnlockChildrenRequest() {
  HOTFIX(this);
  Network::Requests::Send(Network::C2S_GET_UNLOCK_CHILDREN{Model::Player().Pid});
}

void ChildHandBookUIForm::OnMsgUnlockChildrenRequest(const std::string& message) {
  HOTFIX(this, message);
  const auto reply = Network::Read<Network::S2C_GET_UNLOCK_CHILDREN>(message);
  if (!Network::Succeeded(reply)) return;
  childMap = {reply->Children.begin(), reply->Children.end()};
  UpdateUI();
}

void ChildHandBookUIForm::UpdateUI() {
  HOTFIX(this);
  childInfoList.Clear();
  for (const bool isUnlocked : {true, false})
    for (const auto& kind : Model::Rows<Model::IChild>())
      if (childMap.contains(kind->child_id) == isUnlocked) AddChildInfo(kind, isUnlocked);
}

void ChildHandBookUIForm::AddChildInfo(const std::shared_ptr<Model::IChild>& kind, bool isUnlocked) {
  HOTFIX(this, kind, isUnlocked);
  InfoChild& row = childInfoList.Add();
  row.Load(std::make_shared<Model::ChildData>(Model::ChildData{.staticData = kind}));
  row.clickCallBack = [this, kind] {
    Global::BlackBoard::Instance().childDetail = kind;
    OpenUIForm(SysDefine::UI_PREFABS_CHILD_DETAIL_UIFORM);
  };
  row.SetLock(!isUnlocked);
}

void ChildHandBookUIForm::OnClickGoRaise() {
  HOTFIX(this);
  UIFW::UIHelps::GotoTargetUIForm(this, Control::PrivilegeHelper::FindFunction(SysDefine::CONST_FUNC_RAISE));
}

}  // namespace View
