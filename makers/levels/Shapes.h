#pragma once

#include <vector>

namespace LevelMaker {

// Whether a shape fills the tile in this column and row of a layer of that size. All shapes are symmetric.
using Shape = bool (*)(int column, int row, int width, int height);

bool Full(int column, int row, int width, int height);

extern const std::vector<Shape> GroundShapes;  // give the layers above something to stand on
extern const std::vector<Shape> UpperShapes;

}  // namespace LevelMaker
