#pragma once

#include "remote/records/CollectionKit.h"

namespace Remote {

// Analytics events for the collection server.
class ZkRecordKit : public CollectionKit {
 public:
  static constexpr const char* ModuleName = "ZkKit";

  using CollectionKit::CollectionKit;

  // Any thread may log. param must have no "action".
  static void Log(const std::string& action, const Engine::Value::Object& param);
  static void UploadImmediately();

  std::string Id() const override { return ModuleName; }

 protected:
  int BatchCount() const override { return _configProvider->GetEsBatchCount(); }
};

}  // namespace Remote
