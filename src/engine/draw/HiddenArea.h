#pragma once

#include <cstdint>
#include <vector>

#include "engine/draw/Canvas.h"

namespace Engine {

// Takes the pictures of a frame from the front to the back and leaves of each what nothing solid hides. Worth its time
// where the processor draws.
class HiddenArea {
 public:
  explicit HiddenArea(const Rect& view);

  // The quads of a call, and what is solid among them.
  void CutOut(std::vector<Corner>& corners, std::vector<Solid>& solids);

 private:
  static constexpr int Columns = 64;

  struct Span {
    int From = 0;
    int To = 0;  // the first one behind it
    uint64_t Bits() const { return To > From ? ~uint64_t{0} >> (Columns - (To - From)) << From : 0; }
  };

  void Hide(const Rect& solid);
  void AddWhole(const Corner* quad);
  void AddSeen(const Corner* quad);
  void AddPart(const Corner* quad, float left, float right, float bottom, float top);

  Rect _view;
  float _cell;                  // the side of a square that is hidden or not
  std::vector<uint64_t> _rows;  // upwards; a bit for each column: hidden
  std::vector<Corner> _seen;    // the last quad first
};

}  // namespace Engine
