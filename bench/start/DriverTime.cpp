/*
 * Adds up the wall time that chosen graphics calls take, in milliseconds. The functions at the end
 * bear the names of library functions and pass their arguments to Call, which finds the next
 * definition, times it and adds to Spent. The sum is never reset, so the cost of one frame is the
 * difference of two readings.
 */
#include "DriverTime.h"

#include <GLES2/gl2.h>
#include <SDL.h>
#include <dlfcn.h>

#include <chrono>

namespace {

double Spent = 0;

// The calls that take long are defined here once more, and so go through this program to the driver.
template <class... Types>
void Call(const char* name, void (*)(Types...), Types... values) {
  // RTLD_NEXT skips this program's own definition; calling the name directly would recurse without
  // end. The lookup ends before the clock starts.
  const auto call = reinterpret_cast<void (*)(Types...)>(dlsym(RTLD_NEXT, name));
  const auto begin = std::chrono::steady_clock::now();
  call(values...);
  Spent += std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now() - begin).count();
}

}  // namespace

double DriverTime() { return Spent; }

extern "C" {

// The address is never called: it only fixes Types.
void glClear(GLbitfield mask) { Call("glClear", &glClear, mask); }
void glCompileShader(GLuint shader) { Call("glCompileShader", &glCompileShader, shader); }
void glLinkProgram(GLuint program) { Call("glLinkProgram", &glLinkProgram, program); }
void glDrawElements(GLenum mode, GLsizei count, GLenum type, const void* indices) {
  Call("glDrawElements", &glDrawElements, mode, count, type, indices);
}
void glTexImage2D(GLenum target, GLint level, GLint form, GLsizei width, GLsizei height, GLint border, GLenum format,
                  GLenum type, const void* pixels) {
  Call("glTexImage2D", &glTexImage2D, target, level, form, width, height, border, format, type, pixels);
}
void glTexSubImage2D(GLenum target, GLint level, GLint x, GLint y, GLsizei width, GLsizei height, GLenum format,
                     GLenum type, const void* pixels) {
  Call("glTexSubImage2D", &glTexSubImage2D, target, level, x, y, width, height, format, type, pixels);
}
void SDL_GL_SwapWindow(SDL_Window* window) { Call("SDL_GL_SwapWindow", &SDL_GL_SwapWindow, window); }

}  // extern "C"
