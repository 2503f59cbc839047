#pragma once

#include "framework/data/proto/StoredDateTime.h"

namespace Player {

// A period that began when the player joined, unlike the windows of the calendar.
struct ActivityStateTimeRecord {
  Foundation::DateTime ActivityStartDateTime;
  Foundation::DateTime ActivityEndDateTime;

  template <class Form>
  void StoredForm(Form& form) {
    form(1, ActivityStartDateTime);
    form(2, ActivityEndDateTime);
  }
};

}  // namespace Player
