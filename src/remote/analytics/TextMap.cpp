/*
 * Turns event parameters of mixed types into the plain texts that outside services take.
 */
#include "remote/analytics/TextMap.h"

#include "engine/base/ValueTraits.h"

namespace Remote {

std::string FormatValue(const Engine::Value& value) {
  if (value.IsNull()) return "";
  if (!value.IsList()) return value.ToText();
  std::string text;
  // Elements are formatted by the same function, so nested lists come out flat: ["a", ["b", "c"]]
  // gives "a,b,c".
  for (const Engine::Value& element : value.AsList()) text += (text.empty() ? "" : ",") + FormatValue(element);
  return text;
}

TextMap ToTexts(const Engine::Value::Object& param) {
  TextMap texts;
  for (const auto& [name, value] : param) texts.Set(name, FormatValue(value));
  return texts;
}

Engine::Value ToValue(const TextMap& texts) { return Engine::ValueTraits<TextMap>::ToValue(texts); }

}  // namespace Remote
