#pragma once

namespace Engine {

// The memory that the game takes of the device, in megabytes; 0 where that cannot be asked.
int MemoryUse();

}  // namespace Engine
