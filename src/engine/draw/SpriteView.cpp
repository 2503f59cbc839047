/*
 * Turns a picture into at most nine textured quads and puts them on a canvas. Paint lays lines
 * across and up the local rectangle, each paired with its pixel in the picture, and the cells
 * between neighbouring lines become the quads. The lines are laid first, then cut for the fill,
 * then flipped, and carried into the world last. Effects get one more pair of numbers with each
 * corner, worked out from the unturned rectangle.
 */
#include "engine/draw/SpriteView.h"

#include <algorithm>
#include <cmath>
#include <vector>

#include "engine/draw/CanvasBox.h"
#include "engine/scene/Node.h"

namespace Engine {
namespace {

// One direction of a picture: lines in the node's units and, beside them, in the picture's pixels.
struct Axis {
  std::array<float, 4> At{};
  std::array<float, 4> Pixel{};
  // How many entries of both arrays are in use: 2 for a plain picture, 3 for halves, 4 with
  // slices; Cut may lower it.
  size_t Count = 0;
};

// The same direction of the picture's edges.
struct Edges {
  float Pixels;
  float MarginLow;
  float MarginHigh;
  float SliceLow;
  float SliceHigh;
};

// unit: the length of a pixel that is not stretched.
Axis AxisOf(float from, float length, const Edges& edges, float unit) {
  // At least one pixel, so that margins as wide as the picture cause no division by zero.
  const float proper = std::max(edges.Pixels - edges.MarginLow - edges.MarginHigh, 1.0f);
  if (edges.SliceLow + edges.SliceHigh <= 0) {
    // The length covers the picture without its margins, which stick out. With 100 pixels, margins
    // of 10 and a length of 160, a pixel is 2 units long and the lines lie at -20 and 180 from the
    // start.
    const float stretch = length / proper;
    return {{from - edges.MarginLow * stretch, from + length + edges.MarginHigh * stretch}, {0, edges.Pixels}, 2};
  }
  // Where there is no room for both edges, they shrink together.
  const float kept = edges.SliceLow + edges.SliceHigh - edges.MarginLow - edges.MarginHigh;
  // For slices of 30 and 30 without margins, a unit of 1 and a length of 40, the edges need 60.
  // They shrink to 40/60 of a unit per pixel, 20 units each, and nothing is left for the middle.
  const float edge = kept * unit > length ? length / kept : unit;
  const float low = from - edges.MarginLow * edge;
  const float high = from + length + edges.MarginHigh * edge;
  return {{low, low + edges.SliceLow * edge, high - edges.SliceHigh * edge, high},
          {0, edges.SliceLow, edges.Pixels - edges.SliceHigh, edges.Pixels},
          4};
}

// Without margins and slices, with a line in the middle.
Axis HalvesOf(float from, float length, const Edges& edges) {
  // The line in the middle gives each quarter its own corner radius, and lets the distances from
  // the centre in ExtraOf run straight within a cell.
  const float high = edges.Pixels - edges.MarginHigh;
  return {{from, from + length / 2, from + length}, {edges.MarginLow, (edges.MarginLow + high) / 2, high}, 3};
}

// Leaves out what lies beyond `end`.
void Cut(Axis& axis, float end) {
  // Lines at 0, 30, 70 and 100 with an end of 50: the second stretch is the first to reach it, so
  // its far line moves to 50, its pixel halfway between the two, and three lines remain.
  for (size_t i = 0; i + 1 < axis.Count; ++i) {
    if (axis.At[i + 1] < end) continue;
    // The small divisor keeps lines that coincide from dividing by zero.
    const float part = std::clamp((end - axis.At[i]) / std::max(axis.At[i + 1] - axis.At[i], 1e-6f), 0.0f, 1.0f);
    axis.At[i + 1] = std::min(axis.At[i + 1], std::max(end, axis.At[i]));
    axis.Pixel[i + 1] = std::lerp(axis.Pixel[i], axis.Pixel[i + 1], part);
    axis.Count = i + 2;
    return;
  }
}

// Mirrors the lines about half of `sum`: from 10 to 30 the sum is 40, and 10 becomes 30.
// Afterwards the places run downwards while the pixels still rise, which is what turns the picture
// round.
void Flip(Axis& axis, float sum) {
  for (size_t i = 0; i < axis.Count; ++i) axis.At[i] = sum - axis.At[i];
}

// Searches by pixel, not by place, since pixels keep rising in a flipped axis. What lies past the
// last inner line is reckoned with the last stretch.
float PlaceOf(const Axis& axis, float pixel) {
  size_t i = 0;
  while (i + 2 < axis.Count && axis.Pixel[i + 1] < pixel) ++i;
  return std::lerp(axis.At[i], axis.At[i + 1], (pixel - axis.Pixel[i]) / (axis.Pixel[i + 1] - axis.Pixel[i]));
}

// What the effects want to know of each point, see Effects.cpp.
class ExtraOf {
 public:
  ExtraOf(const Material* material, const Rect& rect) : _material(material), _rect(rect) {
    if (!material) return;
    const float half = std::min(rect.Width, rect.Height) / 2;
    const float radius = material->Number("Circle") > 0 ? half : material->Number("Radius", 0.3f);
    constexpr std::array Corners{"BottomLeft", "BottomRight", "TopLeft", "TopRight"};
    for (size_t i = 0; i < Corners.size(); ++i) {
      // A corner without a number of its own gets -1 and so the common radius. Its own number is a
      // part of the width: 0.1 of 200 makes 20, while "Radius" is taken in the rectangle's units.
      // The lower bound matters because the radii are divided by below.
      const float part = material->Number(Corners[i], -1);
      _radii[i] = std::clamp(part < 0 ? radius : part * rect.Width, 0.0001f, half);
    }
    // The material counts the centre from the top, the rectangle from the bottom.
    _middle = {material->Number("CentreX", 0.5f), 1 - material->Number("CentreY", 0.5f)};
  }

