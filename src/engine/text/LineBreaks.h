#pragma once

#include <string_view>
#include <vector>

namespace Engine {

enum class LineBreak : char { None, Allowed, Forced };

// For each character whether a line may or must end behind it, after the rules of each script.
std::vector<LineBreak> FindLineBreaks(std::u32string_view text);

}  // namespace Engine
