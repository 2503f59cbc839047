/*
 * Finds the background pictures and keeps them by file name. A request looks in memory first, then
 * among the shipped pictures, then among the downloaded ones, and takes the default last. Newly
 * loaded pictures pass through Keep, which stores them and answers; the name in the answer is the
 * default's when that one stepped in.
 */
#include "kit/background/TilePathHelper.h"

#include "engine/base/NamedAssets.h"
#include "foundation/log/LogManager.h"
#include "kit/background/StoryBgPathHelper.h"

namespace App {

using Engine::Sprite;
using Engine::Texture;
using Foundation::FatalLevel;
using Foundation::LogManager;

void TilePathHelper::GetHomeBgSprite(const Answer& answer) {
  TryLoadBgSprite(StoryBgPathHelper::GetHomeBgName(), DefaultHomeBg, answer);
}

void TilePathHelper::GetGameBgSprite(const Answer& answer) {
  TryLoadBgSprite(StoryBgPathHelper::GetGameBgName(), DefaultGameBg, answer);
}

void TilePathHelper::RemoveAndRefresSprite(const std::string& name) {
  GetGameBgSprite(nullptr);
  StoryBgImagesDict.erase(name);
}

void TilePathHelper::TryLoadBgSprite(const std::string& name, const char* otherwise, const Answer& answer) {
  const bool isAnswered = LogManager::Guard("Load Story Bg Sprite error " + name + " ", "Home", FatalLevel::P1,
                                            [&] { LoadBgSprite(name, otherwise, answer); });
  // A caller that waits for its picture still gets an answer when the search breaks off, for
  // instance when the file system reports an error.
  if (!isAnswered && answer) answer("", nullptr);
}

// The empty name is kept from the disk check because it would lead to the folder itself, which can
// exist.
void TilePathHelper::LoadBgSprite(const std::string& name, const char* otherwise, const Answer& answer) {
  if (const auto ready = StoryBgImagesDict.find(name); ready != StoryBgImagesDict.end()) {
    if (answer) answer(name, ready->second);
  } else if (StoryBgPathHelper::IsExistInCatalogueDir(name)) {
    LoadCatalogueBgSprite(name, answer);
  } else if (!name.empty() && std::filesystem::exists(StoryBgPathHelper::GetFullDiskPath(name))) {
    LoadDownloadedBgSprite(name, otherwise, answer);
  } else {
    LoadCatalogueBgSprite(otherwise, answer);
  }
}

void TilePathHelper::LoadCatalogueBgSprite(const std::string& name, const Answer& answer) {
  const Sprite::Ptr picture = Sprite::Find(StoryBgPathHelper::GetPathInCatalogue(name));
  if (picture) picture->Page->Prepare();
  Keep(name, picture, answer);
}

void TilePathHelper::LoadDownloadedBgSprite(const std::string& name, const char* otherwise, const Answer& answer) {
  const std::string path = StoryBgPathHelper::GetFullDiskPath(name);
  // The callback may run after this method has returned, so it holds copies of the name and the
  // answer. Only the pointer is copied for otherwise, which has to point to text that lasts, as
  // the default names do.
  Texture::Load(path, [=](const Texture::Ptr& texture) {
    if (texture) return Keep(name, Sprite::Of(texture), answer);
    LogManager::LogFatal(path + " webRequest.error", nullptr, "Home", FatalLevel::P1);
    LoadCatalogueBgSprite(otherwise, answer);
  });
}

void TilePathHelper::ForgetOthers() {
  std::erase_if(StoryBgImagesDict, [](const auto& entry) {
    // The story is asked at the time of the release, so after a change of scene the old scene's
    // pictures go and the new one's stay.
    return entry.first != StoryBgPathHelper::GetHomeBgName() && entry.first != StoryBgPathHelper::GetGameBgName() &&
           entry.first != DefaultHomeBg && entry.first != DefaultGameBg;
  });
}

void TilePathHelper::Keep(const std::string& name, const Sprite::Ptr& picture, const Answer& answer) {
  // The static's initialiser runs once, so ForgetOthers is registered with the first picture and
  // not again with later ones.
  [[maybe_unused]] static const bool forgets =
      (Engine::UnusedAssets::Releasing().Add(&TilePathHelper::ForgetOthers), true);
  StoryBgImagesDict[name] = picture;
  if (answer) answer(name, picture);
}

}  // namespace App
