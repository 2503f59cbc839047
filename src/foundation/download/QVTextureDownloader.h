#pragma once

#include <memory>

#include "foundation/download/QVDownloaderInterface.h"

namespace Engine {
class Texture;
}

namespace Foundation {

// Fetches a picture, or loads it from its destination when it is there already.
class QVTextureDownloader : public QVTimedDownloader {
 public:
  QVTextureDownloader() { SetTimeoutSeconds(SessionTimeout(), SessionTimeout()); }  // slow servers are waited for

  void SetUrl(const std::string& url, const std::string& des) override;  // makes the destination's folder
  void Start() override;

  // Set after success.
  const std::shared_ptr<Engine::Texture>& ImageTexture() const { return _imageTexture; }
  void SetImageTexture(std::shared_ptr<Engine::Texture> texture) { _imageTexture = std::move(texture); }

 private:
  std::shared_ptr<Engine::Texture> _imageTexture;
};

}  // namespace Foundation
