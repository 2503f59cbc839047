#pragma once

#include <string>

#include "engine/base/Describe.h"
#include "player/config/KeyedRow.h"

namespace Player {

// A row of "config_client_audio": the sound file of a moment.
struct ConfigClientAudioRawMeta : KeyedRow<ConfigClientAudioRawMeta> {
  std::string Opportunity;  // the moment that plays the sound
  std::string Filename;
  int Des = 0;

  static void Describe(Engine::TypeBuilder<ConfigClientAudioRawMeta>& row) {
    row.Member("Opportunity", &ConfigClientAudioRawMeta::Opportunity).Key();
    row.Member("Filename", &ConfigClientAudioRawMeta::Filename);
    row.Member("Des", &ConfigClientAudioRawMeta::Des);
  }
};

}  // namespace Player
