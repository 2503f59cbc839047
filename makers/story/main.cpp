#include <iostream>

#include "ScenePack.h"

namespace fs = std::filesystem;

namespace {

// Changes with everything that the scene is made from, this program included.
std::string Mark(const fs::path& sources) {
  std::vector<fs::path> files;
  for (const auto& entry : fs::recursive_directory_iterator(sources)) {
    const bool isBackground = entry.path().parent_path().filename() == "background";  // the other maker draws them
    if (entry.is_regular_file() && !isBackground) files.push_back(entry.path());
  }
  std::ranges::sort(files);
  std::string all = ReadFile("/proc/self/exe");
  for (const fs::path& file : files) all += file.filename().string() + ReadFile(file);
  return std::to_string(std::hash<std::string>()(all));
}

}  // namespace

// make_story SOURCES OUTPUT LIST
// Draws the scenes of the story, a folder for each; those whose sources have not changed stay as they are. The list
// names all their files, as the game's StreamFileHelper reads it.
int main(int count, char** arguments) {
  if (count != 4) {
    std::cerr << "make_story SOURCES OUTPUT LIST\n";
    return 2;
  }
  try {
    Json list;
    for (const auto& scene : fs::directory_iterator(arguments[1])) {
      for (const char* ending : ScenePack::Endings) {
        list["MainStory"][scene.path().filename().string() + ending] = "story";
      }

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
    fs::create_directories(fs::path(arguments[3]).parent_path());
    WriteFile(arguments[3], list.dump(2));
  } catch (const std::exception& error) {
    std::cerr << "make_story: " << error.what() << '\n';
    return 1;
  }
}
