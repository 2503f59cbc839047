#pragma once

#include <vector>

#include "engine/draw/Pixels.h"

namespace Engine {

// A picture as the graphics driver wants it: blue first, as screens keep it, so that a processor that draws needs not
// turn colours round; colour weighted by alpha, so that edges blend without dark seams; and after the picture itself
// its smaller copies, each half as large as the one before. Any thread.
std::vector<Pixels> MipLevels(Pixels pixels);

}  // namespace Engine
