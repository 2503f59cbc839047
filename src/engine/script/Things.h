#pragma once

#include <optional>
#include <string>
#include <string_view>

#include "engine/base/Vec2.h"

namespace Engine {

class Node;

// Finds what a script names among the active objects.
namespace Things {

// name: of an object, or the end of its path. Null when there is none.
Node* Find(std::string_view name);
Node* FindText(std::string_view text);
Node* FindFree(std::string_view name);  // a touch reaches it

// Names of what takes touches now, apart by commas.
std::string Touchable();

// What the object and those below it show, line by line.
std::string TextOf(const Node& node);

// The middle of where a finger would touch it.
Vec2 Middle(const Node& node);
// Empty when a touch there reaches the object; otherwise the reason why not.
std::string Obstacle(const Node& node, Vec2 point);

}  // namespace Things

}  // namespace Engine
