/*
 * Decodes pictures on worker threads and shows them on one texture from the main thread. Each job
 * has a Decoding of its own: the worker fills it, and OnUpdate takes the result once IsDone is
 * set. Show puts a finished picture on the texture and has Decode start the next job with the same
 * film.
 */
#include "engine/video/VideoPlayer.h"

#include <GLES2/gl2.h>

#include <atomic>
#include <utility>

#include "engine/base/GameTime.h"
#include "engine/base/Log.h"
#include "engine/base/ThreadPool.h"
#include "engine/draw/Graphics.h"
#include "engine/video/Film.h"

namespace Engine {

// A texture whose pixels are replaced.
class VideoPlayer::Surface : public Texture {
 public:
  Surface(int width, int height) : Texture("video", width, height) {}

  void Show(const Pixels& pixels) {
    if (!Graphics::Instance().IsOpen() || pixels.Width != Width() || pixels.Height != Height()) return;
    if (_handle == 0) {
      _handle = Graphics::NewTexture();
      glTexImage2D(GL_TEXTURE_2D, 0, GL_RGBA, Width(), Height(), 0, GL_RGBA, GL_UNSIGNED_BYTE, pixels.Bytes.data());
    } else {
      glBindTexture(GL_TEXTURE_2D, _handle);
      glTexSubImage2D(GL_TEXTURE_2D, 0, 0, 0, Width(), Height(), GL_RGBA, GL_UNSIGNED_BYTE, pixels.Bytes.data());
    }
  }

  unsigned Handle() override { return _handle; }
};

struct VideoPlayer::Decoding {
  std::shared_ptr<const Film> From;
  int Index = 0;
  Pixels Result;
  // Set last: once it is true, the worker has written From, Result and HasFailed and leaves them
  // alone.
  std::atomic<bool> IsDone = false;
  bool HasFailed = false;
};

void VideoPlayer::Prepare(const std::string& path) {
  Stop();
  _next = std::make_shared<Decoding>();
  ThreadPool::Run([path, next = _next] {
    next->HasFailed = !Guarded("video " + path, [&] {
      next->From = std::make_shared<Film>(Film::Read(path));
      next->Result = next->From->Picture(0);
    });
    next->IsDone = true;
  });
}

void VideoPlayer::Decode(int index) {
  const auto film = _next->From;
  _next = std::make_shared<Decoding>();
  _next->From = film;
  _next->Index = index;
  if (index >= film->Count()) return;  // nothing is left but to wait for the end
  ThreadPool::Run([next = _next] {
    next->HasFailed = !Guarded("video", [&] { next->Result = next->From->Picture(next->Index); });
    next->IsDone = true;
  });
}

void VideoPlayer::Stop() {
  // A worker still at its job shares the old Decoding and finishes there, unread.
  _next = nullptr;
  _picture = nullptr;
  _isPlaying = false;
  _time = 0;
}

Texture::Ptr VideoPlayer::Picture() const { return _picture; }

void VideoPlayer::OnUpdate() {
  if (!_next) return;
  if (_next->IsDone && _next->HasFailed) {
    // Before Failed, so that a handler may call Prepare without having it undone.
    Stop();
    return Failed();
  }
  if (!_picture) {
    if (!_next->IsDone) return;
    _picture = std::make_shared<Surface>(_next->Result.Width, _next->Result.Height);
    Show();
    return PrepareCompleted();
  }
  if (!_isPlaying) return;
  _time += GameTime::Delta();
  const Film& film = *_next->From;
  if (_next->IsDone && _next->Index <= film.IndexAt(_time)) Show();
  if (_time < film.Seconds()) return;
  _isPlaying = false;
  Ended();
}

void VideoPlayer::Show() {
  _picture->Show(_next->Result);
  // Skips what is already late: if picture 5 is shown when the time asks for 8, the next one
  // decoded is 9.
  Decode(std::max(_next->Index, _next->From->IndexAt(_time)) + 1);
}

}  // namespace Engine
