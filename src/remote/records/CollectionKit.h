#pragma once

#include <memory>

#include "engine/base/Value.h"
#include "remote/records/DMRecordKitBase.h"
#include "remote/records/IDrummetConfigProvider.h"

namespace Remote {

// A kit whose batches go to the maker's collection server, under the facts about app, device and install.
class CollectionKit : public DMRecordKitBase {
 public:
  explicit CollectionKit(std::shared_ptr<const IDrummetConfigProvider> configProvider);

  void Init() override;

 protected:
  std::string Url() const override { return _configProvider->GetEsUrl(); }
  std::string Key() const override { return _configProvider->GetEsSecret(); }
  std::string CombineBatch(const std::vector<std::string>& records) const override;

  // The event completed with its name, time and identifier, for the kit.
  static void Post(const std::string& kit, const std::string& action, const Engine::Value::Object& param);

  std::shared_ptr<const IDrummetConfigProvider> _configProvider;

 private:
  Engine::Value::Object _batchCommonHead;  // as it was at the launch
};

}  // namespace Remote
