#pragma once

#include <string>

namespace TestSupport {

// Where the tests find the package and the programs that were built, and the sources.
std::string BuildFolder();
std::string SourceFolder();

}  // namespace TestSupport
