#pragma once

#include <array>
#include <cstdint>
#include <optional>
#include <vector>

#include "engine/base/Color.h"
#include "engine/base/Vec2.h"
#include "engine/draw/Material.h"
#include "engine/draw/Shapes.h"
#include "engine/draw/Texture.h"

namespace Engine {

class RenderTarget;

// One corner of what is drawn: place in the world, place in the texture (0 to 1, downwards), colour weighted by
// alpha, and two numbers whose meaning is the effect's.
struct Corner {
  Vec2 At;
  Vec2 Uv;
  std::array<uint8_t, 4> Tint{255, 255, 255, 255};
  Vec2 Extra;

  static std::array<uint8_t, 4> TintOf(const Color& color);
};

using Quad = std::array<Corner, 4>;

// What quads must share to go out in one call.
struct Paint {
  Effect How = Effect::Plain;
  Texture* Picture = nullptr;
  const Material* With = nullptr;  // only for effects whose settings the whole call shares
  bool operator==(const Paint&) const = default;
};

// Where a picture of a call lets nothing shine through.
struct Solid {
  Rect Area;
  size_t First = 0;  // of the picture's corners
};

// Four corners in the world; nothing outside is drawn.
using ClipArea = Corners4;

// Collects the quads of a frame in drawing order and sends them in as few calls as possible: a quad joins an
// earlier call of its kind when nothing drawn in between lies under it.
class Canvas {
 public:
  // view: the part of the world that fills the picture.
  void Begin(const Rect& view);
  // From now on nothing outside of any of these areas is drawn.
  void SetClips(std::vector<ClipArea> areas) { _clips = std::move(areas); }
  // The quads of one drawn thing. Those outside the view or the clip areas are dropped. solid: where it hides what lies
  // below it.
  void Add(const Paint& paint, const Quad* quads, size_t count, const Rect& solid = {});
  void Add(const Paint& paint, const Quad& quad) { Add(paint, &quad, 1); }

  // Pixels from the left bottom corner.
  struct Area {
    int X = 0;
    int Y = 0;
    int Width = 0;
    int Height = 0;
  };
  // Gets the pictures of what was added on their way to the driver, and answers whether it has them.
  bool HasPictures() const;
  // Sends everything into that part of the window, or of the target. What lies beside it becomes black.
  // Without a graphics driver it only counts.
  void End(const Area& area, const Color& background);
  void End(const RenderTarget& target, const Area& area, const Color& background);

  // Of the last frame.
  int CallCount() const { return _callCount; }
  int QuadCount() const { return _quadCount; }

 private:
  static constexpr int Cells = 64;

  struct Batch {
    Paint How;
    std::vector<Corner> Corners;
    std::vector<Solid> Solids;
    std::array<uint64_t, Cells> Covered{};  // one bit for each part of the view that something of it lies on
  };
  struct Cover {
    int Top = 0;
    int Bottom = 0;
    uint64_t Columns = 0;
  };

  std::optional<Cover> CoverOf(const Rect& bounds) const;
  Batch& BatchFor(const Paint& paint, const Cover& cover);
  void AddClipped(const Quad& quad, std::vector<Corner>& out);
  void LeaveOutHidden();
  void Send(const Area& area, const Color& background, bool isUpsideDown);
  void Count();
  void SendCorners() const;
  void DrawBatches(const Area& area, bool isUpsideDown);

  Rect _view;
  std::vector<ClipArea> _clips;
  std::vector<Batch> _batches;  // kept from frame to frame for their memory
  size_t _batchCount = 0;
  std::vector<Corner> _clipped;
  std::vector<Corner> _polygon;
  std::vector<Corner> _next;
  int _callCount = 0;
  int _quadCount = 0;
};

}  // namespace Engine
