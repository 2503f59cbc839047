/*
 * Passes requests for haptic feedback to an executor while its switch is on. The constructor
 * subscribes to switch changes, and Init sets the first state, the key to follow and the executor.
 */
#include "framework/vibration/VibrationManager.h"

#include "foundation/events/EventBus.h"
#include "foundation/threading/CoroutineUtil.h"
#include "framework/vibration/VibrationUtil.h"

namespace Framework {

VibrationManager::VibrationManager() {
  Foundation::EventBus::AddListener(Foundation::EventBusConst::ApplicationSwitchChange,
                                    Engine::Bind(this, &VibrationManager::OnApplicationSwitchStateChanged));
}

void VibrationManager::Init(bool vibrationSwitch, std::string vibrationKey, VibrationPresetType weakType,
                            VibrationPresetType strongType) {
  _vibrationKey = std::move(vibrationKey);
  _isVibrationOn = vibrationSwitch;
  VibrationUtil::SetDefaultPresetType(weakType, strongType);
  _vibrationExecutor = std::make_unique<HapticExecutor>();
  _vibrationExecutor->Init();
}

void VibrationManager::PlayVibration(VibrationPresetType presetType, float delay) {
  // Before Init there is no executor and the state is off, so requests are dropped.
  if (!_isVibrationOn || !_vibrationExecutor) return;
  if (delay <= 0) return _vibrationExecutor->PlayVibration(presetType);
  // The switch is not asked again when the delay ends.
  Foundation::CoroutineUtil::DispatchAfter(
      delay, Engine::Bind(this, [this, presetType] { _vibrationExecutor->PlayVibration(presetType); }));
}

void VibrationManager::OnApplicationSwitchStateChanged(const Foundation::EventParam* param) {
  // The event is sent for every switch, so other names are ignored, as are parameters of another
  // type.
  const auto* change = dynamic_cast<const Foundation::GenericEventParam<std::string, bool>*>(param);
  if (change && change->P1 == _vibrationKey) _isVibrationOn = change->P2;
}

}  // namespace Framework
