#pragma once

#include "SceneDrawings.h"

// Makes the files of one scene of the story. src/story/README.md says what each of them holds; README.md here, what
// they are made from.
class ScenePack {
 public:
  explicit ScenePack(std::filesystem::path sources);  // a folder named after the scene's id

  // What the names of the files end with.
  static constexpr std::array Endings{"_a",          "_scene_a",    "_entrance_a", "_opv.mp4",
                                      "_pdata.json", "_before.png", "_after.png"};

  void WriteTo(const std::filesystem::path& folder) const;

 private:
  std::string Pictures() const;
  std::string View() const;
  std::string Icon() const;
  std::string Layout() const;
  std::string Whole(char kind) const;

  std::filesystem::path _sources;
  std::string _id;
  SceneDrawings _drawings;
};
