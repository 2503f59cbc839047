/*
 * Cuts away those parts of quads that solid areas drawn later cover. The view is divided into
 * square cells, with one bit for each cell in its row's number. CutOut goes from the last quad to
 * the first, marks solids with Hide and collects what is still seen in _seen, back to front, until
 * it turns the list round at the end. Solids are rounded inwards and quads outwards, so a cell
 * counts as hidden only when one solid covers it whole.
 */
#include "engine/draw/HiddenArea.h"

#include <algorithm>
#include <bit>
#include <cmath>

namespace Engine {
namespace {

// More parts than these cost more than what they leave out.
constexpr size_t MostParts = 8;

// Compares exactly, so even a slightly turned quad counts as not upright and stays whole.
bool IsUpright(Vec2 leftBottom, Vec2 rightBottom, Vec2 rightTop, Vec2 leftTop) {
  return leftBottom.X == leftTop.X && rightBottom.X == rightTop.X && leftBottom.Y == rightBottom.Y &&
         leftTop.Y == rightTop.Y;
}

// Each part of it can be drawn for itself.
bool IsPlain(const Corner* quad) {
  // The strict comparisons also shut out mirrored and empty quads, so that AddPart never divides
  // by zero.
  return IsUpright(quad[0].At, quad[1].At, quad[2].At, quad[3].At) && quad[0].At.X < quad[1].At.X &&
         quad[0].At.Y < quad[3].At.Y && IsUpright(quad[0].Uv, quad[1].Uv, quad[2].Uv, quad[3].Uv) &&
         std::all_of(quad + 1, quad + 4, [&](const Corner& corner) { return corner.Tint == quad[0].Tint; });
}

}  // namespace

// The view needs a width above zero. The row count is rounded up: cells of 10 in a view 95 high
// make 10 rows.
HiddenArea::HiddenArea(const Rect& view)
    : _view(view), _cell(view.Width / Columns), _rows(static_cast<size_t>(std::ceil(view.Height / _cell))) {}

void HiddenArea::Hide(const Rect& solid) {
  // Only cells that lie wholly inside count. With cells of 10, a solid from 12 to 47 gives 2 up to
  // but without 4, which is 20 to 40.
  const auto inside = [&](float from, float to, size_t count) {
    return Span{std::max(static_cast<int>(std::ceil(from / _cell)), 0),
                std::min(static_cast<int>(std::floor(to / _cell)), static_cast<int>(count))};
  };
  const uint64_t columns = inside(solid.X - _view.X, solid.Right() - _view.X, Columns).Bits();
  const Span rows = inside(solid.Y - _view.Y, solid.Top() - _view.Y, _rows.size());
  for (int row = rows.From; row < rows.To; ++row) _rows[row] |= columns;
}

void HiddenArea::AddPart(const Corner* quad, float left, float right, float bottom, float top) {
  const Vec2 low = quad[0].At;
  const Vec2 size = quad[2].At - low;
  const auto corner = [&](float x, float y) {
    // How far the point lies across the quad, for each direction: 20 in a quad from 10 to 50 is
    // 0.25, and the place in the texture moves by the same share.
    const Vec2 part = (Vec2{x, y} - low) / size;
    return Corner{{x, y}, quad[0].Uv + (quad[2].Uv - quad[0].Uv) * part, quad[0].Tint, {}};
  };
  // In reverse, since CutOut turns the whole list round. Extra is left at zero, so a part suits
  // only effects that don't read it.
  _seen.insert(_seen.end(), {corner(left, top), corner(right, top), corner(right, bottom), corner(left, bottom)});
}

void HiddenArea::AddWhole(const Corner* quad) {
  _seen.insert(_seen.end(), std::reverse_iterator(quad + 4), std::reverse_iterator(quad));
}

void HiddenArea::AddSeen(const Corner* quad) {
  const Vec2 low = quad[0].At;
  const Vec2 high = quad[2].At;
  // Any cell the quad reaches into counts: with cells of 10, 12 to 47 gives the cells 1 to 4. What
  // lies beyond the view falls to the cells at its edge.
  const auto touched = [&](float from, float to, size_t count) {
    const int last = static_cast<int>(count) - 1;
    return Span{std::clamp(static_cast<int>(from / _cell), 0, last),
                std::clamp(static_cast<int>(to / _cell), 0, last) + 1};
  };
  const Span columns = touched(low.X - _view.X, high.X - _view.X, Columns);
  const Span rows = touched(low.Y - _view.Y, high.Y - _view.Y, _rows.size());
  const uint64_t all = columns.Bits();
  const size_t before = _seen.size();
  for (int row = rows.From; row < rows.To;) {
    // Neighbouring rows with the same hidden cells are joined into one band, which keeps the
    // number of parts low.
    const uint64_t hidden = _rows[row] & all;
    const int first = row;
    while (row < rows.To && (_rows[row] & all) == hidden) ++row;
    if (hidden == 0 && first == rows.From && row == rows.To) return AddWhole(quad);
    // At its outer sides a part ends where the quad does, since the cells there reach beyond it.
    const float bottom = first == rows.From ? low.Y : _view.Y + static_cast<float>(first) * _cell;
    const float top = row == rows.To ? high.Y : _view.Y + static_cast<float>(row) * _cell;
    for (uint64_t rest = all & ~hidden; rest != 0;) {
      // Takes one run of visible cells at a time. With cells 1 to 4 touched and 2 and 3 hidden,
      // the runs are 1 to 2 and 4 to 5, so a quad from 12 to 47 leaves 12 to 20 and 40 to 47.
      const int from = std::countr_zero(rest);
      const int to = from + std::countr_one(rest >> from);
      rest &= ~Span{from, to}.Bits();
      AddPart(quad, from == columns.From ? low.X : _view.X + static_cast<float>(from) * _cell,
              to == columns.To ? high.X : _view.X + static_cast<float>(to) * _cell, bottom, top);
    }
  }
  if (_seen.size() - before <= MostParts * 4) return;
  // Takes back only this quad's parts.
  _seen.resize(before);
  AddWhole(quad);
}

void HiddenArea::CutOut(std::vector<Corner>& corners, std::vector<Solid>& solids) {
  _seen.clear();
  _seen.reserve(corners.size() * 3);  // what is cut has more parts
  for (size_t at = corners.size(); at > 0;) {
    at -= 4;
    // Only solids of pictures that start after this quad can hide it. For a picture whose corners
    // start at 4, the quads at 4 and 8 are untouched by its own solid, and the quad at 0 is cut.
    // Solids must therefore be sorted by First.
    for (; !solids.empty() && solids.back().First > at; solids.pop_back()) Hide(solids.back().Area);
    const Corner* quad = &corners[at];
    IsPlain(quad) ? AddSeen(quad) : AddWhole(quad);
  }
  // The rest hides nothing in this call but stays marked for the next one, so calls have to come
  // in from the last drawn to the first.
  for (; !solids.empty(); solids.pop_back()) Hide(solids.back().Area);
  corners.assign(_seen.rbegin(), _seen.rend());
}

}  // namespace Engine
