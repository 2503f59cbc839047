/*
 * Reads and writes one on-off setting as 1 or 0; any other stored number counts as off.
 */
#include "framework/settings/ApplicationSwitch.h"

#include "foundation/settings/QVPreferences.h"

namespace Framework {

using Foundation::QVPreferences;

bool ApplicationSwitch::IsSwitchOn() const {
  return QVPreferences::HasKey(_key) ? QVPreferences::GetInt(_key) == 1 : _defaultValue;
}

void ApplicationSwitch::SetSwitch(bool on) { QVPreferences::SetInt(_key, on ? 1 : 0); }

}  // namespace Framework
