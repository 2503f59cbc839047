/*
 * Turns a marked text into positioned characters and the signs to draw for them. The constructor
 * of Composer reads the marks, finds the breaks and shapes the letters once, with widths in em, so
 * that trying another size only means breaking lines again. Compose then looks for a scale at
 * which the lines fit, evens out centred lines and places everything. Break rewrites _lines, _size
 * and _cutsWords each time, so the last call before Place must be the one whose lines are wanted.
 * Characters, cells and breaks share one index.
 */
#include "engine/text/TextLayout.h"

#include <algorithm>
#include <cmath>

#include "engine/text/Fonts.h"
#include "engine/text/LineBreaks.h"
#include "engine/text/TextMarks.h"

namespace Engine {
namespace {

// In em. Capitals are 0.7 high, and lines are placed by the middle of their capitals.
constexpr float CapitalMiddle = 0.35f;
constexpr float PictureHeight = 1.15f;
constexpr float PictureGap = 0.06f;

// What one character takes up. Its letters are LetterCount entries of _letters from FirstLetter
// on; a character without letters keeps no face, and its width is 0 unless it is a picture.
struct Cell {
  float Width = 0;  // em
  size_t FirstLetter = 0;
  size_t LetterCount = 0;
  FontFace* Face = nullptr;
};

struct Line {
  size_t From = 0;
  size_t To = 0;    // behind its last character
  float Width = 0;  // without the spaces at its end
  float Height = 0;
};

bool IsSpace(char32_t code) { return code == ' ' || code == '\n' || code == '\t' || code == 0x200B || code == 0x3000; }

const Sprite* PictureOf(const MarkedCharacter& character, const TextForm& form) {
  const auto number = static_cast<size_t>(character.Sprite);
  return character.Sprite >= 0 && number < form.Sprites.size() ? form.Sprites[number].get() : nullptr;
}

// The text, shaped once, laid out at any size.
class Composer {
 public:
  // Without wrapping or without a width the limit is infinite, and only forced breaks end a line.
  // The small surplus on the width keeps rounding from breaking a line that fits exactly.
  Composer(std::string_view text, const TextForm& form, const Rect& area)
      : _form(form),
        _area(area),
        _characters(ReadMarks(text)),
        _cells(_characters.size()),
        _limit(form.IsWrapping && area.Width > 0 ? area.Width * 1.0001f : INFINITY) {
    std::u32string codes;
    for (const MarkedCharacter& each : _characters) codes.push_back(each.Code);
    _breaks = FindLineBreaks(codes);
    ShapeAll(codes);
  }

  void Compose(TextLayout& layout) {
    float scale = 1;
    if (!Break(scale) && _form.SmallestSize > 0 && _form.SmallestSize < _form.FontSize) {
      float low = _form.SmallestSize / _form.FontSize;
      float high = 1;
      // Eight halvings: from 0.5 to 1 they leave a step of about 0.002. `low` is the smallest
      // scale or one that fitted, while the last try may have failed, so the lines are broken once
      // more at `low`.
      for (int i = 0; i < 8; ++i) {
        const float middle = (low + high) / 2;
        (Break(middle) ? low : high) = middle;
      }
      scale = low;
      Break(scale);
      ShrinkWords(scale);
    }
    if (_lines.size() > 1 && _form.Align == TextAlign::Centre) Balance(scale);
    Place(layout, scale);
  }

 private:
  // A word is better small than cut, where it is a little too long for its line.
  void ShrinkWords(float& scale) {
    // May go below SmallestSize, in at most ten steps of 0.95, the last near 0.599 of it. If words
    // are still cut there, the allowed size comes back, since shrinking gained nothing.
    constexpr float least = 0.6f;
    const float allowed = scale;
    while (_cutsWords && scale > allowed * least) Break(scale *= 0.95f);
    if (_cutsWords) Break(scale = allowed);
  }

  void ShapeAll(const std::u32string& codes) {
    FontFace* face = nullptr;
    for (size_t from = 0; from < codes.size();) {
      if (_characters[from].Sprite >= 0 || codes[from] == '\n') {
        const Sprite* picture = PictureOf(_characters[from], _form);
        if (picture) _cells[from].Width = picture->Width / picture->Height * PictureHeight + 2 * PictureGap;
        ++from;
        continue;
      }
      face = Fonts::FaceOf(codes[from], face);
      size_t to = from + 1;
      // A run ends at a picture, a line end, another size or another face. A change of colour does
      // not end it, so letters are shaped across it.
      while (to < codes.size() && _characters[to].Sprite < 0 && codes[to] != '\n' &&
             _characters[to].Size == _characters[from].Size && Fonts::FaceOf(codes[to], face) == face) {
        ++to;
      }
      if (face) ShapeRun(*face, codes, from, to);
      from = to;
    }
  }

