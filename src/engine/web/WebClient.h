#pragma once

#include "engine/web/WebCall.h"

namespace Engine {

// Web calls for worker threads: the thread waits until the answer is there.
class WebClient {
 public:
  static WebAnswer Send(const WebCall& call);

  // Whether calls that begin from now on reach servers, or only files of this device.
  static void SetOnline(bool isOnline);
  static bool IsOnline();

  // From now on every call ends within a second, as if the connection were gone. For the end of the program.
  static void Close();
};

}  // namespace Engine
