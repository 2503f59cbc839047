/*
 * Forwards each static call to one shared store, which GetPrefs opens at first use and Reset lets
 * go. Callers see only the platform interface, so the choice of store is made in GetPrefs alone.
 */
#include "foundation/settings/QVPreferences.h"

#include <mutex>

#include "foundation/settings/QVFilePreferences.h"

namespace Foundation {

namespace {
// Guards the pointer below, not the reads and writes made through it.
std::mutex OpeningLock;
std::shared_ptr<QVPreferencesPlatformApi> Prefs;
}  // namespace

// Answers a shared pointer by value, so a store in use on one thread outlives a Reset on another
// until that call ends.
std::shared_ptr<QVPreferencesPlatformApi> QVPreferences::GetPrefs() {
  std::lock_guard lock(OpeningLock);
  if (!Prefs) Prefs = std::make_shared<QVFilePreferences>();
  return Prefs;
}

void QVPreferences::Reset() {
  std::lock_guard lock(OpeningLock);
  Prefs = nullptr;
}

void QVPreferences::SetString(const std::string& key, const std::string& value) { GetPrefs()->SetString(key, value); }
std::string QVPreferences::GetString(const std::string& key, const std::string& otherwise) {
  return GetPrefs()->GetString(key, otherwise);
}
void QVPreferences::SetInt(const std::string& key, int32_t value) { GetPrefs()->SetInt(key, value); }
int32_t QVPreferences::GetInt(const std::string& key, int32_t otherwise) { return GetPrefs()->GetInt(key, otherwise); }
void QVPreferences::SetFloat(const std::string& key, float value) { GetPrefs()->SetFloat(key, value); }
float QVPreferences::GetFloat(const std::string& key, float otherwise) { return GetPrefs()->GetFloat(key, otherwise); }
bool QVPreferences::HasKey(const std::string& key) { return GetPrefs()->HasKey(key); }
void QVPreferences::DeleteKey(const std::string& key) { GetPrefs()->DeleteKey(key); }
void QVPreferences::DeleteAll() { GetPrefs()->DeleteAll(); }
void QVPreferences::MigratePrefsData(const Keys& strings, const Keys& ints, const Keys& floats) {
  GetPrefs()->MigratePrefsData(strings, ints, floats);
}
std::shared_ptr<void> QVPreferences::Gather() { return GetPrefs()->Gather(); }

}  // namespace Foundation
