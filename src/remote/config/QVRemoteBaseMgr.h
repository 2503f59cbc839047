#pragma once

#include <string>
#include <vector>

#include "remote/config/TableRequest.h"
#include "remote/config/TableSet.h"

namespace Remote {

// Keeps one set of tables current: what lies on the device and what a file host has. Main thread only.
class QVRemoteBaseMgr : public ITableSource {
 public:
  void Init(bool isFirstInstall, bool isUpgradeUser, bool dontUpdate, SubmoduleFinish finish) override;
  void SaveUpdateData(bool save) override;
  void ApxInitFinished() override;
  int32_t GetVersion() const override { return _tables.Index() ? _tables.Index()->Version : -1; }
  Engine::OrderedMap<std::string, std::string> GetAllConfigCsvPaths(
      const std::vector<std::string>& tables) const override {
    return _tables.GetAllConfigCsvPaths(tables);
  }
  std::string ReplaceCsvPath(const std::string& table, const std::string& unreadablePath) override {
    return _tables.ReplaceCsvPath(table, unreadablePath);
  }

 protected:
  // esType: what reports call the set.
  QVRemoteBaseMgr(const TableSet::Names& names, const char* logTag, const char* esType)
      : _tables(names), _request(_tables, logTag), _esType(esType) {}

  virtual std::string GetBaseUrl() const = 0;
  // Chooses among the tables that a former version of the game has left and those of this one.
  virtual void DoInitForUpgradeUser(const SubmoduleFinish& finish) = 0;

  TableSet _tables;

 private:
  void Request(SubmoduleFinish done);

  TableRequest _request;
  const char* const _esType;
  bool _isFirstInstall = false;
  bool _isUpgradeUser = false;
  bool _dontUpdate = false;
};

// The configuration tables. A new version of the game begins with its shipped ones.
class QVRemoteConfigMgr : public QVRemoteBaseMgr {
 public:
  QVRemoteConfigMgr();
  static QVRemoteConfigMgr& Instance();

 protected:
  std::string GetBaseUrl() const override;
  void DoInitForUpgradeUser(const SubmoduleFinish& finish) override;
};

// The content tables. A new version of the game keeps downloaded ones that are newer than its own.
class QVRemoteCmsMgr : public QVRemoteBaseMgr {
 public:
  QVRemoteCmsMgr();
  static QVRemoteCmsMgr& Instance();

 protected:
  std::string GetBaseUrl() const override;
  void DoInitForUpgradeUser(const SubmoduleFinish& finish) override;
};

}  // namespace Remote
