/*
 * Reads the list of pictures and, atlas by atlas, compares a mark of the sources with the one in
 * the atlas's JSON file. Where they differ, the pictures are painted in parallel, laid out on
 * pages and checked, then written as PNG pages with a JSON file that tells where each sprite lies.
 * That JSON file is written last, since its mark is what lets a later run skip the atlas.
 */
#include <algorithm>
#include <fstream>
#include <iostream>
#include <optional>

#include "Pages.h"
#include "Painter.h"
#include "Parallel.h"
#include "Png.h"

namespace fs = std::filesystem;
using Json = nlohmann::ordered_json;

namespace {

// Changes with everything that the atlas is made from, this program included.
std::string Mark(const std::vector<Picture>& pictures, const PictureList& list) {
  // On Linux this path is the running program itself, so a rebuilt program that differs makes the
  // atlases anew.
  std::ifstream self("/proc/self/exe", std::ios::binary);
  std::string all{std::istreambuf_iterator<char>(self), {}};
  all += list.GlyphShadow.dump();
  for (const auto& picture : pictures) {
    all += picture.Name + picture.Notes.dump() + picture.Drawing;
  }
  return std::to_string(std::hash<std::string>()(all));
}

// A file that is missing, or broken so that parsing without exceptions gives no object, counts as
// not made.
bool IsMade(const fs::path& file, const std::string& mark) {
  std::ifstream stream(file);
  const auto atlas = stream ? Json::parse(stream, nullptr, false) : Json();
  return atlas.is_object() && atlas.value("mark", "") == mark;
}

// A hole in what is said to be solid would show where the pictures below are cut off.
void CheckSolid(const Picture& picture, const Canvas& canvas) {
  if (!picture.Notes.contains("solid")) return;
  constexpr int around = 4;  // pixels that shrink into those inside when the picture is drawn small
  // The note holds distances from the left, top, right and bottom. With 10 on the left and right
  // of a picture 100 wide, columns 6 to 93 are checked. The distances must be at least 4, or the
  // range would leave the picture.
  const auto edge = [&](size_t i) { return picture.Notes["solid"][i].get<int>() - around; };
  for (int y = edge(1); y < canvas.Height() - edge(3); ++y) {
    const uint32_t* line = canvas.Line(y);
    if (!std::all_of(line + edge(0), line + canvas.Width() - edge(2),
                     [](uint32_t pixel) { return pixel >> 24 == 255; })) {
      throw std::runtime_error(picture.Name + " is not solid where its notes say so");
    }
  }
}

void MakeAtlas(const std::string& name, const std::vector<Picture>& pictures, const Painter& painter,
               const std::string& mark, const fs::path& folder) {
  // Canvas has no empty state to start from, hence the optional. Each job fills the slot of its
  // own index, so no lock is needed and the order of the pictures is kept.
  std::vector<std::optional<Canvas>> painted(pictures.size());
  Parallel(pictures.size(), [&](size_t i) { painted[i] = painter.Paint(pictures[i]); });
  std::vector<Canvas> canvases;
  for (auto& canvas : painted) {
    // Every slot is filled here, because Parallel throws if a job failed.
    canvases.push_back(std::move(*canvas));
  }
  const Pages pages(canvases);

  Json atlas{{"mark", mark}, {"pages", Json::array()}, {"sprites", Json::object()}};
  for (size_t i = 0; i < pages.Finished().size(); ++i) {
    atlas["pages"].push_back(name + "-" + std::to_string(i) + ".png");
  }
  // Pictures, canvases and places share one index, so none of them may be reordered before this
  // loop.
  for (size_t i = 0; i < pictures.size(); ++i) {
    const auto& place = pages.Places()[i];
    const int width = canvases[i].Width(), height = canvases[i].Height();
    Json sprite{{"page", place.Page}, {"x", place.X}, {"y", place.Y}, {"w", width}, {"h", height}};
    for (const char* note : {"slice", "margin", "solid"}) {
      if (pictures[i].Notes.contains(note)) {
        sprite[note] = pictures[i].Notes[note];
      }
    }
    CheckSolid(pictures[i], canvases[i]);
    sprite["size"] = {width, height};
    atlas["sprites"][pictures[i].Name] = sprite;
  }

  const fs::path file = folder / (name + ".json");
  // The old description goes before any page is replaced. If the run stops halfway, no mark is
  // left beside mixed pages and the next run makes the atlas again.
  fs::remove(file);
  Parallel(pages.Finished().size(), [&](size_t i) { WritePng(pages.Finished()[i], folder / atlas["pages"][i]); });
  std::ofstream(file) << atlas.dump(1) << '\n';
}

}  // namespace

// Draws the pictures of a folder tree, and of more folders, into atlases; those whose pictures have not changed stay as
// they are.
int main(int count, char** arguments) {
  if (count < 4) {
    std::cerr << "make_pictures PICTURES EMOJI-FONT OUTPUT-FOLDER [FOLDER...]\n";
    return 2;
  }
  try {
    // Arguments from the fourth on are the further folders; with none the range is empty.
    const auto list = PictureList::Read(arguments[1], {arguments + 4, arguments + count});
    const fs::path folder = arguments[3];
    fs::create_directories(folder);
    EmojiFont font(arguments[2]);
    const Painter painter(font, list.GlyphShadow);
    for (const auto& [name, pictures] : list.Atlases) {
      const auto mark = Mark(pictures, list);
      if (!IsMade(folder / (name + ".json"), mark)) {
        // One atlas is finished before the next begins; the threads work within an atlas.
        MakeAtlas(name, pictures, painter, mark, folder);
        std::cout << "Made the atlas " << name << " from " << pictures.size() << " pictures\n";
      }
    }
  } catch (const std::exception& error) {
    std::cerr << "make_pictures: " << error.what() << '\n';
    return 1;
  }
}
