#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace Engine::Invariant {

// Numbers to and from text, the same in every locale. Blanks around a number and a sign are allowed;
// anything else after it, or a number out of range, gives nothing.
std::optional<int32_t> ToInt(std::string_view text);
std::optional<int64_t> ToLong(std::string_view text);
std::optional<float> ToFloat(std::string_view text);
std::optional<double> ToDouble(std::string_view text);

// The shortest text that reads back as the same number.
std::string ToText(float value);
std::string ToText(double value);
std::string ToFixed(double value, int decimals);

std::string_view Trim(std::string_view text);
std::vector<std::string> Split(std::string_view text, char separator);  // keeps empty pieces
std::string Join(const std::vector<std::string>& pieces, std::string_view separator);
std::string Replace(std::string text, std::string_view from, std::string_view to);
std::string ToLower(std::string_view text);  // ASCII letters only
std::string ToUpper(std::string_view text);
bool EqualsIgnoringCase(std::string_view a, std::string_view b);

}  // namespace Engine::Invariant
