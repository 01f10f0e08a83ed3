/*
 * Answers what the player may use, and opens the form that tells how to get the rest. Features are
 * looked up by key, then checked against the player's level and running cards. GotoPrivilege
 * passes its request through the board, and ParseMonthCard turns the server's card text into a map
 * of end times.
 */
#include "game/commerce/pay/PrivilegeHelper.hpp"

#include <algorithm>
#include <charconv>
#include <limits>
#include <optional>

#include "engine/reflect/Hotfix.hpp"
#include "engine/script/Lua.hpp"

#include "game/commerce/pay/MonthCardData.hpp"
#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/LuaHelper.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/model/PlayerKernalData.hpp"
#include "game/model/rows/IFunction.hpp"
#include "game/model/rows/IMonthCard.hpp"
#include "game/ui/UIManager.hpp"

namespace Control {
namespace {

/// The next run of digits; `text` goes on behind it.
std::optional<std::int32_t> NextNumber(std::string_view& text) {
  // Without any digit the search gives npos, which is cut to the size, so the text becomes empty.
  text.remove_prefix(std::min(text.find_first_of("0123456789"), text.size()));
  if (text.empty()) return std::nullopt;
  std::int32_t number = 0;
  const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
  text.remove_prefix(static_cast<std::size_t>(end - text.data()));
  // A number too big for 32 bits becomes the largest one; its digits are still consumed, so the
  // next call starts behind them.
  return error == std::errc() ? number : std::numeric_limits<std::int32_t>::max();
}

}  // namespace

std::shared_ptr<Model::IFunction> PrivilegeHelper::FindFunction(const std::string& key) {
  HOTFIX_RETURN(std::shared_ptr<Model::IFunction>, key);
  const auto* row = Global::SysDefine::funcConstIds.Find(key);
  return row ? LuaFW::LuaHelper::GetInstance().GetLuaEnv()->Row<Model::IFunction>(*row) : nullptr;
}

std::string PrivilegeHelper::Describe(const std::string& key) {
  HOTFIX_RETURN(std::string, key);
  std::string text;
  // Each line gets a line break, the last one too.
  if (const auto function = FindFunction(key))
    for (const auto& part : function->induce)
      for (const auto& line : part) text += line + "\n";
  return text;
}

bool PrivilegeHelper::CheckPrivilege(const std::shared_ptr<Model::IFunction>& function) {
  HOTFIX_RETURN(bool, function);
  if (!function) return false;
  const auto& player = Model::PlayerKernalData::GetInstance();
  // Level is enough by itself; cards matter only below the limit.
  if (player.Level >= function->lvl_limit) return true;
  return std::ranges::any_of(player.MonthCards, [&](const auto& entry) {
    const auto& card = *entry.second;
    // A card that ends at this very second no longer counts, nor does one without its
    // configuration.
    if (!card.staticData || card.endTime <= player.Timestamp()) return false;
    return std::ranges::count(card.staticData->privilege, function->id) > 0;
  });
}

void PrivilegeHelper::GotoPrivilege(const UIFW::BaseUIForm* form,
                                    const std::shared_ptr<Model::IFunction>& privilege, bool isJump) {
  HOTFIX(form, privilege, isJump);
  auto& board = Global::BlackBoard::Instance();
  // The board must be filled before the form is shown, since the form reads it on opening.
  board.privilege = privilege;
  board.privilegeJump = isJump;
  UIFW::UIManager::GetInstance().ShowUIForm_(Global::SysDefine::UI_PRE_PRIVILEGE_CONFIRM_UIFORM);
}

Model::IdMap<std::int32_t> PrivilegeHelper::ParseMonthCard(const std::string& monthCardMapStr) {
  HOTFIX_RETURN(Model::IdMap<std::int32_t>, monthCardMapStr);
  Model::IdMap<std::int32_t> ends;
  for (std::string_view text = monthCardMapStr;;) {
    // Numbers are read in pairs, whatever stands between them: "3:500,4:900" gives card 3 the end
    // 500 and card 4 the end 900. A last number without a partner is dropped, and a repeated card
    // keeps its later end.
    const auto card = NextNumber(text), end = NextNumber(text);
    if (!end) return ends;
    ends[*card] = *end;
  }
}

}  // namespace Control
