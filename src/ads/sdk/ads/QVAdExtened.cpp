/*
 * Derives from an advert's raw details the figures and names that are reported. The revenue text
 * and the eCPM both start from the same cleaned revenue, so they agree on what counts as nothing.
 */
#include "ads/sdk/ads/QVAdExtened.h"

#include <algorithm>
#include <charconv>
#include <cmath>
#include <iterator>

#include "engine/base/Invariant.h"

namespace Ads {

double QVAdExtened::RevenuePositive(const QVAdInfo& info) {
  // NaN and infinity are caught first, then negatives are raised to 0: -0.5 gives 0, 0.002 stays.
  return std::isfinite(info.Revenue) ? std::max(info.Revenue, 0.0) : 0.0;  // sums of it are stored
}

std::string QVAdExtened::RevenueText(const QVAdInfo& info) {
  // Fixed notation never uses an exponent, so extreme doubles need over 300 characters; 400 hold
  // them all.
  char text[400];
  const auto end = std::to_chars(text, std::end(text), RevenuePositive(info), std::chars_format::fixed).ptr;
  return {text, end};
}

float QVAdExtened::Ecpm(const QVAdInfo& info) { return static_cast<float>(RevenuePositive(info) * 1000); }

std::string QVAdExtened::FormatNetwork(const QVAdInfo& info) {
  struct Known {
    const char* Part;  // of the network's own name
    const char* Name;
  };
  // The first part found in the lower-cased name wins, so "TikTok Ads" becomes "pangle". An
  // unlisted network keeps its lower-cased name.
  static constexpr Known Networks[] = {{"fyber", "inneractive"}, {"tiktok", "pangle"},     {"verve", "pubnative"},
                                       {"pellory", "pellory"},   {"facebook", "facebook"}, {"admob", "admob"},
                                       {"applovin", "applovin"}, {"inmobi", "inmobi"},     {"tapjoy", "tapjoy"},
                                       {"pangle", "pangle"},     {"vungle", "vungle"}};

  std::string name = Engine::Invariant::ToLower(info.NetworkName);
  for (const Known& network : Networks) {
    if (name.find(network.Part) != std::string::npos) return network.Name;
  }
  return name;
}

}  // namespace Ads
