#pragma once

#include "engine/base/Event.h"

namespace App {

// What the level and the pass's popup tell the pass's icon on the home page.
class TilePassIconHelper {
 public:
  // Whether a stage that was just completed is shown full until the player has looked at the pass.
  static bool ShouldShowOpen() { return _isOpen; }
  static void SetShouldShowOpen(bool isOpen) { _isOpen = isOpen; }

  static void AddUpdateIconViewAction(Engine::Action action) { _updateIconView.Add(std::move(action)); }
  static void RemoveUpdateIconViewAction(const Engine::Action& action) { _updateIconView.Remove(action); }
  static void UpdateIconView() { _updateIconView(); }

 private:
  static inline bool _isOpen = false;
  static inline Engine::Event<> _updateIconView;
};

}  // namespace App
