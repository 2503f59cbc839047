#pragma once

#include <cstdint>

namespace Player {

// When a timed asset was given, by the clock as it was then.
struct GivenTime {
  int32_t Start = 0;  // seconds since 1970 UTC
  int32_t Shift = 0;  // seconds by which the asset ends earlier, as long as the clock stands before the start

  template <class Form>
  void StoredForm(Form& form) {
    form(1, Start);
    form(2, Shift);
  }
};

}  // namespace Player
