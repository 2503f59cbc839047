#pragma once

#include "engine/web/WebCall.h"

namespace Engine {

// Web calls for worker threads: the thread waits until the answer is there.
class WebClient {
 public:
  static WebAnswer Send(const WebCall& call);
};

}  // namespace Engine
