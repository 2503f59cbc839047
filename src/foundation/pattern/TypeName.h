#pragma once

#include <string>
#include <typeinfo>

namespace Foundation {

// The full name of a class as it stands in messages: "GameCore::LevelManager".
std::string NameOf(const std::type_info& type);

}  // namespace Foundation
