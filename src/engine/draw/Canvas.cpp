/*
 * Gathers textured quads between Begin and End and draws them in few driver calls without changing
 * what covers what. Add clips the quads and puts them in a batch of the same paint, as far back as
 * overlaps allow. End leads to Send, which drops hidden parts where the processor draws, loads all
 * corners into one buffer and draws it piece by piece. SendCorners and DrawBatches must walk the
 * batches in the same order, since each counts its own byte offset. Without open graphics, Send
 * stops after counting.
 */
#include "engine/draw/Canvas.h"

#include <GLES2/gl2.h>

#include <algorithm>
#include <bit>
#include <chrono>
#include <cmath>

#include "engine/draw/Effects.h"
#include "engine/draw/Graphics.h"
#include "engine/draw/HiddenArea.h"
#include "engine/draw/RenderTarget.h"
#include "engine/draw/TextureTraits.h"

namespace Engine {
namespace {

// Where the processor draws, the driver takes corners in pieces of 1,024 and has a fast way only for rectangles that
// lie whole in one of them.
constexpr size_t QuadsInCall = 1024 / 6;

// Reads the first quad unasked, so there must be at least one; Add sees to that.
Rect BoundsOf(const Quad* quads, size_t count) {
  Vec2 low = quads[0][0].At;
  Vec2 high = low;
  for (size_t i = 0; i < count; ++i) {
    for (const Corner& corner : quads[i]) {
      low = {std::min(low.X, corner.At.X), std::min(low.Y, corner.At.Y)};
      high = {std::max(high.X, corner.At.X), std::max(high.Y, corner.At.Y)};
    }
  }
  return {low.X, low.Y, high.X - low.X, high.Y - low.Y};
}

float Cross(Vec2 a, Vec2 b) { return a.X * b.Y - a.Y * b.X; }

// Positive inside, for each of the area's four sides.
float SideOf(const ClipArea& area, size_t side, Vec2 point) {
  const Vec2 from = area[side];
  // The area's corners may run either way round; the direction of the first turn evens out the
  // sign. For the square (0,0), (1,0), (1,1), (0,1) the turn is 1, and the point (0.5,0.5) gets
  // 0.5 for the first side. The area must be convex.
  const bool isLeftTurning = Cross(area[1] - area[0], area[2] - area[0]) >= 0;
  const float left = Cross(area[(side + 1) % 4] - from, point - from);
  return isLeftTurning ? left : -left;
}

Corner Between(const Corner& a, const Corner& b, float t) {
  Corner made{Vec2::Lerp(a.At, b.At, t), Vec2::Lerp(a.Uv, b.Uv, t), {}, Vec2::Lerp(a.Extra, b.Extra, t)};
  for (size_t i = 0; i < 4; ++i) {
    made.Tint[i] = static_cast<uint8_t>(std::lround(std::lerp(float(a.Tint[i]), float(b.Tint[i]), t)));
  }
  return made;
}

// Two triangles for each quad, 0 1 2 and 0 2 3. The list serves 170 quads, which is 1,020 numbers,
// and a smaller call uses just its beginning.
const std::vector<uint16_t>& Triangles() {
  static const std::vector<uint16_t> numbers = [] {
    std::vector<uint16_t> made;
    made.reserve(QuadsInCall * 6);
    for (size_t corner = 0; corner < QuadsInCall * 4; corner += 4) {
      for (const size_t step : {0, 1, 2, 0, 2, 3}) made.push_back(static_cast<uint16_t>(corner + step));
    }
    return made;
  }();
  return numbers;
}

// Nothing of what lies below shines through: blending, which costs most where the processor draws, changes nothing.
bool IsOpaque(const Paint& paint, const std::vector<Corner>& corners) {
  return paint.How == Effect::Plain && TextureTraits::Of(paint.Picture->Handle()).IsOpaque &&
         std::all_of(corners.begin(), corners.end(), [](const Corner& corner) { return corner.Tint[3] == 255; });
}

// Whether a picture of that many pixels is drawn so small that the driver would take a smaller copy of it. `scale`:
// the screen's pixels in a unit.
bool IsShrunk(const Corner* quad, Vec2 pixels, Vec2 scale) {
  // Solves for the picture's pixels passed per screen pixel in x and in y, both multiplied by the
  // area to spare a division. quad[2] is the corner opposite quad[0], which is fine, as any two
  // directions of the quad will do. A picture 200 pixels wide and high on a square of 100 gives a
  // step of 20,000 squared against 1.96 times 10,000 squared: shrunk. At full size the step is
  // 10,000 squared: not shrunk.
  const Vec2 right = (quad[1].At - quad[0].At) * scale;
  const Vec2 up = (quad[2].At - quad[0].At) * scale;
  const Vec2 alongRight = (quad[1].Uv - quad[0].Uv) * pixels;
  const Vec2 alongUp = (quad[2].Uv - quad[0].Uv) * pixels;
  const Vec2 stepX = alongRight * up.Y - alongUp * right.Y;
  const Vec2 stepY = alongUp * right.X - alongRight * up.X;
  const float area = Cross(right, up);
  const float step = std::max(stepX.X * stepX.X + stepX.Y * stepX.Y, stepY.X * stepY.X + stepY.Y * stepY.Y);
  return step >= 1.96f * area * area;  // the next copy is nearer from the square root of 2 on
}

// For each quad whether it goes out with smaller copies. They are slow where the processor draws, but so are many
// calls: a few unshrunk quads among shrunk ones go with them and look the same.
void FindShrunk(const Paint& paint, const std::vector<Corner>& corners, Vec2 scale, std::vector<bool>& out) {
  constexpr size_t FewestAlone = 16;
  const size_t count = corners.size() / 4;
  const Texture& picture = *paint.Picture;
  out.assign(count, paint.How == Effect::Rotate);  // that one turns the picture inside the quad
  if (paint.How == Effect::Rotate || !TextureTraits::Of(paint.Picture->Handle()).HasCopies) return;
  const Vec2 pixels{static_cast<float>(picture.Width()), static_cast<float>(picture.Height())};
  size_t unshrunk = 0;
  // The extra round at i == count closes a run of unshrunk quads that reaches the end.
  for (size_t i = 0; i <= count; ++i) {
    if (i < count && !IsShrunk(&corners[i * 4], pixels, scale)) {
      ++unshrunk;
      continue;
    }
    if (i < count) out[i] = true;
    // Taking the smaller of 16 and count spares a small batch without shrunk quads: 5 of 5 stay
    // unshrunk, but 5 of 6 join the shrunk one.
    if (unshrunk < std::min(FewestAlone, count)) std::fill_n(out.begin() + (i - unshrunk), unshrunk, true);
    unshrunk = 0;
  }
}

void BindTriangles() {
  static GLuint buffer = 0;
  if (buffer != 0) return glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, buffer);
  glGenBuffers(1, &buffer);
  glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, buffer);
  glBufferData(GL_ELEMENT_ARRAY_BUFFER, static_cast<GLsizeiptr>(Triangles().size() * sizeof(uint16_t)),
               Triangles().data(), GL_STATIC_DRAW);
}

