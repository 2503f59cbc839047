#pragma once

#include "remote/abtest/IAbAudienceProvider.h"

namespace App {

// What the experiments' service wants to know about the player. It asks before the player's data is loaded, so the
// answer is what the settings have kept of it.
class CustomAudienceProvider : public Remote::IAbAudienceProvider {
 public:
  Engine::Value::Object GetCustomAudience() override;

  // Writes it into the settings, now and at every change. Once the player's data is loaded.
  static void KeepSaved();
};

}  // namespace App
