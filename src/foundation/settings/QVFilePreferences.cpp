/*
 * Stores settings in a SettingsFile and checks the kind of each value on reading. The typed
 * getters go through Read and then apply the caller's fallback, while setters write straight to
 * the file object. Migration collects values from the engine's own settings first and hands them
 * over together.
 */
#include "foundation/settings/QVFilePreferences.h"

#include "engine/base/Files.h"
#include "engine/device/StoredSettings.h"
#include "foundation/log/LogManager.h"

namespace Foundation {

using Engine::StoredSettings;
using Engine::Value;

QVFilePreferences::QVFilePreferences() : _prefs(Engine::Folders::Persistent() / "qv_default_prefs") {}

// A value of another kind is logged and answered with null, just like an absent key, so the
// getters treat both alike. For example, GetInt on a key held as Real logs a P2 fault, and the
// stored value stays untouched.
Value QVFilePreferences::Read(const std::string& key, Value::Kind kind) const {
  Value value = _prefs.Get(key);
  if (value.IsNull() || value.GetKind() == kind) return value;
  LogManager::LogFatal("The preference " + key + " holds another type than it is read with", nullptr, LogModules::Utils,
                       FatalLevel::P2);
  return {};
}

void QVFilePreferences::SetString(const std::string& key, const std::string& value) { _prefs.Set(key, value); }
std::string QVFilePreferences::GetString(const std::string& key, const std::string& otherwise) {
  return Read(key, Value::Kind::Text).AsText(otherwise);
}
void QVFilePreferences::SetInt(const std::string& key, int32_t value) { _prefs.Set(key, value); }
int32_t QVFilePreferences::GetInt(const std::string& key, int32_t otherwise) {
  return Read(key, Value::Kind::Int32).AsInt(otherwise);
}
void QVFilePreferences::SetFloat(const std::string& key, float value) { _prefs.Set(key, value); }
float QVFilePreferences::GetFloat(const std::string& key, float otherwise) {
  return Read(key, Value::Kind::Real).AsFloat(otherwise);
}
bool QVFilePreferences::HasKey(const std::string& key) { return _prefs.Has(key); }
void QVFilePreferences::DeleteKey(const std::string& key) { _prefs.Delete(key); }
void QVFilePreferences::DeleteAll() { _prefs.DeleteAll(); }

void QVFilePreferences::MigratePrefsData(const Keys& strings, const Keys& ints, const Keys& floats) {
  Value::Object moved;
  const auto take = [&moved](const Keys& keys, auto read) {
    for (const std::string& key : keys) {
      // Absent keys are skipped; otherwise a default would be stored and hide the fallback of
      // later reads.
      if (StoredSettings::HasKey(key)) moved.Set(key, read(key));
    }
  };
  take(strings, [](const std::string& key) { return StoredSettings::GetText(key); });
  take(ints, [](const std::string& key) { return StoredSettings::GetInt(key); });
  take(floats, [](const std::string& key) { return StoredSettings::GetFloat(key); });
  // One call for all keys; the engine's own settings are left in place.
  _prefs.Set(moved);
}

}  // namespace Foundation
