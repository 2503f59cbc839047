#pragma once

#include "engine/draw/PreparedTexture.h"
#include "engine/draw/Texture.h"

namespace Engine {

// A picture that was decoded beside the main thread and goes to the graphics driver piece by piece, so that no frame
// waits for a large one.
class DecodedTexture : public Texture {
 public:
  using Ptr = std::shared_ptr<DecodedTexture>;

  // Any thread. Null for a damaged picture.
  static Ptr FromBytes(std::string_view bytes, std::string name);

  // Hands over some rows, about as many as `bytes` hold, and answers how much that was: 0 when the driver has them all,
  // or when there is no driver. Main thread.
  size_t HandOver(size_t bytes);
  // Who draws it earlier waits for the rest.
  unsigned Handle() override;

 protected:
  DecodedTexture(std::string name, std::vector<Pixels> levels);

 private:
  PreparedTexture _prepared;
};

}  // namespace Engine
