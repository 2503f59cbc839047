/*
 * Keeps a table of cells in one vector, row after row, with one bounds test shared by both ways of
 * access.
 */
#pragma once

#include <stdexcept>
#include <vector>

namespace GameCore {

// A fixed table of cells by column and row.
template <class Cell>
class Grid {
 public:
  Grid() = default;
  // Cells are value-initialised, so a grid of pointers starts with nulls.
  Grid(int width, int height) : _width(width), _height(height), _cells(static_cast<size_t>(width) * height) {}

  int Width() const { return _width; }
  int Height() const { return _height; }
  bool Contains(int x, int y) const { return x >= 0 && y >= 0 && x < _width && y < _height; }

  // Throws outside the grid.
  Cell& At(int x, int y) {
    if (!Contains(x, y)) throw std::out_of_range("a position outside the board");
    // With a width of 9, x = 2 and y = 3 give index 3 * 9 + 2 = 29.
    return _cells[static_cast<size_t>(y) * _width + x];
  }
  const Cell& At(int x, int y) const { return const_cast<Grid*>(this)->At(x, y); }

  // Null outside the grid.
  Cell* Find(int x, int y) { return Contains(x, y) ? &_cells[static_cast<size_t>(y) * _width + x] : nullptr; }
  const Cell* Find(int x, int y) const { return const_cast<Grid*>(this)->Find(x, y); }

 private:
  int _width = 0;
  int _height = 0;
  std::vector<Cell> _cells;
};

}  // namespace GameCore
