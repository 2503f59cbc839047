#pragma once

#include <optional>
#include <string_view>
#include <vector>

#include "engine/draw/Shapes.h"
#include "engine/text/TextStyle.h"

namespace Engine {

struct Letter;

// One character of a text that has been laid out: what a reader would count as one, not a byte.
struct TextCharacter {
  char32_t Code = 0;
  int Line = 0;
  bool IsVisible = false;  // has ink; spaces and line ends have none
  float BaseLine = 0;
  Rect Ink;  // local units; where it stood first
  // Around its ink: left bottom, right bottom, right top, left top. Moving them moves what is drawn.
  Corners4 Corners;
};

// Where every letter of a text stands. Marks in the text: <sprite=N>, <size=5.3> (tenths of a unit) or <size=80%>,
// <color=#9e1c1a>, each closed by </size>, </color>; <br>. Anything else in angle brackets is text.
class TextLayout {
 public:
  TextLayout() = default;
  // area: the text's space; a width or height of 0 leaves it to the text, which then starts at that line, ends there
  // or lies around it, as it is aligned.
  TextLayout(std::string_view text, const TextForm& form, const Rect& area);

  // A letter or a sprite as it is drawn.
  struct Sign {
    int Character = 0;
    const Letter* Shape = nullptr;    // a letter
    const Sprite* Picture = nullptr;  // or a picture
    Vec2 Origin;                      // of the letter, on the base line
    float Size = 0;                   // of an em
    std::optional<Color> Tint;        // of its mark
  };

  std::vector<TextCharacter> Characters;
  std::vector<Sign> Signs;
  Rect Bounds;  // around all lines, from the top of the first to the bottom of the last
  int LineCount = 0;
  int VisibleCount = 0;  // characters on lines that the space is high enough for, spaces included
  float FontSize = 0;    // after shrinking
};

}  // namespace Engine
