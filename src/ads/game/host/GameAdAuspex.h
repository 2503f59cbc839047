/*
 * Answers the SDK's questions about settings from the client's table. Each method passes the key
 * and the default on unchanged to the table's method for that type, so the object has no state and
 * the table decides what counts as missing. The game's own interceptors read the same table
 * directly, so a key that both use has one value for the SDK and the rules.
 */
#pragma once

#include "ads/sdk/host/IAuspex.h"
#include "player/config/ClientConfig.h"

namespace Ads {

// The SDK's settings are rows of the client's table, with a value for each group of players.
class GameAdAuspex : public IAuspex {
 public:
  using Table = Player::ClientConfig;
  using Integers = std::vector<int>;
  using Floats = std::vector<float>;
  using Texts = std::vector<std::string>;

  bool GetGameBoolValue(const std::string& key, bool otherwise) override {
    return Table::GameBoolValue(key, otherwise);
  }
  int GetGameIntValue(const std::string& key, int otherwise) override { return Table::GameIntValue(key, otherwise); }
  Integers GetGameIntArrayValue(const std::string& key, const Integers& otherwise) override {
    return Table::GameIntArrayValue(key, otherwise);
  }
  float GetGameFloatValue(const std::string& key, float otherwise) override {
    return Table::GameFloatValue(key, otherwise);
  }
  Floats GetGameFloatArrayValue(const std::string& key, const Floats& otherwise) override {
    return Table::GameFloatArrayValue(key, otherwise);
  }
  std::string GetGameStringValue(const std::string& key, const std::string& otherwise) override {
    return Table::GameStringValue(key, otherwise);
  }
  Texts GetGameStringArrayValue(const std::string& key, const Texts& otherwise) override {
    return Table::GameStringArrayValue(key, otherwise);
  }
};

}  // namespace Ads
