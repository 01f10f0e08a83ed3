#include "game/restaurant/sim/NPCRevenueDialogue.hpp"

#include "engine/core/Format.hpp"
#include "engine/reflect/Hotfix.hpp"

#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/ui/UIManager.hpp"

namespace Control {

using Global::SysDefine;
using Global::SysHelper;

void NPCRevenueDialogue::ShowRevenueDialgue(std::int64_t revenue) {
  HOTFIX(this, revenue);
  revenueText->text = Engine::Format(SysHelper::GetLanguage()->language1038,
                                     SysHelper::NumericalConversion(revenue, SysDefine::strUnits));
  revenueText->GetNode().SetActive(true);
  GetNode().SetActive(true);
  wordsTween.Kill();
  wordsTween = Engine::Tween(*this).Wait(5).Then([this] { revenueText->GetNode().SetActive(false); });
}

void NPCRevenueDialogue::HideRevenueDialgue() {
  HOTFIX(this);
  GetNode().SetActive(false);
}

void NPCRevenueDialogue::OnClick() {
  HOTFIX(this);
  UIFW::UIManager::GetInstance().ShowUIForm_(SysDefine::UI_PRE_POP_OFFLINE_REVENUE_UIFORM, false);
}

}  // namespace Control
