#pragma once

namespace GameCore {

// Disaster: tiles are left and the bar has room, but no tap can do anything.
enum class PartStatus { OnGoing = 0, Success = 1, Failed = 2, Disaster = 3 };

}  // namespace GameCore
