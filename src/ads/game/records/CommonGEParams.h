#pragma once

#include <memory>

#include "ads/game/records/IGEAdReportParamsProvider.h"
#include "engine/base/Value.h"

namespace Ads {

// The parameters that all ad-event records share, in one map for those of the device and one for ad events.
class CommonGEParams {
 public:
  explicit CommonGEParams(std::shared_ptr<IGEAdReportParamsProvider> provider) : _provider(std::move(provider)) {}

  // A failure leaves out the rest; the next question tries again.
  void InitGEParams();
  Engine::Value::Object GetDeviceInfoDict();
  Engine::Value::Object GetEventInfoDict();

 private:
  void SetBoth(const std::string& key, const Engine::Value& value);
  void FillGEParams();
  void Refresh();  // what changes during a run

  std::shared_ptr<IGEAdReportParamsProvider> _provider;
  Engine::Value::Object _deviceInfoDict;
  Engine::Value::Object _eventInfoDict;
};

}  // namespace Ads
