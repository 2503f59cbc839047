#pragma once

#include "engine/base/Delegate.h"

namespace Events {

// The rewards of the treasure hunt come by themselves on the home page, all that wait at once.
class BountyTreasureRewardPopupFlow {
 public:
  static void Register();

 private:
  static void ShowBountyTreasureIntro(Engine::Action finished);
  static void ClaimAll();
};

}  // namespace Events
