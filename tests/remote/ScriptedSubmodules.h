/*
 * Stands in for the parts under the configuration's entry, so that tests decide when each part
 * reports and with what. Scripted keeps the callback from Init and records the calls made on it;
 * the table source and the AB client add answers taken from a folder or from public fields.
 * ScriptedEntry puts a QVAuspex over two table sources and one AB client for as long as it lives.
 */
#pragma once

#include <string>
#include <vector>

#include "remote/config/IMasterSubmodule.h"
#include "remote/config/QVAuspex.h"

// A submodule that reports when the test says so.
template <class Interface>
class Scripted : public Interface {
 public:
  void Init(bool isFirstInstall, bool isUpgradeUser, bool, Remote::SubmoduleFinish finish) override {
    IsFirstInstall = isFirstInstall;
    IsUpgradeUser = isUpgradeUser;
    _finish = std::move(finish);
    // Runs the callback before Init has returned; the flags are set above so that it already finds
    // them.
    if (ReportsAtOnce) Report();
  }
  void SaveUpdateData(bool save) override { Saved.push_back(save); }
  void ApxInitFinished() override { ++Refreshes; }

  // Init has to come first, as it brings the callback.
  void Report(Remote::SubmoduleInitStatus status = Remote::SubmoduleInitStatus::SuccessNotUpdate) { _finish(status); }

  bool ReportsAtOnce = false;
  bool IsFirstInstall = false;
  bool IsUpgradeUser = false;
  std::vector<bool> Saved;
  int Refreshes = 0;

 private:
  Remote::SubmoduleFinish _finish;
};

// Tables read straight from a folder.
class ScriptedTables : public Scripted<Remote::ITableSource> {
 public:
  explicit ScriptedTables(std::string folder) : _folder(std::move(folder)) {}

  int32_t GetVersion() const override { return 7; }
  Engine::OrderedMap<std::string, std::string> GetAllConfigCsvPaths(
      const std::vector<std::string>& tables) const override {
    Engine::OrderedMap<std::string, std::string> paths;
    for (const std::string& table : tables) paths.Set(table, _folder + "/" + table + ".csv");
    return paths;
  }
  // Each table has two places to be read from: first the folder, then older/ below it. Naming the
  // older path as unreadable gives an empty string, which ends the search.
  std::string ReplaceCsvPath(const std::string& table, const std::string& unreadablePath) override {
    const std::string older = _folder + "/older/" + table + ".csv";
    return unreadablePath == older ? "" : older;
  }

 private:
  std::string _folder;
};

class ScriptedAb : public Scripted<Remote::IAbClient> {
 public:
  // Fills in the records whatever HasConfig says. They share one feature and combination, so only
  // the record text tells them apart.
  bool GetAbConfig(std::vector<Remote::AbRecordInfo>& records) override {
    for (const std::string& record : Records) records.push_back({"f1", "a feature", "comb_1", record});
    return HasConfig;
  }
  std::vector<Remote::AbRecordInfo> GetAppliedAbConfig() override { return Applied; }
  const std::vector<std::string>& GetAbAppliedCombList() const override { return Combinations; }
  void LogAppAction(const std::string& action, const Engine::Value& value) override {
    Actions.push_back(action + "=" + value.ToText());
  }
  void LogFeatureAction(const std::string& id, const std::string& action, const Engine::Value&) override {
    Actions.push_back(id + "." + action);
  }

  bool HasConfig = true;
  std::vector<std::string> Records;
  std::vector<Remote::AbRecordInfo> Applied;  // by the launches before
  std::vector<std::string> Combinations = {"none"};
  std::vector<std::string> Actions;
};

// The configuration's entry over scripted submodules, in the place of the real one.
struct ScriptedEntry {
  explicit ScriptedEntry(const std::string& folder) : Config(folder), Cms(folder) {
    Remote::QVAuspex::SetInstance(
        std::make_unique<Remote::QVAuspex>(Remote::QVAuspex::Submodules{Config, Cms, Ab, [] {}}));
  }
  // Runs before the members are destroyed, so the entry is gone before the submodules it was
  // given.
  ~ScriptedEntry() { Remote::QVAuspex::SetInstance(nullptr); }

  void ReportAtOnce() { Config.ReportsAtOnce = Cms.ReportsAtOnce = Ab.ReportsAtOnce = true; }

  ScriptedTables Config;
  ScriptedTables Cms;
  ScriptedAb Ab;
};
