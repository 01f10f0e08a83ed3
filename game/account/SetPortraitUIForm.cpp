#include "game/account/SetPortraitUIForm.hpp"

#include <algorithm>

#include "engine/reflect/Hotfix.hpp"
#include "engine/script/Lua.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/Toggle.hpp"

#include "game/account/InfoHead.hpp"
#include "game/foundation/LuaHelper.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/PlayerKernalData.hpp"
#include "game/model/rows/IHead.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/network/NetManager.hpp"
#include "game/network/Net_Define.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Account.hpp"

namespace View {

using Global::SysDefine;
using Global::SysHelper;
using Model::HeadState;
using Network::Net_Define;
using Network::NetManager;
using Network::Requests;

void SetPortraitUIForm::Wake() {
  HOTFIX(this);
  CurrentUIType.UIForm_Type = UIFW::UIFormType::PopUp;
  CurrentUIType.UIForm_LucenyType = UIFW::UIFormLucenyType::Penetrate;
  pool = UIFW::ObjectPool(Child("Module"));
  defaultRoot = Child("DefaultRoot");
  root = Child("Root");
  currentHead = Child("CurrentHead")->Add<InfoHead>();
  Find<Engine::Button>("Block")->onClick.Add({this, &SetPortraitUIForm::OnClickExit});
  Find<Engine::Button>("ExitBtn")->onClick.Add({this, &SetPortraitUIForm::OnClickExit});
  Find<Engine::Button>("ConfirmBtn")->onClick.Add({this, &SetPortraitUIForm::OnClickConfirm});
  auto& lua = *LuaFW::LuaHelper::GetInstance().GetLuaEnv();
  for (const auto& name : lua.Names("headIds"))
    if (auto row = lua.Row<Model::IHead>(name))
      headDatas.push_back(std::make_shared<Model::HeadData>(std::move(row)));
  NetManager::AddMsgListener(Net_Define::ID_S2C_SET_PORTRAIT, {this, &SetPortraitUIForm::OnMsgSetPortrait});
}

void SetPortraitUIForm::Shown() {
  HOTFIX(this);
  if (_isCache) UpdateUI();
}

void SetPortraitUIForm::Start() {
  HOTFIX(this);
  _isCache = true;
  UpdateUI();
}

void SetPortraitUIForm::Destroyed() {
  HOTFIX(this);
  NetManager::RemoveMsgListener(Net_Define::ID_S2C_SET_PORTRAIT,
                                {this, &SetPortraitUIForm::OnMsgSetPortrait});
}

void SetPortraitUIForm::UpdateUI() {
  HOTFIX(this);
  ClearCells();
  std::shared_ptr<Model::HeadData> inUse;
  for (const auto& head : headDatas) {
    head->state = GetHeadState(*head->staticData);
    const auto cell = AddCell(head);
    if (head->state != HeadState::InUse) continue;
    cell->toggle->SetOn(true);
    inUse = head;
  }
  if (inUse) currentHead->Load(inUse);
}

void SetPortraitUIForm::ClearCells() {
  HOTFIX(this);
  for (const auto& cell : infoHeads) {
    cell->toggle->SetOn(false);
    cell->GetNode().SetActive(false);
    pool.RecycleObject(&cell->GetNode());
  }
  infoHeads.clear();
}

Engine::Ref<InfoHead> SetPortraitUIForm::AddCell(const std::shared_ptr<Model::HeadData>& head) {
  HOTFIX_RETURN(Engine::Ref<InfoHead>, this, head);
  constexpr std::int32_t everybodys = 1;
  const auto node = pool.GetObject();
  node->name = head->staticData->icon;
  node->SetParent((head->staticData->icon_type == everybodys ? defaultRoot : root).Get());
  node->SetAsLastSibling();
  node->SetActive(true);
  auto& cell = node->GetOrAdd<InfoHead>();
  cell.Load(head);
  infoHeads.push_back(cell);
  return cell;
}

HeadState SetPortraitUIForm::GetHeadState(const Model::IHead& row) const {
  HOTFIX_RETURN(HeadState, this, row);
  const auto& player = Model::PlayerKernalData::GetInstance();
  if (row.icon == player.HeadImgID) return HeadState::InUse;
  if (row.unlock.size() < 2) return HeadState::Unlock;
  const auto value = row.unlock[1];
  const bool free = row.unlock[0] == 1   ? player.Level >= value
                    : row.unlock[0] == 2 ? player.DicMultipleNature.contains(value)
                    : row.unlock[0] == 3 ? player.DicCustomer.contains(value)
                                         : true;
  return free ? HeadState::Unlock : HeadState::Lock;
}

void SetPortraitUIForm::OnClickConfirm() {
  HOTFIX(this);
  const auto chosen = std::ranges::find_if(infoHeads, [](const auto& cell) { return cell->toggle->IsOn(); });
  if (chosen == infoHeads.end() || (*chosen)->data->state != HeadState::Unlock) return;
  selectData = (*chosen)->data;
  SendSetPortrait(selectData->staticData->icon);
}

void SetPortraitUIForm::SendSetPortrait(const std::string& icon) {
  HOTFIX(this, icon);
  Requests::Send(Net_Define::ID_C2S_SET_PORTRAIT,
                 Network::C2S_SET_PORTRAIT{Model::PlayerKernalData::GetInstance().Pid, icon});
}

void SetPortraitUIForm::OnMsgSetPortrait(const std::string& message) {
  HOTFIX(this, message);
  const auto reply = Engine::FromJson<Network::S2C_SET_PORTRAIT>(message);
  if (reply.result != 1) return SysHelper::Tips(SysHelper::GetLanguage()->language114);
  const auto request = Requests::Answered<Network::C2S_SET_PORTRAIT>();
  if (!request && !selectData) return;
  Model::PlayerKernalData::GetInstance().HeadImgID =
      request ? std::string(request->portrait) : selectData->staticData->icon;
  UpdateUI();
  SendMessage(SysDefine::MSG_UPDATE_USER_INFO);
}

void SetPortraitUIForm::OnClickExit() {
  HOTFIX(this);
  CloseUIForm();
}

}  // namespace View
