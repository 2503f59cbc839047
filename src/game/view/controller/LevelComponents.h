#pragma once

namespace GameView {

// Makes the components of the level as a whole and of its hints known to view templates.
void RegisterLevelComponents();

}  // namespace GameView
