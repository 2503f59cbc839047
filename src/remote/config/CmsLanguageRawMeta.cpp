/*
 * Picks a row's text by the device's language code and decides which codes count as English.
 */
#include "remote/config/CmsLanguageRawMeta.h"

#include <algorithm>
#include <utility>

namespace Remote {

const CmsLanguageRawMeta::Text& CmsLanguageRawMeta::GetContent(std::string_view language) const {
  using Column = Text CmsLanguageRawMeta::*;
  // Code and column name may differ: "ja" reads jp. The comparison is exact, so "FR" is not found
  // and gets en.
  static constexpr std::pair<std::string_view, Column> Columns[] = {
      {"fr", &CmsLanguageRawMeta::fr}, {"de", &CmsLanguageRawMeta::de}, {"it", &CmsLanguageRawMeta::it},
      {"ja", &CmsLanguageRawMeta::jp}, {"ko", &CmsLanguageRawMeta::ko}, {"pt", &CmsLanguageRawMeta::pt},
      {"ru", &CmsLanguageRawMeta::ru}, {"es", &CmsLanguageRawMeta::es}};
  for (const auto& [code, column] : Columns) {
    if (code == language) return this->*column;
  }
  // The reference points into this row, so it must not outlive the row, and it may hold nothing.
  return en;
}

bool CmsLanguageRawMeta::IsEnglish(std::string_view language) {
  // Works by exclusion: a code that is not listed, even an empty one, counts as English.
  static constexpr std::string_view Others[] = {"zh", "zh-cn", "zh-hk", "fr", "de", "id", "it",
                                                "ja", "ko",    "pt",    "ru", "es", "th", "vi"};
  return std::find(std::begin(Others), std::end(Others), language) == std::end(Others);
}

}  // namespace Remote
