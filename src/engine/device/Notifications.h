#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <vector>

#include "engine/base/Delegate.h"
#include "engine/base/Provided.h"

namespace Engine {

struct LocalNotification {
  int Id = 0;  // a later one of the same number replaces it
  std::string Title;
  std::string Body;
  std::string Channel;
  int64_t DeliveryTime = 0;  // milliseconds since 1970 UTC
  std::string Data;          // handed back when the game is opened from it
  int Badge = 0;
  bool IsRescheduled = false;  // survives a restart of the phone
};

enum class NotificationPermission { NotAsked = 0, Allowed = 1, Denied = 2 };

// Messages that the phone shows at a set time while the game is closed. The desktop only remembers them.
class Notifications : public Provided<Notifications> {
 public:
  virtual void Start(const std::string& channel, const std::string& name, const std::string& description, Action ready);
  virtual NotificationPermission Permission() { return NotificationPermission::Allowed; }
  virtual void Schedule(const LocalNotification& notification);
  virtual void Cancel(int id);
  virtual void CancelAll() { _scheduled.clear(); }
  // The one from which the game was opened.
  virtual std::optional<LocalNotification> Opened() { return std::nullopt; }

  const std::vector<LocalNotification>& Scheduled() const { return _scheduled; }

 private:
  std::vector<LocalNotification> _scheduled;
};

}  // namespace Engine
