/*
 * Ties the two helpers that Init creates into one client: the request helper fetches and stores
 * combinations, the events helper gathers actions. SaveUpdateData settles which features are
 * applied and gives them to the events helper through PrepareEvents; ApxInitFinished then logs the
 * launch and may ask for new combinations. Both log methods pass the same gate, an existing events
 * helper and a test user, and let ReportActiveDay go first. Init must come before
 * GetAppliedAbConfig, which uses the request helper directly.
 */
#include "remote/abtest/QVABTestManager.h"

#include "engine/device/AppEvents.h"
#include "foundation/settings/QVPreferences.h"
#include "foundation/system/QVFSessionMgr.h"
#include "remote/abtest/AbActionKit.h"
#include "remote/abtest/AbEventsHelper.h"
#include "remote/abtest/AbRequestHelper.h"
#include "remote/abtest/AbTestUtils.h"
#include "remote/records/DMLoopThread.h"

namespace Remote {

using namespace Engine;
using Foundation::QVFSessionMgr;
using Foundation::QVPreferences;

namespace {
constexpr const char* ActiveDayKey = "QvAbTestPrefLastReportActiveTimeDay";
constexpr const char* DropDataKey = "UpgradeUserDropData";
}  // namespace

// Both are defined here and not in the header, where the helpers are only declared: unique_ptr
// needs the complete classes to destroy them.
QVABTestManager::QVABTestManager() = default;
QVABTestManager::~QVABTestManager() = default;

bool QVABTestManager::IsTestUser() const { return AbTestUtils::IsTestUser(); }

void QVABTestManager::Init(bool isFirstInstall, bool isUpgradeUser, bool dontUpdate, SubmoduleFinish finish) {
  _isFirstInstall = isFirstInstall;
  _isUpgradeUser = isUpgradeUser;
  // Written only while the key is missing: 0 at a first install, 1 for a player who was there
  // before the key. Later starts keep the value, although isFirstInstall is false by then.
  if (!QVPreferences::HasKey(DropDataKey)) QVPreferences::SetInt(DropDataKey, isFirstInstall ? 0 : 1);
  _abRequestHelper = std::make_unique<AbRequestHelper>(isFirstInstall, isUpgradeUser, dontUpdate);
  _abEventsHelper = std::make_unique<AbEventsHelper>(QVFSessionMgr::Instance()->GetSessionId(), dontUpdate);
  // Comes after the helpers are made, because the listeners for focus and quitting use
  // _abEventsHelper without a check.
  ListenToSessions();
  // A first install wins if both flags are set. A usual launch finishes at once with the stored
  // status, so it does not wait for the network; its request may follow in ApxInitFinished.
  if (isFirstInstall) {
    _abRequestHelper->RequestForNewUser(std::move(finish));
  } else if (isUpgradeUser) {
    _abRequestHelper->PrepareUpgrade();
    _abRequestHelper->RequestForAppliedFeatures(std::move(finish));
  } else {
    finish(AbRequestHelper::StoredStatus());
  }
}

void QVABTestManager::ListenToSessions() {
  QVFSessionMgr& sessions = *QVFSessionMgr::Instance();
  sessions.AddSessionStartListener(Bind(this, [this](int count) {
    // The first session is left out because ApxInitFinished logs its main_app_open; sessions 2, 3
    // and so on are logged here.
    if (count > 1) LogAppAction("main_app_open", 1);
  }));
  // At once, on the session's own thread: in the background the main thread stands still, and the game may end there.
  sessions.AddSessionEndListener(
      Bind(this, [this](int64_t duration) { LogAppAction("main_app_close", static_cast<int32_t>(duration / 1000)); }));
  sessions.AddApplicationFocusChangeListener(Bind(this, [this](bool hasFocus) {
    if (!hasFocus) _abEventsHelper->SaveActionCount();
  }));
  AppEvents::Instance().Quitting.Add(Bind(this, [this] { _abEventsHelper->SaveActionCount(); }));
}

bool QVABTestManager::GetAbConfig(std::vector<AbRecordInfo>& records) {
  return _abRequestHelper && _abRequestHelper->GetRecords(records);
}

std::vector<AbRecordInfo> QVABTestManager::GetAppliedAbConfig() { return _abRequestHelper->GetAppliedRecords(); }

void QVABTestManager::SaveUpdateData(bool save) {
  if (!_abRequestHelper) return;
  _abRequestHelper->SaveUpdateData(save);
  PrepareEvents();
}

void QVABTestManager::PrepareEvents() {
  auto kit = std::make_shared<AbActionKit>();
  kit->Init();
  DMLoopThread::Instance().AddKit(std::move(kit));

  FeatureMap applied = _abRequestHelper->AppliedFeatures();
  std::vector<std::string> combIds;
  _appliedCombList.clear();
  // combIds takes each id that is not empty, _appliedCombList only the experiments. With "comb_7"
  // and "base_2" applied, the first gets both and the second just "comb_7". The loop must end
  // before applied is moved away below.
  for (const auto& [id, feature] : applied) {
    if (!feature.CombId.empty()) combIds.push_back(feature.CombId);
    if (feature.IsExperiment()) _appliedCombList.push_back(feature.CombId);
  }
  if (_appliedCombList.empty()) _appliedCombList = {"none"};
  _abEventsHelper->UpdateAppliedFeatures(std::move(combIds), std::move(applied));
}

void QVABTestManager::ApxInitFinished() {
  if (!_abRequestHelper) return;
  LogAppAction("main_app_open", 1);
  for (const std::string& id : _abRequestHelper->UpdatedFeatureIds()) LogFeatureAction(id, "test", 1);
  // After a first install or an upgrade Init has already sent the request, so only a usual launch
  // asks here, and only if the last request was on another day. Nobody waits for this answer,
  // hence no finish callback.
  const bool isUsualLaunch = !_isFirstInstall && !_isUpgradeUser;
  if (isUsualLaunch && AbRequestHelper::LastRequestedDay() != AbTestUtils::GetInstallDay()) {
    _abRequestHelper->RequestForAppliedFeatures(nullptr);
  }
}

void QVABTestManager::LogAppAction(const std::string& action, const Value& value) {
  if (!_abEventsHelper || !IsTestUser()) return;
  ReportActiveDay();
  _abEventsHelper->AddAppAction(action, value);
}

void QVABTestManager::LogFeatureAction(const std::string& featureId, const std::string& action, const Value& value) {
  if (!_abEventsHelper || !IsTestUser()) return;
  ReportActiveDay();
  _abEventsHelper->AddFeatureAction(featureId, action, value);
}

// Adds "active" through the helper and not through LogAppAction, which would call this method
// again before the day is stored and so never end.
void QVABTestManager::ReportActiveDay() {
  const int today = AbTestUtils::GetInstallDay();
  if (QVPreferences::GetInt(ActiveDayKey, 0) == today) return;
  _abEventsHelper->AddAppAction("active", 1);
  QVPreferences::SetInt(ActiveDayKey, today);
}

}  // namespace Remote
