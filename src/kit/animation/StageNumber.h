#pragma once

#include <algorithm>

namespace App {

// A number that goes from one value to another in equal steps, as coins land one by one.
class StageNumber {
 public:
  StageNumber(int start, int end, int stages) : _start(start), _end(end), _stages(stages) {}

  int GetNowStageNum() const { return _stages == 0 ? _start : _start + _now * (_end - _start) / _stages; }
  int GetNextStateNum() {
    _now = std::min(_now + 1, _stages);
    return GetNowStageNum();
  }

 private:
  int _start, _end, _stages;
  int _now = 0;
};

}  // namespace App
