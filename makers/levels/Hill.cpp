/*
 * Builds a layout of tiles from an outline and a layering. The constructor merges both into a grid
 * of weights; Raise tries rising levels until RaiseTo yields enough tiles, lets TakeOff remove the
 * surplus, and moves the rest to the middle of the board. Until then, positions are half-tiles
 * counted from the first character of the drawing.
 */
#include "makers/levels/Hill.h"

#include <algorithm>
#include <cstdlib>
#include <tuple>

#include "game/core/catalogue/TileTypeValues.h"

namespace LevelMaker {

namespace {

struct Shift {
  int X, Y;
};

// Where a layer begins, in half-tiles. Most of it lies aside of the one below in both directions; what is too narrow
// for that goes on in one.
std::vector<Shift> ShiftsOf(int layer) {
  if (layer == 0) return {{0, 0}};
  if (layer % 2 == 1) return {{1, 1}, {0, 1}, {1, 0}};
  return {{0, 0}, {1, 0}, {0, 1}};
}

bool IsFree(const Tile& tile, const Tiles& tiles) {
  return std::ranges::none_of(tiles, [&](const Tile& other) { return other.Z > tile.Z && Overlap(tile, other); });
}

}  // namespace

Hill::Hill(const Drawing& outline, const Drawing& layering) : _width(outline.Width()), _height(outline.Height()) {
  for (int y = 0; y < _height; ++y) {
    auto& row = _weights.emplace_back();
    for (int x = 0; x < _width; ++x) {
      char drawn = outline.Rows[y][x];
      if (drawn == Drawing::Open) {
        // Looks up the layering at the middle of the cell. Row 2 of 5 in a layering of 9 rows
        // gives 5 * 9 / 10 = 4, its middle row.
        drawn =
            layering
                .Rows[(2 * y + 1) * layering.Height() / (2 * _height)][(2 * x + 1) * layering.Width() / (2 * _width)];
      }
      row.push_back(drawn == Drawing::Gap ? 0 : drawn - '0');
    }
  }
  _isSymmetric =
      std::ranges::all_of(_weights, [](const auto& row) { return std::equal(row.begin(), row.end(), row.rbegin()); });
}

Tiles Hill::Raise(int count) const {
  constexpr int MostLayers = 8;
  Tiles tiles;
  int level = 0;
  do tiles = RaiseTo(++level);
  while (std::ssize(tiles) < count && level < MostLayers * HighestWeight);
  TakeOff(tiles, count, level);
  for (Tile& tile : tiles) {
    // With a width of 5, X runs from 0 to 8 and moves by 8 - 4, to 4 up to 12.
    tile.X += Cover::MiddleX - (_width - 1);
    tile.Y += Cover::MiddleY - (_height - 1);
  }
  return tiles;
}

Tiles Hill::RaiseTo(int level) const {
  Tiles tiles;
  for (int z = 0;; ++z) {
    const size_t below = tiles.size();
    // Earlier shifts win, as Carries refuses a tile that overlaps one in its own layer.
    for (const Shift& shift : ShiftsOf(z)) {
      for (int y = shift.Y; y <= 2 * (_height - 1); y += 2) {
        for (int x = shift.X; x <= 2 * (_width - 1); x += 2) {
          const Tile tile{x, y, z, GameCore::TileTypeValues::RandomIdA};
          if (Room(tile, level) > 0 && Carries(tiles, tile)) tiles.push_back(tile);
        }
      }
    }
    // A layer without tiles can carry nothing, so the hill ends here.
    if (tiles.size() == below) return tiles;
  }
}

// Whether the layer below fills the whole place, without a tile that would be hidden for good.
bool Hill::Carries(const Tiles& tiles, const Tile& tile) {
  int carried = 0;  // half-cells
  for (const Tile& other : tiles) {
    if (!Overlap(tile, other)) continue;
    if (other.Z == tile.Z) return false;
    if (other.Z != tile.Z - 1) continue;
    // A tile aside by 1 both ways shares 1 half-cell, one aside in a single direction 2. Four of
    // the first kind or two of the second carry a tile.
    const int shared = (2 - std::abs(tile.X - other.X)) * (2 - std::abs(tile.Y - other.Y));
    if (shared == 4) return false;
    carried += shared;
  }
  return tile.Z == 0 || carried == 4;
}

int Hill::Room(const Tile& tile, int level) const {
  int weight = HighestWeight;
  // An odd position touches two cells, 3 for example 1 and 2; an even one names the same cell
  // twice. The lowest weight decides, and a single gap leaves no room.
  for (int y : {tile.Y / 2, (tile.Y + 1) / 2}) {
    for (int x : {tile.X / 2, (tile.X + 1) / 2}) weight = std::min(weight, _weights[y][x]);
  }
  return weight == 0 ? 0 : weight * level - HighestWeight * tile.Z;
}

// First what has only just found room, and of that the outermost.
void Hill::TakeOff(Tiles& tiles, int count, int level) const {
  const auto order = [&](const Tile& tile) {
    return std::tuple(Room(tile, level), -std::abs(tile.X - (_width - 1)) - std::abs(tile.Y - (_height - 1)), -tile.Y);
  };
  // Mirrored tiles go in pairs, so the count may not be met exactly, but it is missed by a
  // multiple of 3. For 30 wanted, 35 tiles end at 33, and 34 at 30.
  while (std::ssize(tiles) > count + 3 || (std::ssize(tiles) - count) % 3 != 0) {
    const Tile* first = nullptr;
    for (const Tile& tile : tiles) {
      // The lowest layer stays, and only free tiles go, so nothing loses what carries it.
      if (tile.Z > 0 && (!first || order(tile) < order(*first)) && IsFree(tile, tiles)) first = &tile;
    }
    if (!first) return;
    // A copy, because erasing moves the tiles that the pointer refers to.
    const Tile gone = *first;
    std::erase_if(tiles, [&](const Tile& tile) {
      return tile.Y == gone.Y && tile.Z == gone.Z && (tile.X == gone.X || (_isSymmetric && tile.X == Mirrored(gone.X)));
    });
  }
}

}  // namespace LevelMaker
