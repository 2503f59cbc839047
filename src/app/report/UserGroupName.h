#pragma once

#include "player/Request.h"

namespace App {

// The player's group as reports call it.
inline const char* UserGroupName() {
  static constexpr const char* names[] = {"u0_0", "u1_0", "u2_0", "u0_2"};
  return names[static_cast<int>(Player::Request::GetUserGroupEnum())];
}

}  // namespace App
