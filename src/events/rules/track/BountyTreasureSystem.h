#pragma once

#include "events/rules/track/PveSystem.h"
#include "player/events/ILevelGainSystems.h"
#include "player/events/ISystemResourceRemain.h"

namespace Events {

// The treasure hunt. Its items are the tiles of won levels, which count more in harder ones; nothing of it is sold.
class BountyTreasureSystem : public PveSystem,
                             public Player::IBountyTreasureSystem,
                             public Player::ISystemResourceRemain {
 public:
  explicit BountyTreasureSystem(ActivityMeta meta)
      : PveSystem(_info), _info(std::move(meta), *this, {.IsResumable = true}) {}

  int GetRealAddCount(int tileCount, int levelType) const override;

  bool CanCollect() override { return State() == Player::ActivityState::Active; }
  bool HasOpenTasks() override { return !AllTaskFinished(); }
  bool IsCollectTileId(int /*tileId*/) override { return true; }
  int GetTileMultiplier(int levelType) override;

  void UpdateByLevelPass(const Player::LevelPassUpdateModel& model) override;

 private:
  DefaultInfo _info;
};

}  // namespace Events
