/*
 * Ties each field of the ad-event details to the key it is described under. A derived struct takes
 * in its base first and then adds its own keys, so the shared ones are named in one place. A key
 * here is separate from the C++ name, so renaming a field leaves the key as it is.
 */
#include "ads/game/records/GEReportData.h"

namespace Ads {

using Engine::TypeBuilder;

void Event_Meta::Describe(TypeBuilder<Event_Meta>& type) {
  type.Member("vendor", &Event_Meta::Vendor);
  type.Member("id", &Event_Meta::Id);
  type.Member("ecpm", &Event_Meta::Ecpm);
}

void AdChanceEventMeta::Describe(TypeBuilder<AdChanceEventMeta>& type) {
  type.Base<Event_Meta>();
  type.Member("ad_chance_name", &AdChanceEventMeta::AdChanceName);
  type.Member("ad_format", &AdChanceEventMeta::AdFormat);
  type.Member("start_time", &AdChanceEventMeta::StartTime);
}

void AdRequestItem::Describe(TypeBuilder<AdRequestItem>& type) {
  type.Member("vendor", &AdRequestItem::Vendor);
  type.Member("ad_format", &AdRequestItem::AdFormat);
  type.Member("id", &AdRequestItem::Id);
  type.Member("load_result", &AdRequestItem::LoadResult);
  type.Member("start_time", &AdRequestItem::StartTime);
  type.Member("end_time", &AdRequestItem::EndTime);
}

void AdRequestEventMeta::Describe(TypeBuilder<AdRequestEventMeta>& type) {
  type.Base<Event_Meta>();
  // Each entry is an AdRequestItem, which has no base and describes its own vendor, id and format.
  type.Member("request_list", &AdRequestEventMeta::RequestList);
}

void AdLiveEventMeta::Describe(TypeBuilder<AdLiveEventMeta>& type) {
  type.Base<Event_Meta>();
  type.Member("ad_chance_name", &AdLiveEventMeta::AdChanceName);
  type.Member("ad_format", &AdLiveEventMeta::AdFormat);
  type.Member("duration", &AdLiveEventMeta::Duration);
}

void AdRewardEventMeta::Describe(TypeBuilder<AdRewardEventMeta>& type) {
  // Brings in Event_Meta as well, through AdLiveEventMeta: six keys, and ad_finish makes seven.
  type.Base<AdLiveEventMeta>();
  type.Member("ad_finish", &AdRewardEventMeta::AdFinish);
}

}  // namespace Ads
