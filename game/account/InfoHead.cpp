#include "game/account/InfoHead.hpp"

#include "engine/core/Format.hpp"
#include "engine/graphics/Image.hpp"
#include "engine/script/Lua.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/Toggle.hpp"

#include "game/foundation/LuaHelper.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/PlayerKernalData.hpp"
#include "game/model/rows/ICard.hpp"
#include "game/model/rows/ICustomer.hpp"
#include "game/model/rows/IHead.hpp"
#include "game/model/rows/ILanguage.hpp"

namespace View {

using Global::SysDefine;
using Global::SysHelper;
using Model::HeadState;

void InfoHead::Load(std::shared_ptr<Model::HeadData> record) {
  HOTFIX(this, record);
  InfoBase::Load(std::move(record));
  if (icon) UIFW::UIHelps::SetIcon(*icon, data->staticData->icon);
  UpdateUI();
}

void InfoHead::UpdateUI() {
  HOTFIX(this);
  if (inUseRoot) inUseRoot->SetActive(data->state == HeadState::InUse);
  if (lockRoot) lockRoot->SetActive(data->state == HeadState::Lock);
  if (unlockRoot) unlockRoot->SetActive(data->state == HeadState::Unlock);
}

void InfoHead::OnClickLock() {
  HOTFIX(this);
  const auto& unlock = data->staticData->unlock;
  if (unlock.size() < 2) return;
  auto& lua = *LuaFW::LuaHelper::GetInstance().GetLuaEnv();
  const auto texts = SysHelper::GetLanguage();
  if (unlock[0] == 1) {
    SysHelper::Tips(Engine::Format(texts->language3619, Model::PlayerKernalData::GetInstance().Level));
  } else if (unlock[0] == 2) {
    if (const auto card = lua.Row<Model::ICard>(unlock[1]))
      SysHelper::Tips(Engine::Format(texts->language3620, card->name));
  } else if (unlock[0] == 3) {
    if (const auto customer = lua.Row<Model::ICustomer>(unlock[1]))
      SysHelper::Tips(Engine::Format(texts->language3621, customer->name));
  }
}

}  // namespace View
