#pragma once

#include <optional>
#include <string>
#include <vector>

#include "player/config/ConfigServerActivityLoopRawMeta.h"
#include "player/config/ConfigServerActivityRawMeta.h"
#include "player/events/ActivityType.h"
#include "player/events/LoopInfo.h"

namespace Events {

// What the tables say of one event: when it may run, and its windows in the calendar.
class ActivityMeta {
 public:
  // Throws when its windows lie beyond all calendars.
  explicit ActivityMeta(Player::ActivityType type);

  Player::ActivityType Type() const { return _type; }
  bool IsConfigured() const { return _row.has_value(); }  // without a row the event is always off
  std::string Name() const { return _row ? _row->Name : ""; }
  // What settings and the reports of rewards call it: the old ones by a fixed word, new ones as the table does.
  std::string Word() const;
  int Classic() const { return _row ? _row->Classic : 0; }

  bool SwitchOn() const { return SwitchOnByServer() && SwitchOnByLevel(); }
  bool SwitchOnByServer() const { return _row && _row->Switch; }
  bool SwitchOnByLevel() const;

  // The window that contains now, with the id of its loop. Of several the one of the earliest start day.
  std::optional<Player::LoopInfo> GetCurrentLoop() const;
  bool IsInLoop() const { return GetCurrentLoop().has_value(); }

 private:
  Player::ActivityType _type;
  std::optional<Player::ConfigServerActivityRawMeta> _row;
  std::vector<Player::ConfigServerActivityLoopRawMeta> _loops;  // by start day
};

}  // namespace Events
