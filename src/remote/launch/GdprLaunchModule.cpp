/*
 * Finishes the step once consent is settled: at once when an address is missing from the settings,
 * otherwise when QVGdpr reports the answer.
 */
#include "remote/launch/GdprLaunchModule.h"

#include "engine/web/WebClient.h"
#include "foundation/system/QVFAppInfo.h"
#include "framework/data/settings/InfrastructureConfigMgr.h"
#include "remote/analytics/QVGdpr.h"

namespace Remote {

Engine::Routine GdprLaunchModule::Launch() {
  Foundation::QVFAppInfo::Init();
  auto& settings = Framework::InfrastructureConfigMgr::Instance();
  settings.Init();  // this module runs before the one that starts the services
  // A refusal finishes the step too, but leaves the web client offline.
  const auto answered = [this](bool isAccepted) {
    Engine::WebClient::SetOnline(isAccepted);
    Finish();
  };
  if (settings.PrivacyPolicyUrl().empty() || settings.TermsOfServiceUrl().empty()) {
    answered(true);
  } else {
    QVGdpr::Init(settings.PrivacyPolicyUrl(), settings.TermsOfServiceUrl(), Engine::Bind(this, answered));
  }
  co_return;
}

}  // namespace Remote
