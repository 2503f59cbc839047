/*
 * Translates between the language numbers, their names, their short codes and the locale names of
 * a system. Names and Codes are both indexed by the enum's number, so the three lists must keep
 * the same order and length.
 */
#include "engine/device/SystemLanguage.h"

namespace Engine {

const OrderedMap<std::string, SystemLanguage>& NamesOf(SystemLanguage) {
  // Made once, at the first call, and never deleted, so the reference stays valid even while the
  // program shuts down.
  static const auto* names = [] {
    constexpr const char* Names[] = {
        "Afrikaans",  "Arabic",   "Basque",  "Belarusian",    "Bulgarian",  "Catalan",           "Chinese",
        "Czech",      "Danish",   "Dutch",   "English",       "Estonian",   "Faroese",           "Finnish",
        "French",     "German",   "Greek",   "Hebrew",        "Hungarian",  "Icelandic",         "Indonesian",
        "Italian",    "Japanese", "Korean",  "Latvian",       "Lithuanian", "Norwegian",         "Polish",
        "Portuguese", "Romanian", "Russian", "SerboCroatian", "Slovak",     "Slovenian",         "Spanish",
        "Swedish",    "Thai",     "Turkish", "Ukrainian",     "Vietnamese", "ChineseSimplified", "ChineseTraditional",
        "Unknown"};
    auto* made = new OrderedMap<std::string, SystemLanguage>;
    // Unknown has to stay the last language, because it ends this loop.
    for (int i = 0; i <= static_cast<int>(SystemLanguage::Unknown); ++i) {
      made->Set(Names[i], static_cast<SystemLanguage>(i));
    }
    return made;
  }();
  return *names;
}

namespace {
// In the order of the languages.
constexpr std::string_view Codes[] = {"af", "ar", "eu", "be", "bg", "ca", "zh", "cs",    "da",    "nl", "en",
                                      "et", "fo", "fi", "fr", "de", "el", "he", "hu",    "is",    "id", "it",
                                      "ja", "ko", "lv", "lt", "no", "pl", "pt", "ro",    "ru",    "sr", "sk",
                                      "sl", "es", "sv", "th", "tr", "uk", "vi", "zh-cn", "zh-hk", ""};
}  // namespace

// There is no range check: the number must be that of a listed language.
std::string_view CodeOf(SystemLanguage language) { return Codes[static_cast<int>(language)]; }

SystemLanguage LanguageOfLocale(std::string_view locale) {
  // "de_AT.UTF-8" is cut at the underscore to "de"; a name without any of these signs is taken
  // whole.
  const std::string_view code = locale.substr(0, locale.find_first_of("_.@"));
  // Must come before the table, where "zh" would give plain Chinese. "zh_TW" becomes traditional,
  // "zh_CN" and a bare "zh" simplified.
  if (code == "zh") {
    const bool isTraditional = locale.starts_with("zh_TW") || locale.starts_with("zh_HK");
    return isTraditional ? SystemLanguage::ChineseTraditional : SystemLanguage::ChineseSimplified;
  }
  if (code == "nb" || code == "nn") return SystemLanguage::Norwegian;
  if (code == "hr" || code == "bs") return SystemLanguage::SerboCroatian;
  // "zh-hk" is not cut above, since a hyphen is no separator, and so finds its own entry.
  for (size_t i = 0; i < std::size(Codes); ++i) {
    if (Codes[i] == code) return static_cast<SystemLanguage>(i);
  }
  return SystemLanguage::Unknown;
}

}  // namespace Engine
