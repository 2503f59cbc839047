#pragma once

#include <atomic>
#include <mutex>
#include <vector>

namespace Engine {

// The connection to the graphics driver: that of the window, or one without a surface. Main thread, unless said.
// While there is none, everything else of the drawing side works and nothing is drawn.
class Graphics {
 public:
  static Graphics& Instance();

  // Answers false, and logs why, where the machine has no driver. Nothing happens when one is open.
  bool OpenOffScreen();
  // A window has made its own connection and left it current.
  void TakeCurrent();
  bool IsOpen() const { return _isOpen; }
  // The processor does the drawing, and textures lie in the program's own memory. Any thread.
  bool IsSoftware() const { return _isSoftware; }
  // At the end of the program: nothing can be drawn after it.
  void Close() { _isOpen = false; }

  static unsigned NewTexture();
  // Any thread. The texture goes at the start of the next frame.
  void Discard(unsigned texture);
  void EmptyBin();

 private:
  bool _isOpen = false;
  std::atomic<bool> _isSoftware = false;
  std::mutex _lock;
  std::vector<unsigned> _bin;
};

}  // namespace Engine
