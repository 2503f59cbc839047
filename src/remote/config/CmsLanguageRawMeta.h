#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

#include "engine/base/Describe.h"
#include "remote/config/IPrimaryKey.h"

namespace Remote {

// A text of the game in every language. A comma is written "^" and a line break "\m".
class CmsLanguageRawMeta : public IPrimaryKey {
 public:
  using Text = std::optional<std::string>;  // nothing where the table lacks the column

  int32_t TextId = 0;
  Text ChineseSimplified;
  Text en;
  Text jp;
  Text idn;
  Text pt;
  Text es;
  Text th;
  Text vi;
  Text ru;
  Text fr;
  Text de;
  Text it;
  Text ko;

  Engine::Value GetKey() const override { return TextId; }

  // The text in a device's language, given by its two-letter code; English for those that the game does not speak.
  const Text& GetContent(std::string_view language) const;

  // Whether the game counts the language as English.
  static bool IsEnglish(std::string_view language);

  static void Describe(Engine::TypeBuilder<CmsLanguageRawMeta>& type) {
    type.Member("TextId", &CmsLanguageRawMeta::TextId).Key();
    type.Member("ChineseSimplified", &CmsLanguageRawMeta::ChineseSimplified).Alias("zh-CN");
    type.Member("en", &CmsLanguageRawMeta::en);
    type.Member("jp", &CmsLanguageRawMeta::jp);
    type.Member("idn", &CmsLanguageRawMeta::idn);
    type.Member("pt", &CmsLanguageRawMeta::pt);
    type.Member("es", &CmsLanguageRawMeta::es);
    type.Member("th", &CmsLanguageRawMeta::th);
    type.Member("vi", &CmsLanguageRawMeta::vi);
    type.Member("ru", &CmsLanguageRawMeta::ru);
    type.Member("fr", &CmsLanguageRawMeta::fr);
    type.Member("de", &CmsLanguageRawMeta::de);
    type.Member("it", &CmsLanguageRawMeta::it);
    type.Member("ko", &CmsLanguageRawMeta::ko);
  }
};

}  // namespace Remote
