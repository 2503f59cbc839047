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
  if (settings.PrivacyPolicyUrl().empty() || settings.TermsOfServiceUrl().empty()) {
    Finish();
    co_return;
  }
  QVGdpr::Init(settings.PrivacyPolicyUrl(), settings.TermsOfServiceUrl(), Engine::Bind(this, [this](bool isAccepted) {
                 if (!isAccepted) Engine::WebClient::GoOffline();
                 Finish();
               }));
}

}  // namespace Remote
