#pragma once

#include <filesystem>
#include <string>
#include <string_view>

namespace App {

// Where the pictures of the story's scenes lie, which stand behind the home screen and the levels: some ship, others
// are downloaded.
class StoryBgPathHelper {
 public:
  static constexpr const char* BgListPathInResources = "MainStory/BgList";

  // The file of the name that a scene's row gives. The row may come from outside and must not lead anywhere else: a
  // name that is more than a name counts as none.
  static std::string PictureOf(std::string_view nameInRow);

  static std::string GetHomeBgName();  // of the story's present scene; empty without one
  static std::string GetGameBgName();

  static bool IsExistInCatalogueDir(std::string_view picture);  // it ships
  static std::string GetPathInCatalogue(std::string_view picture);
  static std::filesystem::path GetFullDiskPath(std::string_view picture);  // where downloads go

  static bool NeedDownload(std::string_view picture);
  static std::string DownloadUrl(std::string_view picture);
};

}  // namespace App
