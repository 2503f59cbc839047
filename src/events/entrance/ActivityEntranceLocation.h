#pragma once

namespace Events {

// Where the home screen has places for the icons of live events, as "config_client_activity_entrance" numbers them.
enum class ActivityEntranceLocation { Top = 1, Left = 2, Right = 3 };

}  // namespace Events
