/*
 * Runs the exchange with the experiments' service and moves its answer through two stages. Request
 * posts the current combination of each feature; Handle merges the answer into a copy of the
 * applied set and saves that as the unapplied set. GetRecords then offers the overrides of
 * whichever set the stored status points to, and SaveUpdateData commits the received set or drops
 * it. The status lives in the settings, so an answer can take effect at a later launch than the
 * one that fetched it.
 */
#include "remote/abtest/AbRequestHelper.h"

#include <chrono>

#include "engine/base/Json.h"
#include "engine/web/WebRequest.h"
#include "foundation/data/DateTimeUtils.h"
#include "foundation/log/LogManager.h"
#include "foundation/settings/QVPreferences.h"
#include "remote/abtest/AbAudienceHelper.h"
#include "remote/abtest/AbTestUtils.h"
#include "remote/config/AuspexRequestEvent.h"
#include "remote/config/AuspexServerInfo.h"
#include "remote/records/DMUtils.h"

namespace Remote {

using namespace Engine;
using Foundation::FatalLevel;
using Foundation::LogManager;
using Foundation::LogModules;
using Foundation::QVPreferences;

namespace {
constexpr const char* StatusKey = "QvAbTestPrefUpdateStatusCode";
constexpr const char* LastRequestedDayKey = "QvAbTestPrefLastRequestedDay";
constexpr double RequestTimeoutSeconds = 120;

// Callers may pass an empty finish.
void Tell(const SubmoduleFinish& finish, SubmoduleInitStatus status) {
  if (finish) finish(status);
}
}  // namespace

AbRequestHelper::AbRequestHelper(bool isFirstInstall, bool isUpgradeUser, bool dontUpdate)
    : _isFirstInstall(isFirstInstall), _isUpgradeUser(isUpgradeUser), _dontUpdate(dontUpdate), _maps(dontUpdate) {}

SubmoduleInitStatus AbRequestHelper::StoredStatus() {
  // Gives -1 as long as no status has been stored.
  return static_cast<SubmoduleInitStatus>(QVPreferences::GetInt(StatusKey, -1));
}
void AbRequestHelper::StoreStatus(SubmoduleInitStatus status) {
  QVPreferences::SetInt(StatusKey, static_cast<int>(status));
}
int AbRequestHelper::LastRequestedDay() { return QVPreferences::GetInt(LastRequestedDayKey, 0); }

void AbRequestHelper::RequestForNewUser(SubmoduleFinish finish) { Request(_maps.Shipped(), std::move(finish)); }

void AbRequestHelper::RequestForAppliedFeatures(SubmoduleFinish finish) {
  const FeatureMap applied = _maps.Applied();
  // With nothing applied yet, the shipped defaults are what the player has, so the request names
  // those.
  Request(applied.IsEmpty() ? _maps.Shipped() : applied, std::move(finish));
}

// Features already applied keep their combination: with A:1 applied and A:2, B:3 shipped, the
// result is A:1, B:3.
void AbRequestHelper::PrepareUpgrade() {
  FeatureMap applied = _maps.Applied();
  FeatureMap unapplied = _maps.Unapplied();
  for (const auto& [id, shipped] : _maps.Shipped()) {
    if (applied.Contains(id)) continue;
    // Without Supports the feature yields no override records in RecordsOf.
    const FeatureModel added{
        .FeatureId = id, .CombId = shipped.CombId, .FeatureName = {}, .FeatureType = {}, .Supports = {}};
    applied.Set(id, added);
    // The unapplied set needs the feature too: a later commit copies that set over the applied
    // one, which would otherwise lose it.
    unapplied.Set(id, added);
  }
  _maps.SaveApplied(applied);
  _maps.SaveUnapplied(unapplied);
}

// The two early ends call finish before this returns and leave the stored status untouched;
// otherwise finish is called from the routine.
void AbRequestHelper::Request(const FeatureMap& features, SubmoduleFinish finish) {
  if (features.IsEmpty()) return Tell(finish, SubmoduleInitStatus::Fail);
  if (_dontUpdate) return Tell(finish, SubmoduleInitStatus::SuccessNotUpdate);
  RoutineRunner::Shared().Start(Exchange(this, RequestBody(features), std::move(finish)),
                                "the request for experiments");
}

std::string AbRequestHelper::RequestBody(const FeatureMap& features) {
  Value::Object combinations;
  for (const auto& [id, feature] : features) combinations.Set(id, feature.CombId);
  // AbtestCode and AbconfigId come from the settings, where FeatureMaps::Shipped puts them when it
  // loads the shipped configuration.
  const Value::Object property{{"AbtestCode", QVPreferences::GetInt("AbtestCode", 0)},
                               {"AbconfigId", QVPreferences::GetString("AbconfigId", "")},
                               {"XabVersion", AbTestUtils::Version}};
  const Value::Object user{{"UserSegment", AbTestUtils::GetUserSegment()},
                           {"UpgradeUserDropData", QVPreferences::GetInt("UpgradeUserDropData", 0) == 1}};
  return DMUtils::SignedForm(Json::Write(Value::Object{{"AbtestProperty", property},
                                                       {"DeviceProperty", AbTestUtils::GetDeviceProperty()},
                                                       {"AppProperty", AbTestUtils::GetAppProperty()},
                                                       {"UserProperty", user},
                                                       {"Armour", AbAudienceHelper::GetCustomAudience()},
                                                       {"AbtestData", combinations}}),
                             AuspexServerInfo::ABTestSecret());
}

// Body and finish are taken by value because the routine outlives the call that started it.
Routine AbRequestHelper::Exchange(Ref<AbRequestHelper> self, std::string body, SubmoduleFinish finish) {
  const auto begin = std::chrono::steady_clock::now();
  WebCall call = WebCall::Post(AuspexServerInfo::ABTestConfigUrl(), std::move(body),
                               "application/x-www-form-urlencoded; charset=utf-8");
  call.TimeoutSeconds = RequestTimeoutSeconds;
  WebRequest request(std::move(call));
  request.Send();
  while (!request.IsDone()) co_await NextFrame();
  // The helper may have been destroyed during the wait, so self has to be checked before its
  // members are used.
  if (!self) co_return;

  const auto time = std::chrono::steady_clock::now() - begin;
  // Sent for failed requests as well; the time runs until the frame that notices the end.
  AuspexRequestEvent{self->_isFirstInstall, self->_isUpgradeUser, "ab", {}}.Send(
      std::chrono::duration_cast<std::chrono::milliseconds>(time).count());
  // The day counts as requested whatever the answer was.
  QVPreferences::SetInt(LastRequestedDayKey, AbTestUtils::GetInstallDay());

  // Fail stands unless Handle returns something else, so an unsuccessful answer or an exception in
  // Handle needs no case of its own.
  SubmoduleInitStatus status = SubmoduleInitStatus::Fail;
  if (request.Answer().IsSuccess()) {
    LogManager::Guard("AB Handle response failed", LogModules::Auspex, FatalLevel::P2,
                      [&] { status = self->Handle(request.Answer().Body); });
  }
  // Stored before finish is told, because GetRecords and SaveUpdateData, which finish may lead to,
  // decide by the stored status.
  StoreStatus(status);
  Tell(finish, status);
}

// An answer without the expected objects throws; an empty one, a code other than 200 or a missing
// feature list is a plain Fail. The applied set is not touched in any case.
SubmoduleInitStatus AbRequestHelper::Handle(const std::string& answer) {
  if (answer.empty()) return SubmoduleInitStatus::Fail;
  const Value root = Json::Parse(answer);
  if (!root["meta"].IsObject()) throw Json::Error("no meta in the answer");
  if (root["meta"]["code"].AsInt() != 200) return SubmoduleInitStatus::Fail;
  const Value& data = root["data"];
  if (!data.IsObject()) throw Json::Error("no data in the answer");
  constexpr int64_t Year9999 = 253'370'764'800'000;  // milliseconds since 1970
  const int64_t serverTime = data["Blob"]["ServerTimestamp"].AsLong();
  // Implausible times leave the old offset in place. A server time of 1700000005000 against a
  // device time of 1700000000000 stores 5000.
  if (serverTime > 0 && serverTime < Year9999) {
    AbTestUtils::SetServerOffset(serverTime - Foundation::DateTimeUtils::GetUtcTimestamp());
  }
  if (!data["Features"].IsList()) return SubmoduleInitStatus::Fail;

  // Starting from the applied set keeps the combinations of features that the answer does not
  // mention.
  FeatureMap features = _maps.Applied();
  for (const Value& stored : data["Features"].AsList()) {
    FeatureModel feature;
    ReadInto(stored, feature);
    TakeFeature(std::move(feature), features);
  }
  if (_updatedFeatureIds.empty()) return SubmoduleInitStatus::SuccessNotUpdate;
  _maps.SaveUnapplied(features);
  return SubmoduleInitStatus::SuccessUpdated;
}

// Merges one received feature into the set and notes its id. Incomplete features and those whose
// combination is already held are passed over: with F:12 held, another F:12 changes nothing, while
// F:13 replaces it.
void AbRequestHelper::TakeFeature(FeatureModel feature, FeatureMap& features) {
  if (feature.CombId.empty() || feature.FeatureId.empty()) return;
  const FeatureModel* held = features.Find(feature.FeatureId);
  if (held && held->CombId == feature.CombId) return;
  // Whoever did not begin as a test user stays with the defaults.
  if (!_isFirstInstall && !AbTestUtils::IsTestUser() && feature.IsExperiment()) {
    const FeatureModel* shipped = _maps.Shipped().Find(feature.FeatureId);
    // With no shipped default to fall back on, the set keeps what it had for this feature.
    if (!shipped) return;
    feature.CombId = shipped->CombId;
    // The received values belong to the combination just replaced; kept, they would apply the
    // experiment's overrides under the default's id.
    feature.Supports.Clear();
  }
  _updatedFeatureIds.push_back(feature.FeatureId);
  features.Set(feature.FeatureId, feature);
}

// A first launch without a received update has nothing to apply. Any other launch falls back to
// the applied set, so earlier overrides are applied again.
bool AbRequestHelper::GetRecords(std::vector<AbRecordInfo>& records) {
  const bool isReceived = StoredStatus() == SubmoduleInitStatus::SuccessUpdated;
  if (_isFirstInstall && !isReceived) return false;
  records = isReceived ? RecordsOf(_maps.Unapplied()) : GetAppliedRecords();
  return true;
}

// Makes one record for each text support whose name begins with x_, using its first value as the
// change. The feature's name comes from the shipped set and is empty for a feature not shipped.
std::vector<AbRecordInfo> AbRequestHelper::RecordsOf(const FeatureMap& features) {
  std::vector<AbRecordInfo> records;
  for (const auto& [id, feature] : features) {
    const FeatureModel* shipped = _maps.Shipped().Find(id);
    for (const auto& [name, support] : feature.Supports) {
      if (!name.starts_with("x_") || support.Type != "string") continue;
      AbRecordInfo record{feature.FeatureId, shipped ? shipped->FeatureName : "", feature.CombId, ""};
      if (!support.Values.empty() && support.Values[0].IsText()) {
        record.Record = support.Values[0].AsText();
      } else {
        LogManager::LogFatal("Parse support value error", nullptr, LogModules::Auspex, FatalLevel::P2);
      }
      records.push_back(std::move(record));
    }
  }
  return records;
}

// When a launch that is no first install does not commit, the received set and its status stay, so
// a later launch can still take them.
void AbRequestHelper::SaveUpdateData(bool save) {
  const bool isCommitted = save && StoredStatus() == SubmoduleInitStatus::SuccessUpdated;
  if (isCommitted) {
    // Only this path marks a test user; TakeFeature consults the mark at later launches before it
    // lets an experiment in.
    if (_isFirstInstall) AbTestUtils::SetTestUser();
    Commit();
  } else if (_isFirstInstall && _maps.DropReceived()) {
    // A status of SuccessUpdated would send GetRecords to the set that was just deleted.
    StoreStatus(SubmoduleInitStatus::Fail);
  }
}

void AbRequestHelper::Commit() {
  const FeatureMap applied = _maps.Applied();
  _updatedFeatureIds.clear();
  // Compared before ApplyReceived, after which both sets are alike and no difference could be
  // found.
  for (const auto& [id, feature] : _maps.Unapplied()) {
    const FeatureModel* before = applied.Find(id);
    if (!before || before->CombId != feature.CombId) _updatedFeatureIds.push_back(id);
  }
  _maps.ApplyReceived();
  // From here on GetRecords reads the applied set.
  StoreStatus(SubmoduleInitStatus::SuccessNotUpdate);
}

}  // namespace Remote
