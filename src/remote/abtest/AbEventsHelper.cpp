/*
 * Turns app and feature events into numbered action records and passes them to AbActionKit. Both
 * Add methods take the lock, let BeginAction fill in the common members, add their own and log the
 * record. The combinations they attach are those last given to UpdateAppliedFeatures. The running
 * number continues from the settings, so it carries on across launches.
 */
#include "remote/abtest/AbEventsHelper.h"

#include "foundation/data/DateTimeUtils.h"
#include "foundation/data/Guid.h"
#include "foundation/log/LogManager.h"
#include "foundation/settings/QVPreferences.h"
#include "remote/abtest/AbActionKit.h"
#include "remote/abtest/AbTestUtils.h"

namespace Remote {

using Engine::Value;

namespace {
constexpr const char* ActionCountKey = "QvAbTestPrefActionCount";
constexpr int SaveEvery = 5;
}  // namespace

AbEventsHelper::AbEventsHelper(std::string sessionId, bool dontUpdate)
    : _sessionId(std::move(sessionId)),
      _dontUpdate(dontUpdate),
      _actionCount(Foundation::QVPreferences::GetInt(ActionCountKey, 0)) {
  if (_sessionId.empty()) {
    Foundation::LogManager::LogFatal("Session id is null when AbEventsHelper init", nullptr,
                                     Foundation::LogModules::Auspex, Foundation::FatalLevel::P2);
  }
}

// Ids and features change under one lock, so no action sees the new ids with the old features.
void AbEventsHelper::UpdateAppliedFeatures(std::vector<std::string> combIds, FeatureMap applied) {
  std::scoped_lock lock(_lock);
  _combIds = std::move(combIds);
  _applied = std::move(applied);
}

void AbEventsHelper::AddAppAction(const std::string& name, const Value& value) {
  if (_dontUpdate) return;
  std::scoped_lock lock(_lock);
  Value::Object action = BeginAction("App", name, value);
  if (!_combIds.empty()) action.Set("Combs", Value::List(_combIds.begin(), _combIds.end()));
  AbActionKit::LogAction(std::move(action));
  // Asked for only after the record is logged, so that the opening itself is already handed over.
  if (name == "main_app_open") AbActionKit::UploadNow();
}

void AbEventsHelper::AddFeatureAction(const std::string& featureId, const std::string& name, const Value& value) {
  std::scoped_lock lock(_lock);
  // The pointer leads into _applied, so the lock must be held as long as it is used.
  const FeatureModel* feature = _applied.Find(featureId);
  if (_dontUpdate || !feature) return;
  Value::Object action = BeginAction("Feature", name, value);
  action.Set("FeatureId", featureId);
  action.Set("FeatureType", "permanent");
  if (!feature->CombId.empty()) action.Set("CombId", feature->CombId);
  AbActionKit::LogAction(std::move(action));
}

Value::Object AbEventsHelper::BeginAction(const char* type, const std::string& name, const Value& value) {
  // Every fifth number is stored, which spares writes: at count 7 the settings hold 5 unless
  // SaveActionCount was called in between.
  if (++_actionCount % SaveEvery == 0) SaveActionCount();
  Value::Object action{{"ActionId", Foundation::Guid::New()},
                       {"Timestamp", Foundation::DateTimeUtils::GetUtcTimestamp() + AbTestUtils::GetServerOffset()},
                       {"ActionCount", _actionCount},
                       {"ActionType", type}};
  if (!_sessionId.empty()) action.Set("SessionId", _sessionId);
  action.Set("ActionName", name);
  if (!value.IsNull()) action.Set("ActionValue", value);
  return action;
}

void AbEventsHelper::SaveActionCount() const {
  // BeginAction gets here with the lock already held by the same thread; a mutex that is not
  // recursive would deadlock.
  std::scoped_lock lock(_lock);
  Foundation::QVPreferences::SetInt(ActionCountKey, _actionCount);
}

}  // namespace Remote
