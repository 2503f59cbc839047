#pragma once

#include <string>
#include <vector>

#include "engine/base/Delegate.h"

namespace Remote {

enum class GdprState { Accepted = 0, Declined = 1, ToBeConfirmed = 2, Unknown = 3 };

// The player's consent to the privacy policy. It is asked for once, in the regions whose law wants it; the region is
// found anew at each launch. Main thread only.
class QVGdpr {
 public:
  using GdprStateListener = Engine::Delegate<void(GdprState before, GdprState now)>;
  using OnAccept = Engine::Delegate<void(bool isAccepted)>;

  static constexpr const char* PREFS_KEY_GDPR_USER_STATE = "GdprUserState";
  static constexpr const char* PREFS_KEY_GRANTED_STATE = "GrantedState";
  static constexpr const char* Title = "Privacy Policy Updates";
  static constexpr const char* ButtonOk = "CONTINUE";

  // onAccept is told at once where no consent is needed or it was given before, else when the player consents. False:
  // nobody was there to ask, so nothing may be sent and the next start asks again.
  static void Init(const std::string& urlPolicy, const std::string& urlService, OnAccept onAccept);

  static bool IsGranted();
  static GdprState State();
  static void setGranted(int answer);  // 1: granted
  static int getGdprStatusCode();      // the answer; 0 while there is none

  // A listener that is added twice is told twice.
  static void AddListener(GdprStateListener listener);
  static void RemoveListener(const GdprStateListener& listener);

  // Shows the dialog for a look at it; its button does nothing.
  static void DebugShowAlter(const std::string& urlPolicy, const std::string& urlService);
};

}  // namespace Remote
