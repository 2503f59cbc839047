#pragma once

#include <string>

#include "engine/base/Event.h"
#include "engine/base/OrderedMap.h"
#include "engine/base/Provided.h"

namespace Engine {

enum class AdFormat { Banner, Interstitial, Rewarded };
const OrderedMap<std::string, AdFormat>& NamesOf(AdFormat);

// Something that happened to an advertisement.
struct AdEvent {
  enum class Kind { RequestStarted, Loaded, LoadFailed, Shown, ShowFailed, Clicked, Closed, Rewarded, Paid };
  Kind Is = Kind::Loaded;
  AdFormat Format = AdFormat::Banner;
  std::string UnitId;
  std::string Placement;

  // The advertisement, as far as one was found.
  std::string Network;
  std::string NetworkPlacement;
  std::string Creative;
  std::string DspName;  // who bought the place from the network
  double Revenue = 0;   // dollars
  std::string RevenuePrecision;

  // Why there is none, or why it cannot be shown.
  int ErrorCode = 0;
  std::string ErrorText;
  int NetworkErrorCode = 0;  // the network's own
  std::string NetworkErrorText;
  std::string FailureInfo;  // what each network answered

  std::string RewardLabel;
  int RewardAmount = 0;
};

// The service that finds advertisements among several networks. By itself no unit ever has one.
class AdMediation : public Provided<AdMediation> {
 public:
  // Both may come from any thread, and never within a call.
  Event<> Started;
  Event<const AdEvent&> Happened;

  virtual void Start(const std::string& key, const std::string& userId, bool isVerbose);
  virtual void SetConsent(bool /*isGiven*/) {}
  virtual std::string CountryCode() { return ""; }  // where the service believes the player to be

  virtual void Load(AdFormat format, const std::string& unitId);

  // Advertisements that fill the screen.
  virtual bool IsReady(AdFormat /*format*/, const std::string& /*unitId*/) { return false; }
  virtual void Show(AdFormat /*format*/, const std::string& /*unitId*/, const std::string& /*placement*/) {}

  // A banner lies at the bottom of the screen. It is made hidden, loads at once and then refreshes itself.
  virtual void CreateBanner(const std::string& unitId) { Load(AdFormat::Banner, unitId); }
  virtual void SetBannerPlacement(const std::string& /*unitId*/, const std::string& /*placement*/) {}
  virtual void StopBannerRefresh(const std::string& /*unitId*/) {}
  virtual void ShowBanner(const std::string& /*unitId*/) {}
  virtual void HideBanner(const std::string& /*unitId*/) {}
  virtual void DestroyBanner(const std::string& /*unitId*/) {}

  virtual void ShowDebugger() {}
};

}  // namespace Engine
