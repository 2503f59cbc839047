#pragma once

#include <string>
#include <vector>

// An mp4 file without sound whose pictures are JPEG files of one size, each shown for the same time.
std::string FilmFile(const std::vector<std::string>& pictures, int width, int height, int picturesPerSecond);
