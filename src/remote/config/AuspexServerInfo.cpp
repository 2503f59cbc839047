/*
 * Answers the addresses of the servers and the experiment secret from the build settings; only the
 * remote configuration's address is worked on, by filling in the app's version.
 */
#include "remote/config/AuspexServerInfo.h"

#include <algorithm>

#include "engine/base/Invariant.h"
#include "foundation/system/QVFAppInfo.h"
#include "framework/data/settings/InfrastructureConfigMgr.h"

namespace Remote {

using namespace Engine;
using Framework::InfrastructureConfigMgr;

std::string AuspexServerInfo::RemoteConfigUrl() {
  std::vector<std::string> version = Invariant::Split(Foundation::QVFAppInfo::GetAppVersion(), '.');
  version.resize(std::min<size_t>(version.size(), 3));
  return Invariant::Replace(InfrastructureConfigMgr::Instance().RemoteConfigUrl(), "{version_name}",
                            Invariant::Join(version, "."));
}

std::string AuspexServerInfo::RemoteCmsUrl() { return InfrastructureConfigMgr::Instance().RemoteCmsUrl(); }
std::string AuspexServerInfo::ABTestConfigUrl() { return InfrastructureConfigMgr::Instance().ABTestConfigUrl(); }
std::string AuspexServerInfo::ABTestActionUrl() { return InfrastructureConfigMgr::Instance().ABTestActionUrl(); }
std::string AuspexServerInfo::ABTestSecret() { return InfrastructureConfigMgr::Instance().ABTestSecret(); }

}  // namespace Remote
