/*
 * Pairs a texture with a framebuffer that draws into it, and reads textures back as straight
 * colour. The target deletes only its buffer; the texture is shared and lives as long as someone
 * holds it. Making a target or reading one leaves framebuffer 0 bound.
 */
#include "engine/draw/RenderTarget.h"

#include <GLES2/gl2.h>

#include <algorithm>

#include "engine/draw/Graphics.h"

namespace Engine {
namespace {

class DrawnTexture : public Texture {
 public:
  DrawnTexture(int width, int height) : Texture("drawn picture", width, height) {
    _handle = Graphics::NewTexture();
    // Only reserves storage: the content is undefined until something is drawn.
    glTexImage2D(GL_TEXTURE_2D, 0, GL_RGBA, width, height, 0, GL_RGBA, GL_UNSIGNED_BYTE, nullptr);
  }
};

// Leaves the new buffer bound, which glReadPixels relies on; callers bind 0 again and delete the
// buffer.
unsigned BufferOver(unsigned texture) {
  GLuint buffer = 0;
  glGenFramebuffers(1, &buffer);
  glBindFramebuffer(GL_FRAMEBUFFER, buffer);
  glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, texture, 0);
  return buffer;
}

// From colour weighted by alpha back to straight colour.
void Straighten(Pixels& pixels) {
  for (size_t i = 0; i < pixels.Bytes.size(); i += 4) {
    const unsigned alpha = pixels.Bytes[i + 3];
    // Alpha 0 would divide by zero, and at 255 nothing changes.
    if (alpha == 0 || alpha == 255) continue;
    for (size_t part = i; part < i + 3; ++part) {
      // Rounded division: 100 at alpha 128 gives (25500 + 64) / 128 = 199. The limit catches
      // colours greater than their alpha.
      pixels.Bytes[part] = static_cast<uint8_t>(std::min(255u, (pixels.Bytes[part] * 255 + alpha / 2) / alpha));
    }
  }
}

}  // namespace

RenderTarget::RenderTarget(int width, int height)
    : _picture(std::make_shared<DrawnTexture>(width, height)), _buffer(BufferOver(_picture->Handle())) {
  glBindFramebuffer(GL_FRAMEBUFFER, 0);
}

RenderTarget::~RenderTarget() { glDeleteFramebuffers(1, &_buffer); }

Pixels RenderTarget::Read() const { return ReadTexture(_picture->Handle(), Width(), Height()); }

Pixels RenderTarget::ReadTexture(unsigned handle, int width, int height) {
  Pixels pixels = Pixels::Filled(width, height, 0);
  const GLuint buffer = BufferOver(handle);
  glReadPixels(0, 0, width, height, GL_RGBA, GL_UNSIGNED_BYTE, pixels.Bytes.data());
  glBindFramebuffer(GL_FRAMEBUFFER, 0);
  glDeleteFramebuffers(1, &buffer);
  Straighten(pixels);
  return pixels;
}

}  // namespace Engine
