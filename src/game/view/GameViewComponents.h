#pragma once

namespace GameView {

// Makes the level's components known to view templates. Each folder names its own classes here.
void RegisterGameViewComponents();

}  // namespace GameView
