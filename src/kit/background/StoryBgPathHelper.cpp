/*
 * Turns the scene names of the story into picture files and tells where each one is to be found.
 * PictureOf makes the file name, which the other methods take: a shipped picture is looked up in a
 * list and addressed in the catalogue, any other has a place on disk and a download address.
 */
#include "kit/background/StoryBgPathHelper.h"

#include <set>

#include "engine/base/Files.h"
#include "engine/base/Invariant.h"
#include "framework/data/settings/InfrastructureConfigMgr.h"
#include "kit/features/IStoryFeatures.h"
#include "player/config/ClientConfig.h"

namespace App {

std::string StoryBgPathHelper::PictureOf(std::string_view nameInRow) {
  constexpr size_t Longest = 250;  // of which a file can be made
  // Separators and ".." are refused because the result is appended to a folder and to an address.
  // "scene_1" gives "scene_1.png", "../scene_1" gives an empty string.
  const bool isName = !nameInRow.empty() && nameInRow.size() <= Longest &&
                      nameInRow.find_first_of("/\\") == std::string_view::npos &&
                      nameInRow.find("..") == std::string_view::npos;
  return isName ? std::string(nameInRow) + ".png" : "";
}

std::string StoryBgPathHelper::GetHomeBgName() { return PictureOf(IStoryFeatures::Current().GetHomeBg()); }
std::string StoryBgPathHelper::GetGameBgName() { return PictureOf(IStoryFeatures::Current().GetGameBg()); }

bool StoryBgPathHelper::IsExistInCatalogueDir(std::string_view picture) {
  static const auto shipped = [] {
    std::set<std::string, std::less<>> names;
    const std::string list = Engine::Resources::Text(BgListPathInResources).value_or("");
    // Entries are compared with whole file names, so the list has to carry the ".png". Trimming
    // allows blanks and line ends around the commas.
    for (const auto& name : Engine::Invariant::Split(list, ',')) names.emplace(Engine::Invariant::Trim(name));
    return names;
  }();
  return shipped.contains(picture);
}

std::string StoryBgPathHelper::GetPathInCatalogue(std::string_view picture) {
  // Catalogue paths have no extension: "scene_1.png" gives "Background/scene_1". A name without
  // ".png" is taken whole, as substr then gets npos.
  return "Background/" + std::string(picture.substr(0, picture.rfind(".png")));
}

std::filesystem::path StoryBgPathHelper::GetFullDiskPath(std::string_view picture) {
  return Engine::Folders::Persistent() / "PictureData/Story" / picture;
}

bool StoryBgPathHelper::NeedDownload(std::string_view picture) {
  return !picture.empty() && !IsExistInCatalogueDir(picture) && !std::filesystem::exists(GetFullDiskPath(picture));
}

std::string StoryBgPathHelper::DownloadUrl(std::string_view picture) {
  const bool isDebug = Framework::InfrastructureConfigMgr::Instance().IsDebug();
  std::string address =
      Player::ClientConfig::GameStringValue(isDebug ? "story_scene_bg_debug_url" : "story_scene_bg_release_url", "");
  // The setting may be written with or without its last slash.
  if (!address.empty() && !address.ends_with('/')) address += '/';
  return address.append(picture);
}

}  // namespace App
