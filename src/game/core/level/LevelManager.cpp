/*
 * Ties the level tables, the value tests and the preloading to the player's profile. Init stores
 * the tables first, because the helpers keep pointers to them and the tables' callbacks lead back
 * here. Afterwards queries go to the provider, while passing or failing a level updates the
 * profile and then the average cost. The current level is read from the profile at each question,
 * so steps before and after PassLevel may see different levels.
 */
#include "game/core/level/LevelManager.h"

#include "foundation/events/EventBus.h"
#include "game/core/GameManager.h"
#include "game/core/host/Host.h"
#include "game/core/level/FeatureValueHelper.h"
#include "game/core/level/LevelIdSelectHelper.h"
#include "game/core/level/LevelPlayCounter.h"
#include "player/config/ClientConfig.h"
#include "player/config/ConfigLevelListRawMeta.h"
#include "player/config/ConfigLevelValueTestRawMeta.h"

namespace GameCore {

LevelManager::~LevelManager() = default;

void LevelManager::Init() {
  using Player::ClientConfig;
  Init(LevelTables(ClientConfig::GetRawMetas<LevelTables::Level>(), ClientConfig::GetRawMetas<LevelTables::ListRow>()),
       ClientConfig::GetRawMetas<Player::ConfigLevelValueTestRawMeta>());
}

void LevelManager::Init(LevelTables tables, const std::vector<const Player::ConfigLevelValueTestRawMeta*>& tests) {
  _tables = std::move(tables);
  // These must be set after the move, which replaces the callbacks with those of the incoming
  // tables, and before the helpers below, which already ask for the current level.
  _tables.CurrentLevel = [this] { return GetCurrentLevelIndex(); };
  _tables.PlayCount = [this] { return GetPlayCount(); };
  ILevelSequence::SetCurrent(this);
  _valueTestManager.Init(_tables, tests);
  _levelInfoProvider.Init(_valueTestManager, _tables);
  _preDownloader.Init(_tables);
  PreDownloadTemplateFiles(0);
  UpdateUserAvgCost();
}

int LevelManager::GetCurrentLevelIndex() const { return HostPlayer::Current().GetCurrentLevel(); }

bool LevelManager::HasNextLevel() const {
  // With 50 rows, level 50 has index 49 and exists, while level 51 has index 50 and does not.
  return GetCurrentLevelIndexFromZero() < static_cast<int>(_tables.List().size());
}

std::optional<LevelInfo> LevelManager::GetCurrentLevelId() const {
  // The check comes first because looking up a position past the end would log a fatal error.
  return HasNextLevel() ? GetLevelInfoByIndex(GetCurrentLevelIndexFromZero()) : std::nullopt;
}

std::optional<LevelInfo> LevelManager::GetLevelInfoByIndex(int indexFromZero) const {
  return _levelInfoProvider.GetLevelInfoByIndex(indexFromZero);
}

Player::LevelType LevelManager::GetLevelTypeByIndex(int indexFromZero) const {
  return _levelInfoProvider.GetLevelTypeByIndex(indexFromZero);
}

const LevelTables::ListRow* LevelManager::GetLevelListRawMeta(int indexFromZero) const {
  return _tables.At(indexFromZero);
}

int LevelManager::GetPlayCount() const { return LevelPlayCounter::GetPlayCount(GetCurrentLevelIndex()); }

int LevelManager::GetRecentAverageCost() const {
  return FeatureValueHelper::GetLastNExamLevelCostInfo(_tables).AverageCost;
}

void LevelManager::RecordPlayCount() {
  if (GameManager::Instance().CurPartIndex() == 0) LevelPlayCounter::RecordPlayCount(GetCurrentLevelIndex());
}

void LevelManager::PreDownloadTemplateFiles(int count) {
  _preDownloader.PreDownloadTemplateFiles(count, GetCurrentLevelIndexFromZero());
}

void LevelManager::FinishCurrentLevel(int collectCoin, int levelCoin, const Player::LevelPassUpdateModel& updateModel) {
  const LevelTables::ListRow* row = _tables.At(GetCurrentLevelIndexFromZero());
  // This comes before PassLevel because AddHistoryLevelId files the id under the profile's current
  // level, which must still be the one just played.
  _valueTestManager.AddHistoryLevelId(LevelIdSelectHelper::GetLevelIdInfo(_tables, row).LevelId);
  HostPlayer::Current().PassLevel(collectCoin, levelCoin, updateModel);
  HostHome::Current().KeepLevelPassRewardCoin(HostPlayer::Current().GetLevelPassRewardCoin());
  // Refreshed before the event, so that its listeners read the new average.
  UpdateUserAvgCost();
  Foundation::EventBus::Trigger(LevelFinish);
  // Both preloads come after PassLevel, so their ranges start at the level the profile shows now.
  PreDownloadTemplateFiles(0);
  _valueTestManager.PreDownLoadTemplateFiles();
}

void LevelManager::FailedCurrentLevel() {
  HostPlayer::Current().FailLevel();
  UpdateUserAvgCost();
}

void LevelManager::UpdateUserAvgCost() { _userLevelAvgCost = HostPlayer::Current().GetAllLevelCost().second; }

}  // namespace GameCore
