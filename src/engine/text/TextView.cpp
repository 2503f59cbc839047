/*
 * Keeps a text with its form and paints it through a layout made only when it is needed. Setters
 * that change the letters' places clear _isLaidOut, and the next call of Layout lays the text out
 * anew; a changed area has the same effect. Paint draws the letters in several passes from the
 * back to the front, each through PaintLetters with another Stroke, and the pictures last. Both
 * painters follow the corners in the layout, so corners moved through Characters move what is
 * drawn.
 */
#include "engine/text/TextView.h"

#include <algorithm>
#include <cmath>

#include "engine/draw/CanvasBox.h"
#include "engine/scene/Node.h"
#include "engine/text/Fonts.h"

namespace Engine {
namespace {

// Carries points of a character along with its corners.
class Carrier {
 public:
  // Keeps references into the character, so it must not outlive the layout that holds it.
  explicit Carrier(const TextCharacter& character) : _corners(character.Corners), _ink(character.Ink) {}

  // Takes the point as shares of the ink's width and height and walks them along the bottom and
  // left edges. The middle of the ink lands halfway along both. The right top corner is not read,
  // so a letter can be moved, turned or slanted, but not bent by that corner alone.
  Vec2 operator()(Vec2 point) const {
    const float x = (point.X - _ink.X) / _ink.Width;
    const float y = (point.Y - _ink.Y) / _ink.Height;
    return _corners[0] + (_corners[1] - _corners[0]) * x + (_corners[3] - _corners[0]) * y;
  }

