#pragma once

#include <stdexcept>
#include <string>
#include <string_view>

#include "engine/base/Value.h"

namespace Engine::Json {

// The text is no JSON; the message names line and column.
class Error : public std::runtime_error {
 public:
  using std::runtime_error::runtime_error;
};

// What to make of a key that an object has twice.
enum class Repeated { LastCounts, IsError };

// Members keep their order. Integers that fit 32 bits become 32-bit ones. Comments are allowed.
Value Parse(std::string_view text, Repeated repeated = Repeated::LastCounts);
// The same for texts in which something else may follow the value.
Value ParseFirst(std::string_view text);

// indent 0 writes one line without blanks.
std::string Write(const Value& value, int indent = 0);

}  // namespace Engine::Json
