/*
 * Decides cell by cell what a shape fills, by the distances of column and row from the middle.
 * These are scaled to the size of the layer, so that one set of limits serves them all. The lists
 * offer the shapes for choice; Full stands in each twice.
 */
#include "makers/levels/Shapes.h"

#include <algorithm>
#include <cstdlib>

namespace LevelMaker {

namespace {

// Distance from the middle of a line of cells: 0 in it, 1 at its ends.
float FromMiddle(int at, int count) {
  // Doubling keeps a middle between two cells in whole numbers: cell 1 of 4 gives |2 - 3| / 3,
  // about 0.33. A single cell would divide by zero.
  return count < 2 ? 0 : static_cast<float>(std::abs(2 * at - (count - 1))) / static_cast<float>(count - 1);
}

bool Diamond(int column, int row, int width, int height) {
  return FromMiddle(column, width) + FromMiddle(row, height) <= 1.4f;
}

bool Ring(int column, int row, int width, int height) {
  return std::max(FromMiddle(column, width), FromMiddle(row, height)) > 0.4f;
}

bool Cross(int column, int row, int width, int height) {
  return std::min(FromMiddle(column, width), FromMiddle(row, height)) <= 0.45f;
}

bool Wings(int column, int, int width, int) { return FromMiddle(column, width) >= 0.3f; }

bool Hourglass(int column, int row, int width, int height) {
  return FromMiddle(column, width) <= std::max(0.5f, FromMiddle(row, height));
}

// Columns count from the nearer side, 0 1 1 0 for a width of 4, which keeps the pattern symmetric.
bool Checker(int column, int row, int width, int) { return (std::min(column, width - 1 - column) + row) % 2 == 0; }

}  // namespace

bool Full(int, int, int, int) { return true; }

const std::vector<Shape> GroundShapes{Full, Full, Diamond, Ring, Wings, Hourglass};
const std::vector<Shape> UpperShapes{Full, Full, Diamond, Ring, Cross, Wings, Hourglass, Checker};

}  // namespace LevelMaker
