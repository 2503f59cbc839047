#pragma once

#include <string>

namespace Home {

// Numbers and times as the shop writes them.
class IAPUtil {
 public:
  static std::string ThousandsPlusSpace(std::string digits);  // "12000" becomes "12 000 "
  static std::string GetHourStr(int minutes);                 // "2", "1.5"
  static std::string GetCountDownText(int second);            // "24:00:00", from there on "1d0h"

 private:
  static std::string GetHourText(int second);
  static std::string GetSecondText(int second);
};

}  // namespace Home
