/*
 * Gives ad-event and device records the address, key and body they are sent with; address and key
 * are read from the infrastructure settings at each call.
 */
#include "ads/game/records/GEKits.h"

#include "engine/base/Json.h"
#include "framework/data/settings/InfrastructureConfigMgr.h"
#include "remote/records/DMRecordItem.h"

namespace Ads {

using Framework::InfrastructureConfigMgr;

std::string GERecordKit::Url() const {
  const std::string& server = InfrastructureConfigMgr::Instance().AdEventUrl();
  // With no server set, the answer is empty and not a bare "/event_info".
  return server.empty() ? "" : server + Path();
}

std::string GERecordKit::CombineBatch(const std::vector<std::string>& records) const {
  // BatchCount is 1, so only the front record counts, and the list must not be empty.
  Remote::DMRecordItem first;
  Engine::ReadInto(Engine::Json::Parse(records.front()), first);
  return first.Content;
}

std::string GERecordKit::Key() const { return InfrastructureConfigMgr::Instance().AdEventKey(); }

}  // namespace Ads
