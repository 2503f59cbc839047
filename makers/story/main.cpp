#include <iostream>

#include "ScenePack.h"

namespace fs = std::filesystem;

namespace {

// Changes with everything that the scene is made from, this program included.
std::string Mark(const fs::path& sources) {
  std::vector<fs::path> files;
  for (const auto& entry : fs::recursive_directory_iterator(sources)) {
    if (entry.is_regular_file()) files.push_back(entry.path());
  }
  std::ranges::sort(files);
  std::string all = ReadFile("/proc/self/exe");
  for (const fs::path& file : files) all += file.filename().string() + ReadFile(file);
  return std::to_string(std::hash<std::string>()(all));
}

}  // namespace

// make_story SOURCES OUTPUT
// Draws the scenes of the story, a folder for each; those whose sources have not changed stay as they are.
int main(int count, char** arguments) {
  if (count != 3) {
    std::cerr << "make_story SOURCES OUTPUT\n";
    return 2;
  }
  try {
    for (const auto& scene : fs::directory_iterator(arguments[1])) {
      const fs::path folder = fs::path(arguments[2]) / scene.path().filename();
      const fs::path marked = folder / "mark";
      const std::string mark = Mark(scene);
      if (fs::exists(marked) && ReadFile(marked) == mark) continue;
      fs::remove(marked);
      fs::create_directories(folder);
      ScenePack(scene).WriteTo(folder);
      WriteFile(marked, mark);
      std::cout << "Made the scene " << folder.filename().string() << '\n';
    }
  } catch (const std::exception& error) {
    std::cerr << "make_story: " << error.what() << '\n';
    return 1;
  }
}
