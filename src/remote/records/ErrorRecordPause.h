#pragma once

namespace Remote {

// While one lives, faults that its thread reports make no error records; the other log sinks hear of them.
// For faults of the way that error records take, which would otherwise feed on themselves.
class ErrorRecordPause {
 public:
  explicit ErrorRecordPause(bool isOn = true) : _before(_isOn) { _isOn = _isOn || isOn; }
  ~ErrorRecordPause() { _isOn = _before; }
  ErrorRecordPause(const ErrorRecordPause&) = delete;
  ErrorRecordPause& operator=(const ErrorRecordPause&) = delete;

  static bool IsOn() { return _isOn; }

 private:
  static inline thread_local bool _isOn = false;
  bool _before;
};

}  // namespace Remote