 private:
  const Corners4& _corners;
  const Rect& _ink;
};

}  // namespace

void TextView::SetText(std::string text) {
  if (_text == text) return;
  _text = std::move(text);
  _isLaidOut = false;
}

void TextView::SetForm(TextForm form) {
  if (_form == form) return;
  _form = std::move(form);
  _isLaidOut = false;
}

void TextView::SetFontSize(float size) {
  // Goes through SetForm, so setting the same size again keeps the layout and any moved corners.
  TextForm form = _form;
  form.FontSize = size;
  SetForm(std::move(form));
}

// Needs no mark for a new layout, since Layout compares the area itself.
void TextView::SetBox(Vec2 box) { _box = box; }

void TextView::SetOutline(float width, float drop) {
  _outline = width;
  _outlineDrop = drop;
}

Rect TextView::Area() const {
  if (_box == Vec2{}) {
    if (const auto* box = Owner()->Get<CanvasBox>()) return box->LocalRect();
  }
  return Rect::Around({}, _box);
}

const TextLayout& TextView::Layout() const {
  const Rect area = Area();
  // Const methods come here too, hence the mutable members. A new layout replaces all characters,
  // and corners that were moved are lost with the old ones.
  if (!_isLaidOut || area != _layoutArea) {
    _layout = TextLayout(_text, _form, area);
    _layoutArea = area;
    _isLaidOut = true;
  }
  return _layout;
}

std::vector<TextCharacter>& TextView::Characters() {
  // Brings the layout up to date first; otherwise the caller would move corners that the next call
  // of Layout throws away.
  Layout();
  return _layout.Characters;
}

// Measures with a layout of its own, so the one on show and its moved corners stay as they are.
Vec2 TextView::PreferredSize(float width) const { return TextLayout(_text, _form, {0, 0, width, 0}).Bounds.Size(); }

Rect TextView::Bounds() const { return BoundsOf(CornersOf(LocalBounds(), Owner()->World())); }

void TextView::Paint(Canvas& canvas, float alpha) {
  if (_text.empty()) return;
  const auto faded = [&](const Color& color) { return color.WithAlpha(color.A * alpha * Alpha()); };
  // Later passes cover earlier ones: shadow, lowered outline, outline, face. The shadow grows by
  // the outline's width, so that it belongs to the outlined shape.
  if (_shadowColor.A > 0) PaintLetters(canvas, {faded(_shadowColor), _outline, _shadowDrop, 0.1f}, false);
  if (_outline > 0 && _outlineDrop > 0) {
    PaintLetters(canvas, {faded(_outlineColor), _outline, _outlineDrop, 0}, false);
  }
  if (_outline > 0) PaintLetters(canvas, {faded(_outlineColor), _outline, 0, 0}, false);
  PaintLetters(canvas, {GetColor().WithAlpha(Alpha() * alpha), 0, 0, 0}, true);
  PaintPictures(canvas, alpha);
}

// em: above the base line.
Color TextView::ShadeAt(const Color& upper, float em) const {
  constexpr float capital = 0.7f;
  // At the base line and below it is the lower colour, from 0.7 em up the upper one, and at 0.35
  // em half of each. The lower alpha is multiplied by the upper one, so both fade together.
  return Color::Lerp(_lowerColor.WithAlpha(_lowerColor.A * upper.A), upper, std::clamp(em / capital, 0.0f, 1.0f));
}

void TextView::PaintLetters(Canvas& canvas, const Stroke& stroke, bool isFace) const {
  const TextLayout& layout = Layout();
  const Matrix2D& world = Owner()->World();
  const auto tint = Corner::TintOf(stroke.Tint);
  std::vector<Quad> quads;
  LetterSheet* sheet = nullptr;
  const auto send = [&] {
    canvas.Add({Effect::Letters, sheet, nullptr}, quads.data(), quads.size());
    quads.clear();
  };
  for (const TextLayout::Sign& sign : layout.Signs) {
    if (!sign.Shape) continue;
    const Letter& letter = *sign.Shape;
    // One call to the canvas takes one sheet, so the quads gathered so far must go out before
    // `sheet` changes.
    if (sheet && sheet != letter.Sheet) send();
    sheet = letter.Sheet;
    // Only as much around the ink as the edge and its softness need.
    const float reach = std::min(stroke.Grow + stroke.Blur + 0.03f, LetterSheet::LargestGrow - letter.Grow);
    const Rect ink{letter.Ink.X - reach, letter.Ink.Y - reach, letter.Ink.Width + 2 * reach,
                   letter.Ink.Height + 2 * reach};
    // Texels to trim from each side of the letter's place on its sheet, so that the texture covers
    // just the ink widened by `reach`. A larger reach trims less.
    const float cut = LetterSheet::Spread - (letter.Grow + reach) * LetterSheet::Em;
    const Rect texels{letter.OnSheet.X + cut, letter.OnSheet.Y + cut, letter.OnSheet.Width - 2 * cut,
                      letter.OnSheet.Height - 2 * cut};
    const Vec2 extra{LetterSheet::EdgeAt(letter.Grow + stroke.Grow), stroke.Blur * LetterSheet::ScalePerEm};
    auto own = tint;
    // The mark's colour replaces the text's own, but its alpha is multiplied by that of the
    // stroke, which already holds the fading.
    if (isFace && sign.Tint) own = Corner::TintOf(sign.Tint->WithAlpha(sign.Tint->A * stroke.Tint.A));
    // Letters with a colour from a mark stay plain, without the run to the lower colour.
    const bool isShaded = isFace && !sign.Tint && _lowerColor.A > 0;
    const Carrier carry(layout.Characters[static_cast<size_t>(sign.Character)]);
    const auto corner = [&](float x, float y) {
      // The drop is in em like the ink, so it grows with the size of the sign. It is taken off
      // before `carry`, so it follows a turned letter.
      const Vec2 at = sign.Origin + Vec2{ink.X + ink.Width * x, ink.Y + ink.Height * y - stroke.Drop} * sign.Size;
      // Y runs down on the sheet and up in the layout, so the bottom of the ink takes the largest
      // texel row.
      const Vec2 uv{texels.X + texels.Width * x, texels.Top() - texels.Height * y};
      const auto shade = isShaded ? Corner::TintOf(ShadeAt(stroke.Tint, ink.Y + ink.Height * y)) : own;
      return Corner{world.Apply(carry(at)), uv / LetterSheet::Side, shade, extra};
    };
    quads.push_back({corner(0, 0), corner(1, 0), corner(1, 1), corner(0, 1)});
  }
  // Sends what the last sheet gathered; a text of pictures alone has nothing to send here.
  if (!quads.empty()) send();
}

void TextView::PaintPictures(Canvas& canvas, float alpha) const {
  const TextLayout& layout = Layout();
  const Matrix2D& world = Owner()->World();
  // White leaves the pictures their own colours; only the fading reaches them.
  const auto tint = Corner::TintOf({1, 1, 1, Alpha() * alpha});
  for (const TextLayout::Sign& sign : layout.Signs) {
    if (!sign.Picture) continue;
    const Sprite& sprite = *sign.Picture;
    const Corners4& corners = layout.Characters[static_cast<size_t>(sign.Character)].Corners;
    const Vec2 page{static_cast<float>(sprite.Page->Width()), static_cast<float>(sprite.Page->Height())};
    // Left bottom of the sprite on its page, where Y runs down, hence the added height.
    const Vec2 low = Vec2{sprite.X, sprite.Y + sprite.Height} / page;
    const Vec2 high = Vec2{sprite.X + sprite.Width, sprite.Y} / page;
    canvas.Add(
        {Effect::Plain, sprite.Page.get(), nullptr},
        Quad{Corner{world.Apply(corners[0]), low, tint, {}}, Corner{world.Apply(corners[1]), {high.X, low.Y}, tint, {}},
             Corner{world.Apply(corners[2]), high, tint, {}},
             Corner{world.Apply(corners[3]), {low.X, high.Y}, tint, {}}});
  }
}

void TextView::Describe(TypeBuilder<TextView>& type) {
  using T = TextView;
  type.Base<Painted>();
  type.Property("Text", &T::Text, &T::SetText);
  type.Members<&T::_box>();
  // Makes a property out of one field of the form. `field` is captured by value, because the
  // accessors are used after this call has returned.
  const auto part = [&](const char* name, auto TextForm::*field) {
    using Field = std::remove_cvref_t<decltype(std::declval<TextForm>().*field)>;
    type.Property(
        name, [field](const TextView& view) { return view._form.*field; },
        [field](TextView& view, Field value) {
          // Writes past SetForm and its comparison, so even an equal value leads to a new layout.
          view._form.*field = std::move(value);
          view._isLaidOut = false;
        });
  };
  part("FontSize", &TextForm::FontSize);
  part("SmallestSize", &TextForm::SmallestSize);
  part("IsWrapping", &TextForm::IsWrapping);
  part("Align", &TextForm::Align);
  part("Place", &TextForm::Place);
  part("LineHeight", &TextForm::LineHeight);
  part("Spacing", &TextForm::Spacing);
  part("Sprites", &TextForm::Sprites);
  // These only change how the letters are painted, so they can be set without a new layout.
  type.Members<&T::_lowerColor, &T::_outlineColor, &T::_outline, &T::_outlineDrop, &T::_shadowColor, &T::_shadowDrop>();
}

}  // namespace Engine
