#include "engine/text/LineBreaks.h"

#include <linebreak.h>
#include <thai/thwbrk.h>

#include <string>

namespace Engine {
namespace {

bool IsThai(char32_t code) { return code >= 0x0E00 && code <= 0x0E7F; }

// Thai writes no spaces between words; a dictionary knows them.
void BreakThai(std::u32string_view text, size_t from, size_t to, std::vector<LineBreak>& breaks) {
  static ThBrk* const words = th_brk_new(nullptr);
  if (!words) return;
  const std::wstring wide(text.begin() + static_cast<ptrdiff_t>(from), text.begin() + static_cast<ptrdiff_t>(to));
  std::vector<int> found(wide.size());
  const int count = th_brk_wc_find_breaks(words, wide.c_str(), found.data(), found.size());
  for (int i = 0; i < count; ++i) {
    const size_t behind = from + static_cast<size_t>(found[i]) - 1;
    if (breaks[behind] == LineBreak::None) breaks[behind] = LineBreak::Allowed;
  }
}

}  // namespace

std::vector<LineBreak> FindLineBreaks(std::u32string_view text) {
  static const bool isReady = (init_linebreak(), true);
  static_cast<void>(isReady);
  std::vector<char> found(text.size());
  set_linebreaks_utf32(reinterpret_cast<const utf32_t*>(text.data()), text.size(), "", found.data());
  std::vector<LineBreak> breaks(text.size(), LineBreak::None);
  for (size_t i = 0; i < text.size(); ++i) {
    if (found[i] == LINEBREAK_ALLOWBREAK) breaks[i] = LineBreak::Allowed;
    if (found[i] == LINEBREAK_MUSTBREAK && i + 1 < text.size()) breaks[i] = LineBreak::Forced;
  }
  for (size_t from = 0; from < text.size(); ++from) {
    size_t to = from;
    while (to < text.size() && IsThai(text[to])) ++to;
    if (to > from) BreakThai(text, from, to, breaks);
    from = std::max(from, to);
  }
  return breaks;
}

}  // namespace Engine
