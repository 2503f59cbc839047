#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/base/Tracked.h"
#include "foundation/pattern/Singleton.h"
#include "remote/config/IMasterSubmodule.h"

namespace Remote {

class AbEventsHelper;
class AbRequestHelper;

// The client of the experiments' service. It asks for the player's combinations at a first install, after an upgrade,
// and else once a day; reports what test users do; and hands the configuration entry the overrides to apply.
class QVABTestManager : public Foundation::Singleton<QVABTestManager>, public Engine::Tracked, public IAbClient {
 public:
  QVABTestManager();
  ~QVABTestManager() override;

  void Init(bool isFirstInstall, bool isUpgradeUser, bool dontUpdate, SubmoduleFinish finish) override;
  bool GetAbConfig(std::vector<AbRecordInfo>& records) override;
  std::vector<AbRecordInfo> GetAppliedAbConfig() override;
  void SaveUpdateData(bool save) override;
  void ApxInitFinished() override;

  // The experiments in effect, or "none"; empty before the first SaveUpdateData.
  const std::vector<std::string>& GetAbAppliedCombList() const override { return _appliedCombList; }
  bool IsTestUser() const;

  // Of test users only.
  void LogAppAction(const std::string& action, const Engine::Value& value) override;
  void LogFeatureAction(const std::string& featureId, const std::string& action, const Engine::Value& value) override;

 private:
  void ListenToSessions();
  void PrepareEvents();
  void ReportActiveDay();  // once a day

  std::vector<std::string> _appliedCombList;
  std::unique_ptr<AbRequestHelper> _abRequestHelper;
  std::unique_ptr<AbEventsHelper> _abEventsHelper;
  bool _isFirstInstall = false;
  bool _isUpgradeUser = false;
};

}  // namespace Remote
