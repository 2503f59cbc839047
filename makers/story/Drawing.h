#pragma once

#include <filesystem>
#include <string>

#include "pictures/Canvas.h"

std::string ReadFile(const std::filesystem::path& file);
void WriteFile(const std::filesystem::path& file, const std::string& bytes);

// An SVG file in its own size.
Canvas Draw(const std::filesystem::path& file);

std::string AsPng(const Canvas& canvas);
// Of a canvas without holes. Small: colours at half the resolution, for the many pictures of a film.
enum class Jpeg { Fine, Small };
std::string AsJpeg(const Canvas& canvas, Jpeg kind);
