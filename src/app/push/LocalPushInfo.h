#pragma once

#include <string>

#include "foundation/data/DateTime.h"
#include "player/config/ConfigClientPushRawMeta.h"

namespace App {

struct LocalPushConst {
  static constexpr const char* ChannelId = "game_channel0";
  static constexpr const char* PushTimeFormatString = "yyyy/MM/dd HH:mm";
};

// A notification to be: a row of the table and the moment at which it is delivered.
class LocalPushInfo {
 public:
  static LocalPushInfo CreatePushInfo(const Player::ConfigClientPushRawMeta& row, Foundation::DateTime deliveryTime);

  std::string GetTimeInfo() const { return DeliveryTime.ToText(LocalPushConst::PushTimeFormatString); }
  std::string GetExtraData() const;  // "10001|Common|10:00": what a tap on it reports

  std::string Title;
  std::string Body;
  Foundation::DateTime DeliveryTime;  // local

 private:
  int _pushId = 0;
  std::string _pushType;
};

}  // namespace App