// Binds a buffer for that many bytes of corners. Three in turn: the driver may still be drawing from the last two, and
// new memory in each frame costs more than the drawing calls.
void BindCorners(size_t size) {
  struct Buffer {
    GLuint Handle = 0;
    size_t Size = 0;
  };
  static std::array<Buffer, 3> buffers;
  static size_t turn = 0;
  Buffer& buffer = buffers[turn++ % buffers.size()];
  if (buffer.Handle == 0) glGenBuffers(1, &buffer.Handle);
  glBindBuffer(GL_ARRAY_BUFFER, buffer.Handle);
  // Memory is kept while it suffices and otherwise grows to a power of two, so 5,000 bytes get
  // 8,192 and slightly larger frames need no new memory.
  if (size <= buffer.Size) return;
  buffer.Size = std::bit_ceil(size);
  glBufferData(GL_ARRAY_BUFFER, static_cast<GLsizeiptr>(buffer.Size), nullptr, GL_DYNAMIC_DRAW);
}

// The area gets the background's colour, what lies beside it becomes black. From now on only the area is drawn.
void PrepareArea(const Canvas::Area& area, const Color& background) {
  glViewport(area.X, area.Y, area.Width, area.Height);
  glScissor(area.X, area.Y, area.Width, area.Height);
  // Clearing heeds the scissor but not the viewport. So the scissor is off for the black that
  // covers everything, and on again for the area's own colour.
  glDisable(GL_SCISSOR_TEST);
  glClearColor(0, 0, 0, background.A);
  glClear(GL_COLOR_BUFFER_BIT);
  glEnable(GL_SCISSOR_TEST);
  // Multiplied by alpha, to match the tints and the blending in DrawBatches.
  glClearColor(background.R * background.A, background.G * background.A, background.B * background.A, background.A);
  glClear(GL_COLOR_BUFFER_BIT);
}

}  // namespace

