#pragma once

#include <functional>
#include <memory>
#include <string_view>

#include "foundation/download/QVDownloaderInterface.h"

namespace Engine {
class Texture;
}

namespace Foundation {

// Fetches a picture, or loads it from its destination when it is there already.
class QVTextureDownloader : public QVTimedDownloader {
 public:
  // Turns a picture file's bytes into a texture, null when they are none. Set once by the side that draws;
  // runs beside the main thread.
  using Decoder = std::function<std::shared_ptr<Engine::Texture>(std::string_view bytes)>;
  static void SetDecoder(Decoder decoder);
  static std::shared_ptr<Engine::Texture> Decode(std::string_view bytes);

  void SetUrl(const std::string& url, const std::string& des) override;  // makes the destination's folder
  void Start() override;

  // Set after success.
  const std::shared_ptr<Engine::Texture>& ImageTexture() const { return _imageTexture; }
  void SetImageTexture(std::shared_ptr<Engine::Texture> texture) { _imageTexture = std::move(texture); }

 private:
  std::shared_ptr<Engine::Texture> _imageTexture;
};

}  // namespace Foundation
