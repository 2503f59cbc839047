#pragma once

#include <string>

#include "player/AssetEnum.h"

namespace GameView {

// A sound together with the strong vibration: something has happened on the board.
void PlayFeedback(const std::string& sound);

// What is heard when a prop acts.
void PlayPropSound(Player::AssetEnum prop);

// Reads the sounds that only a level needs.
void LoadLevelSounds();

}  // namespace GameView
