/*
 * Decides which index a table set starts a launch with and when a downloaded update takes the
 * place of the main files. Init comes first, as the later steps depend on the index it chooses;
 * SaveUpdateData follows once the rows are read, and ApxInitFinished asks the host afterwards. The
 * update code in _tables links these steps, and the two managers differ in names, address and what
 * they do after an upgrade.
 */
#include "remote/config/QVRemoteBaseMgr.h"

#include <filesystem>

#include "engine/base/Log.h"
#include "foundation/data/CSVUtils.h"
#include "foundation/data/FileUtils.h"
#include "foundation/log/LogModules.h"
#include "remote/config/AuspexServerInfo.h"

namespace Remote {

using Foundation::CSVUtils;
using Foundation::FatalLevel;
using Foundation::FileUtils;
using UpdateStatus = SubmoduleInitStatus;

void QVRemoteBaseMgr::Init(bool isFirstInstall, bool isUpgradeUser, bool dontUpdate, SubmoduleFinish finish) {
  _isFirstInstall = isFirstInstall;
  _isUpgradeUser = isUpgradeUser;
  _dontUpdate = dontUpdate;
  if (isFirstInstall) {
    FileUtils::DeleteFolder(_tables.MainFolder());
    _tables.TakeShippedIndex();
    Request(std::move(finish));
  } else if (isUpgradeUser) {
    DoInitForUpgradeUser(finish);
  } else {
    _tables.TakeNewestIndex();
    // An update from an earlier launch may still wait in the temporary folder. If it is not whole,
    // the answer becomes Fail, and SaveUpdateData will not take it over.
    if (_tables.UpdateCode() == UpdateStatus::SuccessUpdated && !_tables.IsUpdateWhole()) {
      TableSet::LogFatal("md5校验失败: " + _tables.TempFolder(), FatalLevel::P1);
      _tables.WriteUpdateCode(UpdateStatus::Fail);
    }
    finish(_tables.UpdateCode());
  }
}

void QVRemoteBaseMgr::SaveUpdateData(bool save) {
  if (!save || !_tables.Index() || _tables.UpdateCode() != UpdateStatus::SuccessUpdated) return;
  _tables.TakeUpdate();
  // Stopped before its folder is deleted. The code changes last, when the update has been taken
  // over.
  _request.Stop();
  FileUtils::DeleteFolder(_tables.TempFolder());
  _tables.WriteUpdateCode(UpdateStatus::SuccessNotUpdate);
}

void QVRemoteBaseMgr::ApxInitFinished() {
  // The request of a first install may still be running; a second one is not started beside it. On
  // other launches this is where the host is first asked.
  if (!_request.IsRunning()) Request(nullptr);
}

void QVRemoteBaseMgr::Request(SubmoduleFinish done) {
  if (!_dontUpdate && _tables.Index() && !GetBaseUrl().empty()) {
    return _request.Start(GetBaseUrl(), {_isFirstInstall, _isUpgradeUser, _esType, {}}, std::move(done));
  }
  // Without an index or an address there is nothing to compare or ask, so the tables at hand count
  // as a success and the caller is not left waiting.
  _tables.WriteUpdateCode(UpdateStatus::SuccessNotUpdate);
  if (done) done(UpdateStatus::SuccessNotUpdate);
}

QVRemoteConfigMgr::QVRemoteConfigMgr()
    : QVRemoteBaseMgr({"config_index", "RemoteCSV/Config", "QVRemoteConfigMgrUpdateCodeKey"}, "MasterLog Config",
                      "config") {}

QVRemoteConfigMgr& QVRemoteConfigMgr::Instance() {
  static QVRemoteConfigMgr instance;
  return instance;
}

std::string QVRemoteConfigMgr::GetBaseUrl() const { return AuspexServerInfo::RemoteConfigUrl(); }

void QVRemoteConfigMgr::DoInitForUpgradeUser(const SubmoduleFinish& finish) {
  FileUtils::DeleteFolder(_tables.MainFolder());
  _tables.TakeShippedIndex();
  _tables.WriteUpdateCode(UpdateStatus::SuccessNotUpdate);
  finish(UpdateStatus::SuccessNotUpdate);
}

QVRemoteCmsMgr::QVRemoteCmsMgr()
    : QVRemoteBaseMgr({"cms_index", "RemoteCSV/CMS", "QVRemoteCmsMgrUpdateCodeKey"}, "MasterLog CMS", "cms") {}

QVRemoteCmsMgr& QVRemoteCmsMgr::Instance() {
  static QVRemoteCmsMgr instance;
  return instance;
}

std::string QVRemoteCmsMgr::GetBaseUrl() const { return AuspexServerInfo::RemoteCmsUrl(); }

// Compares the shipped index with the one on disk. Shipped 12 against 15 on disk keeps the main
// folder and clears only the temporary one; with 15 on both sides the shipped tables win and the
// main folder goes.
void QVRemoteCmsMgr::DoInitForUpgradeUser(const SubmoduleFinish& finish) {
  const std::string shipped = _tables.ShippedIndex();
  const std::string disk = _tables.DiskIndex();
  if (!std::filesystem::exists(shipped)) {
    return TableSet::LogFatal("Resources 目录下没有 " + shipped, FatalLevel::P1);
  }
  std::optional<IndexJsonModel> index;
  bool isDiskNewer = false;
  try {
    index = IndexJsonModel::ParseIndexJsonModel(CSVUtils::GetDiskFileContent(shipped));
    if (std::filesystem::exists(disk)) {
      const auto onDisk = IndexJsonModel::ParseIndexJsonModel(CSVUtils::GetDiskFileContent(disk));
      isDiskNewer = onDisk && index && index->Version < onDisk->Version;
      if (isDiskNewer) index = onDisk;
    }
  } catch (const std::exception& error) {
    Engine::Log::Error(std::string("DoInitForUpgradeUser: ") + error.what());
    // An index that cannot be read leaves the set without one: the main folder is deleted,
    // GetVersion answers -1 and Request does not ask the host.
    index.reset();
    isDiskNewer = false;
  }
  FileUtils::DeleteFolder(isDiskNewer ? _tables.TempFolder() : _tables.MainFolder());
  _tables.WriteUpdateCode(UpdateStatus::SuccessNotUpdate);
  _tables.SetIndex(std::move(index));
  finish(UpdateStatus::SuccessNotUpdate);
}

}  // namespace Remote
