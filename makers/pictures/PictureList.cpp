/*
 * Collects the SVG files of a folder tree and of further folders, and groups them into atlases by
 * the folder they lie in. Each drawing takes its entry out of a copy of the notes, so whatever
 * remains at the end names a drawing that does not exist and is an error.
 */
#include "PictureList.h"

#include <algorithm>
#include <cctype>
#include <fstream>
#include <iterator>
#include <stdexcept>

namespace {

std::string ReadText(const std::filesystem::path& file) {
  std::ifstream stream(file, std::ios::binary);
  if (!stream) {
    throw std::runtime_error("cannot read " + file.string());
  }
  return {std::istreambuf_iterator<char>(stream), {}};
}

std::string AtlasName(const std::filesystem::path& folder) {
  std::string name;
  for (const auto& part : folder) {
    name += part.string();
    // The first letter of the part just appended, which is made a capital. Drawings directly in
    // the root have no parts and so an empty name.
    char& first = name[name.size() - part.string().size()];
    first = static_cast<char>(std::toupper(static_cast<unsigned char>(first)));
  }
  return name;
}

}  // namespace

PictureList PictureList::Read(const std::filesystem::path& folder, const std::vector<std::filesystem::path>& more) {
  const auto notes = nlohmann::json::parse(ReadText(folder / "pictures.json"));
  auto left = notes.at("pictures");

  PictureList list{notes.at("glyph_shadow"), {}};
  const auto add = [&](const std::filesystem::path& file, const std::filesystem::path& root) {
    if (file.extension() != ".svg") return;
    const auto place = file.lexically_relative(root);
    Picture picture{file.stem(), file, ReadText(file), nlohmann::json::object()};
    // The path without its ending, with forward slashes: story/101/cat.svg is looked up as
    // "story/101/cat".
    const auto key = (place.parent_path() / place.stem()).generic_string();
    if (const auto found = left.find(key); found != left.end()) {
      picture.Notes = *found;
      left.erase(found);
    }
    list.Atlases[AtlasName(place.parent_path())].push_back(std::move(picture));
  };
  for (const auto& entry : std::filesystem::recursive_directory_iterator(folder)) add(entry, folder);
  for (const auto& other : more) {
    // Relative to the parent, the folder's own name stays in the path and so names the atlas.
    // Folders within it are not entered.
    for (const auto& entry : std::filesystem::directory_iterator(other)) add(entry, other.parent_path());
  }
  if (!left.empty()) {
    throw std::runtime_error("pictures.json names " + left.begin().key() + ", which is not there");
  }
  for (auto& [name, pictures] : list.Atlases) {
    // Folders are listed in no set order; sorting makes the result independent of it.
    std::ranges::sort(pictures, {}, &Picture::Name);
  }
  return list;
}
