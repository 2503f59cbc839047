/*
 * Opens a connection to the driver without a surface, or takes over the one that is current, and
 * notes whether the processor does the drawing. It also makes textures and collects the discarded
 * ones. Driver calls need the thread on which the connection is current, so Discard only notes the
 * number under the lock, and EmptyBin deletes later.
 */
#include "engine/draw/Graphics.h"

#include <EGL/egl.h>
#include <EGL/eglext.h>
#include <GLES2/gl2.h>

#include <algorithm>
#include <array>
#include <string>
#include <string_view>
#include <utility>

#include "engine/base/Log.h"
#include "engine/draw/TextureTraits.h"

namespace Engine {
namespace {

// The name of the step that failed, or null.
const char* OpenContext() {
  // A function of an extension has to be asked for by name while the program runs.
  const auto getDisplay =
      reinterpret_cast<PFNEGLGETPLATFORMDISPLAYEXTPROC>(eglGetProcAddress("eglGetPlatformDisplayEXT"));
  if (!getDisplay) return "eglGetPlatformDisplay";
  const EGLDisplay display = getDisplay(EGL_PLATFORM_SURFACELESS_MESA, EGL_DEFAULT_DISPLAY, nullptr);
  if (display == EGL_NO_DISPLAY || !eglInitialize(display, nullptr, nullptr)) return "eglInitialize";
  // Surface type 0 asks for no kind of surface. Left out, it would mean windows, and could rule
  // out every choice on a machine without them.
  const EGLint wanted[] = {EGL_RENDERABLE_TYPE, EGL_OPENGL_ES2_BIT, EGL_SURFACE_TYPE, 0, EGL_NONE};
  EGLConfig config = nullptr;
  EGLint count = 0;
  // The call also succeeds when nothing matches, so the count is checked as well.
  if (!eglBindAPI(EGL_OPENGL_ES_API) || !eglChooseConfig(display, wanted, &config, 1, &count) || count == 0) {
    return "eglChooseConfig";
  }
  const EGLint version[] = {EGL_CONTEXT_CLIENT_VERSION, 2, EGL_NONE};
  const EGLContext context = eglCreateContext(display, config, EGL_NO_CONTEXT, version);
  if (context == EGL_NO_CONTEXT) return "eglCreateContext";
  return eglMakeCurrent(display, EGL_NO_SURFACE, EGL_NO_SURFACE, context) ? nullptr : "eglMakeCurrent";
}

bool IsSoftwareDriver() {
  const auto* name = reinterpret_cast<const char*>(glGetString(GL_RENDERER));
  // The driver answers null when no connection is current; that counts as no software driver.
  const std::string_view renderer = name ? name : "";
  return std::ranges::any_of(std::array{"llvmpipe", "softpipe", "Software Rasterizer", "SwiftShader"},
                             [&](const char* known) { return renderer.find(known) != renderer.npos; });
}

}  // namespace

Graphics& Graphics::Instance() {
  // Never destroyed: textures of static owners may go after it.
  static Graphics& instance = *new Graphics;
  return instance;
}

bool Graphics::OpenOffScreen() {
  if (_isOpen) return true;
  if (const char* failed = OpenContext()) {
    Log::Error(std::string("No graphics driver for drawing off screen: ") + failed + " failed");
    return false;
  }
  TakeCurrent();
  return true;
}

void Graphics::TakeCurrent() {
  _isOpen = true;
  // Asks the driver for its name, so the connection must already be current.
  _isSoftware = IsSoftwareDriver();
}

unsigned Graphics::NewTexture() {
  GLuint texture = 0;
  glGenTextures(1, &texture);
  TextureTraits::Of(texture) = {};  // the number may have been another's
  glBindTexture(GL_TEXTURE_2D, texture);
  // The driver's default for shrinking reads smaller copies, and a texture without them would be
  // incomplete and sample as black.
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_LINEAR);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_LINEAR);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
  return texture;
}

void Graphics::Discard(unsigned texture) {
  const std::lock_guard guard(_lock);
  _bin.push_back(texture);
}

void Graphics::EmptyBin() {
  std::vector<unsigned> bin;
  {
    const std::lock_guard guard(_lock);
    // Swapping keeps the lock short: other threads can discard while the driver deletes.
    bin.swap(_bin);
  }
  if (!bin.empty()) glDeleteTextures(static_cast<GLsizei>(bin.size()), bin.data());
}

}  // namespace Engine
