/*
 * Keeps the story's settings in the game's preferences. Keys are passed on unchanged, so a story
 * key must differ from the keys the game uses itself.
 */
#pragma once

#include "foundation/settings/QVPreferences.h"
#include "kit/story/IPrefsApi.h"

namespace App {

class PrefsImp : public IPrefsApi {
 public:
  using QVPreferences = Foundation::QVPreferences;

  void SetString(const std::string& key, const std::string& value) override { QVPreferences::SetString(key, value); }
  // The default goes through to the preferences, which decide when it applies.
  std::string GetString(const std::string& key, const std::string& otherwise) override {
    return QVPreferences::GetString(key, otherwise);
  }
  void SetInt(const std::string& key, int value) override { QVPreferences::SetInt(key, value); }
  int GetInt(const std::string& key, int otherwise) override { return QVPreferences::GetInt(key, otherwise); }
};

}  // namespace App
