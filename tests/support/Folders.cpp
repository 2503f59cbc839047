/*
 * Hands out two folder paths that macros fix at compile time.
 */
#include "support/Folders.h"

namespace TestSupport {

std::string BuildFolder() { return VELMORA_BUILD_FOLDER; }
std::string SourceFolder() { return VELMORA_SOURCE_FOLDER; }

}  // namespace TestSupport
