/*
 * Turns numbers and seconds into short texts for the shop, without any state. Countdowns have two
 * forms, with days or with a clock, chosen by length.
 */
#include "home/store/cells/IAPUtil.h"

#include <cstdio>

#include "home/store/LocalNumber.h"

namespace Home {

namespace {
constexpr int Day = 86400;
constexpr int Hour = 3600;
constexpr int Minute = 60;
}  // namespace

std::string IAPUtil::ThousandsPlusSpace(std::string digits) {
  // Working from the end keeps the earlier positions valid: "12000" gets a space at 5, then at 2.
  for (int at = static_cast<int>(digits.size()); at >= 0; at -= 3) digits.insert(static_cast<size_t>(at), " ");
  return digits;
}

std::string IAPUtil::GetHourStr(int minutes) {
  return minutes % 60 == 0 ? std::to_string(minutes / 60) : LocalNumber::ToText(minutes / 60.0, 1);
}

std::string IAPUtil::GetCountDownText(int second) { return second > Day ? GetHourText(second) : GetSecondText(second); }

std::string IAPUtil::GetHourText(int second) {
  // 90000 seconds give "1d1h".
  return std::to_string(second / Day) + "d" + std::to_string(second % Day / Hour) + "h";
}

std::string IAPUtil::GetSecondText(int second) {
  char text[32];
  // 3725 seconds give "01:02:05".
  std::snprintf(text, sizeof text, "%02d:%02d:%02d", second / Hour, second % Hour / Minute, second % Minute);
  return text;
}

}  // namespace Home
