#pragma once

#include <filesystem>

#include "Canvas.h"

// Writes the picture as a PNG file; its colours are no longer multiplied by alpha there.
void WritePng(const Canvas& picture, const std::filesystem::path& file);
