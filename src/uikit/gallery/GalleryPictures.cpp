/*
 * Loads pictures from the content server, checks the network and downloads the same files as a
 * group. The name of a picture's node is the key to it all: address, cache file and download are
 * derived from it, so renaming a node changes what is fetched. Results come back through
 * callbacks, or through a routine for the network check, and end up as texts on the screen.
 */
#include "uikit/gallery/GalleryPictures.h"

#include <algorithm>
#include <array>
#include <filesystem>

#include "engine/scene/Node.h"
#include "foundation/system/QVFAppInfo.h"
#include "framework/data/settings/InfrastructureConfigMgr.h"
#include "uikit/network/CaptivePortalWatchDog.h"

namespace UiKit {

namespace {

std::string AddressOf(const std::string& scene) {
  return Framework::InfrastructureConfigMgr::Instance().ContentUrl() + "/story/" + scene + "_before.png";
}

}  // namespace

void GalleryPictures::OnStart() {
  // The settings come first, since ShowPictures builds its addresses from their ContentUrl.
  Framework::InfrastructureConfigMgr::Instance().Init();
  Foundation::QVFAppInfo::Init();
  QVIconManager::Instance().Init();
  ShowPictures();
}

void GalleryPictures::ShowPictures() {
  // Runs after each picture that arrives, but writes only when all have succeeded, so one failure
  // keeps its message on show.
  const auto tell = [this] {
    const bool isDone = std::ranges::all_of(
        _pictures, [](const auto& it) { return it->GetLoadingStatus() == LoadingStatus::FinishWithSuccess; });
    if (isDone) _reload->SetText("Load anew");
  };
  // Set before the loop, so that a picture that is ready at once can still replace it.
  _reload->SetText("...");
  static const std::array looks{CacheImageDisplayArgs::FavoriteAnimation, CacheImageDisplayArgs::HalfColorPictureItem,
                                CacheImageDisplayArgs::HalfPictureItem};
  size_t shown = 0;
  for (const auto& picture : _pictures) {
    const std::string& scene = picture->Owner()->Name();
    // The looks take turns: with three of them, the fourth picture gets the first again.
    CacheImageBuilder info{.Url = AddressOf(scene),
                           .SetTextureSucc = Engine::Bind(this, tell),
                           .SetTextureFail = Engine::Bind(this, [this] { _reload->SetText("No picture came"); }),
                           .DisplayArgs = looks[shown++ % looks.size()]};
    info.SetCacheDesPath("gallery_" + scene);
    info.LoadingArgs.LoadingRectOffset = Engine::Insets{10, -10, -10, 10};  // inside the frame
    picture->SetNewInfo(std::move(info));
  }
}

void GalleryPictures::OnReloadClicked() {
  for (const auto& picture : _pictures) {
    // Both the texture and the file must go, or the old picture could be shown again without a
    // download. A file that is not there is no error, and the error code keeps remove from
    // throwing on others.
    picture->ClearCachedTexture();
    std::error_code ignored;
    std::filesystem::remove(picture->Des(), ignored);
  }
  ShowPictures();
}

void GalleryPictures::OnNetworkClicked() { StartRoutine(CheckNetwork()); }

Engine::Routine GalleryPictures::CheckNetwork() {
  _network->SetText("...");
  CaptivePortalWatchDog& dog = CaptivePortalWatchDog::Instance();
  // The status is read only after this wait, so the text tells the outcome of this request.
  co_await dog.GetOneTimeRequest();
  switch (dog.Status()) {
    case CaptivePortalStatus::OK: _network->SetText("Online"); break;
    case CaptivePortalStatus::NeedLogin: _network->SetText("Sign in first"); break;
    case CaptivePortalStatus::NetworkError: _network->SetText("No network"); break;
    default: _network->SetText("Odd answer");
  }
}

void GalleryPictures::OnFilesClicked() {
  _files->SetText("...");
  // Drops what an earlier click left, finished or not, so files do not pile up in the group.
  _group.DestroyDownloadManager();
  ShowProgress(0);
  for (const auto& picture : _pictures) {
    const std::string& scene = picture->Owner()->Name();
    // The "_copy" in the path keeps these downloads apart from the files the pictures are cached
    // in. All get the same 400, so four files count for a quarter of the progress each.
    _group.AddItem(std::make_shared<DownloadItem>(
        scene,
        std::make_shared<FileDownloader>(AddressOf(scene), QVUtils::GetCacheFilePath("gallery_" + scene + "_copy"), 0,
                                         0, nullptr, nullptr, nullptr),
        400, true));
  }
  // Comes after the loop, because the shares are worked out from the full list.
  _group.StartDownload();
}

void GalleryPictures::Describe(Engine::TypeBuilder<GalleryPictures>& type) {
  using T = GalleryPictures;
  type.Members<&T::_pictures, &T::_reload, &T::_network, &T::_files, &T::_bar, &T::OnReloadClicked,
               &T::OnNetworkClicked, &T::OnFilesClicked>();
}

}  // namespace UiKit
