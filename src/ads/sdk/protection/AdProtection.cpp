/*
 * Builds a chain of judges from the inside out, led by two settings that are on by default. With
 * both off, the plain IAdProtection stays and answers Normal.
 */
#include "ads/sdk/protection/AdProtection.h"

#include "ads/sdk/QVAdManager.h"
#include "ads/sdk/QVAdRepository.h"
#include "ads/sdk/listeners/QVAdListenerDispatcher.h"
#include "ads/sdk/protection/AdLocalProtection.h"
#include "ads/sdk/protection/AdServerProtection.h"

namespace Ads {

AdProtection::AdProtection(const std::string& riskServiceAddress) : _outermost(std::make_shared<IAdProtection>()) {
  const QVAdRepository& settings = QVAdManager::AdRepository();
  const AdRiskService service(riskServiceAddress);
  if (settings.GetConfigBool("server_risk_control_switch", true)) {
    _outermost = std::make_shared<AdServerProtection>(service);
  }
  if (settings.GetConfigBool("ace_ad_ivt_switch", true)) {
    // Takes the judge built so far as its inner one, so the server's must be made first.
    const auto local = std::make_shared<AdLocalProtection>(service, _outermost);
    // The same object has to hear the adverts' events, or it would count no clicks.
    QVAdManager::Dispatcher().AdListeners.Add(local);
    _outermost = local;
  }
}

}  // namespace Ads
