#pragma once

#include <deque>

namespace Engine {

// The device's vibration. A desktop has none: what was asked for is kept, for the log and for tests.
class Haptics {
 public:
  struct Pulse {
    int Preset = -1;      // or, where it is a free one,
    float Amplitude = 0;  // 0 to 1
    float Frequency = 0;
    bool operator==(const Pulse&) const = default;
  };

  static Haptics& Instance();

  void PlayPreset(int preset) { Keep({preset, 0, 0}); }
  void PlayEmphasis(float amplitude, float frequency) { Keep({-1, amplitude, frequency}); }

  const std::deque<Pulse>& Played() const { return _played; }  // the latest ones, oldest first
  void Forget() { _played.clear(); }

 private:
  void Keep(Pulse pulse);
  std::deque<Pulse> _played;
};

}  // namespace Engine
