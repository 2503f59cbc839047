#pragma once

#include <string>

#include "engine/base/Color.h"
#include "engine/base/Event.h"
#include "engine/base/Vec2.h"
#include "engine/draw/Canvas.h"
#include "engine/draw/Pixels.h"
#include "engine/draw/TreePainter.h"

namespace Engine {

// The visible part of the world, and the window's pixels that show it. Screen points are pixels from the window's
// left bottom corner, y upwards.
class Screen {
 public:
  static constexpr float Width = 11.7f;  // world units, on every portrait screen

  static Screen& Instance();

  // The window's size in pixels. The view takes its shape at once and keeps the page in sight: the middle of the world,
  // 11.7 wide and as high as at the last Fit. Beside it lies only decoration.
  Vec2 PixelSize() const { return _pixelSize; }
  void SetPixelSize(int width, int height);

  // Gives the page the height that suits the window: it fills an upright one, and is 19.5 high in one wider than tall.
  // Scenes call it when they lay themselves out.
  void Fit();
  bool IsFitted() const { return _pageHeight == HeightForWindow(); }
  const Rect& View() const { return _view; }
  float PageHeight() const { return _pageHeight; }

  Vec2 ToWorld(Vec2 pixels) const;
  Vec2 ToPixels(Vec2 world) const;
  float PixelsPerUnit() const { return _pixelSize.Y / _view.Height; }

  const Color& Background() const { return _background; }
  void SetBackground(const Color& color) { _background = color; }

  // Draws the tree into the window, or only prepares it while there is no graphics driver or drawing is off. As long as
  // a picture in it is still being read, the window keeps what it shows, and no frame waits.
  void Draw();
  bool IsDrawn() const { return _isDrawn; }  // by the last call
  bool IsDrawing() const { return _isDrawing; }
  void SetDrawing(bool isDrawing) { _isDrawing = isDrawing; }

  // A picture of what the game shows now, as a window of that size would show it; 0: the window's own size.
  // Opens a graphics driver when there is none; empty where that fails.
  Pixels Picture(int width = 0, int height = 0);
  // The same into a PNG file. Answers whether it was written.
  bool SavePicture(const std::string& path, int width = 0, int height = 0);

  // Of the last frame drawn.
  int CallCount() const { return _canvas.CallCount(); }
  int QuadCount() const { return _canvas.QuadCount(); }

 private:
  Screen();
  float HeightForWindow() const;
  void ShowPage();

  Vec2 _pixelSize{1170, 2532};
  float _pageHeight = 0;
  Rect _view;
  Color _background{0, 0, 0, 1};
  Canvas _canvas;
  TreePainter _painter;
  bool _isDrawing = true;
  bool _isDrawn = false;
};

}  // namespace Engine
