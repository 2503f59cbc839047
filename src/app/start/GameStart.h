#pragma once

#include <memory>
#include <string>

#include "app/start/VelmoraLaunchManager.h"
#include "engine/base/Routine.h"

namespace App {

// Brings the game up to its home scene, from the shipped configuration and the saved data. No server is needed.
class GameStart {
 public:
  static void RegisterComponents();
  static Engine::Routine Run(VelmoraLaunchManagerType type = VelmoraLaunchManagerType::Game);
  static Engine::Routine RunWith(std::shared_ptr<Framework::LaunchManager> launch);  // the steps of a tool

  // Tells the player why there is nothing to play, and quits at the press of the button.
  static void Refuse(const std::string& why);
  static const std::string& Refusal();  // empty while the game can be played

  static void End();  // the last thing before the program ends; reports that are not sent yet wait for the next start
};

}  // namespace App
