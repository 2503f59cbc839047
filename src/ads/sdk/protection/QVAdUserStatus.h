#pragma once

namespace Ads {

// What the player's clicks are worth to the advertisers.
enum class QVAdUserStatus { Normal = 0, Garbage = 1, Malicious = 2 };

}  // namespace Ads
