#pragma once

#include <mutex>
#include <string>
#include <vector>

#include "engine/base/Value.h"
#include "remote/abtest/FeatureModel.h"

namespace Remote {

// Builds the records of what test users do, and numbers them. Any thread may call.
class AbEventsHelper {
 public:
  AbEventsHelper(std::string sessionId, bool dontUpdate);

  // The combinations in effect: the ids of all, and the features by id.
  void UpdateAppliedFeatures(std::vector<std::string> combIds, FeatureMap applied);

  // A null value is left out.
  void AddAppAction(const std::string& name, const Engine::Value& value);
  // Nothing is recorded of a feature that is not in effect.
  void AddFeatureAction(const std::string& featureId, const std::string& name, const Engine::Value& value);

  void SaveActionCount() const;

 private:
  // The caller holds the lock.
  Engine::Value::Object BeginAction(const char* type, const std::string& name, const Engine::Value& value);

  mutable std::recursive_mutex _lock;
  std::string _sessionId;
  bool _dontUpdate;
  FeatureMap _applied;
  std::vector<std::string> _combIds;
  int _actionCount;
};

}  // namespace Remote
