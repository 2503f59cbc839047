#pragma once

#include <string>

namespace Remote {

// Measures how long a page was shown: by this meter, and in total over all launches under the page's name.
// Without a name nothing is stored. Seconds of game time.
class PageDuration {
 public:
  explicit PageDuration(std::string name = "") : _name(std::move(name)) {}

  void Start();
  void Stop();

  // A running span is included.
  float DurationSeconds() const { return _duration + Span(); }
  float TotalDurationSeconds() const;

 private:
  float Span() const;
  std::string Key() const { return "PageDuration_" + _name + "_duration"; }

  double _startTime = 0;
  float _duration = 0;
  mutable float _totalDuration = 0;  // as last read or written
  bool _isRunning = false;
  std::string _name;
};

}  // namespace Remote
