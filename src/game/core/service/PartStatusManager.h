#pragma once

#include "game/core/service/PartServices.h"
#include "game/core/service/PartStatus.h"

namespace GameCore {

// Decides after every tap and prop whether the part goes on, is won, lost or at a dead end.
class PartStatusManager {
 public:
  explicit PartStatusManager(const PartServices& services) : _services(services) {}

  void UpdatePartStatus();
  PartStatus GetPartStatus() const { return _status; }
  void ForceSetPartStatusOngoing() { _status = PartStatus::OnGoing; }

 private:
  bool HasTilesLeft() const;
  bool IsDisaster() const;

  PartServices _services;
  PartStatus _status = PartStatus::OnGoing;
};

}  // namespace GameCore
