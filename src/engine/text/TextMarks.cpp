/*
 * Splits a marked text into characters that carry their size, colour and picture. Reader goes
 * through the bytes once; at each '<' it tries what stands before the next '>' as a mark, and
 * reads the '<' as plain text when that fails. Open sizes and colours lie on two stacks, whose
 * tops are copied into each character added.
 */
#include "engine/text/TextMarks.h"

#include <algorithm>

#include "engine/base/Invariant.h"

namespace Engine {
namespace {

constexpr char32_t Unreadable = 0xFFFD;
constexpr char32_t PictureCode = 0xFFFC;

// Reads one character and moves `at` behind it.
char32_t ReadCharacter(std::string_view text, size_t& at) {
  const auto first = static_cast<unsigned char>(text[at++]);
  if (first < 0x80) return first;
  const int more = first >= 0xF0 ? 3 : first >= 0xE0 ? 2 : first >= 0xC2 ? 1 : 0;
  if (more == 0 || first > 0xF4) return Unreadable;
  // Keeps the payload of the first byte: 5, 4 or 3 bits for 1, 2 or 3 more bytes. E2 82 AC gives
  // 2, then 0x82, then 0x20AC.
  char32_t code = first & (0x3F >> more);
  for (int i = 0; i < more; ++i) {
    // The byte that does not fit is not consumed, so it is read afresh as the next character.
    if (at >= text.size() || (static_cast<unsigned char>(text[at]) & 0xC0) != 0x80) return Unreadable;
    code = code << 6 | (static_cast<unsigned char>(text[at++]) & 0x3F);
  }
  return code;
}

class Reader {
 public:
  explicit Reader(std::string_view text) : _text(text) {}

  std::vector<MarkedCharacter> Read() {
    for (size_t at = 0; at < _text.size();) {
      _begin = at;
      const size_t end = _text[at] == '<' ? _text.find('>', at) : std::string_view::npos;
      if (end != std::string_view::npos && ReadMark(_text.substr(at + 1, end - at - 1))) {
        at = end + 1;
      } else if (const char32_t code = ReadCharacter(_text, at); code != '\r') {
        // Carriage returns are dropped, so "\r\n" makes one line end.
        Add(code);
      }
    }
    return std::move(_characters);
  }

 private:
  void Add(char32_t code, int sprite = -1) {
    _characters.push_back({code, _sizes.back(), _tints.back(), sprite, _begin});
  }

  // False when it is no mark but text.
  bool ReadMark(std::string_view mark) {
    const size_t equals = mark.find('=');
    const std::string_view name = mark.substr(0, equals);
    std::string_view value = equals == std::string_view::npos ? std::string_view() : mark.substr(equals + 1);
    if (value.size() >= 2 && value.front() == '"' && value.back() == '"') value = value.substr(1, value.size() - 2);
    if (name == "br") {
      Add('\n');
    } else if (name == "sprite") {
      const auto number = Invariant::ToInt(value);
      if (!number) return false;
      // Negative numbers become 0, because -1 means that there is no picture.
      Add(PictureCode, std::max(*number, 0));
    } else if (name == "size") {
      return ReadSize(value);
    } else if (name == "color") {
      const auto color = Color::FromHex(value);
      if (!color) return false;
      _tints.push_back(color);
    } else if (name == "/size") {
      // The lowest entry stays, as Add needs one. A closing mark too many still counts as a mark
      // and vanishes from the text.
      if (_sizes.size() > 1) _sizes.pop_back();
    } else if (name == "/color") {
      if (_tints.size() > 1) _tints.pop_back();
    } else {
      return false;
    }
    return true;
  }

  bool ReadSize(std::string_view value) {
    const bool isPart = value.ends_with('%');
    const auto number = Invariant::ToFloat(isPart ? value.substr(0, value.size() - 1) : value);
    if (!number || *number <= 0) return false;
    // "80%" becomes 0.8 and "5.3" becomes -0.53; the sign tells them apart, which is why values of
    // 0 or less are refused. A share inside another size mark is not multiplied with it.
    _sizes.push_back(isPart ? *number / 100 : -*number / 10);
    return true;
  }

  std::string_view _text;
  size_t _begin = 0;
  std::vector<MarkedCharacter> _characters;
  std::vector<float> _sizes{1};
  std::vector<std::optional<Color>> _tints{std::nullopt};
};

}  // namespace

std::vector<MarkedCharacter> ReadMarks(std::string_view text) { return Reader(text).Read(); }

}  // namespace Engine
