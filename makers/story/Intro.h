#pragma once

#include <nlohmann/json.hpp>
#include <string>

#include "Character.h"

// The film that introduces a scene: a slow move over the broken scene that ends where the game's page begins, while the
// character looks around. notes: intro.json of the scene,
//   {"seconds": 5, "camera": [[0, [x, y, height]], ...], "tracks": {...}}
// camera: middle and height of what is seen, in pixels of the scene; tracks: the character's moves, as in its rig.
std::string MakeIntro(const Canvas& scene, const Character& character, const nlohmann::json& notes);
