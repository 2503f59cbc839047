#include "ads/game/records/GEAdTrackingRecord.h"

#include <algorithm>

#include "foundation/data/Guid.h"

namespace Ads {

GEAdTrackingRecord::GEAdTrackingRecord(AdType type, int64_t requestTime)
    : _requestId(Foundation::Guid::NewCompact()), _type(type), _events{{AdEvent::Request, requestTime}} {}

void GEAdTrackingRecord::AddAdEvent(AdEvent event, int64_t time) {
  if (Accepts(event)) _events.push_back({event, time});
}

bool GEAdTrackingRecord::Has(AdEvent event) const {
  return std::ranges::find(_events, event, &AdEventRecord::Event) != _events.end();
}

int64_t GEAdTrackingRecord::TimeOf(AdEvent event) const {
  const auto found = std::ranges::find(_events, event, &AdEventRecord::Event);
  return found == _events.end() ? 0 : found->TimeMills;
}

// A banner has no end of its own on the screen: its display is the last that belongs to the request.
bool GEAdTrackingRecord::HasEnded() const {
  return Has(AdEvent::LoadFailed) || Has(AdEvent::DisplayFailed) || Has(AdEvent::Hidden) ||
         (Has(AdEvent::Displayed) && _type == AdType::Banner);
}

bool GEAdTrackingRecord::Accepts(AdEvent event) const {
  if (HasEnded()) return event == AdEvent::Click && _type == AdType::Banner;  // it stays on the screen
  if (event != AdEvent::Click && Has(event)) return false;
  return LastEvent() != AdEvent::Request || event == AdEvent::Loaded || event == AdEvent::LoadFailed;
}

}  // namespace Ads
