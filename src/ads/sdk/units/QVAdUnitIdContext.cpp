/*
 * Builds three sets of units at the start and keeps exactly one at work, the waterfall first. A
 * change of the player's status moves the listener's place and the watches from the old set to the
 * new one. The settings and the dispatcher must be ready before construction.
 */
#include "ads/sdk/units/QVAdUnitIdContext.h"

#include "ads/sdk/QVAdManager.h"
#include "ads/sdk/QVAdRepository.h"
#include "ads/sdk/listeners/QVAdListenerDispatcher.h"
#include "ads/sdk/loading/QVAdLoadService.h"
#include "ads/sdk/units/QVAdUnitIdCommonFinderStrategy.h"
#include "ads/sdk/units/QVAdUnitIdWaterFallStrategy.h"

namespace Ads {

namespace {

// Before all others, so that reports find the units as the notice has left them.
void HearFirst(const std::shared_ptr<QVAdUnitIdFinderStrategy>& strategy) {
  QVAdManager::Dispatcher().AdListeners.Add(strategy, ListenerList<QVAdListener>::Place::First);
}

}  // namespace

QVAdUnitIdContext::QVAdUnitIdContext() {
  const QVAdRepository& settings = QVAdManager::AdRepository();
  _waterFall = std::make_shared<QVAdUnitIdWaterFallStrategy>(settings.GetBannerID());
  _garbage = std::make_shared<QVAdUnitIdCommonFinderStrategy>(settings.GetGarbageIds());
  _malicious = std::make_shared<QVAdUnitIdCommonFinderStrategy>(settings.GetMaliciousIds());

  _current = _waterFall;
  HearFirst(_current);
  _current->Enable();
}

const QVAdUnitIdContext::Strategy& QVAdUnitIdContext::For(QVAdUserStatus status) const {
  switch (status) {
    case QVAdUserStatus::Normal: break;
    case QVAdUserStatus::Garbage: return _garbage;
    case QVAdUserStatus::Malicious: return _malicious;
  }
  return _waterFall;
}

void QVAdUnitIdContext::OnQVAdUserStatusChange(QVAdUserStatus status) {
  const Strategy& next = For(status);
  // A repeated status ends here, so the banner and running watches are not disturbed.
  if (next == _current) return;

  // The banner goes while the old set is still current, as its unit belongs to that set.
  QVAdManager::DestroyBanner();
  _current->Disable();
  // Without this the old set would go on hearing notices and answer them with loads of its own.
  QVAdManager::Dispatcher().AdListeners.Remove(_current.get());
  _current = next;
  HearFirst(_current);
  _current->Enable();
  QVAdManager::LoadService().LoadTypesAgain();  // the watches only repeat requests
}

}  // namespace Ads
