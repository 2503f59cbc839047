/*
 * Relates world units to window pixels and draws the tree to the window or into a picture. The
 * page height changes only in Fit, while the view is worked out anew by each resize too. Both ways
 * of drawing begin a canvas with the view, let the painter fill it, and end it on a pixel area.
 */
#include "engine/draw/Screen.h"

#include <algorithm>

#include "engine/base/Files.h"
#include "engine/draw/Graphics.h"
#include "engine/draw/RenderTarget.h"

namespace Engine {
namespace {

// On a window wider than tall the page has the height of one of this shape.
constexpr float WideShape = 0.6f;

// The largest part of a picture that has the view's shape.
Rect Fitted(Vec2 pixels, Vec2 view) {
  // The smaller scale lets both sides fit: a 10 by 20 view in 100 by 100 pixels gets scale 5, so
  // 50 by 100 in the middle.
  const float scale = std::min(pixels.X / view.X, pixels.Y / view.Y);
  return Rect::Around(pixels / 2, view * scale);
}

// Rounds the edges, not the size, so that areas sharing an edge meet: from 10.4 with width 5.4 the
// right edge 15.8 becomes 16, and the width 6.
Canvas::Area Rounded(const Rect& rect) {
  const int x = static_cast<int>(rect.X + 0.5f);
  const int y = static_cast<int>(rect.Y + 0.5f);
  return {x, y, static_cast<int>(rect.Right() + 0.5f) - x, static_cast<int>(rect.Top() + 0.5f) - y};
}

}  // namespace

Screen::Screen() { Fit(); }

Screen& Screen::Instance() {
  static Screen& instance = *new Screen;
  return instance;
}

void Screen::SetPixelSize(int width, int height) {
  // At least 1 each, since the shape divides by them.
  _pixelSize = {static_cast<float>(std::max(width, 1)), static_cast<float>(std::max(height, 1))};
  ShowPage();
}

void Screen::Fit() {
  _pageHeight = HeightForWindow();
  ShowPage();
}

float Screen::HeightForWindow() const {
  const float shape = _pixelSize.X / _pixelSize.Y;
  // 1170 by 2532 gives 11.7 / 0.462, about 25.32; a wide window gives 11.7 / 0.6 = 19.5.
  return Width / (shape > 1 ? WideShape : shape);
}

void Screen::ShowPage() {
  const float shape = _pixelSize.X / _pixelSize.Y;
  // In a window narrower than at the last Fit the view grows higher than the page, so that its
  // width never drops below 11.7.
  const float height = std::max(_pageHeight, Width / shape);
  _view = Rect::Around({}, {height * shape, height});
}

Vec2 Screen::ToWorld(Vec2 pixels) const { return _view.Centre() + (pixels - _pixelSize / 2) / PixelsPerUnit(); }

Vec2 Screen::ToPixels(Vec2 world) const { return _pixelSize / 2 + (world - _view.Centre()) * PixelsPerUnit(); }

void Screen::Draw() {
  if (!_isDrawing) return;
  _canvas.Begin(_view);
  _painter.Paint(_canvas);
  _isDrawn = _canvas.HasPictures();
  if (_isDrawn) _canvas.End(Rounded({0, 0, _pixelSize.X, _pixelSize.Y}), _background);
}

Pixels Screen::Picture(int width, int height) {
  if (!Graphics::Instance().OpenOffScreen()) return {};
  const RenderTarget target(width > 0 ? width : static_cast<int>(_pixelSize.X),
                            height > 0 ? height : static_cast<int>(_pixelSize.Y));
  // A canvas of its own leaves the call and quad counts of the window's frame alone.
  Canvas canvas;
  canvas.Begin(_view);
  _painter.Paint(canvas);
  const Vec2 size{static_cast<float>(target.Width()), static_cast<float>(target.Height())};
  canvas.End(target, Rounded(Fitted(size, _view.Size())), _background);
  return target.Read();
}

bool Screen::SavePicture(const std::string& path, int width, int height) {
  const Pixels pixels = Picture(width, height);
  return !pixels.Bytes.empty() && Files::WriteSafely(path, PictureFile::WritePng(pixels));
}

}  // namespace Engine
