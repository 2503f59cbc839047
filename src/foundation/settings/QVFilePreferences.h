#pragma once

#include "engine/device/SettingsFile.h"
#include "foundation/settings/QVPreferences.h"

namespace Foundation {

// Keeps the settings in the file "qv_default_prefs" of the persistent-data folder.
class QVFilePreferences : public QVPreferencesPlatformApi {
 public:
  QVFilePreferences();

  void SetString(const std::string& key, const std::string& value) override;
  std::string GetString(const std::string& key, const std::string& otherwise) override;
  void SetInt(const std::string& key, int32_t value) override;
  int32_t GetInt(const std::string& key, int32_t otherwise) override;
  void SetFloat(const std::string& key, float value) override;
  float GetFloat(const std::string& key, float otherwise) override;
  bool HasKey(const std::string& key) override;
  void DeleteKey(const std::string& key) override;
  void DeleteAll() override;
  void MigratePrefsData(const Keys& strings, const Keys& ints, const Keys& floats) override;
  std::shared_ptr<void> Gather() override { return std::make_shared<Engine::SettingsFile::Gathering>(_prefs); }

 private:
  // Null when the key is absent; throws when it holds another kind of value.
  Engine::Value Read(const std::string& key, Engine::Value::Kind kind) const;

  Engine::SettingsFile _prefs;
};

}  // namespace Foundation
