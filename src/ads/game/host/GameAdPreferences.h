/*
 * Lets the SDK store its values in the game's settings by passing each call on under the same key.
 * Keys get no prefix, so the SDK's names share one space with the game's and must not clash with
 * them.
 */
#pragma once

#include "ads/sdk/host/IBasicPreferences.h"
#include "foundation/settings/QVPreferences.h"

namespace Ads {

// The SDK keeps its values among the game's settings.
class GameAdPreferences : public IBasicPreferences {
 public:
  using Settings = Foundation::QVPreferences;

  void SetString(const std::string& key, const std::string& value) override { Settings::SetString(key, value); }
  std::string GetString(const std::string& key, const std::string& otherwise) override {
    return Settings::GetString(key, otherwise);
  }
  void SetInt(const std::string& key, int32_t value) override { Settings::SetInt(key, value); }
  int32_t GetInt(const std::string& key, int32_t otherwise) override { return Settings::GetInt(key, otherwise); }
  void SetFloat(const std::string& key, float value) override { Settings::SetFloat(key, value); }
  float GetFloat(const std::string& key, float otherwise) override { return Settings::GetFloat(key, otherwise); }
  bool HasKey(const std::string& key) override { return Settings::HasKey(key); }
  void DeleteKey(const std::string& key) override { Settings::DeleteKey(key); }
  // The caller has to hold the returned pointer for as long as the gathering should last, as the
  // launch step does with its own.
  std::shared_ptr<void> Gather() override { return Settings::Gather(); }
};

}  // namespace Ads
