#pragma once

#include <string>

#include "engine/base/Describe.h"
#include "player/config/KeyedRow.h"

namespace Player {

// A row of "cms_language": one text of the game in every language.
struct CmsLanguageRawMeta : KeyedRow<CmsLanguageRawMeta> {
  int TextId = 0;
  std::string ChineseSimplified;
  std::string en;
  std::string jp;
  std::string idn;
  std::string pt;
  std::string es;
  std::string th;
  std::string vi;
  std::string ru;
  std::string fr;
  std::string de;
  std::string it;
  std::string ko;

  static void Describe(Engine::TypeBuilder<CmsLanguageRawMeta>& row) {
    row.Member("TextId", &CmsLanguageRawMeta::TextId).Key();
    row.Member("ChineseSimplified", &CmsLanguageRawMeta::ChineseSimplified).Alias("zh-CN");
    row.Member("en", &CmsLanguageRawMeta::en);
    row.Member("jp", &CmsLanguageRawMeta::jp);
    row.Member("idn", &CmsLanguageRawMeta::idn);
    row.Member("pt", &CmsLanguageRawMeta::pt);
    row.Member("es", &CmsLanguageRawMeta::es);
    row.Member("th", &CmsLanguageRawMeta::th);
    row.Member("vi", &CmsLanguageRawMeta::vi);
    row.Member("ru", &CmsLanguageRawMeta::ru);
    row.Member("fr", &CmsLanguageRawMeta::fr);
    row.Member("de", &CmsLanguageRawMeta::de);
    row.Member("it", &CmsLanguageRawMeta::it);
    row.Member("ko", &CmsLanguageRawMeta::ko);
  }
};

}  // namespace Player
