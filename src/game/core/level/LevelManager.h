#pragma once

#include <optional>
#include <vector>

#include "foundation/pattern/Singleton.h"
#include "game/core/level/ILevelSequence.h"
#include "game/core/level/LevelInfoProvider.h"
#include "game/core/level/LevelPreDownloader.h"
#include "game/core/level/ValueTestManager.h"

namespace Player {
struct LevelPassUpdateModel;
}

namespace GameCore {

// The sequence of levels: which one the player is at, what it consists of, and what its end does to the profile.
class LevelManager : public Foundation::Singleton<LevelManager>, public ILevelSequence {
 public:
  static constexpr const char* LevelFinish = "LevelFinish";  // raised on the event bus after a passed level

  ~LevelManager() override;

  // At launch, when the tables have been loaded. Takes their rows, or others, which must outlive it.
  void Init();
  void Init(LevelTables tables, const std::vector<const Player::ConfigLevelValueTestRawMeta*>& tests = {});

  int GetCurrentLevelIndex() const override;  // from 1
  int GetCurrentLevelIndexFromZero() const { return GetCurrentLevelIndex() - 1; }
  bool HasNextLevel() const;
  std::optional<LevelInfo> GetCurrentLevelId() const;

  std::optional<LevelInfo> GetLevelInfoByIndex(int indexFromZero) const;
  Player::LevelType GetLevelTypeByIndex(int indexFromZero) const;
  const LevelTables::ListRow* GetLevelListRawMeta(int indexFromZero) const;
  const GameCore::LevelInfoProvider& LevelInfoProvider() const { return _levelInfoProvider; }

  bool IsTestLevel() const override { return _valueTestManager.IsTestLevel(); }
  int GetPlayCount() const override;
  int GetRecentAverageCost() const override;
  // Counts an attempt, once for a level of several parts.
  void RecordPlayCount();
  void PreDownloadTemplateFiles(int count);  // 0: as many levels as are configured

  void FinishCurrentLevel(int collectCoin, int levelCoin, const Player::LevelPassUpdateModel& updateModel);
  void FailedCurrentLevel();

  void UpdateUserAvgCost();
  int GetUserAvgCost() const { return _userLevelAvgCost; }

 private:
  LevelTables _tables;
  ValueTestManager _valueTestManager;
  GameCore::LevelInfoProvider _levelInfoProvider;
  LevelPreDownloader _preDownloader;
  int _userLevelAvgCost = 0;
};

}  // namespace GameCore
