#pragma once

namespace GameView {

// Makes tiles, their attachments and the effects around the board known to view templates.
void RegisterTileComponents();

}  // namespace GameView
