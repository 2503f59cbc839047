#pragma once

#include "engine/base/Routine.h"

namespace App {

// Brings the game up to its home scene, from the shipped configuration and the saved data. No server is needed.
class GameStart {
 public:
  static void RegisterComponents();
  static Engine::Routine Run();

 private:
  static void StartServices();
};

}  // namespace App
