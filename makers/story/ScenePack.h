#pragma once

#include <filesystem>
#include <string>

#include "Character.h"

// Draws the files of one scene of the story. src/story/README.md says what each of them holds; README.md here, what
// they are made from.
class ScenePack {
 public:
  explicit ScenePack(const std::filesystem::path& sources);  // a folder named after the scene's id

  void WriteTo(const std::filesystem::path& folder) const;

 private:
  std::string Pictures() const;
  std::string View() const;
  std::string Icon() const;
  std::string Layout() const;
  std::string Film() const;
  Canvas BrokenScene() const;
  nlohmann::json Rig() const;

  std::filesystem::path _sources;
  std::string _id;
  nlohmann::json _layers;
  Character _character;
};
