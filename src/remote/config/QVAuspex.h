#pragma once

#include <chrono>
#include <cstdint>
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <unordered_map>
#include <unordered_set>
#include <vector>

#include "engine/base/Delegate.h"
#include "engine/base/OrderedMap.h"
#include "engine/base/Tracked.h"
#include "remote/config/AbParse.h"
#include "remote/config/IMasterSubmodule.h"
#include "remote/config/LoadedTables.h"
#include "remote/config/ValueParse.h"

namespace Remote {

class IAbAudienceProvider;

enum class AuspexInitializeStatus : int32_t {
  NotStart = 0,
  During = 1,
  FinishWithoutTimeout = 2,
  FinishWithTimeout = 3,
  DataUpdated = 4
};

enum class SubmoduleSyncStatus : int32_t { Unknown = 0, Success = 1, Fail = 2 };

// The entry of the remote configuration. Once per launch it brings up the two table sets and the experiments,
// loads every table, applies the experiments' overrides, and from then on answers for the rows.
// Rows are owned here and live as long as the process. Main thread only.
class QVAuspex : public Engine::Tracked {
 public:
  static constexpr const char* ApplicationVersionKey = "QVAuspexApplicationVersionKey";
  static constexpr float FreshDataWaitSeconds = 6;  // on a first install and after an upgrade

  struct Submodules {
    ITableSource& Config;
    ITableSource& Cms;
    IAbClient& Ab;
    std::function<void()> UnpackShippedTables;  // runs before the table sets start
  };

  explicit QVAuspex(Submodules submodules);

  static QVAuspex& Instance();
  // For tests and tools: takes the place of the process's entry; null makes a new one at the next use.
  static void SetInstance(std::unique_ptr<QVAuspex> instance);

  // Only the first call starts anything; later ones change the audience provider alone.
  void Initialize(const TableMap& configTables, const TableMap& cmsTables, IAbAudienceProvider* audience,
                  Engine::Action finished);
  bool IsInitializeFinished() const { return _status > AuspexInitializeStatus::During; }
  AuspexInitializeStatus Status() const { return _status; }

  // Whether rows of the table are loaded; a missing table is logged once.
  bool CheckCsvNameValid(const std::string& table);

  // The stored rows, in the file's order with added ones at the end; empty before the finish.
  const RowList& GetRawMetas(const std::string& table);

  // The earliest row with the key, or null.
  IPrimaryKey* GetRawMeta(const std::string& table, const Engine::Value& key);

  // The value of a settings row: selector picks the cell's text. Without a row or with an empty cell it is
  // `otherwise`; what a text converts to is kept, also when that was the first caller's `otherwise`.
  template <class Row, class Result, class Selector>
  Result GroupConfigResult(std::string_view key, Selector selector, const Result& otherwise) {
    const RowType& type = RowType::Of<Row>();
    const auto* row = static_cast<const Row*>(GetConfigModel(type, key));
    if (!row) return otherwise;
    const std::string& text = selector(*row);
    if (text.empty()) return otherwise;
    SettingValue& kept = GroupValue(type, key, text);
    if (!std::holds_alternative<Result>(kept)) kept = ValueParse::GetValueWithStr<Result>(text, otherwise);
    return std::get<Result>(kept);
  }

  int32_t GetConfigVersion() const { return _submodules.Config.GetVersion(); }
  int32_t GetCmsVersion() const { return _submodules.Cms.GetVersion(); }

  std::vector<std::string> GetAbAppliedCombList() const { return _submodules.Ab.GetAbAppliedCombList(); }
  void LogAppAction(const std::string& action, const Engine::Value& value);
  void LogFeatureAction(const std::string& featureId, const std::string& action, const Engine::Value& value);

  static void Log(const std::string& message);

  TableMap DebugGetAllMapper() const;

 private:
  struct TextHash : Engine::KeyHash {};
  // One of the three data sets that are read once per launch.
  struct Sync {
    SubmoduleInitStatus Init = SubmoduleInitStatus::Unknown;
    SubmoduleSyncStatus Status = SubmoduleSyncStatus::Unknown;
    int64_t Milliseconds = 0;
    bool MaySave() const {
      return Init == SubmoduleInitStatus::SuccessNotUpdate || Init == SubmoduleInitStatus::SuccessUpdated;
    }
  };
  using GroupValues =
      std::unordered_map<std::string, std::unordered_map<std::string, SettingValue>, TextHash, std::equal_to<>>;

  void ReadKindOfLaunch();
  void NameTablesOfTypes();
  void StartSubmodules();
  void StartSubmodule(IMasterSubmodule& submodule, Sync& sync, const char* name, const char* logName);
  void WaitForFreshData();
  void Join(bool isWaitOver);
  void SyncTables(Sync& sync, ITableSource& source, const TableMap& tables, const char* name, bool isWaitOver);
  bool ReadTable(const std::string& name, const RowType& type, const std::string& path);
  void SyncAb(bool isWaitOver);
  bool ApplyAbRecords();
  bool ApplyAbRecord(const AbRecordInfo& record);
  void Finish(AuspexInitializeStatus status);
  void ReportFinishEvent(int64_t totalMilliseconds);
  const char* StartType() const;

  IPrimaryKey* GetConfigModel(const RowType& type, std::string_view key);
  SettingValue& GroupValue(const RowType& type, std::string_view key, const std::string& text);

  Submodules _submodules;
  AuspexInitializeStatus _status = AuspexInitializeStatus::NotStart;
  Sync _config, _cms, _ab;
  bool _isFirstInstall = false;
  bool _isUpgradeUser = false;
  std::chrono::steady_clock::time_point _begin;
  double _beginFrame = 0;  // the same moment in the time of frames, which stands still in the background
  Engine::Action _finished;

  TableMap _configTables, _cmsTables;
  std::unordered_map<const RowType*, std::string> _tableOfType;  // without types of several tables
  std::unique_ptr<AbParse> _abParse;

  LoadedTables _tables;
  std::unordered_map<const RowType*, GroupValues> _groupValues;
  std::unordered_set<std::string, TextHash, std::equal_to<>> _reportedKeys;
  std::unordered_set<std::string> _reportedTables;
};

}  // namespace Remote