// Colours are multiplied by their alpha and rounded: red 1, green 0.5, blue 0 at alpha 0.5 becomes
// 128, 64, 0, 128.
std::array<uint8_t, 4> Corner::TintOf(const Color& color) {
  const float alpha = std::clamp(color.A, 0.0f, 1.0f);
  const auto part = [&](float value) {
    return static_cast<uint8_t>(std::clamp(value, 0.0f, 1.0f) * alpha * 255 + 0.5f);
  };
  return {part(color.R), part(color.G), part(color.B), part(1)};
}

void Canvas::Begin(const Rect& view) {
  _view = view;
  _clips.clear();
  // The batches themselves stay in the vector, so their corner lists keep their memory for the
  // next frame. Only those below _batchCount are valid.
  _batchCount = 0;
  _quadCount = 0;
}

std::optional<Canvas::Cover> Canvas::CoverOf(const Rect& bounds) const {
  if (!bounds.Overlaps(_view)) return {};
  const auto cell = [](float at, float from, float size) {
    return std::clamp(static_cast<int>((at - from) / size * Cells), 0, Cells - 1);
  };
  const int left = cell(bounds.X, _view.X, _view.Width);
  const int right = cell(bounds.Right(), _view.X, _view.Width);
  // The mask has one bit for each column touched, which needs Cells to be 64: columns 3 to 5 shift
  // all ones right by 61, leaving three, and then left by 3.
  return Cover{cell(bounds.Top(), _view.Y, _view.Height), cell(bounds.Y, _view.Y, _view.Height),
               ~uint64_t{0} >> (Cells - 1 - (right - left)) << left};
}

Canvas::Batch& Canvas::BatchFor(const Paint& paint, const Cover& cover) {
  size_t found = _batchCount;
  // Goes from the newest batch back and stops at the first one with another paint that shares a
  // cell, because the new quads must be drawn after it. With batches A and B, quads painted like A
  // join A only if B touches none of their cells. The cells are coarse, so a supposed overlap may
  // cost a further batch but never the order.
  for (size_t i = _batchCount; i-- > 0;) {
    const Batch& batch = _batches[i];
    if (batch.How == paint) {
      found = i;
      break;
    }
    uint64_t met = 0;
    for (int row = cover.Bottom; row <= cover.Top; ++row) met |= batch.Covered[row] & cover.Columns;
    if (met != 0) break;
  }
  if (found == _batchCount) {
    // Adding to the vector may move the batches, so references are taken only afterwards.
    if (++_batchCount > _batches.size()) _batches.emplace_back();
    Batch& fresh = _batches[found];
    fresh.How = paint;
    fresh.Corners.clear();
    fresh.Solids.clear();
    fresh.Covered.fill(0);
  }
  Batch& batch = _batches[found];
  for (int row = cover.Bottom; row <= cover.Top; ++row) batch.Covered[row] |= cover.Columns;
  return batch;
}

