#pragma once

#include <cstdint>
#include <string>

namespace Engine {

class SettingsFile;

// The engine's own stored settings and those of the debug overlay; the game keeps its own in QVPreferences. Any thread.
class StoredSettings {
 public:
  static void SetText(const std::string& key, const std::string& value);
  static std::string GetText(const std::string& key, const std::string& otherwise = "");
  static void SetInt(const std::string& key, int32_t value);
  static int32_t GetInt(const std::string& key, int32_t otherwise = 0);
  static void SetFloat(const std::string& key, float value);
  static float GetFloat(const std::string& key, float otherwise = 0);
  static bool HasKey(const std::string& key);
  static void DeleteKey(const std::string& key);
  static void DeleteAll();

  // Opens the file anew at the next call, as a new run of the program would. For tests.
  static void Reset();
};

}  // namespace Engine
