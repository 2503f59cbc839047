#pragma once

#include <string>

namespace GameView {

// A sound together with the strong vibration: something has happened on the board.
void PlayFeedback(const std::string& sound);

}  // namespace GameView
