/*
 * Converts between Unix seconds and dates in a fixed zone eight hours ahead of UTC, splits
 * durations for display, and finds the start of the next game day. The zone is added on the way to
 * a date and taken off on the way back, so the device's own zone plays no part.
 */
#include <chrono>

#include "engine/core/Format.hpp"
#include "engine/reflect/Hotfix.hpp"

#include "game/model/Setting.hpp"
#include "game/ui/UIHelps.hpp"

namespace UIFW {

using Global::DateTime;

namespace {

constexpr std::chrono::hours zone(8);

}  // namespace

std::string UIHelps::TimeFormatConvert(std::int32_t seconds, const std::string& format) {
  HOTFIX_RETURN(std::string, seconds, format);
  // 93784 seconds are 1 day, 2 hours, 3 minutes and 4 seconds, so places 0 to 3 of the pattern get
  // 2, 3, 4 and 1.
  const std::int32_t ofDay = seconds % 86400, ofHour = ofDay % 3600;
  return Engine::Format(format, ofDay / 3600, ofHour / 60, ofHour % 60, seconds / 86400);
}

DateTime UIHelps::ConvertTimeStampToDateTime(std::int32_t seconds) {
  HOTFIX_RETURN(DateTime, seconds);
  const std::chrono::sys_seconds moment{std::chrono::seconds(seconds) + zone};
  // floor goes to the earlier midnight even before 1970, so the time of day below can't be
  // negative.
  const auto midnight = std::chrono::floor<std::chrono::days>(moment);
  const std::chrono::year_month_day date(midnight);
  const std::chrono::hh_mm_ss time(moment - midnight);
  return {static_cast<int>(date.year()),
          static_cast<std::int32_t>(static_cast<unsigned>(date.month())),
          static_cast<std::int32_t>(static_cast<unsigned>(date.day())),
          static_cast<std::int32_t>(time.hours().count()),
          static_cast<std::int32_t>(time.minutes().count()),
          static_cast<std::int32_t>(time.seconds().count())};
}

std::int32_t UIHelps::ConvertDateTimeToTimeStamp(const DateTime& time) {
  HOTFIX_RETURN(std::int32_t, time);
  using namespace std::chrono;
  const sys_days date =
      year(time.year) / month(static_cast<unsigned>(time.month)) / day(static_cast<unsigned>(time.day));
  const auto moment = date + hours(time.hour) + minutes(time.minute) + seconds(time.second) - zone;
  return static_cast<std::int32_t>(moment.time_since_epoch().count());
}

std::int32_t UIHelps::NextDay(std::int32_t seconds) {
  HOTFIX_RETURN(std::int32_t, seconds);
  using namespace std::chrono;
  // Shifts the time so that the daily hour falls on a midnight, where floor can cut. With
  // daily_time 5 the shift is 3 hours: 20:00 UTC, 4:00 in the zone, becomes 23:00; the next
  // midnight less 3 hours is 21:00 UTC, 5:00 in the zone. A moment right on the hour gives the one
  // a day later.
  const auto ahead = zone - hours(Model::Setting("daily_time"));
  const sys_seconds moment{std::chrono::seconds(seconds) + ahead};
  return static_cast<std::int32_t>((floor<days>(moment) + days(1) - ahead).time_since_epoch() /
                                   std::chrono::seconds(1));
}

}  // namespace UIFW
