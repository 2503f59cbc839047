/*
 * Takes a number in invariant form and puts in the two signs that the system language calls for.
 */
#include "home/store/LocalNumber.h"

#include "engine/base/Invariant.h"
#include "foundation/system/QVFAppInfo.h"

namespace Home {

namespace {

struct Signs {
  const char* Thousands = ",";
  const char* Decimal = ".";
};

Signs SignsHere() {
  const std::string language = Foundation::QVFAppInfo::GetSystemLanguageInTwoLetterCode();
  for (const char* each : {"fr", "ru", "uk", "pl", "cs", "sk", "bg", "fi", "no", "sv"}) {
    if (language == each) return {"\u00A0", ","};
  }
  for (const char* each : {"de", "es", "it", "pt", "nl", "da", "tr", "id", "vi", "el", "ro", "hr", "sl"}) {
    if (language == each) return {".", ","};
  }
  return {};
}

}  // namespace

std::string LocalNumber::ToText(double value, int decimals) {
  const Signs signs = SignsHere();
  std::string text = Engine::Invariant::ToFixed(value, decimals);
  const size_t point = std::min(text.find('.'), text.size());
  if (point < text.size()) text.replace(point, 1, signs.Decimal);
  // Works from the right, so places further left stay valid: 1234567.50 gets a sign at 4, then at
  // 1, giving 1,234,567.50. The test for the minus keeps -123 from becoming -,123.
  for (size_t at = point; at > 3 && text[at - 4] != '-';) text.insert(at -= 3, signs.Thousands);
  return text;
}

}  // namespace Home
