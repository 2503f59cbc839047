#pragma once

#include "engine/base/Event.h"

namespace Story {

// The player's stars.
class StarDataControl {
 public:
  static int GetStarCount();
  static void UpdateStarCount(int offset);
  static inline Engine::Event<int> OnStarCountChanged;  // the new count

  // Stars were won that the home page has not shown yet.
  static void SetAddStar(bool addStar);
  static bool GetAddStar();

  // The count on the screen while stars are flying.
  static void ResetViewStarCount() { _viewStarCount = GetStarCount(); }
  static void UpdateViewStarCount(int offset);
  static inline Engine::Event<int> OnStarViewCountChanged;

 private:
  static inline int _viewStarCount = 0;
};

}  // namespace Story