  // corner: the one that belongs to this part of the picture, in the order above.
  Vec2 operator()(Vec2 at, size_t corner) const {
    if (!_material) return {};
    const Vec2 seen = at - _rect.Centre();
    const Vec2 part = (at - Vec2{_rect.X, _rect.Y}) / _rect.Size();
    switch (_material->GetEffect()) {
      case Effect::Rounded:
        // Reaches 1 at the edge and 0 one radius inside it. With a width of 100 and a radius of
        // 20, the edge gives 0 / 20 + 1 = 1 and the middle -50 / 20 + 1 = -1.5.
        return Vec2{std::abs(seen.X) - _rect.Width / 2, std::abs(seen.Y) - _rect.Height / 2} / _radii[corner] +
               Vec2{1, 1};
      case Effect::Ring: return (part - _middle) * _rect.Size();
      case Effect::Rotate: return part - Vec2{0.5f, 0.5f};
      case Effect::Fade: return {part.X, 1 - part.Y};
      default: return {};
    }
  }

 private:
  const Material* _material;
  Rect _rect;
  std::array<float, 4> _radii{};
  Vec2 _middle;
};

// Where the picture lets nothing shine through, in the world.
Rect SolidOf(const Sprite& sprite, const Axis& x, const Axis& y, const Matrix2D& world) {
  const Insets& edges = sprite.Solid;
  const Vec2 low{PlaceOf(x, edges.Left), PlaceOf(y, edges.Bottom)};
  const Vec2 high{PlaceOf(x, sprite.Width - edges.Right), PlaceOf(y, sprite.Height - edges.Top)};
  return BoundsOf(CornersOf({low.X, low.Y, high.X - low.X, high.Y - low.Y}, world));
}

}  // namespace

Vec2 SpriteView::Size() const {
  if (_size != Vec2{}) return _size;
  if (const auto* box = Owner()->Get<CanvasBox>()) return box->Size();
  return _sprite ? _sprite->Size() : Vec2{};
}

Rect SpriteView::LocalRect() const {
  // A size that was set wins over the box, and the rectangle then lies around the node's origin.
  if (const auto* box = Owner()->Get<CanvasBox>(); box && _size == Vec2{}) return box->LocalRect();
  return Rect::Around({}, Size());
}

Rect SpriteView::Bounds() const { return BoundsOf(CornersOf(LocalRect(), Owner()->World())); }

void SpriteView::Paint(Canvas& canvas, float alpha) {
  if (!_sprite || _fill <= 0) return;
  const Sprite& sprite = *_sprite;
  const Material* material = GetMaterial().get();
  const Effect effect = material ? material->GetEffect() : Effect::Plain;
  const Rect rect = LocalRect();
  // In boxes a pixel is a unit.
  const float unit = Owner()->Get<CanvasBox>() ? 1 : 0.01f;
  const Edges across{sprite.Width, sprite.Margin.Left, sprite.Margin.Right, sprite.Slice.Left, sprite.Slice.Right};
  // Places rise upwards, so the bottom edges are the low ones here.
  const Edges up{sprite.Height, sprite.Margin.Bottom, sprite.Margin.Top, sprite.Slice.Bottom, sprite.Slice.Top};
  const bool isRounded = effect == Effect::Rounded;
  Axis x = isRounded ? HalvesOf(rect.X, rect.Width, across) : AxisOf(rect.X, rect.Width, across, unit);
  Axis y = isRounded ? HalvesOf(rect.Y, rect.Height, up) : AxisOf(rect.Y, rect.Height, up, unit);
  // Must come before the flips: a quarter of a width of 200 is cut at 50, and flipping then moves
  // that piece to the right end, so a flipped bar fills from there.
  if (_fill < 1) Cut(x, rect.X + rect.Width * _fill);
  if (_isFlippedX) Flip(x, rect.X * 2 + rect.Width);
  if (_isFlippedY) Flip(y, rect.Y * 2 + rect.Height);

  const Matrix2D& world = Owner()->World();
  const Vec2 pageSize(static_cast<float>(sprite.Page->Width()), static_cast<float>(sprite.Page->Height()));
  const auto tint = Corner::TintOf(GetColor().WithAlpha(Alpha() * alpha));
  const ExtraOf extra(material, rect);
  std::array<Quad, 9> quads;
  size_t count = 0;
  for (size_t row = 0; row + 1 < y.Count; ++row) {
    for (size_t column = 0; column + 1 < x.Count; ++column) {
      const auto corner = [&](size_t i, size_t j) {
        const Vec2 at{x.At[i], y.At[j]};
        // Rows of the page count downwards. For a picture at Y 100 with a height of 40, pixel 0 of
        // the axis is row 140, its bottom edge.
        const Vec2 uv = Vec2{sprite.X + x.Pixel[i], sprite.Y + sprite.Height - y.Pixel[j]} / pageSize;
        // Halves make at most two rows and two columns, so row 1, column 0 is 2, the top left in
        // the order of ExtraOf. Cells count along the picture, so the radii turn with a flipped
        // one.
        return Corner{world.Apply(at), uv, tint, extra(at, isRounded ? row * 2 + column : 0)};
      };
      quads[count++] = {corner(column, row), corner(column + 1, row), corner(column + 1, row + 1),
                        corner(column, row + 1)};
    }
  }
  const Material* shared = material && material->IsForWholeCall() ? material : nullptr;
  if (material && material->Back().A > 0) {
    // The same quads once more in one colour, added first so that they lie under the picture.
    auto back = quads;
    const Color& colour = material->Back();
    for (Quad& quad : back) {
      for (Corner& corner : quad) corner.Tint = Corner::TintOf(colour.WithAlpha(colour.A * Alpha() * alpha));
    }
    canvas.Add({effect, Texture::White().get(), shared}, back.data(), count);
  }
  const bool isUpright = world.X.Y == 0 && world.Y.X == 0;
  // The covered area is passed on only if each condition holds. A turned picture must not claim
  // any, because the bounds around it are larger than what it covers.
  const bool hides = sprite.IsSolid() && effect == Effect::Plain && tint[3] == 255 && _fill == 1 && isUpright;
  canvas.Add({effect, sprite.Page.get(), shared}, quads.data(), count, hides ? SolidOf(sprite, x, y, world) : Rect());
}

void SpriteView::Describe(TypeBuilder<SpriteView>& type) {
  using T = SpriteView;
  type.Base<Painted>();
  type.Members<&T::_sprite, &T::_size, &T::_fill, &T::_isFlippedX, &T::_isFlippedY>();
}

}  // namespace Engine
