#pragma once

#include <string>

namespace Engine {

// Who has called, the innermost first: on each line a program or library and the place in it, which addr2line turns
// into a line of the sources. For reports of faults.
std::string CallStack();

}  // namespace Engine
