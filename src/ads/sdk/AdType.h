#pragma once

#include <string>

#include "engine/device/AdMediation.h"

namespace Ads {

enum class AdType { Banner = 0, Interstitial = 1, Reward = 2 };

std::string NameOf(AdType type);  // "Interstitial"
std::string KeyOf(AdType type);   // "interstitial", as settings and events name it

// The mediation service's word for it.
Engine::AdFormat FormatOf(AdType type);
AdType TypeOf(Engine::AdFormat format);

}  // namespace Ads