  void ShapeRun(FontFace& face, const std::u32string& codes, size_t from, size_t to) {
    for (const FontFace::Shaped& shaped : face.Shape(codes.data() + from, static_cast<int>(to - from))) {
      // The shaper counts characters from the start of the run. Letters of one character must come
      // one after another, as the cell keeps only the first index and a count.
      Cell& cell = _cells[from + static_cast<size_t>(shaped.Character)];
      if (cell.LetterCount == 0) cell.FirstLetter = _letters.size();
      cell.Face = &face;
      // Letters that do not advance, such as accents set over another letter, get no spacing.
      cell.Width += shaped.Advance + (shaped.Advance > 0 ? _form.Spacing : 0);
      ++cell.LetterCount;
      _letters.push_back(shaped);
    }
  }

  float EmOf(size_t character, float scale) const {
    // With a FontSize of 0.5, a size of 0.8 gives 0.4 and a size of -0.53 gives 0.53; both shrink
    // with the scale.
    const float size = _characters[character].Size;
    return (size < 0 ? -size : size * _form.FontSize) * scale;
  }

  // Cuts the text into lines. Answers whether it fits its space without cutting words.
  bool Break(float scale) {
    _cutsWords = false;
    _lines.clear();
    size_t from = 0;
    while (from < _cells.size()) {
      size_t to = from;
      size_t lastBreak = from;
      float x = 0;
      for (; to < _cells.size(); ++to) {
        const float width = _cells[to].Width * EmOf(to, scale);
        // Spaces may hang over the limit. The first character is taken however wide it is, or the
        // loop would never get on.
        if (x + width > _limit && !IsSpace(_characters[to].Code) && to > from) break;
        x += width;
        if (_breaks[to] != LineBreak::None) lastBreak = to + 1;
        if (_breaks[to] == LineBreak::Forced) break;
      }
      // lastBreak is to + 1 only after a forced break, as the stop for width comes before
      // lastBreak is set. In both cases here `to` still belongs to the line.
      if (to == _cells.size() || lastBreak == to + 1) {
        to = std::min(to + 1, _cells.size());
      } else if (lastBreak > from) {
        // With a break behind character 4 and no room for character 8, the line ends at 5, and 5
        // to 7 are measured again on the next one.
        to = lastBreak;
      } else {
        _cutsWords = true;
      }
      AddLine(from, to, scale);
      from = to;
    }
    // An empty text still has one line, so its bounds have a height.
    if (_lines.empty()) _lines.push_back({0, 0, 0, _form.FontSize * scale * _form.LineHeight});
    float width = 0;
    float height = 0;
    for (const Line& line : _lines) {
      width = std::max(width, line.Width);
      height += line.Height;
    }
    _size = {width, height};
    return !_cutsWords && (_area.Width <= 0 || width <= _area.Width * 1.0001f) &&
           (_area.Height <= 0 || height <= _area.Height * 1.0001f);
  }

  // Makes the lines as equal as their number allows, so that none ends in a lonely last word.
  void Balance(float scale) {
    const size_t count = _lines.size();
    const float whole = _limit;
    if (!std::isfinite(whole)) return;
    const auto isAsGood = [&](float limit) {
      _limit = limit;
      return Break(scale) && _lines.size() == count;
    };
    if (!isAsGood(whole)) return;  // words are cut: there is no room to give away
    float low = 0;
    float high = whole;
    for (int i = 0; i < 7; ++i) {
      const float middle = (low + high) / 2;
      (isAsGood(middle) ? high : low) = middle;
    }
    // The last try may have failed, so the lines are made again at the narrowest limit known to
    // keep their number.
    isAsGood(high);
  }

  void AddLine(size_t from, size_t to, float scale) {
    Line line{from, to, 0, 0};
    float x = 0;
    float em = 0;
    for (size_t i = from; i < to; ++i) {
      x += _cells[i].Width * EmOf(i, scale);
      em = std::max(em, EmOf(i, scale));
      if (!IsSpace(_characters[i].Code)) line.Width = x;
    }
    line.Height = em * _form.LineHeight;
    _lines.push_back(line);
  }

