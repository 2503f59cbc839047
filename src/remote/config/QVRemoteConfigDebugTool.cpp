/*
 * Stores the lower-cased suffix in the preferences, under a separate key for each URL type, and
 * tells the callback whether there was one to store. An empty suffix leaves the earlier value in
 * place.
 */
#include "remote/config/QVRemoteConfigDebugTool.h"

#include "engine/base/Invariant.h"
#include "foundation/settings/QVPreferences.h"

namespace Remote {

void QVRemoteConfigDebugTool::SetTestRemoteUrl(TestUrlType type, const std::string& suffix,
                                               const std::function<void(bool)>& callback) {
  if (!suffix.empty()) {
    const char* kind = type == TestUrlType::ConfigUrl ? "Config" : "Cms";
    Foundation::QVPreferences::SetString(std::string("QVRemoteConfigDebugTool") + kind + "UrlSuffix",
                                         Engine::Invariant::ToLower(suffix));
  }
  callback(!suffix.empty());
}

}  // namespace Remote
