/*
 * Turns presets into calls to the haptics device and loads clips by name into memory. For playing,
 * MetaOf gives each preset an amplitude and a frequency, and these decide between a custom pulse
 * and one of the device's presets.
 */
#include "framework/vibration/HapticExecutor.h"

#include "engine/sound/Haptics.h"
#include "foundation/log/LogManager.h"

namespace Framework {

// The argument only selects the overload by its type. The table is built at the first call and
// lives on, so the returned reference stays valid.
const Engine::EnumNames<VibrationPresetType>& NamesOf(VibrationPresetType) {
  using Type = VibrationPresetType;
  static const Engine::EnumNames<Type> names{{"None", Type::None},
                                             {"Selection", Type::Selection},
                                             {"Success", Type::Success},
                                             {"Warning", Type::Warning},
                                             {"Failure", Type::Failure},
                                             {"LightImpact", Type::LightImpact},
                                             {"MediumImpact", Type::MediumImpact},
                                             {"HeavyImpact", Type::HeavyImpact},
                                             {"RigidImpact", Type::RigidImpact},
                                             {"SoftImpact", Type::SoftImpact},
                                             {"MidStrongAndCrisp", Type::MidStrongAndCrisp},
                                             {"WeakStrongAndCrisp", Type::WeakStrongAndCrisp}};
  return names;
}

namespace {

VibrationMeta MetaOf(VibrationPresetType type) {
  switch (type) {
    case VibrationPresetType::MidStrongAndCrisp: return {type, 0.45f, 0.95f};
    case VibrationPresetType::WeakStrongAndCrisp: return {type, 0.22f, 0.95f};
    // Two zeros tell PlayVibration to go by the preset's number. A new preset beyond the device's
    // own therefore needs its own case here.
    default: return {type, 0, 0};
  }
}

}  // namespace

void HapticExecutor::PlayVibration(VibrationPresetType presetType) {
  const VibrationMeta meta = MetaOf(presetType);
  // MidStrongAndCrisp has 0.45 and 0.95 and is played as an emphasis; Success has 0 and 0 and goes
  // to the device as preset 1.
  if (meta.Amplitude != 0 || meta.Frequency != 0) {
    Engine::Haptics::Instance().PlayEmphasis(meta.Amplitude, meta.Frequency);
  } else {
    Engine::Haptics::Instance().PlayPreset(static_cast<int>(meta.PresetType));
  }
}

void HapticExecutor::LoadHapticClips(const std::vector<std::string>& names, const std::function<void()>& callback) {
  for (const std::string& name : names) {
    // Names that are already loaded are not read again, so lists may overlap.
    if (_hapticClips.Contains(name)) continue;
    if (auto clip = Engine::Resources::Data(std::string(HapticClipsDir) + "/" + name)) {
      _hapticClips.Set(name, std::move(*clip));
    } else {
      Foundation::LogManager::LogFatal("VibrationManager: hapticClip not exist: " + name, nullptr,
                                       Foundation::LogModules::Vibration, Foundation::FatalLevel::P2);
    }
  }
  // Called before this method returns, also when clips were missing; LoadResources passes null.
  if (callback) callback();
}

}  // namespace Framework
