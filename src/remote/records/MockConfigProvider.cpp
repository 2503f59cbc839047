#include "remote/records/MockConfigProvider.h"

#include "framework/data/settings/InfrastructureConfigMgr.h"

namespace Remote {

using Framework::InfrastructureConfigMgr;

std::string MockConfigProvider::GetEsUrl() const { return InfrastructureConfigMgr::Instance().EsUrl(); }
std::string MockConfigProvider::GetEsSecret() const { return InfrastructureConfigMgr::Instance().EsSecret(); }
std::string MockConfigProvider::GetFlurryKey() const { return InfrastructureConfigMgr::Instance().FlurryKey(); }
std::string MockConfigProvider::GetAppsFlyerKey() const { return InfrastructureConfigMgr::Instance().AppsFlyerKey(); }

}  // namespace Remote
