/*
 * Turns a failure event of the mediation service into a plain record and renders that record as
 * one bracketed line of text. The time in it is taken at the conversion.
 */
#include "ads/sdk/ads/QVAdError.h"

#include "foundation/data/DateTimeUtils.h"

namespace Ads {

QVAdError QVAdError::ConvertFrom(const Engine::AdEvent& event) {
  return {.AdUnitId = event.UnitId,
          .Code = event.ErrorCode,
          .AdType = TypeOf(event.Format),
          .Message = event.ErrorText,
          .MediatedNetworkErrorCode = event.NetworkErrorCode,
          .MediatedNetworkErrorMessage = event.NetworkErrorText,
          .AdLoadFailureInfo = event.FailureInfo,
          .EventTime = Foundation::DateTimeUtils::GetUtcNowTimeStamp()};
}

std::string QVAdError::ToString() const {
  constexpr int NetworkCouldNotDisplay = -4205;
  std::string text = "[ErrorInfo code: " + std::to_string(Code) + ", message: " + Message;
  // Only code -4205 brings the network's own code and message into the text. For other codes the
  // record still holds them, but the text leaves them out.
  if (Code == NetworkCouldNotDisplay) {
    text += ", mediatedNetworkCode: " + std::to_string(MediatedNetworkErrorCode) +
            ", mediatedNetworkMessage: " + MediatedNetworkErrorMessage;
  }
  return text + ", adLoadFailureInfo: " + AdLoadFailureInfo + "]";
}

}  // namespace Ads
