#pragma once

#include <string>
#include <typeindex>

namespace Foundation {

// The full name of a class as it stands in messages: "GameCore::LevelManager".
std::string NameOf(std::type_index type);

}  // namespace Foundation
