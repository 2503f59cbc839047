#pragma once

#include <memory>

#include "engine/base/Tracked.h"
#include "engine/web/WebCall.h"

namespace Engine {

class WebTransfer;

// A web call that goes on frame by frame on the main thread: send it, then ask each frame whether it is done.
// Destroying it aborts it.
class WebRequest : public Tracked {
 public:
  explicit WebRequest(WebCall call);
  ~WebRequest() override;
  WebRequest(const WebRequest&) = delete;
  WebRequest& operator=(const WebRequest&) = delete;

  void Send();
  // Ends it at once with a ConnectionError. After the end nothing happens.
  void Abort();

  bool IsDone() const;
  // The part of the body that has come, from 0 to 1; 0 while its length is unknown, 1 after a success.
  double Progress() const;
  const WebAnswer& Answer() const;

 private:
  std::shared_ptr<WebTransfer> _transfer;
};

}  // namespace Engine
