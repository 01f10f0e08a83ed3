#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "engine/reflect/OrNone.hpp"

namespace Model {

struct IMisc_conf;

/// The number that a row of "misc_conf" sets, or another while the tables lack it.
std::int32_t ValueOf(const Engine::OrNone<std::shared_ptr<IMisc_conf>>& setting, std::int32_t otherwise = 0);
/// The same by the row's name, as "daily_time".
std::int32_t Setting(const std::string& name, std::int32_t otherwise = 0);
/// All that the row of that name sets; nothing while the tables lack it.
std::vector<std::int32_t> Settings(const std::string& name);

}  // namespace Model
