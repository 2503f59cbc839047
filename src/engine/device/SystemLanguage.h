#pragma once

#include <string>
#include <string_view>

#include "engine/base/OrderedMap.h"

namespace Engine {

// The languages that a device can be set to. Their numbers are known outside the game.
enum class SystemLanguage {
  Afrikaans,
  Arabic,
  Basque,
  Belarusian,
  Bulgarian,
  Catalan,
  Chinese,
  Czech,
  Danish,
  Dutch,
  English,
  Estonian,
  Faroese,
  Finnish,
  French,
  German,
  Greek,
  Hebrew,
  Hungarian,
  Icelandic,
  Indonesian,
  Italian,
  Japanese,
  Korean,
  Latvian,
  Lithuanian,
  Norwegian,
  Polish,
  Portuguese,
  Romanian,
  Russian,
  SerboCroatian,
  Slovak,
  Slovenian,
  Spanish,
  Swedish,
  Thai,
  Turkish,
  Ukrainian,
  Vietnamese,
  ChineseSimplified,
  ChineseTraditional,
  Unknown
};

const OrderedMap<std::string, SystemLanguage>& NamesOf(SystemLanguage);

// Two letters, as "de"; "zh-cn" and "zh-hk" for the two ways to write Chinese; empty when it is not known.
std::string_view CodeOf(SystemLanguage language);

// The language of a locale name such as "de_AT.UTF-8".
SystemLanguage LanguageOfLocale(std::string_view locale);

}  // namespace Engine
