#pragma once

#include <filesystem>

namespace Main {

// Lets the automatic player play the next level off screen, tells how it went and saves pictures of it.
int PlayLevelOffScreen(const std::filesystem::path& pictures);

}  // namespace Main
