#pragma once

#include <filesystem>
#include <map>
#include <nlohmann/json.hpp>
#include <string>
#include <vector>

// One picture of an atlas: its drawing, and what the list says of it beyond that.
struct Picture {
  std::string Name;
  std::filesystem::path File;
  std::string Drawing;
  nlohmann::json Notes;
};

// The pictures of a folder tree: every folder with drawings is an atlas, named after it ("common" is "Common",
// "story/101" is "Story101"); pictures.json beside them says what a drawing cannot.
struct PictureList {
  nlohmann::json GlyphShadow;
  std::map<std::string, std::vector<Picture>> Atlases;

  // more: folders elsewhere whose drawings join the atlas of their name.
  static PictureList Read(const std::filesystem::path& folder, const std::vector<std::filesystem::path>& more = {});
};