void Canvas::Add(const Paint& paint, const Quad* quads, size_t count, const Rect& solid) {
  if (count == 0 || !paint.Picture) return;
  const auto cover = CoverOf(BoundsOf(quads, count));
  if (!cover) return;
  if (_clips.empty()) {
    Batch& batch = BatchFor(paint, *cover);
    // Noted before the corners are added, so the number stored is where this paint's corners
    // begin. Under a clip area no solid part is noted, since the clip may have cut into it.
    if (solid.Width > 0) batch.Solids.push_back({solid, batch.Corners.size()});
    for (size_t i = 0; i < count; ++i) batch.Corners.insert(batch.Corners.end(), quads[i].begin(), quads[i].end());
    return;
  }
  _clipped.clear();
  for (size_t i = 0; i < count; ++i) AddClipped(quads[i], _clipped);
  // Checked before BatchFor, which would otherwise open a batch or mark cells for nothing. The
  // cover is still that of the unclipped quads, which can only be too large.
  if (_clipped.empty()) return;
  Batch& batch = BatchFor(paint, *cover);
  batch.Corners.insert(batch.Corners.end(), _clipped.begin(), _clipped.end());
}

// Cuts the quad at every side of every clip area and lays what is left out in quads again.
void Canvas::AddClipped(const Quad& quad, std::vector<Corner>& out) {
  _polygon.assign(quad.begin(), quad.end());
  for (const ClipArea& area : _clips) {
    for (size_t side = 0; side < 4; ++side) {
      _next.clear();
      for (size_t i = 0; i < _polygon.size(); ++i) {
        const Corner& here = _polygon[i];
        const Corner& after = _polygon[(i + 1) % _polygon.size()];
        const float inHere = SideOf(area, side, here.At);
        const float inAfter = SideOf(area, side, after.At);
        if (inHere >= 0) _next.push_back(here);
        // Where an edge crosses the side, a corner is put at the crossing: with 3 inside and -1
        // outside, t is 3/4.
        if ((inHere >= 0) != (inAfter >= 0)) _next.push_back(Between(here, after, inHere / (inHere - inAfter)));
      }
      _polygon.swap(_next);
      if (_polygon.size() < 3) return;
    }
  }
  // Lays a fan around the first corner, two triangles to a quad. Five corners give 0 1 2 3 and 0 3
  // 4 4, whose second triangle has no area and draws nothing.
  for (size_t i = 1; i + 1 < _polygon.size(); i += 2) {
    const size_t last = std::min(i + 2, _polygon.size() - 1);
    out.insert(out.end(), {_polygon[0], _polygon[i], _polygon[i + 1], _polygon[last]});
  }
}

bool Canvas::HasPictures() const {
  if (!Graphics::Instance().IsOpen()) return true;
  // A loop of its own, because the check below stops at the first picture that is not ready and
  // would leave the later ones unprepared.
  for (size_t i = 0; i < _batchCount; ++i) _batches[i].How.Picture->Prepare();
  constexpr std::chrono::milliseconds forSmallOnes(2);
  // One deadline for all the batches together, not 2 milliseconds for each.
  const auto latest = std::chrono::steady_clock::now() + forSmallOnes;
  const auto end = _batches.begin() + static_cast<std::ptrdiff_t>(_batchCount);
  return std::all_of(_batches.begin(), end, [&](const Batch& batch) { return batch.How.Picture->IsReady(latest); });
}

void Canvas::End(const Area& area, const Color& background) {
  if (Graphics::Instance().IsOpen()) glBindFramebuffer(GL_FRAMEBUFFER, 0);
  Send(area, background, false);
}

void Canvas::End(const RenderTarget& target, const Area& area, const Color& background) {
  glBindFramebuffer(GL_FRAMEBUFFER, target.Buffer());
  // A picture's first row is its top, the driver's the bottom.
  const Area turned{area.X, target.Height() - area.Y - area.Height, area.Width, area.Height};
  Send(turned, background, true);
  glBindFramebuffer(GL_FRAMEBUFFER, 0);
}

