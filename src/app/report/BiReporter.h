#pragma once

#include <string>

#include "engine/base/Value.h"
#include "foundation/pattern/Singleton.h"
#include "player/IReporter.h"

namespace App {

// Reports what the player gets and spends to the collection server.
class BiReporter : public Player::IReporter, public Foundation::Singleton<BiReporter> {
 public:
  std::string UiSource = "Unknown";  // for reports that do not say where it happened

  void asset_get(int assetId, const std::string& assetName, int rewardId, int count,
                 const std::string& source) override;
  void asset_use(int assetId, const std::string& assetName, int count, const std::string& source) override;

 private:
  Engine::Value::Object Fields(int assetId, const std::string& assetName, int count, const std::string& source) const;
};

}  // namespace App
