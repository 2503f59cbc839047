#pragma once

#include <filesystem>
#include <string>

// The film that introduces a scene: a slow move over the broken scene that ends where the game's page begins, while the
// character looks around. intro.json in the scene's folder directs it,
//   {"seconds": 5, "camera": [[0, [x, y, height]], ...], "tracks": {...}}
// camera: middle and height of what is seen, in pixels of the scene; tracks: the character's moves, as in its rig.
std::string MakeIntro(const std::filesystem::path& folder);
