/*
 * Answers the story's questions about the configuration from the client's own, handing the
 * caller's default through.
 */
#pragma once

#include "kit/story/IConfigProvider.h"
#include "player/config/ClientConfig.h"

namespace App {

// Holds no state, so one object can serve the whole story. The using line keeps the inherited
// forms of GetRawMetas visible, which the override below would hide.
class ConfigProvider : public IConfigProvider {
 public:
  using IConfigProvider::GetRawMetas;

  bool ClientGameConfigBoolValue(const std::string& key, bool otherwise) override {
    return Player::ClientConfig::GameBoolValue(key, otherwise);
  }
  int ClientGameConfigIntValue(const std::string& key, int otherwise) override {
    return Player::ClientConfig::GameIntValue(key, otherwise);
  }
  std::string ClientGameConfigStringValue(const std::string& key, const std::string& otherwise) override {
    return Player::ClientConfig::GameStringValue(key, otherwise);
  }
  // The rows are plain pointers and still belong to the configuration; the caller must not delete
  // them.
  Rows GetRawMetas(const Remote::RowType& rowClass) override;
};

}  // namespace App
