#pragma once

#include <cstdint>
#include <memory>
#include <string>
#include <vector>

namespace Foundation {

// Where the settings are kept.
class QVPreferencesPlatformApi {
 public:
  using Keys = std::vector<std::string>;

  virtual ~QVPreferencesPlatformApi() = default;
  virtual void SetString(const std::string& key, const std::string& value) = 0;
  virtual std::string GetString(const std::string& key, const std::string& otherwise) = 0;
  virtual void SetInt(const std::string& key, int32_t value) = 0;
  virtual int32_t GetInt(const std::string& key, int32_t otherwise) = 0;
  virtual void SetFloat(const std::string& key, float value) = 0;
  virtual float GetFloat(const std::string& key, float otherwise) = 0;
  virtual bool HasKey(const std::string& key) = 0;
  virtual void DeleteKey(const std::string& key) = 0;
  virtual void DeleteAll() = 0;
  virtual void MigratePrefsData(const Keys& strings, const Keys& ints, const Keys& floats) = 0;
  virtual std::shared_ptr<void> Gather() = 0;
};

// The game's small settings under text keys: strings, 32-bit integers and floats. Every write is on the disk before
// the call returns. A key is read with the type that it was written with; under another type it counts as never
// written. Any thread may call.
// 64-bit numbers are kept as decimal strings.
class QVPreferences {
 public:
  using Keys = QVPreferencesPlatformApi::Keys;

  static void SetString(const std::string& key, const std::string& value);
  static std::string GetString(const std::string& key, const std::string& otherwise = "");
  static void SetInt(const std::string& key, int32_t value);
  static int32_t GetInt(const std::string& key, int32_t otherwise = 0);
  static void SetFloat(const std::string& key, float value);
  static float GetFloat(const std::string& key, float otherwise = 0);
  static bool HasKey(const std::string& key);
  static void DeleteKey(const std::string& key);
  static void DeleteAll();
  // Copies those keys from the engine's own settings.
  static void MigratePrefsData(const Keys& strings, const Keys& ints, const Keys& floats);

  // While the answer is held, what this thread sets waits, and then goes to the disk in one write instead of several:
  //   const auto oneWrite = QVPreferences::Gather();
  static std::shared_ptr<void> Gather();

  // Opens the store anew at the next call, as a new run of the program would. For tests that play several runs.
  static void Reset();

 private:
  static std::shared_ptr<QVPreferencesPlatformApi> GetPrefs();
};

}  // namespace Foundation
