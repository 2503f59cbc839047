#include "ads/game/records/GEKits.h"

#include "framework/data/settings/InfrastructureConfigMgr.h"

namespace Ads {

using Framework::InfrastructureConfigMgr;

std::string GERecordKit::Url() const {
  const std::string& server = InfrastructureConfigMgr::Instance().AdEventUrl();
  return server.empty() ? "" : server + Path();
}

std::string GERecordKit::Key() const { return InfrastructureConfigMgr::Instance().AdEventKey(); }

}  // namespace Ads
