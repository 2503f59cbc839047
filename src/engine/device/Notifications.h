#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <vector>

#include "engine/base/Delegate.h"
#include "engine/base/Provided.h"
#include "engine/base/Tracked.h"
#include "engine/device/LocalNotification.h"

namespace Engine {

enum class NotificationPermission { NotAsked = 0, Allowed = 1, Denied = 2 };

// Messages that the phone shows at a set time, also while the game is closed. A desktop shows those that fall due while
// the game runs behind other windows; what is planned lies in notifications.json beside the saves.
class Notifications : public Provided<Notifications>, public Tracked {
 public:
  // Reads what earlier runs have planned. One channel for all messages.
  virtual void Start(const std::string& channel, const std::string& name, const std::string& description, Action ready);
  virtual NotificationPermission Permission() { return NotificationPermission::Allowed; }
  // To be filled and scheduled; nothing when the phone refuses.
  virtual std::optional<LocalNotification> Create() { return LocalNotification(); }
  // Whether the phone forgets what is planned when it starts anew, unless it is told to plan it again.
  virtual bool ReschedulesAfterClearing() { return false; }
  virtual void Schedule(const LocalNotification& notification);
  virtual void Cancel(int id);
  virtual void CancelAll();
  // The one from which the game was opened.
  virtual std::optional<LocalNotification> Opened() { return _opened; }

  const std::vector<LocalNotification>& Scheduled() const { return _scheduled; }

  // For a desktop, whose messages cannot open the game. Before Start: it is opened from the one of that id.
  void OpenFrom(int id) { _openedId = id; }
  // Again and again while the game runs. What falls due while its window is in front is never shown.
  void ShowDue();

 private:
  void WriteSoon();  // once in a frame, however many change

  std::vector<LocalNotification> _scheduled;
  std::optional<LocalNotification> _opened;
  std::optional<int> _openedId;
  int64_t _shownUntil = 0;  // milliseconds since 1970 UTC
  bool _isWriting = false;
};

}  // namespace Engine
