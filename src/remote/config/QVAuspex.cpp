/*
 * Runs the start of the remote configuration and then serves its rows. Initialize starts the
 * experiments and the two table sets; their callbacks and the end of the wait lead to Join, which
 * reads the tables, puts the experiments' overrides on top and finishes. Join may run several
 * times, even from within Initialize: the Status in each Sync lets a set through once, and Finish
 * passes only when all three are settled. Until then the row lookups answer with nothing. A set
 * that fails is logged and counts as settled, so the finish still comes.
 */
#include "remote/config/QVAuspex.h"

#include <cmath>

#include "engine/base/GameTime.h"
#include "engine/base/Routine.h"
#include "foundation/log/LogManager.h"
#include "foundation/settings/QVPreferences.h"
#include "foundation/system/QVFAppInfo.h"
#include "foundation/threading/CoroutineUtil.h"
#include "remote/abtest/AbAudienceHelper.h"
#include "remote/abtest/QVABTestManager.h"
#include "remote/config/ConfigUnzipUtil.h"
#include "remote/config/QVRemoteBaseMgr.h"
#include "remote/config/QVRemoteConfigZipDownloader.h"
#include "remote/records/QVEventLogUtil.h"

namespace Remote {

using namespace Engine;
using Foundation::CoroutineUtil;
using Foundation::FatalLevel;
using Foundation::LogManager;
using Foundation::LogModules;
using Foundation::QVFAppInfo;
using Foundation::QVPreferences;

namespace {

constexpr float BackgroundWorkDelaySeconds = 3;

// Returned by reference so that Instance can fill the pointer and SetInstance can replace it. The
// local static is made at the first use, whatever the order in which other files' globals start.
std::unique_ptr<QVAuspex>& CurrentConfig() {
  static std::unique_ptr<QVAuspex> current;
  return current;
}

// Uses the steady clock, so a change of the device's time does not distort the durations. Parts of
// a millisecond are cut off.
int64_t MillisecondsSince(std::chrono::steady_clock::time_point begin) {
  return std::chrono::duration_cast<std::chrono::milliseconds>(std::chrono::steady_clock::now() - begin).count();
}

// To the nearest multiple of step, halves upwards, for values from 0 on. With step 200, 1299 gives
// 1399 / 200 = 6 and so 1200, while 1300 gives 1400.
int64_t RoundTo(int64_t step, int64_t value) { return (value + step / 2) / step * step; }

const char* NameOf(SubmoduleInitStatus status) {
  switch (status) {
    case SubmoduleInitStatus::Fail: return "Fail";
    case SubmoduleInitStatus::SuccessNotUpdate: return "SuccessNotUpdate";
    case SubmoduleInitStatus::SuccessUpdated: return "SuccessUpdated";
    default: return "Unknown";
  }
}

const char* NameOf(SubmoduleSyncStatus status) {
  switch (status) {
    case SubmoduleSyncStatus::Success: return "Success";
    case SubmoduleSyncStatus::Fail: return "Fail";
    default: return "Unknown";
  }
}

}  // namespace

QVAuspex::QVAuspex(Submodules submodules) : _submodules(std::move(submodules)) {}

QVAuspex& QVAuspex::Instance() {
  if (!CurrentConfig()) {
    // The unzipping is handed to the downloader as its callback instead of being called after it.
    const auto unpack = [] {
      QVRemoteConfigZipDownloader::DownloadRemoteCSVZip([] { ConfigUnzipUtil::UnzipRemoteConfigZipToFolder(); });
    };
    CurrentConfig() = std::make_unique<QVAuspex>(
        Submodules{QVRemoteConfigMgr::Instance(), QVRemoteCmsMgr::Instance(), QVABTestManager::Instance(), unpack});
  }
  return *CurrentConfig();
}

void QVAuspex::SetInstance(std::unique_ptr<QVAuspex> instance) { CurrentConfig() = std::move(instance); }

void QVAuspex::Log(const std::string& message) { LogManager::LogInfo("MasterLog " + message); }

void QVAuspex::Initialize(const TableMap& configTables, const TableMap& cmsTables, IAbAudienceProvider* audience,
                          Action finished) {
  AbAudienceHelper::SetCustomAudienceProvider(audience);
  // Needed because a second start would run the submodules again and replace the tables under rows
  // already handed out.
  if (_status > AuspexInitializeStatus::NotStart) return;

  _configTables = configTables;
  _cmsTables = cmsTables;
  NameTablesOfTypes();
  _abParse = std::make_unique<AbParse>(configTables, cmsTables);
  // Everything the callbacks use is set before StartSubmodules, since a submodule may answer
  // inside its Init and so reach Join before this method returns.
  _status = AuspexInitializeStatus::During;
  _begin = std::chrono::steady_clock::now();
  _beginFrame = GameTime::RealNow();
  _finished = std::move(finished);

  ReadKindOfLaunch();
  QVEventLogUtil::LogAppAction("auspex_init", QVEventLogUtil::PLATFORM_ES, {{"auspex_start_type", StartType()}});
  StartSubmodules();
  WaitForFreshData();
}

// An empty stored version means a first install. Any other difference from the running version is
// an upgrade, even when the running one is older. Finish overwrites the stored version, so both
// flags are taken once, here.
void QVAuspex::ReadKindOfLaunch() {
  const std::string lastVersion = QVPreferences::GetString(ApplicationVersionKey, "");
  _isFirstInstall = lastVersion.empty();
  _isUpgradeUser = !_isFirstInstall && lastVersion != QVFAppInfo::GetAppVersion();
  const auto text = [](bool flag) { return std::string(flag ? "True" : "False"); };
  Log("Initialize begin _isFirstInstall:" + text(_isFirstInstall) + " _isUpgradeUser:" + text(_isUpgradeUser) +
      " _dontUpdate:" + text(false));
}

// Builds the way back from a row type to its table, which GetConfigModel needs. A type used by
// several tables has no single answer and gets no entry.
void QVAuspex::NameTablesOfTypes() {
  std::vector<const RowType*> shared;
  for (const TableMap* tables : {&_configTables, &_cmsTables}) {
    for (const auto& [table, type] : *tables) {
      if (!_tableOfType.emplace(type, table).second) shared.push_back(type);
    }
  }
  // Erased only after both maps are through. With one type in tables A, B and C, erasing it at B
  // would let C enter it again as if it were the only one.
  for (const RowType* type : shared) _tableOfType.erase(type);
}

// Each start has its own guard, so one that throws does not keep the next from running. The
// experiments may answer first, but SyncAb holds them back until both table sets have been read.
void QVAuspex::StartSubmodules() {
  StartSubmodule(_submodules.Ab, _ab, "ABTestManager.init", "ab init");
  LogManager::Guard("UnpackShippedTables", LogModules::Auspex, FatalLevel::P2, _submodules.UnpackShippedTables);
  StartSubmodule(_submodules.Config, _config, "QVRemoteConfigMgr.init", "config int");
  StartSubmodule(_submodules.Cms, _cms, "QVRemoteCmsMgr.init", "cms init");
}

void QVAuspex::StartSubmodule(IMasterSubmodule& submodule, Sync& sync, const char* name, const char* logName) {
  LogManager::Guard(name, LogModules::Auspex, FatalLevel::P2, [&] {
    const auto begin = std::chrono::steady_clock::now();
    submodule.Init(_isFirstInstall, _isUpgradeUser, false,
                   Bind(this, [this, &sync, logName, begin](SubmoduleInitStatus status) {
                     // Recorded before Join, which otherwise would still take this set for
                     // unanswered. An answer after the wait still changes Init, but the set's
                     // Status is settled by then and nothing is read again.
                     sync.Init = status;
                     Log(std::string(logName) + " " + NameOf(status) +
                         " time: " + std::to_string(MillisecondsSince(begin)) + "ms");
                     Join(false);
                   }));
  });
}

void QVAuspex::WaitForFreshData() {
  // An ordinary launch does not wait: sets that have not answered by now are read from what the
  // device has.
  if (!_isFirstInstall && !_isUpgradeUser) {
    Join(true);
    return;
  }
  // The entry is passed as a parameter, not captured: the coroutine keeps its parameters, while
  // the captures would go with the temporary lambda. The Ref is tested after the wait because the
  // entry may have been replaced meanwhile.
  RoutineRunner::Shared().Start([](Ref<QVAuspex> entry) -> Routine {
    co_await RealSeconds(FreshDataWaitSeconds);
    if (entry) entry->Join(true);
  }(this));
}

// The order matters: overrides need loaded rows, and Finish looks at the result of all three. With
// isWaitOver false only answered sets are read; with true each unsettled one is, so the finish
// follows in the same call.
void QVAuspex::Join(bool isWaitOver) {
  SyncTables(_config, _submodules.Config, _configTables, "SyncConfigData", isWaitOver);
  SyncTables(_cms, _submodules.Cms, _cmsTables, "SyncCmsData", isWaitOver);
  SyncAb(isWaitOver);
  Finish(isWaitOver ? AuspexInitializeStatus::FinishWithTimeout : AuspexInitializeStatus::FinishWithoutTimeout);
}

void QVAuspex::SyncTables(Sync& sync, ITableSource& source, const TableMap& tables, const char* name, bool isWaitOver) {
  if (sync.Status != SubmoduleSyncStatus::Unknown) return;
  if (!isWaitOver && sync.Init == SubmoduleInitStatus::Unknown) return;
  // Fail is set in advance and replaced at the end of the guarded work. If that throws, the set
  // stays settled as failed, is not read a second time and does not block Finish.
  sync.Status = SubmoduleSyncStatus::Fail;
  const auto begin = std::chrono::steady_clock::now();
  LogManager::Guard(name, LogModules::Auspex, FatalLevel::P2, [&] {
    std::vector<std::string> names;
    for (const auto& [table, type] : tables) names.push_back(table);
    for (const auto& [table, bestPath] : source.GetAllConfigCsvPaths(names)) {
      const RowType* const* type = tables.Find(table);
      // A path for a table that was not asked for is skipped. Otherwise each unreadable file is
      // exchanged for the source's next choice, until one can be read or the source answers with
      // an empty path and the table stays unread.
      std::string path = type ? bestPath : "";
      while (!path.empty() && !ReadTable(table, **type, path)) path = source.ReplaceCsvPath(table, path);
    }
    // Comes after the reading, so the files behind the paths are not moved while they are still
    // needed. Without a successful answer from the set, for example when the wait ended first,
    // MaySave is false.
    source.SaveUpdateData(sync.MaySave());
    sync.Milliseconds = MillisecondsSince(begin);
    sync.Status = SubmoduleSyncStatus::Success;
    Log(std::string(name) + ": " + NameOf(sync.Status) + " " + std::to_string(sync.Milliseconds) + "ms");
  });
}

// False when the reading threw, which makes SyncTables ask for another file. The path is part of
// the guard's name so that the log tells which file it was.
bool QVAuspex::ReadTable(const std::string& name, const RowType& type, const std::string& path) {
  return LogManager::Guard("the table " + path, LogModules::Auspex, FatalLevel::P2,
                           [&] { _tables.Read(name, type, path); });
}

void QVAuspex::SyncAb(bool isWaitOver) {
  if (_ab.Status != SubmoduleSyncStatus::Unknown) return;
  if (!isWaitOver && _ab.Init == SubmoduleInitStatus::Unknown) return;
  // A failed table set is enough to go on; only an unread one holds the experiments back.
  if (_config.Status == SubmoduleSyncStatus::Unknown || _cms.Status == SubmoduleSyncStatus::Unknown) return;
  _ab.Status = SubmoduleSyncStatus::Fail;
  const auto begin = std::chrono::steady_clock::now();
  LogManager::Guard("DoSyncAbData", LogModules::Auspex, FatalLevel::P2, [&] {
    const bool isApplied = ApplyAbRecords();
    // Records that could not be applied in full are not saved, even if the experiments' start
    // succeeded.
    _submodules.Ab.SaveUpdateData(_ab.MaySave() && isApplied);
    _ab.Milliseconds = MillisecondsSince(begin);
    if (isApplied) _ab.Status = SubmoduleSyncStatus::Success;
    Log(std::string("SyncAbData: ") + NameOf(_ab.Status) + " " + std::to_string(_ab.Milliseconds) + "ms");
  });
}

bool QVAuspex::ApplyAbRecords() {
  const auto begin = std::chrono::steady_clock::now();
  std::vector<AbRecordInfo> records;
  if (!_submodules.Ab.GetAbConfig(records)) {
    Log("SyncAbData break with null abRecords");
    return false;
  }
  const int64_t readTime = MillisecondsSince(begin);
  const auto apply = [this](const std::vector<AbRecordInfo>& all) {
    // Stops at the first record that fails, then takes back the overrides of the earlier ones too,
    // so the tables never keep half of a list.
    const bool isApplied = std::ranges::all_of(all, [this](const auto& record) { return ApplyAbRecord(record); });
    if (!isApplied) _tables.RollBackOverrides();
    return isApplied;
  };
  const bool isApplied = apply(records);
  // The result of this second attempt is not used: the method still answers false, so the new
  // records are not saved and the event reports a failure.
  if (!isApplied) apply(_submodules.Ab.GetAppliedAbConfig());  // a mistake in a new experiment must not end the others
  Log("SyncAbData read:" + std::to_string(readTime) + "ms sync:" + std::to_string(MillisecondsSince(begin) - readTime) +
      "ms  records:" + std::to_string(records.size()));
  return isApplied;
}

bool QVAuspex::ApplyAbRecord(const AbRecordInfo& record) {
  // A short record with this mark carries no change and counts as applied; parsed like the others,
  // it could fail the whole list.
  if (record.Record.size() < 100 && record.Record.find("x_ab_timeout") != std::string::npos) return true;
  if (record.Record.starts_with("csvname:")) {
    const auto change = _abParse->ParseText(record);
    return change && _tables.Override(record, *change);
  }
  const auto changes = _abParse->ParseJson(record);
  // A JSON record can hold several changes, which are applied from the last to the first. One that
  // fails ends the record, and ApplyAbRecords rolls back; an empty list counts as applied.
  return changes && std::all_of(changes->rbegin(), changes->rend(),
                                [&](const AbOverride& change) { return _tables.Override(record, change); });
}

void QVAuspex::Finish(AuspexInitializeStatus status) {
  for (const Sync* sync : {&_config, &_cms, &_ab}) {
    if (sync->Status == SubmoduleSyncStatus::Unknown) return;
  }
  // The end of the wait calls Join even if the answers have already led to the finish. Without
  // this check the event and the caller's callback would come twice.
  if (IsInitializeFinished()) return;
  const int64_t total = MillisecondsSince(_begin);
  _status = status;
  // Stored only now: if the app ends before this point, the next launch is again a first install
  // or an upgrade.
  QVPreferences::SetString(ApplicationVersionKey, QVFAppInfo::GetAppVersion());
  ReportFinishEvent(total);
  Log(std::string("Initialize end: ") +
      (status == AuspexInitializeStatus::FinishWithTimeout ? "FinishWithTimeout" : "FinishWithoutTimeout") +
      " totalTime: " + std::to_string(total) +
      "ms  t:" + std::to_string(std::lround((GameTime::RealNow() - _beginFrame) * 1000)) +
      "ms  CfgVer: " + std::to_string(GetConfigVersion()) + " CmsVer:" + std::to_string(GetCmsVersion()));
  // The status is already set here, so the callback can read rows.
  if (_finished) _finished();
  CoroutineUtil::DispatchAfter(BackgroundWorkDelaySeconds, Bind(this, [this] {
                                 _submodules.Cms.ApxInitFinished();
                                 _submodules.Config.ApxInitFinished();
                                 _submodules.Ab.ApxInitFinished();
                               }));
}

void QVAuspex::ReportFinishEvent(int64_t totalMilliseconds) {
  const int64_t total = RoundTo(200, totalMilliseconds);
  Log("FinishEvent ab:" + std::to_string(_ab.Milliseconds) + "ms  config:" + std::to_string(_config.Milliseconds) +
      "ms  cms:" + std::to_string(_cms.Milliseconds) + "ms  total:" + std::to_string(total) + "ms");
  // Rounds the stored times themselves, after the exact ones have been logged. 74 becomes 50 and
  // 75 becomes 100.
  for (Sync* sync : {&_config, &_cms, &_ab}) sync->Milliseconds = RoundTo(50, sync->Milliseconds);
  QVEventLogUtil::LogAppAction("auspex_finish", QVEventLogUtil::PLATFORM_ES,
                               {{"auspex_start_type", StartType()},
                                {"auspex_total_time", total},
                                {"ab_apply_status", _ab.Status == SubmoduleSyncStatus::Success ? "success" : "fail"},
                                {"ab_total_time", _ab.Milliseconds},
                                {"config_total_time", _config.Milliseconds},
                                {"cms_total_time", _cms.Milliseconds}});
}

const char* QVAuspex::StartType() const { return _isFirstInstall ? "first" : _isUpgradeUser ? "update" : "not_first"; }

bool QVAuspex::CheckCsvNameValid(const std::string& table) {
  if (_tables.Has(table)) return true;
  if (_reportedTables.insert(table).second) {
    LogManager::LogFatal("csv not found: " + table + " ", nullptr, LogModules::Auspex, FatalLevel::P0);
  }
  return false;
}

const RowList& QVAuspex::GetRawMetas(const std::string& table) {
  static const RowList none;
  // The state is tested first, so that a call before the finish does not report a table as missing
  // that is merely not loaded yet. The empty list is static because a reference to it is returned.
  return IsInitializeFinished() && CheckCsvNameValid(table) ? _tables.RowsOf(table) : none;
}

IPrimaryKey* QVAuspex::GetRawMeta(const std::string& table, const Value& key) {
  return IsInitializeFinished() && CheckCsvNameValid(table) ? _tables.Find(table, key) : nullptr;
}

IPrimaryKey* QVAuspex::GetConfigModel(const RowType& type, std::string_view key) {
  const auto table = _tableOfType.find(&type);
  IPrimaryKey* row = table == _tableOfType.end() ? nullptr : GetRawMeta(table->second, key);
  // Keys are remembered without their type, so a key missing from two types is logged once.
  if (!row && !_reportedKeys.contains(key)) {
    _reportedKeys.emplace(key);
    LogManager::LogFatal("config key 404 key: " + std::string(key) + " type: " + type.ShortName(), nullptr,
                         LogModules::Auspex, FatalLevel::P2);
  }
  return row;
}

// Finds or makes the place for one converted text of a row. The text is part of the key, so two
// columns of one row do not share a value. The reference stays valid when other entries are added,
// as the maps do not move their elements.
SettingValue& QVAuspex::GroupValue(const RowType& type, std::string_view key, const std::string& text) {
  GroupValues& ofType = _groupValues[&type];
  auto ofKey = ofType.find(key);
  if (ofKey == ofType.end()) ofKey = ofType.emplace(key, std::unordered_map<std::string, SettingValue>()).first;
  return ofKey->second[text];
}

void QVAuspex::LogAppAction(const std::string& action, const Value& value) {
  _submodules.Ab.LogAppAction(action, value);
}

void QVAuspex::LogFeatureAction(const std::string& featureId, const std::string& action, const Value& value) {
  _submodules.Ab.LogFeatureAction(featureId, action, value);
}

TableMap QVAuspex::DebugGetAllMapper() const {
  TableMap all = _configTables;
  for (const auto& [table, type] : _cmsTables) all.Set(table, type);
  return all;
}

}  // namespace Remote
