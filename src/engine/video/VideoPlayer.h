#pragma once

#include <memory>
#include <string>

#include "engine/base/Event.h"
#include "engine/draw/Texture.h"
#include "engine/scene/Component.h"

namespace Engine {

// Plays an mp4 file of JPEG pictures, without sound, on a texture that any SpriteView may show. The pictures are
// decoded beside the main thread, one ahead; a slow machine leaves some out.
class VideoPlayer : public Component {
 public:
  // From the file's beginning. Until PrepareCompleted there is nothing to show, afterwards the first picture.
  void Prepare(const std::string& path);
  bool IsPrepared() const { return _picture != nullptr; }

  void Play() { _isPlaying = IsPrepared(); }
  void Pause() { _isPlaying = false; }
  void Stop();  // and forgets the file
  bool IsPlaying() const { return _isPlaying; }

  // One for the whole film: what it shows changes. Null until it is prepared.
  Texture::Ptr Picture() const;
  float Time() const { return _time; }

  Event<> PrepareCompleted;
  Event<> Ended;   // the last picture stays
  Event<> Failed;  // the file or one of its pictures is missing or damaged; it will not end any more

  void OnUpdate() override;
  void OnDestroyed() override { Stop(); }

 private:
  class Surface;
  struct Decoding;

  void Decode(int index);
  void Show();

  std::shared_ptr<Decoding> _next;  // the film, and the picture that is being decoded
  std::shared_ptr<Surface> _picture;
  bool _isPlaying = false;
  float _time = 0;
};

}  // namespace Engine
