#pragma once

#include <memory>

#include "player/Ferrule.h"
#include "player/events/ActivityType.h"

namespace Player {

// The way to the events' records in the player's tree. Ask for a record each time: when an action fails, all records
// are made anew as they were before it.
class PersistHelper {
  static auto& Records() { return Ferrule::RootAttr().activity.activity_records; }

 public:
  // Every class of record, once, before the player's data is read.
  static void RegisterRecords();

  // The event gets a new record unless it has one of its class.
  template <std::derived_from<ActivityRecord> Record>
  static void CreateRecordIfNeeded(ActivityType type) {
    const auto* kept = Records()->Find(static_cast<int>(type));
    if (kept && dynamic_cast<const Record*>(kept->get())) return;
    Records().Edit().Set(static_cast<int>(type), std::make_shared<Record>());
  }

  // Both throw for an event without a record.
  template <std::derived_from<ActivityRecord> Record>
  static const Record& Read(ActivityType type) {
    return static_cast<const Record&>(*Records()->At(static_cast<int>(type)));
  }
  template <std::derived_from<ActivityRecord> Record>
  static Record& Edit(ActivityType type) {
    return static_cast<Record&>(*Records().Edit().At(static_cast<int>(type)));
  }

  template <std::derived_from<ActivityRecord> Record>
  static void Replace(ActivityType type, std::shared_ptr<Record> record) {
    Records().Edit().Set(static_cast<int>(type), std::move(record));
  }
};

}  // namespace Player
