/*
 * Makes textures of pixels, bytes or files and puts off handing them to the graphics driver until
 * Handle is called. Until then a texture holds its pixels or the path to read them from. Prepare
 * gives the reading and the smaller copies to the thread pool and then has the main thread call
 * Handle; Handle waits for that result, or makes the copies itself when only pixels are there and
 * nothing was prepared.
 */
#include "engine/draw/Texture.h"

#include <algorithm>
#include <fstream>
#include <future>
#include <limits>
#include <new>
#include <utility>

#include "engine/base/Files.h"
#include "engine/base/Log.h"
#include "engine/base/MainThread.h"
#include "engine/base/ThreadPool.h"
#include "engine/draw/DecodedTexture.h"
#include "engine/draw/Graphics.h"
#include "engine/draw/MipLevels.h"
#include "engine/draw/PreparedTexture.h"
#include "engine/draw/RenderTarget.h"

namespace Engine {
namespace {

// The constructor of Texture is protected; make_shared needs a type with a public one.
struct Made : Texture {
  Made(std::string name, int width, int height) : Texture(std::move(name), width, height) {}
};

Pixels Squares() {
  Pixels pixels = Pixels::Filled(64, 64, 0xD9D2EAFF);
  for (int y = 0; y < 64; ++y) {
    for (int x = 0; x < 64; ++x) {
      // Squares of 16 pixels. Three of the four bytes are written, so the last keeps what Filled
      // put there.
      if ((x / 16 + y / 16) % 2 == 0) std::fill_n(pixels.At(x, y), 3, 0xB8);
    }
  }
  return pixels;
}

}  // namespace

struct Texture::Preparation : std::packaged_task<PreparedTexture()> {
  using packaged_task::packaged_task;
  // Taken once, as a task gives out its future a single time. Handle uses it up with get() and
  // therefore drops the preparation.
  std::future<PreparedTexture> Outcome = get_future();
};

Texture::Ptr Texture::FromPixels(Pixels pixels, std::string name) {
  auto texture = std::make_shared<Made>(std::move(name), pixels.Width, pixels.Height);
  // The pixels are private to Texture and cannot be reached through the derived type.
  static_cast<Texture&>(*texture)._pixels = std::move(pixels);
  return texture;
}

Texture::Ptr Texture::FromBytes(std::string_view bytes, std::string name) {
  auto pixels = PictureFile::Read(bytes);
  if (!pixels) {
    Log::Error("The picture " + name + " is damaged or of an unknown kind");
    return nullptr;
  }
  return FromPixels(std::move(*pixels), std::move(name));
}

Texture::Ptr Texture::FromFile(const std::string& path) {
  const auto bytes = Files::ReadBytes(path);
  if (!bytes) {
    Log::Error("The picture " + path + " cannot be read");
    return nullptr;
  }
  return FromBytes({reinterpret_cast<const char*>(bytes->data()), bytes->size()}, path);
}

Texture::Ptr Texture::FromFileLater(const std::string& path) {
  std::string head(4096, '\0');
  std::ifstream file(path, std::ios::binary);
  file.read(head.data(), static_cast<std::streamsize>(head.size()));
  // Cuts the text to what was really read. A file that cannot be opened leaves it empty, which
  // chooses the message below.
  head.resize(static_cast<size_t>(file.gcount()));
  const auto size = PictureFile::SizeOf(head);
  if (!size) {
    Log::Error("The picture " + path + (head.empty() ? " cannot be read" : " is damaged or of an unknown kind"));
    return StandIn();
  }
  auto texture = std::make_shared<Made>(path, size->Width, size->Height);
  static_cast<Texture&>(*texture)._path = path;
  return texture;
}

void Texture::Load(const std::string& path, std::function<void(Ptr)> loaded) {
  ThreadPool::Run([path, loaded = std::move(loaded)] {
    Ptr texture;
    Guarded("the picture " + path, [&] {
      if (const auto bytes = Files::ReadText(path)) texture = DecodedTexture::FromBytes(*bytes, path);
    });
    // Outside the guarded part, so `loaded` also hears of a picture that could not be had, with
    // null.
    MainThread::Post([loaded, texture] { loaded(texture); });
  });
}

Texture::Ptr Texture::StandIn() {
  static const Ptr squares = FromPixels(Squares(), "stand-in");
  return squares;
}

Texture::Ptr Texture::White() {
  static const Ptr white = FromPixels(Pixels::Filled(4, 4, 0xFFFFFFFF), "white");
  return white;
}

Texture::~Texture() {
  if (_handle != 0) Graphics::Instance().Discard(_handle);
}

std::optional<Pixels> Texture::TryReadFile(const std::string& path) {
  const auto bytes = Files::ReadBytes(path);
  if (!bytes) return std::nullopt;
  return PictureFile::Read({reinterpret_cast<const char*>(bytes->data()), bytes->size()});
}

Pixels Texture::ReadFile(const std::string& path, int width, int height) {
  auto pixels = TryReadFile(path);
  // The size was promised when the head was read, and the file may have changed since. A picture
  // of another size is refused like a damaged one.
  if (pixels && pixels->Width == width && pixels->Height == height) return std::move(*pixels);
  Log::Error("The picture " + path + " is damaged");
  return Squares();
}

Pixels Texture::Read() const {
  // Pixels in memory come first and are still there during a preparation, which works on a copy. A
  // texture with a path is read from its file again, even when the driver has it.
  if (!_pixels.Bytes.empty()) return _pixels;
  if (!_path.empty()) return ReadFile(_path, _width, _height);
  return _handle != 0 ? RenderTarget::ReadTexture(_handle, _width, _height) : Pixels{};
}

Texture::Levels Texture::LevelsOf(Pixels pixels) { return MipLevels(std::move(pixels)); }

void Texture::Prepare() {
  // Nothing to do when the driver has it, when work is under way, or when there is nothing to make
  // it from.
  if (_handle != 0 || _preparation || (_path.empty() && _pixels.Bytes.empty())) return;
  _preparation = std::make_shared<Preparation>(
      [pixels = _pixels, path = _path, name = _name, width = _width, height = _height]() mutable {
        try {
          return PreparedTexture(LevelsOf(path.empty() ? std::move(pixels) : ReadFile(path, width, height)));
        } catch (const std::bad_alloc&) {
          Log::Error("There is no memory for the picture " + name);
          return PreparedTexture(LevelsOf(Squares()));  // the window waits for it
        }
      });
  // The weak pointer does not keep alive a texture that nobody shows any more; then the result is
  // simply dropped.
  ThreadPool::Run([work = _preparation, self = weak_from_this()] {
    (*work)();
    MainThread::Post([self] {
      if (const Ptr texture = self.lock()) texture->Handle();
    });
  });
}

bool Texture::IsReady(std::chrono::steady_clock::time_point latest) const {
  // A time already past just asks without waiting. Without a preparation the answer is true,
  // though Handle may still have work to do on its own thread.
  return !_preparation || _preparation->Outcome.wait_until(latest) == std::future_status::ready;
}

unsigned Texture::Handle() {
  if (_handle != 0 || !Graphics::Instance().IsOpen()) return _handle;
  // Files are read in the preparation alone, so one is started here if need be, and get() below
  // waits for it.
  if (!_path.empty()) Prepare();
  PreparedTexture prepared = _preparation ? _preparation->Outcome.get() : PreparedTexture(LevelsOf(std::move(_pixels)));
  _preparation = nullptr;
  _pixels = {};
  prepared.HandOver(std::numeric_limits<size_t>::max());
  _handle = prepared.Handle();
  return _handle;
}

}  // namespace Engine
