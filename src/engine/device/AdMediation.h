#pragma once

#include <string>

#include "engine/base/Event.h"
#include "engine/base/Provided.h"

namespace Engine {

enum class AdFormat { Banner, Interstitial, Rewarded };

// Something that happened to an advertisement.
struct AdEvent {
  enum class Kind { Loaded, LoadFailed, Shown, ShowFailed, Clicked, Closed, Rewarded, Paid };
  Kind Is = Kind::Loaded;
  AdFormat Format = AdFormat::Banner;
  std::string UnitId;
  std::string Placement;
  std::string Network;
  std::string NetworkPlacement;
  std::string Creative;
  double Revenue = 0;  // dollars
  int ErrorCode = 0;
  std::string ErrorText;
  std::string RewardLabel;
  int RewardAmount = 0;
};

// The service that finds advertisements among several networks. On the desktop no unit ever has one.
class AdMediation : public Provided<AdMediation> {
 public:
  Event<> Started;
  Event<const AdEvent&> Happened;  // may come from any thread

  virtual void Start(const std::string& key, const std::string& userId, bool isVerbose);
  virtual void SetConsent(bool /*isGiven*/) {}
  virtual void Load(AdFormat format, const std::string& unitId);
  virtual bool IsReady(AdFormat /*format*/, const std::string& /*unitId*/) { return false; }
  virtual void Show(AdFormat /*format*/, const std::string& /*unitId*/, const std::string& /*placement*/) {}
  virtual void HideBanner(const std::string& /*unitId*/) {}
  virtual void DestroyBanner(const std::string& /*unitId*/) {}
  virtual void ShowDebugger() {}
};

}  // namespace Engine
