#pragma once

// The managers of the game, made ready one by one. They need the configuration and the player's data.
namespace App::Managers {

void InitPopups();
void InitPools();
void InitCommon();  // all others

}  // namespace App::Managers
