#include "engine/draw/Texture.h"

#include <GLES2/gl2.h>

#include <fstream>
#include <utility>

#include "engine/base/Files.h"
#include "engine/base/Log.h"
#include "engine/draw/Graphics.h"
#include "engine/draw/RenderTarget.h"

namespace Engine {
namespace {

struct Made : Texture {
  Made(std::string name, int width, int height) : Texture(std::move(name), width, height) {}
};

Pixels Squares() {
  Pixels pixels = Pixels::Filled(64, 64, 0xD9D2EAFF);
  for (int y = 0; y < 64; ++y) {
    for (int x = 0; x < 64; ++x) {
      if ((x / 16 + y / 16) % 2 == 0) std::fill_n(pixels.At(x, y), 3, 0xB8);
    }
  }
  return pixels;
}

// Edges blend without dark seams only when colour is weighted by alpha before it is filtered.
Pixels Premultiplied(Pixels pixels) {
  for (size_t i = 0; i < pixels.Bytes.size(); i += 4) {
    const unsigned alpha = pixels.Bytes[i + 3];
    if (alpha == 255) continue;
    for (size_t part = i; part < i + 3; ++part) {
      pixels.Bytes[part] = static_cast<uint8_t>((pixels.Bytes[part] * alpha + 127) / 255);
    }
  }
  return pixels;
}

}  // namespace

Texture::Ptr Texture::FromPixels(Pixels pixels, std::string name) {
  auto texture = std::make_shared<Made>(std::move(name), pixels.Width, pixels.Height);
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

Pixels Texture::ReadFile() const {
  const auto bytes = Files::ReadBytes(_path);
  if (bytes) {
    auto pixels = PictureFile::Read({reinterpret_cast<const char*>(bytes->data()), bytes->size()});
    if (pixels && pixels->Width == _width && pixels->Height == _height) return std::move(*pixels);
  }
  Log::Error("The picture " + _path + " is damaged");
  return Squares();
}

Pixels Texture::Read() const {
  if (!_pixels.Bytes.empty()) return _pixels;
  if (!_path.empty()) return ReadFile();
  return _handle != 0 ? RenderTarget::ReadTexture(_handle, _width, _height) : Pixels{};
}

unsigned Texture::Handle() {
  if (_handle != 0 || !Graphics::Instance().IsOpen()) return _handle;
  const Pixels pixels = Premultiplied(_pixels.Bytes.empty() ? ReadFile() : std::exchange(_pixels, {}));
  _handle = Graphics::NewTexture();
  glTexImage2D(GL_TEXTURE_2D, 0, GL_RGBA, pixels.Width, pixels.Height, 0, GL_RGBA, GL_UNSIGNED_BYTE,
               pixels.Bytes.data());
  // Small windows shrink the pictures; without smaller copies they would flicker.
  glGenerateMipmap(GL_TEXTURE_2D);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_LINEAR_MIPMAP_NEAREST);
  return _handle;
}

}  // namespace Engine
