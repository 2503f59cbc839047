#pragma once

#include <string>
#include <vector>

#include "ads/sdk/rules/IAdLoadInterceptor.h"
#include "ads/sdk/rules/IAdShowInterceptor.h"
#include "ads/sdk/rules/QVAdBlackDeviceData.h"
#include "ads/sdk/rules/QVAdBlackOsVersionData.h"

namespace Ads {

// Refuses adverts on devices and systems where they do harm. The rows' texts are compared without blanks and case.
class QVAdBlackListInterceptor : public IAdLoadInterceptor, public IAdShowInterceptor {
 public:
  // model: brand and model, joined by a blank. osVersion: "-1" when it is not known.
  QVAdBlackListInterceptor(const std::string& brand, const std::string& model, const std::string& osVersion,
                           const std::vector<QVAdBlackDeviceData>& devices,
                           const std::vector<QVAdBlackOsVersionData>& osVersions);

  bool OnAdLoadInterceptor(AdType type) override { return IsBlocked(type); }
  bool OnAdShowInterceptor(AdType type, const std::string&) override { return IsBlocked(type); }
  std::string InterceptorReason() override { return "Device or Os Version Intercept"; }

 private:
  bool IsBlocked(AdType type) const { return _device.Blocks(type) || _osVersion.Blocks(type); }

  QVAdBlockedTypes _device;
  QVAdBlockedTypes _osVersion;
};

}  // namespace Ads
