/*
 * Keeps a single flag in QVPreferences, set by the first interstitial and read back as yes or no.
 */
#include "events/rules/offers/RemoveAdInterstitialShowListener.h"

#include "foundation/settings/QVPreferences.h"

namespace Events {

namespace {
constexpr const char* Key = "RemoveAdInterstitialShowPersistKey";
}  // namespace

void RemoveAdInterstitialShowListener::OnInterstitialShown() {
  // Later adverts find the flag set and write nothing.
  if (!HasShownInterstitial()) Foundation::QVPreferences::SetInt(Key, 1);
}
bool RemoveAdInterstitialShowListener::HasShownInterstitial() { return Foundation::QVPreferences::GetInt(Key) == 1; }

}  // namespace Events
