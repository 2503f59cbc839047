/*
 * Keeps a second context that shares textures with the main one, so that another thread can hand
 * work to the driver. Open must run where the main context is current; Use then borrows the second
 * one for each piece of work. One lock guards all three calls, so pieces of work run one at a time
 * and Close waits for the current one.
 */
#include "engine/draw/SharedDriver.h"

#include <EGL/egl.h>
#include <GLES2/gl2.h>

#include <mutex>

namespace Engine {
namespace {

struct Connection {
  std::mutex Lock;
  EGLDisplay Display = EGL_NO_DISPLAY;
  EGLContext Context = EGL_NO_CONTEXT;
};

// Never destroyed: threads may still use it while the process ends.
Connection& Shared() {
  static Connection& connection = *new Connection;
  return connection;
}

// Finds the config by its id, so that the new context gets the same one as the context it shares
// with.
EGLConfig ConfigOf(EGLDisplay display, EGLContext context) {
  EGLint wanted[] = {EGL_CONFIG_ID, 0, EGL_NONE};
  EGLConfig config = nullptr;
  EGLint count = 0;
  eglQueryContext(display, context, EGL_CONFIG_ID, &wanted[1]);
  eglChooseConfig(display, wanted, &config, 1, &count);
  return config;
}

}  // namespace

void SharedDriver::Open() {
  Connection& shared = Shared();
  const std::lock_guard guard(shared.Lock);
  const EGLContext own = eglGetCurrentContext();
  if (own == EGL_NO_CONTEXT) return;
  shared.Display = eglGetCurrentDisplay();
  const EGLint version[] = {EGL_CONTEXT_CLIENT_VERSION, 2, EGL_NONE};
  shared.Context = eglCreateContext(shared.Display, ConfigOf(shared.Display, own), own, version);
}

void SharedDriver::Close() {
  Connection& shared = Shared();
  const std::lock_guard guard(shared.Lock);
  if (shared.Context != EGL_NO_CONTEXT) eglDestroyContext(shared.Display, shared.Context);
  shared.Context = EGL_NO_CONTEXT;
}

bool SharedDriver::Use(const std::function<void()>& work) {
  Connection& shared = Shared();
  const std::lock_guard guard(shared.Lock);
  if (shared.Context == EGL_NO_CONTEXT) return false;
  if (!eglMakeCurrent(shared.Display, EGL_NO_SURFACE, EGL_NO_SURFACE, shared.Context)) return false;
  // Runs under the lock: work that calls Use, Open or Close itself would block for ever.
  work();
  glFinish();  // the main thread may draw them right away
  // A context can be current on one thread only, so it is released for whichever thread comes
  // next.
  eglMakeCurrent(shared.Display, EGL_NO_SURFACE, EGL_NO_SURFACE, EGL_NO_CONTEXT);
  return true;
}

}  // namespace Engine
