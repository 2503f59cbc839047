#pragma once

#include <string>

#include "engine/base/OrderedMap.h"
#include "engine/base/Value.h"

namespace Remote {

using TextMap = Engine::OrderedMap<std::string, std::string>;

// A parameter as an outside service gets it: nothing is an empty text, the elements of a list are joined by ",".
std::string FormatValue(const Engine::Value& value);
TextMap ToTexts(const Engine::Value::Object& param);
Engine::Value ToValue(const TextMap& texts);

}  // namespace Remote
