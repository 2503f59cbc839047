#pragma once

#include <vector>

#include "app/push/LocalPushInfo.h"

namespace App {

// The daily reminders. Once a day it plans ahead, so that the next six days have theirs; those of the day on which the
// player has come anyway are taken back.
class CommonNotificationCreator {
 public:
  void PrepareCommonLocalPush();

 private:
  void CreatePushRawMetas();
  void RemoveNotifications(int lastDay);  // from today on, which is 0
  void Add();

  // That date at a time like "10:00".
  static Foundation::DateTime CombineTimeFromConfig(const Foundation::DateTime& date, const std::string& time);

  std::vector<LocalPushInfo> _pushInfos;
};

}  // namespace App