  void Place(TextLayout& layout, float scale) const {
    const float share = _form.Align == TextAlign::Left ? 0 : _form.Align == TextAlign::Centre ? 0.5f : 1;
    const float fall = _form.Place == TextPlace::Top ? 0 : _form.Place == TextPlace::Middle ? 0.5f : 1;
    layout.FontSize = _form.FontSize * scale;
    layout.LineCount = static_cast<int>(_lines.size());
    float top = _area.Top() - (_area.Height - _size.Y) * fall;
    layout.Bounds = {_area.X + (_area.Width - _size.X) * share, top - _size.Y, _size.X, _size.Y};
    const float lowest = _area.Height > 0 ? top - _area.Height - 0.001f : -INFINITY;
    layout.Characters.reserve(_cells.size());
    for (size_t number = 0; number < _lines.size(); ++number) {
      const Line& line = _lines[number];
      // The height divided by LineHeight gives back the line's em. For an em of 1 and a LineHeight
      // of 1.2 the base line lies 0.6 + 0.35 = 0.95 below the top.
      const float baseLine = top - line.Height / 2 - CapitalMiddle * (line.Height / _form.LineHeight);
      Vec2 pen{_area.X + (_area.Width - line.Width) * share, baseLine};
      top -= line.Height;
      if (top >= lowest) layout.VisibleCount += static_cast<int>(line.To - line.From);
      for (size_t i = line.From; i < line.To; ++i) {
        const float em = EmOf(i, scale);
        // AddSigns writes the ink into the last character, so this one must be in the list first.
        // The lines cover the cells in order and without gaps, so a cell's index is also the index
        // in layout.Characters.
        layout.Characters.push_back(
            {_characters[i].Code, static_cast<int>(number), false, baseLine, {pen.X, pen.Y, 0, 0}, {}});
        AddSigns(layout, i, pen, em);
        TextCharacter& character = layout.Characters.back();
        character.Corners = CornersOf(character.Ink, {});
        pen.X += _cells[i].Width * em;
      }
    }
  }

  void AddSigns(TextLayout& layout, size_t character, Vec2 pen, float em) const {
    const Cell& cell = _cells[character];
    TextCharacter& made = layout.Characters.back();
    TextLayout::Sign sign{static_cast<int>(character), nullptr, nullptr, pen, em, _characters[character].Tint};
    if (const Sprite* picture = PictureOf(_characters[character], _form)) {
      const float height = PictureHeight * em;
      // Centred on the middle of the capitals: at an em of 1 it reaches from -0.225 to 0.925
      // around the base line.
      made.Ink = {pen.X + PictureGap * em, pen.Y + CapitalMiddle * em - height / 2,
                  cell.Width * em - 2 * PictureGap * em, height};
      made.IsVisible = true;
      sign.Picture = picture;
      layout.Signs.push_back(sign);
    }
    for (size_t i = 0; i < cell.LetterCount; ++i) {
      const FontFace::Shaped& shaped = _letters[cell.FirstLetter + i];
      const Letter& letter = cell.Face->LetterOf(shaped.Glyph);
      // A letter without a sheet draws nothing but still moves the pen.
      if (letter.Sheet) {
        sign.Shape = &letter;
        sign.Origin = pen + shaped.Offset * em;
        const Rect ink{sign.Origin.X + letter.Ink.X * em, sign.Origin.Y + letter.Ink.Y * em, letter.Ink.Width * em,
                       letter.Ink.Height * em};
        made.Ink = made.IsVisible ? Around(made.Ink, ink) : ink;
        made.IsVisible = true;
        layout.Signs.push_back(sign);
      }
      pen.X += shaped.Advance * em;
    }
  }

  static Rect Around(const Rect& a, const Rect& b) {
    const float x = std::min(a.X, b.X);
    const float y = std::min(a.Y, b.Y);
    return {x, y, std::max(a.Right(), b.Right()) - x, std::max(a.Top(), b.Top()) - y};
  }

  const TextForm& _form;
  Rect _area;
  // Must stand before _cells, which takes its size from it in the constructor.
  std::vector<MarkedCharacter> _characters;
  std::vector<Cell> _cells;
  std::vector<LineBreak> _breaks;
  std::vector<FontFace::Shaped> _letters;
  std::vector<Line> _lines;
  float _limit;  // of a line's width
  Vec2 _size;
  bool _cutsWords = false;
};

}  // namespace

TextLayout::TextLayout(std::string_view text, const TextForm& form, const Rect& area) {
  Composer(text, form, area).Compose(*this);
}

}  // namespace Engine
