#pragma once

#include <vector>

#include "Canvas.h"

// Where a picture lies on the pages of its atlas.
struct Place {
  int Page = 0;
  int X = 0;
  int Y = 0;
};

// Lays pictures out on as few pages as simple shelves allow. The smallest come first, so that the many little
// pictures of one screen share a page and its draw call. Every picture has an edge of its own outermost pixels
// around it and starts at a multiple of four: neither a stretched nor a twice halved page shows its neighbours.
// A picture too large to share a page gets one of its own size.
class Pages {
 public:
  explicit Pages(const std::vector<Canvas>& pictures);

  const std::vector<Place>& Places() const { return _places; }
  const std::vector<Canvas>& Finished() const { return _pages; }

 private:
  static constexpr int Side = 2048;
  static constexpr int Edge = 4;

  void Copy(const Canvas& picture, const Place& place, int edge);

  std::vector<Place> _places;
  std::vector<Canvas> _pages;
};