void Canvas::LeaveOutHidden() {
  HiddenArea hidden(_view);
  // From the top batch down, because only what is drawn later can hide what is drawn earlier.
  for (size_t i = _batchCount; i-- > 0;) {
    if (_batches[i].How.How == Effect::Plain) hidden.CutOut(_batches[i].Corners, _batches[i].Solids);
  }
}

void Canvas::Send(const Area& area, const Color& background, bool isUpsideDown) {
  // Has to precede Count: cutting changes the number of corners, and _quadCount sizes the buffer
  // in SendCorners.
  if (Graphics::Instance().IsSoftware()) LeaveOutHidden();
  Count();
  if (!Graphics::Instance().IsOpen()) return;
  Graphics::Instance().EmptyBin();
  for (size_t i = 0; i < _batchCount; ++i) _batches[i].How.Picture->Prepare();
  SendCorners();
  PrepareArea(area, background);
  DrawBatches(area, isUpsideDown);
}

void Canvas::Count() {
  _callCount = 0;
  _quadCount = 0;
  for (size_t i = 0; i < _batchCount; ++i) {
    const size_t quads = _batches[i].Corners.size() / 4;
    _quadCount += static_cast<int>(quads);
    // Rounded up, so 171 quads count as two calls. DrawBatches counts anew, since changes between
    // shrunk and unshrunk quads split the calls further.
    _callCount += static_cast<int>((quads + QuadsInCall - 1) / QuadsInCall);
  }
}

void Canvas::SendCorners() const {
  BindTriangles();
  BindCorners(_quadCount * sizeof(Quad));
  size_t offset = 0;
  for (size_t i = 0; i < _batchCount; ++i) {
    const auto& made = _batches[i].Corners;
    const size_t size = made.size() * sizeof(Corner);
    glBufferSubData(GL_ARRAY_BUFFER, static_cast<GLintptr>(offset), static_cast<GLsizeiptr>(size), made.data());
    offset += size;
  }
}

void Canvas::DrawBatches(const Area& area, bool isUpsideDown) {
  glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
  const float up = isUpsideDown ? -1.0f : 1.0f;
  // Maps the view to the driver's range of -1 to 1: for x from 0 to 800 the factor is 1/400 and
  // the shift -1. A negative y factor turns the picture over for a render target.
  const Vec2 factor{2 / _view.Width, 2 / _view.Height * up};
  const Effects::Projection projection{factor, -(_view.Centre() * factor)};
  const Vec2 scale{static_cast<float>(area.Width) / _view.Width, static_cast<float>(area.Height) / _view.Height};
  std::vector<bool> isShrunk;
  _callCount = 0;
  size_t offset = 0;
  for (size_t i = 0; i < _batchCount; ++i) {
    const Paint& paint = _batches[i].How;
    IsOpaque(paint, _batches[i].Corners) ? glDisable(GL_BLEND) : glEnable(GL_BLEND);
    FindShrunk(paint, _batches[i].Corners, scale, isShrunk);
    for (auto first = isShrunk.begin(); first != isShrunk.end();) {
      // Each call takes quads with the same flag, 170 at most; the rest of a longer run follows in
      // the next round. 200 shrunk quads and then 30 unshrunk ones make calls of 170, 30 and 30.
      const auto end = std::find(first, isShrunk.end(), !*first);
      const size_t count = std::min(QuadsInCall, static_cast<size_t>(end - first));
      // The triangle numbers start at 0 in every call, so the byte offset passed here is what
      // selects the quads.
      Effects::Use(paint, projection, offset, *first);
      glDrawElements(GL_TRIANGLES, static_cast<GLsizei>(count * 6), GL_UNSIGNED_SHORT, nullptr);
      ++_callCount;
      offset += count * sizeof(Quad);
      first += static_cast<std::ptrdiff_t>(count);
    }
  }
}

}  // namespace Engine
