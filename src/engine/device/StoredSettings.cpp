/*
 * Passes every setting through to one SettingsFile that the whole process shares and that is
 * opened at first use. The getters hand the caller's fallback to the conversion of the value
 * found. OpeningLock guards only the pointer to the file, while the values are left to the file
 * itself.
 */
#include "engine/device/StoredSettings.h"

#include <memory>
#include <mutex>

#include "engine/base/Files.h"
#include "engine/device/SettingsFile.h"

namespace Engine {

namespace {

std::mutex OpeningLock;
std::shared_ptr<SettingsFile> Opened;

// Returns a shared pointer by value, so a call under way on another thread keeps its file alive
// even if Reset lets go of it meanwhile.
std::shared_ptr<SettingsFile> OpenedFile() {
  std::lock_guard lock(OpeningLock);
  if (!Opened) Opened = std::make_shared<SettingsFile>(Folders::Persistent() / "engine_settings.json");
  return Opened;
}

}  // namespace

void StoredSettings::SetText(const std::string& key, const std::string& value) { OpenedFile()->Set(key, value); }
std::string StoredSettings::GetText(const std::string& key, const std::string& otherwise) {
  return OpenedFile()->Get(key).AsText(otherwise);
}
void StoredSettings::SetInt(const std::string& key, int32_t value) { OpenedFile()->Set(key, value); }
int32_t StoredSettings::GetInt(const std::string& key, int32_t otherwise) {
  return OpenedFile()->Get(key).AsInt(otherwise);
}
void StoredSettings::SetFloat(const std::string& key, float value) { OpenedFile()->Set(key, value); }
float StoredSettings::GetFloat(const std::string& key, float otherwise) {
  return OpenedFile()->Get(key).AsFloat(otherwise);
}
bool StoredSettings::HasKey(const std::string& key) { return OpenedFile()->Has(key); }
void StoredSettings::DeleteKey(const std::string& key) { OpenedFile()->Delete(key); }
void StoredSettings::DeleteAll() { OpenedFile()->DeleteAll(); }

void StoredSettings::Reset() {
  std::lock_guard lock(OpeningLock);
  Opened = nullptr;
}

}  // namespace Engine
