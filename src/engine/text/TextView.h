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
  TextView();

  const std::string& Text() const { return _text; }
  void SetText(std::string text);

  // Size, box, wrapping, alignment. Lengths are local units.
  const TextForm& Form() const { return _form; }
  void SetForm(TextForm form);
  float FontSize() const { return _form.FontSize; }
  void SetFontSize(float size);
  Vec2 Box() const;  // that of the CanvasBox where none was set; 0 where the text decides
  void SetBox(Vec2 box);

  // The space that the text takes, without and with a given width to wrap at.
  Vec2 PreferredSize() const { return PreferredSize(0); }
  Vec2 PreferredSize(float width) const;
  Rect LocalBounds() const { return Layout().Bounds; }
  int LineCount() const { return Layout().LineCount; }
  int CharacterCount() const { return static_cast<int>(Layout().Characters.size()); }
  int VisibleCharacterCount() const { return Layout().VisibleCount; }

  // Every character with its four corners. Corners may be moved; they stay so until the text changes or Regenerate.
  std::vector<TextCharacter>& Characters();
  void Regenerate();

  // Round the letters, in em: an outline, and the same again a little lower. 0: none.
  Color OutlineColor{0.09f, 0.07f, 0.23f, 1};
  float Outline = 0;
  float OutlineDrop = 0;
  // Below everything, in em; blurred.
  Color ShadowColor{0.09f, 0.07f, 0.23f, 0};
  float ShadowDrop = 0.06f;

  void Paint(Canvas& canvas, float alpha) override;
  static void Describe(TypeBuilder<TextView>& type);

 private:
  const TextLayout& Layout() const;

  std::string _text;
  TextForm _form;
  mutable TextLayout _layout;
  mutable Vec2 _layoutBox;
  mutable bool _isLaidOut = false;
};

}  // namespace Engine
