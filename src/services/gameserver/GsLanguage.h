#pragma once

namespace Services {

// The game server's own codes of the languages, in the order of Engine::SystemLanguage.
struct GsLanguage {
  static constexpr const char* Codes[] = {"af", "ar", "eu", "be", "bg", "ca", "zh", "cs",    "da",    "nl", "en",
                                          "et", "fo", "fu", "fr", "de", "el", "he", "hu",    "is",    "id", "it",
                                          "jp", "ko", "lv", "lt", "nn", "pl", "pt", "ro",    "ru",    "sr", "sk",
                                          "sl", "es", "sv", "th", "tr", "uk", "vi", "zh_CN", "tw_CN", ""};
};

}  // namespace Services
