/*
 * Holds the views of a gallery page and the downloader that reports to them. The downloader's
 * handlers are bound when the object is made and write straight into _bar and _files, so both
 * views must be set before a download reports.
 */
#pragma once

#include <string>
#include <vector>

#include "engine/draw/SpriteView.h"
#include "engine/text/TextView.h"
#include "uikit/download/GroupFileDownloader.h"
#include "uikit/image/CacheImage.h"

namespace UiKit {

// Pictures from the content host, the probe of the network and a group of files. Each picture's name is its scene.
class GalleryPictures : public Engine::Component {
 public:
  void OnStart() override;
  static void Describe(Engine::TypeBuilder<GalleryPictures>& type);

 private:
  void ShowPictures();
  void OnReloadClicked();
  void OnNetworkClicked();
  Engine::Routine CheckNetwork();
  void OnFilesClicked();
  // The cast comes before the division: 45 gives 0.45, where whole numbers would give 0.
  void ShowProgress(int percent) { _bar->SetFill(static_cast<float>(percent) / 100); }

  std::vector<Engine::Ref<CacheImage>> _pictures;
  Engine::Ref<Engine::TextView> _reload;
  Engine::Ref<Engine::TextView> _network;
  Engine::Ref<Engine::TextView> _files;
  Engine::Ref<Engine::SpriteView> _bar;
  // The handlers are told apart by place: finished, failed, percent so far. The first fills the
  // bar itself, so a full bar does not depend on a last report of 100.
  GroupFileDownloader _group{Engine::Bind(this,
                                          [this] {
                                            ShowProgress(100);
                                            _files->SetText("All files are here");
                                          }),
                             Engine::Bind(this, [this] { _files->SetText("A file is missing"); }),
                             Engine::Bind(this, &GalleryPictures::ShowProgress)};
};

}  // namespace UiKit
