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

// The language of a locale name such as "de_AT.UTF-8".
SystemLanguage LanguageOfLocale(std::string_view locale);

}  // namespace Engine
