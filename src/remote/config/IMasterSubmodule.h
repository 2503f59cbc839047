#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "engine/base/Delegate.h"
#include "engine/base/OrderedMap.h"
#include "engine/base/Value.h"
#include "remote/abtest/AbRecordInfo.h"

namespace Remote {

// How the start of a submodule ended. Stored as a number.
enum class SubmoduleInitStatus : int32_t { Unknown = -1, Fail = 0, SuccessNotUpdate = 1, SuccessUpdated = 2 };

using SubmoduleFinish = Engine::Delegate<void(SubmoduleInitStatus)>;

// One of the parts that the configuration entry brings up at launch.
class IMasterSubmodule {
 public:
  virtual ~IMasterSubmodule() = default;

  // finish is told once, at once or much later, or never.
  virtual void Init(bool isFirstInstall, bool isUpgradeUser, bool dontUpdate, SubmoduleFinish finish) = 0;

  // Called right after the submodule's data were read; with true it may commit a pending update.
  virtual void SaveUpdateData(bool save) = 0;

  // Called some seconds after the entry finished: time for background work.
  virtual void ApxInitFinished() = 0;
};

// A submodule that keeps a set of tables on the device.
class ITableSource : public IMasterSubmodule {
 public:
  virtual int32_t GetVersion() const = 0;  // -1 when unknown

  // Table name to the file to read it from, in the given order.
  virtual Engine::OrderedMap<std::string, std::string> GetAllConfigCsvPaths(
      const std::vector<std::string>& tables) const = 0;

  // The table cannot be read from that file, so the file does not become part of the set. Answers the next best file;
  // empty when there is none.
  virtual std::string ReplaceCsvPath(const std::string& table, const std::string& unreadablePath) = 0;
};

// The submodule that knows the player's combinations of the running experiments.
class IAbClient : public IMasterSubmodule {
 public:
  // The overrides to apply at this launch; false when there is nothing to apply at all.
  virtual bool GetAbConfig(std::vector<AbRecordInfo>& records) = 0;
  // Those of the launches before, for when one of the above is faulty.
  virtual std::vector<AbRecordInfo> GetAppliedAbConfig() { return {}; }

  virtual const std::vector<std::string>& GetAbAppliedCombList() const = 0;
  virtual void LogAppAction(const std::string& action, const Engine::Value& value) = 0;
  virtual void LogFeatureAction(const std::string& featureId, const std::string& action,
                                const Engine::Value& value) = 0;
};

}  // namespace Remote
