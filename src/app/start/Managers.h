#pragma once

// The managers of the game, made ready one by one. They need the configuration and the player's data.
namespace App::Managers {

void InitLanguage();
void InitSwitches();
void InitAudio();
void InitVibration();
void InitPopups();
void InitLevels();
void InitPools();
void InitReports();
void InitUserGroup();

// All but popups and pools. A failure costs only its own manager.
void InitCommon();

}  // namespace App::Managers
