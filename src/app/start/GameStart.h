#pragma once

#include "engine/base/Routine.h"

namespace App {

// Brings the game up to its home scene, from the shipped configuration and the saved data. No server is needed.
class GameStart {
 public:
  static void RegisterComponents();
  static Engine::Routine Run();
  static void End();  // the last thing before the program ends; reports that are not sent yet wait for the next start
};

}  // namespace App
