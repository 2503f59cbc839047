/*
 * Searches the sources as plain text, without parsing C++, and lists the names they use with the
 * call and the file. Read sets _source and _file for one file, then three passes go over that text
 * and add to the shared _words. Names that stand in comments can therefore be listed too.
 */
#include "app/check/SourceWords.h"

#include <algorithm>
#include <cctype>

#include "engine/base/Files.h"

namespace App {

namespace {
bool IsPartOfWord(char letter) { return std::isalnum(static_cast<unsigned char>(letter)) || letter == '_'; }
}  // namespace

std::vector<SourceWords::Word> SourceWords::Read(const std::filesystem::path& folder) {
  SourceWords reader;
  for (const auto& entry : std::filesystem::recursive_directory_iterator(folder)) {
    if (entry.path().extension() != ".cpp" && entry.path().extension() != ".h") continue;
    reader._source = Engine::Files::ReadText(entry.path()).value_or("");
    reader._file = entry.path().lexically_relative(folder).generic_string();
    reader.TakeArguments();
    reader.TakePopups();
    reader.TakeTexts();
  }
  return std::move(reader._words);
}

void SourceWords::TakeArguments() {
  // Starts at 1 because the character before the quote is looked at.
  for (size_t at = _source.find('"', 1); at != std::string::npos; at = _source.find('"', at + 1)) {
    const size_t bracket = _source.find_last_not_of(" \n", at - 1);
    const size_t end = _source.find_first_of("\"\n", at + 1);
    if (end == std::string::npos) return;
    // A literal followed by a plus is only part of a name and is left out, like one that the end
    // of the line cuts off.
    const bool isWhole = _source[end] == '"' && _source.compare(end + 1, 2, " +") != 0;
    if (isWhole && _source[bracket] == '(') {
      // In return Player::DoAction("use_prop", 2) the call starts after the space, which gives
      // Player::DoAction and use_prop.
      const size_t begin = _source.find_last_of(" \n!{,", bracket) + 1;
      _words.push_back({_source.substr(begin, bracket - begin), _source.substr(at + 1, end - at - 1), _file});
    }
    // Goes on behind the closing quote, which would otherwise be taken for an opening one.
    at = end;
  }
}

void SourceWords::TakePopups() {
  for (size_t at = _source.find("Push"); at != std::string::npos; at = _source.find("Push", at + 1)) {
    const size_t begin = _source.find_first_of("<(;\n ", at);
    if (begin == std::string::npos || _source[begin] != '<') continue;
    const std::string name = _source.substr(begin + 1, _source.find('>', begin) - begin - 1);
    // Push<Game::GuidePopup> gives GuidePopup. An argument with other characters, such as a nested
    // template, is skipped.
    if (std::all_of(name.begin(), name.end(), [](char c) { return IsPartOfWord(c) || c == ':'; })) {
      _words.push_back({"Push", name.substr(name.rfind(':') + 1), _file});
    }
  }
}

void SourceWords::TakeTexts() {
  if (_source.find("LanguageManager") == std::string::npos) return;
  for (size_t at = 0; at < _source.size(); ++at) {
    if (!IsPartOfWord(_source[at])) continue;
    const size_t begin = at;
    while (at < _source.size() && IsPartOfWord(_source[at])) ++at;
    const std::string word = _source.substr(begin, at - begin);
    // Only whole words count: neither 1204001 nor id204001 gives a number.
    if (word.size() == 6 && word.find_first_not_of("0123456789") == std::string::npos) {
      _words.push_back({"text", word, _file});
    }
  }
}

}  // namespace App
