/*
 * Declares the record kit for experiment actions, with static entry points for callers and
 * overrides for the base.
 */
#pragma once

#include "engine/base/Value.h"
#include "remote/records/DMRecordKitBase.h"

namespace Remote {

// What test users do, for the experiments' service.
class AbActionKit : public DMRecordKitBase {
 public:
  // Id returns this same name, which ties the static calls to this kit.
  static constexpr const char* ModuleName = "AbTestKit";

  static void LogAction(Engine::Value::Object action);
  static void UploadNow();

  std::string Id() const override { return ModuleName; }
  void Init() override;

 protected:
  int BatchCount() const override { return 1; }
  std::string Url() const override;
  std::string Key() const override;
  std::string CombineBatch(const std::vector<std::string>& records) const override;

 private:
  // Empty until Init fills it.
  Engine::Value::Object _abTestCommonHeader;
};

}  // namespace Remote
