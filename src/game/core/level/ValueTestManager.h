#pragma once

#include <memory>
#include <optional>
#include <string>
#include <unordered_set>
#include <vector>

#include "engine/base/OrderedMap.h"

namespace Player {
struct ConfigLevelValueTestRawMeta;
}

namespace GameCore {

class LevelTables;
class TemplateFilesDownloader;

// Replaces the levels of some numbers by candidates that are tried on real players. A choice stays until the level is
// passed, also over restarts.
class ValueTestManager {
 public:
  static constexpr const char* NotATestLevel = "NotATestLevel";  // nothing is tried at this level
  static constexpr const char* NoNeedToTest = "NoNeedToTest";    // this player takes the ordinary level
  static constexpr int AvoidTheSameLevelIdInterval = 20;

  ValueTestManager();
  ~ValueTestManager();

  // The tables must outlive it.
  void Init(const LevelTables& tables, const std::vector<const Player::ConfigLevelValueTestRawMeta*>& tests);
  bool Switch() const { return _switch; }

  // Positions count from 0. A level id or one of the two answers above.
  std::string TryGetTestLevelId(int position);
  bool IsTestLevel() const;  // the current one
  std::optional<std::string> GetTestLevelId() const;

  // The current level was passed with this id, or with its test's.
  void AddHistoryLevelId(const std::string& levelId);
  void PreDownLoadTemplateFiles();

 private:
  struct Test {
    std::vector<std::string> LevelIds;
    int Chance = 100;
  };

  void ReadHistoryList();
  void ReadCurrentTestState();
  std::unordered_set<std::string> IdsToAvoid(int position) const;
  std::string TryGetRandomTestLevelId(int position, const Test& test) const;
  void Choose(int position, const std::string& levelId);
  bool HasFile(const std::string& levelId) const;
  void SaveHistoryList() const;

  bool _switch = false;
  const LevelTables* _tables = nullptr;
  Engine::OrderedMap<int, Test> _tests;           // by level number
  Engine::OrderedMap<int, std::string> _choices;  // by position
  Engine::OrderedMap<int, std::string> _history;  // ids of passed levels by position
  std::unique_ptr<TemplateFilesDownloader> _downloader;
};

}  // namespace GameCore
