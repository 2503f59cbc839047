#include "engine/device/Notifications.h"

#include "engine/base/MainThread.h"

namespace Engine {

void Notifications::Start(const std::string&, const std::string&, const std::string&, Action ready) {
  if (ready) MainThread::Post(std::move(ready));
}

void Notifications::Schedule(const LocalNotification& notification) {
  Cancel(notification.Id);
  _scheduled.push_back(notification);
}

void Notifications::Cancel(int id) {
  std::erase_if(_scheduled, [id](const LocalNotification& each) { return each.Id == id; });
}

}  // namespace Engine
