#pragma once

#include <string>
#include <vector>

#include "engine/draw/Painted.h"
#include "engine/text/TextLayout.h"
#include "engine/text/TextStyle.h"

namespace Engine {

// A text around its node, or in the node's CanvasBox where it has one. Measuring never waits for a frame.
// Marks in the text: see TextLayout.
class TextView : public Painted {
 public:
  const std::string& Text() const { return _text; }
  void SetText(std::string text);

  // Size, wrapping, alignment.
  const TextForm& Form() const { return _form; }
  void SetForm(TextForm form);
  float FontSize() const { return _form.FontSize; }
  void SetFontSize(float size);
  // The space for the text around its node: that of the CanvasBox where none was set. Where it is 0 the text takes
  // what it needs: from the node on when aligned left, up to it when right.
  Vec2 Box() const { return Area().Size(); }
  void SetBox(Vec2 box);

  // The space that the text would take, with the lines broken at that width; 0: only where the text says so.
  Vec2 PreferredSize(float width = 0) const;
  Rect LocalBounds() const { return Layout().Bounds; }
  Rect Bounds() const;  // in the world
  int LineCount() const { return Layout().LineCount; }
  int CharacterCount() const { return static_cast<int>(Layout().Characters.size()); }
  // Those that the box is high enough for. All are drawn.
  int VisibleCharacterCount() const { return Layout().VisibleCount; }

  // Every character with its four corners. Corners that were moved stay so until the text changes or Regenerate.
  std::vector<TextCharacter>& Characters();
  void Regenerate() { _isLaidOut = false; }

  // An outline around the letters, and the same again a little lower. In em; 0: none.
  float Outline() const { return _outline; }
  void SetOutline(float width, float drop);
  const Color& OutlineColor() const { return _outlineColor; }
  void SetOutlineColor(const Color& color) { _outlineColor = color; }

  void Paint(Canvas& canvas, float alpha) override;
  static void Describe(TypeBuilder<TextView>& type);

 private:
  // Where the edge of the letters lies and how soft it is, in em.
  struct Stroke {
    Color Tint;
    float Grow = 0;
    float Drop = 0;
    float Blur = 0;
  };

  Rect Area() const;
  const TextLayout& Layout() const;
  // isFace: the letters themselves, with the colours of their marks.
  void PaintLetters(Canvas& canvas, const Stroke& stroke, bool isFace) const;
  Color ShadeAt(const Color& upper, float em) const;
  void PaintPictures(Canvas& canvas, float alpha) const;

  std::string _text;
  TextForm _form;
  Vec2 _box;
  // The letters run from their own colour down to this one at the base line. Invisible: all in their own.
  Color _lowerColor{0, 0, 0, 0};
  Color _outlineColor{0.231f, 0.165f, 0.4f, 1};
  float _outline = 0;
  float _outlineDrop = 0;
  Color _shadowColor{0.09f, 0.07f, 0.23f, 0};  // soft; invisible until a template makes it visible
  float _shadowDrop = 0.06f;                   // em
  mutable TextLayout _layout;
  mutable Rect _layoutArea;
  mutable bool _isLaidOut = false;
};

}  // namespace Engine
