#pragma once

#include <memory>
#include <string>

#include "framework/data/proto/StoredFamily.h"

namespace Player {

// The window of the calendar that an event is in, and its state there.
struct ActivityLoopRecord {
  int BiweeklyLoopCycle = 0;
  std::string LoopInfo;
  int State = 0;

  template <class Form>
  void StoredForm(Form& form) {
    form(1, BiweeklyLoopCycle);
    form(2, LoopInfo);
    form(3, State);
  }
};

// What a live event remembers. Each event derives its own, gives it a StoredForm for its own fields and a line in
// PersistHelper::RegisterRecords.
class ActivityRecord {
 public:
  virtual ~ActivityRecord() = default;

  std::shared_ptr<ActivityLoopRecord> LoopRecord;  // none until the event's state is saved

  virtual void Clear() { LoopRecord = nullptr; }

  template <class Form>
  void StoredForm(Form& form) {
    form(1, LoopRecord);
  }
};

using ActivityRecordFamily = Framework::StoredFamily<ActivityRecord>;

}  // namespace Player

template <>
struct Framework::StoredTraits<std::shared_ptr<Player::ActivityRecord>> {
  static void Put(ProtoWriter& out, int number, const std::shared_ptr<Player::ActivityRecord>& record) {
    if (record) out.Message(number, [&](ProtoWriter& inner) { Player::ActivityRecordFamily::Put(inner, *record); });
  }
  static void Take(const ProtoReader& field, std::shared_ptr<Player::ActivityRecord>& record) {
    record = Player::ActivityRecordFamily::Take(field.Text());
  }
};
