/*
 * Copies an event of the mediation service into a record of its own, which can be handed on after
 * the event is gone, and writes such a record as one line of text.
 */
#include "ads/sdk/ads/QVAdInfo.h"

#include "engine/base/Invariant.h"
#include "engine/base/ValueTraits.h"
#include "foundation/data/DateTimeUtils.h"

namespace Ads {

QVAdInfo QVAdInfo::ConvertFrom(const Engine::AdEvent& event) {
  // The revenue is taken over as it comes, negatives included; QVAdExtened::RevenuePositive does
  // the cleaning. The time is that of the conversion, since none is read from the event.
  return {.AdUnitId = event.UnitId,
          .AdFormat = Engine::ValueTraits<Engine::AdFormat>::ToValue(event.Format).AsText(),
          .AdType = TypeOf(event.Format),
          .NetworkName = event.Network,
          .NetworkPlacement = event.NetworkPlacement,
          .Placement = event.Placement,
          .CreativeIdentifier = event.Creative,
          .Revenue = event.Revenue,
          .RevenuePrecision = event.RevenuePrecision,
          .DspName = event.DspName,
          .EventTime = Foundation::DateTimeUtils::GetUtcNowTimeStamp()};
}

std::string QVAdInfo::ToString() const {
  // EventTime is not part of the text.
  return "[QVAdInfo AdUnitId: " + AdUnitId + ", adFormat: " + AdFormat + ", adType: " + NameOf(AdType) +
         ", networkName: " + NetworkName + ", networkPlacement: " + NetworkPlacement +
         ", creativeIdentifier: " + CreativeIdentifier + ", placement: " + Placement +
         ", revenue: " + Engine::Invariant::ToText(Revenue) + ", revenuePrecision: " + RevenuePrecision +
         ", dspName: " + DspName + "]";
}

}  // namespace Ads
