#pragma once

namespace Player {

// The group that a player belongs to: chooses the column of the client's settings and the shop's table.
enum class UserGroupEnum { u0_0 = 0, u1_0 = 1, u2_0 = 2, u0_2 = 3 };

}  // namespace Player
