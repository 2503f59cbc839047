#pragma once

#include <vector>

#include "engine/base/Color.h"
#include "engine/base/ValueTraits.h"
#include "engine/draw/Sprite.h"

namespace Engine {

enum class TextAlign { Left, Centre, Right };
const EnumNames<TextAlign>& NamesOf(TextAlign);

enum class TextPlace { Top, Middle, Bottom };
const EnumNames<TextPlace>& NamesOf(TextPlace);

// What decides where the letters of a text stand, beside the space that it has. Lengths are local units.
struct TextForm {
  float FontSize = 0.5f;   // the height of an em
  float SmallestSize = 0;  // shrinks down to it when the text does not fit its space; 0: never shrinks
  bool IsWrapping = true;  // breaks lines at the width of its space
  TextAlign Align = TextAlign::Centre;
  TextPlace Place = TextPlace::Middle;
  float LineHeight = 1.2f;           // from base line to base line, in em
  float Spacing = 0;                 // more between letters, in em
  std::vector<Sprite::Ptr> Sprites;  // for <sprite=N>
  bool operator==(const TextForm&) const = default;
};

}  // namespace Engine
