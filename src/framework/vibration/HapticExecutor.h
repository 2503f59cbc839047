#pragma once

#include <functional>
#include <string>
#include <vector>

#include "engine/base/Files.h"
#include "engine/base/OrderedMap.h"
#include "framework/vibration/VibrationPresetType.h"

namespace Framework {

// What plays haptic feedback.
class IVibrationExecutor {
 public:
  virtual ~IVibrationExecutor() = default;
  virtual void Init() = 0;
  virtual void PlayVibration(VibrationPresetType presetType) = 0;
};

// Plays it on the device.
class HapticExecutor : public IVibrationExecutor {
 public:
  static constexpr const char* HapticClipsDir = "VibrationAssets";

  void Init() override {}
  void PlayVibration(VibrationPresetType presetType) override;

  // Clips that ship with the game; missing ones are logged and skipped.
  void LoadResources(const std::vector<std::string>& names) { LoadHapticClips(names, nullptr); }
  void LoadHapticClips(const std::vector<std::string>& names, const std::function<void()>& callback);

 private:
  Engine::OrderedMap<std::string, Engine::Bytes> _hapticClips;
};

}  // namespace Framework
