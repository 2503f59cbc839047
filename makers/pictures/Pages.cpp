/*
 * Sorts the pictures by size, gives each a place, and only then creates the pages and copies the
 * pixels, since the height of a page is known once its last shelf is filled. Places keep the order
 * of the pictures passed in, whatever the order of packing.
 */
#include "Pages.h"

#include <algorithm>
#include <bit>
#include <numeric>

namespace {

// The length with an edge on both sides, rounded up to a multiple of the edge: 10 with an edge of
// 4 is 18, which becomes 20.
int Cell(int length, int edge) { return (length + 2 * edge + edge - 1) / edge * edge; }

}  // namespace

Pages::Pages(const std::vector<Canvas>& pictures) : _places(pictures.size()) {
  std::vector<size_t> order(pictures.size());
  std::iota(order.begin(), order.end(), 0);
  std::ranges::stable_sort(order, {}, [&](size_t i) { return std::pair(pictures[i].Height(), pictures[i].Width()); });

  std::vector<size_t> shared, alone;
  for (size_t i : order) {
    const bool fits = pictures[i].Width() <= Side / 2 + Side / 4 && pictures[i].Height() <= Side / 2;
    (fits ? shared : alone).push_back(i);
  }

  std::vector<int> heights;
  int x = 0, y = 0, shelf = 0;
  for (size_t i : shared) {
    const int width = Cell(pictures[i].Width(), Edge), height = Cell(pictures[i].Height(), Edge);
    if (x + width > Side) {
      x = 0;
      y += shelf;
      shelf = 0;
    }
    // The first picture opens a page here too; a new page starts again at its top left corner.
    if (heights.empty() || y + height > Side) {
      heights.push_back(0);
      x = y = shelf = 0;
    }
    _places[i] = {static_cast<int>(heights.size()) - 1, x + Edge, y + Edge};
    x += width;
    shelf = std::max(shelf, height);
    heights.back() = y + shelf;
  }
  for (int height : heights) {
    // Heights become powers of two: 600 used lines give a page of 1024.
    _pages.emplace_back(Side, static_cast<int>(std::bit_ceil(static_cast<unsigned>(height))));
  }
  for (size_t i : shared) {
    Copy(pictures[i], _places[i], Edge);
  }
  for (size_t i : alone) {
    _places[i].Page = static_cast<int>(_pages.size());
    _pages.emplace_back(pictures[i].Width(), pictures[i].Height());
    Copy(pictures[i], _places[i], 0);
  }
}

void Pages::Copy(const Canvas& picture, const Place& place, int edge) {
  const int width = picture.Width(), height = picture.Height();
  // Lines above and below the picture repeat its first and last line through the clamp, which
  // fills the corners as well. With an edge of 0 just the picture is copied.
  for (int y = -edge; y < height + edge; ++y) {
    const uint32_t* from = picture.Line(std::clamp(y, 0, height - 1));
    uint32_t* to = _pages[place.Page].Line(place.Y + y) + place.X;
    std::copy_n(from, width, to);
    std::fill_n(to - edge, edge, from[0]);
    std::fill_n(to + width, edge, from[width - 1]);
  }
}
