#pragma once

#include "events/rules/track/PveSystem.h"
#include "player/events/ILevelGainSystems.h"
#include "player/events/ISystemResourceRemain.h"

namespace Events {

// The treasure hunt, and others like it. Its items are the tiles of won levels, which count more in harder ones;
// nothing of it is sold.
class BountyTreasureSystem : public PveSystem,
                             public Player::IBountyTreasureSystem,
                             public Player::ISystemResourceRemain {
 public:
  explicit BountyTreasureSystem(ActivityMeta meta)
      : PveSystem(_info), _info(std::move(meta), *this, {.IsRepeatable = true, .IsResumable = true}) {}

  int GetRealAddCount(int tileCount, int levelType) const override;

  bool CanCollect() override { return State() == Player::ActivityState::Active; }
  bool HasOpenTasks() override { return !AllTaskFinished(); }
  bool IsCollectTileId(int /*tileId*/) override { return true; }
  int GetTileMultiplier(int levelType) override { return GetMultiplier(levelType); }

  void UpdateByLevelPass(const Player::LevelPassUpdateModel& model) override;

 private:
  int GetMultiplier(int levelType) const;

  DefaultInfo _info;
};

}  // namespace Events
