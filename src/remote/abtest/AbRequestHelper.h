#pragma once

#include <future>
#include <string>
#include <vector>

#include "engine/base/Routine.h"
#include "engine/base/Tracked.h"
#include "remote/abtest/AbRecordInfo.h"
#include "remote/abtest/FeatureMaps.h"
#include "remote/config/IMasterSubmodule.h"

namespace Remote {

// Asks the experiments' service for the player's combinations and keeps its answers until they take effect.
class AbRequestHelper : public Engine::Tracked {
 public:
  AbRequestHelper(bool isFirstInstall, bool isUpgradeUser, bool dontUpdate);

  // Both ask and return at once; finish is told how it ended.
  void RequestForNewUser(SubmoduleFinish finish);
  void RequestForAppliedFeatures(SubmoduleFinish finish);

  // Gives the features that this version ships for the first time their default combinations.
  void PrepareUpgrade();

  // The overrides of the combinations to apply at this launch; false when there is nothing to apply at all.
  bool GetRecords(std::vector<AbRecordInfo>& records);
  std::vector<AbRecordInfo> GetAppliedRecords() { return RecordsOf(_maps.Applied()); }

  // Makes the received combinations the applied ones, or drops them.
  void SaveUpdateData(bool save);

  FeatureMap AppliedFeatures() { return _maps.Applied(); }

  // Features whose combination changed at this launch.
  const std::vector<std::string>& UpdatedFeatureIds() const { return _updatedFeatureIds; }

  static SubmoduleInitStatus StoredStatus();
  static int LastRequestedDay();

  // The body of a request about these features, by id.
  static std::string RequestBody(const FeatureMap& features);

 private:
  void Request(const FeatureMap& features, SubmoduleFinish finish);
  static Engine::Routine Exchange(Engine::Ref<AbRequestHelper> self, std::string body, SubmoduleFinish finish);
  SubmoduleInitStatus Handle(const std::string& answer);
  void TakeFeature(FeatureModel feature, FeatureMap& features);
  void Commit();
  std::vector<AbRecordInfo> RecordsOf(const FeatureMap& features);
  static void StoreStatus(SubmoduleInitStatus status);

  bool _isFirstInstall;
  bool _isUpgradeUser;
  bool _dontUpdate;
  FeatureMaps _maps;
  std::vector<std::string> _updatedFeatureIds;
};

}  // namespace Remote
