#pragma once

#include <string>

#include "ads/sdk/AdType.h"

namespace Ads {

// Hears that a full-screen advert is about to be shown.
class QVAdWillShowListener {
 public:
  virtual ~QVAdWillShowListener() = default;
  virtual void OnAdWillShow(AdType type, const std::string& placement) = 0;
};

}  // namespace Ads
