/*
 * Reads number settings from rows, with a fallback for a missing row.
 */
#include "game/model/Setting.hpp"

#include "engine/reflect/Hotfix.hpp"

#include "game/foundation/SysHelper.hpp"
#include "game/model/rows/IMisc_conf.hpp"

namespace Model {

std::int32_t ValueOf(const std::shared_ptr<IMisc_conf>& setting, std::int32_t otherwise) {
  HOTFIX_RETURN(std::int32_t, setting, otherwise);
  // A row with an empty list counts as missing too; for 30, 60 the result is 30.
  return setting && !setting->value.empty() ? setting->value[0] : otherwise;
}

std::int32_t Setting(const std::string& name, std::int32_t otherwise) {
  HOTFIX_RETURN(std::int32_t, name, otherwise);
  return ValueOf(Global::SysHelper::Get_Misc_conf_Data(name), otherwise);
}

std::vector<std::int32_t> Settings(const std::string& name) {
  HOTFIX_RETURN(std::vector<std::int32_t>, name);
  const auto setting = Global::SysHelper::Get_Misc_conf_Data(name);
  // Copies the list, so callers can change theirs without touching the row.
  return setting ? setting->value : std::vector<std::int32_t>();
}

}  // namespace Model
