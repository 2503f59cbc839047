#pragma once

namespace GameView {

// Makes the popups of this folder and their parts known to view templates.
void RegisterStakesComponents();

}  // namespace GameView
