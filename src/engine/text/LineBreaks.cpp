/*
 * Asks liblinebreak for the breaks of a whole text and then corrects them where a script needs it.
 * FindLineBreaks first swaps the characters that the library cannot take, one for one, so that its
 * answers still match the text by index. The passes for flags, kana and Korean then take breaks
 * away, and the dictionary pass adds breaks inside Thai runs. They all work in place on one list
 * with an entry for each character.
 */
#include "engine/text/LineBreaks.h"

#include <linebreak.h>
#include <thai/thwbrk.h>

#include <string>

namespace Engine {
namespace {

bool IsThai(char32_t code) { return code >= 0x0E00 && code <= 0x0E7F; }

// Thai writes no spaces between words; a dictionary knows them.
void BreakThai(std::u32string_view text, size_t from, size_t to, std::vector<LineBreak>& breaks) {
  // Loaded at the first Thai run and kept until the program ends. Without a dictionary, Thai keeps
  // only the breaks it already has.
  static ThBrk* const words = th_brk_new(nullptr);
  if (!words) return;
  const std::wstring wide(text.begin() + static_cast<ptrdiff_t>(from), text.begin() + static_cast<ptrdiff_t>(to));
  std::vector<int> found(wide.size());
  const int count = th_brk_wc_find_breaks(words, wide.c_str(), found.data(), found.size());
  for (int i = 0; i < count; ++i) {
    // A found place is the index of the character that begins a word, while a break is kept at the
    // character before it: from 10 and found 3 give 12.
    const size_t behind = from + static_cast<size_t>(found[i]) - 1;
    if (breaks[behind] == LineBreak::None) breaks[behind] = LineBreak::Allowed;
  }
}

bool IsFlagLetter(char32_t code) { return code >= 0x1F1E6 && code <= 0x1F1FF; }

// The library gives up the whole program at the letters that make flags and at U+FFFF.
std::u32string WithoutUnknown(std::u32string_view text) {
  constexpr char32_t picture = 0x1F600;
  constexpr char32_t unreadable = 0xFFFD;
  std::u32string known(text);
  for (char32_t& code : known) {
    if (IsFlagLetter(code)) code = picture;
    if (code == 0xFFFF) code = unreadable;
  }
  return known;
}

// Two letters make a flag.
void KeepFlagsWhole(std::u32string_view text, std::vector<LineBreak>& breaks) {
  for (size_t i = 0; i + 1 < text.size(); ++i) {
    if (!IsFlagLetter(text[i]) || !IsFlagLetter(text[i + 1])) continue;
    breaks[i] = LineBreak::None;
    // Skips the second letter, so of four in a row 0 and 1 stay together, 2 and 3 too, and a break
    // between 1 and 2 survives.
    ++i;
  }
}

// Signs that lengthen the sound before them, and small kana, which are spoken with it.
bool BelongsToKanaBefore(char32_t code) {
  constexpr std::u32string_view signs = U"ーぁぃぅぇぉっゃゅょゎゕゖァィゥェォッャュョヮヵヶ";
  return signs.find(code) != signs.npos;
}

void KeepKanaTogether(std::u32string_view text, std::vector<LineBreak>& breaks) {
  for (size_t i = 1; i < text.size(); ++i) {
    if (BelongsToKanaBefore(text[i]) && breaks[i - 1] == LineBreak::Allowed) breaks[i - 1] = LineBreak::None;
  }
}

bool IsKorean(char32_t code) { return code >= 0xAC00 && code <= 0xD7A3; }

// Korean writes spaces between its words, and breaks lines only there.
void KeepKoreanWordsWhole(std::u32string_view text, std::vector<LineBreak>& breaks) {
  for (size_t i = 0; i + 1 < text.size(); ++i) {
    // A break behind a space stays, but one between Hangul and a Latin letter goes.
    const bool isInWord = text[i] != ' ' && (IsKorean(text[i]) || IsKorean(text[i + 1]));
    if (isInWord && breaks[i] == LineBreak::Allowed) breaks[i] = LineBreak::None;
  }
}

}  // namespace

std::vector<LineBreak> FindLineBreaks(std::u32string_view text) {
  static const bool isReady = (init_linebreak(), true);
  static_cast<void>(isReady);
  const std::u32string known = WithoutUnknown(text);
  std::vector<char> found(known.size());
  set_linebreaks_utf32(reinterpret_cast<const utf32_t*>(known.data()), known.size(), "", found.data());
  std::vector<LineBreak> breaks(text.size(), LineBreak::None);
  for (size_t i = 0; i < text.size(); ++i) {
    if (found[i] == LINEBREAK_ALLOWBREAK) breaks[i] = LineBreak::Allowed;
    if (found[i] == LINEBREAK_MUSTBREAK && i + 1 < text.size()) breaks[i] = LineBreak::Forced;
  }
  KeepFlagsWhole(text, breaks);
  KeepKanaTogether(text, breaks);
  KeepKoreanWordsWhole(text, breaks);
  for (size_t from = 0; from < text.size(); ++from) {
    size_t to = from;
    while (to < text.size() && IsThai(text[to])) ++to;
    if (to > from) BreakThai(text, from, to, breaks);
    // The character at `to` is known not to be Thai, so the loop's own step may pass over it.
    from = std::max(from, to);
  }
  return breaks;
}

}  // namespace Engine
