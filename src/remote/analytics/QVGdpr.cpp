/*
 * Works out whether the player must agree to the privacy policy, shows the dialog if so and keeps
 * the answer. Two numbers, the region and the answer, live in one static Consent and in
 * StoredSettings; the GdprState is derived from them and is not stored. After loading, changes go
 * through Set(), which stores the number, derives the state again and tells the listeners. Init()
 * has to run first, as the state stays Unknown until a region is set.
 */
#include "remote/analytics/QVGdpr.h"

#include <algorithm>

#include "engine/base/Event.h"
#include "engine/base/Invariant.h"
#include "engine/device/NativeDialogs.h"
#include "engine/device/StoredSettings.h"
#include "foundation/system/QVFAppInfo.h"

namespace Remote {

using namespace Engine;
using Foundation::QVFAppInfo;

namespace {

// The European Union, Iceland, Liechtenstein, Norway, Great Britain and Brazil.
constexpr const char* ConsentCountries[] = {"AT", "BE", "BG", "CY", "CZ", "DK", "EE", "FI", "DE", "HR", "FR",
                                            "GR", "HU", "IE", "IS", "IT", "LI", "LV", "LT", "LU", "MT", "NL",
                                            "NO", "PL", "PT", "RO", "SK", "SI", "ES", "SE", "GB", "BR"};

constexpr const char* Content =
    "We’ve embraced a few changes in our Privacy Policy to make it even easier to understand what data we collect, "
    "how it’s processed and the controls you have. You can find more details about our updates for new European data "
    "protection laws (GDPR) by reading our <a href=\"{0}\">Privacy Policy </a>and <a href=\"{1}\">Terms of "
    "Service</a>. By continuing, you are confirming that you are over the age of 16 or under guidance of the holder "
    "of your parental responsibility and agree to our revisions.  ";

constexpr int InRegion = 1;
constexpr int OutsideRegions = -1;
constexpr int Granted = 1;

struct Consent {
  int IsGdprUser = 0;  // InRegion, OutsideRegions or not known yet
  int IsGranted = 0;   // 0: not asked yet; Granted; anything else: refused
  GdprState State = GdprState::Unknown;
  Event<GdprState, GdprState> Listeners;
};

Consent& Current() {
  static Consent consent;
  return consent;
}

bool IsGdprRegion(const std::string& country) {
  return std::any_of(std::begin(ConsentCountries), std::end(ConsentCountries),
                     [&](const char* code) { return Invariant::EqualsIgnoringCase(country, code); });
}

// The region decides first: with -1 the answer does not matter and the state is Accepted. With 1,
// an answer of 0 gives ToBeConfirmed, 1 gives Accepted and 2 gives Declined.
GdprState StateOf(const Consent& consent) {
  if (consent.IsGdprUser == 0) return GdprState::Unknown;
  if (consent.IsGdprUser != InRegion || consent.IsGranted == Granted) return GdprState::Accepted;
  return consent.IsGranted == 0 ? GdprState::ToBeConfirmed : GdprState::Declined;
}

// The member pointer lets both numbers share one path. The new state is in place before the
// listeners run, so State() agrees with what they are told. They hear only of a changed state, as
// when an answer going from 0 to 1 inside a region turns ToBeConfirmed into Accepted.
void Set(int Consent::*field, const char* key, int value) {
  Consent& consent = Current();
  if (consent.*field != 0 && consent.*field == value) return;
  consent.*field = value;
  StoredSettings::SetInt(key, value);
  const GdprState before = consent.State;
  consent.State = StateOf(consent);
  if (consent.State != before) consent.Listeners(before, consent.State);
}

void Show(const std::string& urlPolicy, const std::string& urlService, Action pressed, Action unseen = {}) {
  const std::string text = Invariant::Replace(Invariant::Replace(Content, "{0}", urlPolicy), "{1}", urlService);
  NativeDialogs::Current().Show({QVGdpr::Title, text, QVGdpr::ButtonOk, unseen}, pressed);
}

}  // namespace

void QVGdpr::Init(const std::string& urlPolicy, const std::string& urlService, OnAccept onAccept) {
  Consent& consent = Current();
  consent.IsGdprUser = StoredSettings::GetInt(PREFS_KEY_GDPR_USER_STATE, 0);
  consent.IsGranted = StoredSettings::GetInt(PREFS_KEY_GRANTED_STATE, 0);
  // One match is enough: "US" in the settings with "de" on the SIM counts as in the region.
  const bool isInRegion =
      IsGdprRegion(QVFAppInfo::GetCountryCodeFromSettings()) || IsGdprRegion(QVFAppInfo::GetCountryCodeFromSim());
  Set(&Consent::IsGdprUser, PREFS_KEY_GDPR_USER_STATE, isInRegion ? InRegion : OutsideRegions);
  // Set() returns early if the region equals the stored one, which would leave the state at
  // Unknown on such a launch. This derives it without telling the listeners.
  consent.State = StateOf(consent);
  if (IsGranted()) {
    onAccept(true);
    return;
  }
  const auto accept = [onAccept] {
    // Stored first, so IsGranted() is already true when onAccept runs.
    setGranted(Granted);
    onAccept(true);
  };
  Show(urlPolicy, urlService, accept, [onAccept] { onAccept(false); });
}

bool QVGdpr::IsGranted() { return State() == GdprState::Accepted; }
GdprState QVGdpr::State() { return Current().State; }
void QVGdpr::setGranted(int answer) { Set(&Consent::IsGranted, PREFS_KEY_GRANTED_STATE, answer); }
int QVGdpr::getGdprStatusCode() { return Current().IsGranted; }
void QVGdpr::AddListener(GdprStateListener listener) { Current().Listeners.Add(std::move(listener)); }
void QVGdpr::RemoveListener(const GdprStateListener& listener) { Current().Listeners.Remove(listener); }

void QVGdpr::DebugShowAlter(const std::string& urlPolicy, const std::string& urlService) {
  Show(urlPolicy, urlService, [] {});
}

}  // namespace Remote
