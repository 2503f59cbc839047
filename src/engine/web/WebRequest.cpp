/*
 * Drives web requests without blocking: Send hands the transfer to a single WebLoop, whose Step
 * lets curl work once a frame and passes each result to the transfer's End. Request and loop share
 * the transfer, so it outlives a request that is destroyed while curl still uses it.
 */
#include "engine/web/WebRequest.h"

#include <vector>

#include "engine/base/FrameLoop.h"
#include "engine/web/WebTransfer.h"

namespace Engine {

namespace {

// Moves all running requests on, once a frame.
class WebLoop {
 public:
  static WebLoop& Instance() {
    // Never deleted, so it is still there for whatever runs at the program's end.
    static WebLoop* loop = new WebLoop;
    return *loop;
  }

  void Add(const std::shared_ptr<WebTransfer>& transfer) {
    _running.push_back(transfer);
    curl_multi_add_handle(_multi, transfer->Handle());
  }

 private:
  WebLoop() : _multi(curl_multi_init()) { FrameLoop::Instance().At(FramePhase::Input).Add(Bind(this, &WebLoop::Step)); }

  void Step() {
    if (_running.empty()) return;
    int count = 0;
    curl_multi_perform(_multi, &count);
    while (const CURLMsg* message = curl_multi_info_read(_multi, &count)) {
      if (message->msg != CURLMSG_DONE) continue;
      for (const auto& transfer : _running) {
        if (transfer->Handle() == message->easy_handle) transfer->End(message->data.result);
      }
    }
    // Aborted ones leave here too: inside their own callbacks they must not.
    std::erase_if(_running, [this](const auto& transfer) {
      // First out of the multi handle, then the loop's share goes: the transfer's destructor
      // cleans up the easy handle, which must no longer be in use there.
      if (transfer->IsDone()) curl_multi_remove_handle(_multi, transfer->Handle());
      return transfer->IsDone();
    });
  }

  CURLM* _multi;
  std::vector<std::shared_ptr<WebTransfer>> _running;
};

}  // namespace

WebRequest::WebRequest(WebCall call) : _transfer(std::make_shared<WebTransfer>(std::move(call))) {}
WebRequest::~WebRequest() { Abort(); }

void WebRequest::Send() { WebLoop::Instance().Add(_transfer); }
void WebRequest::Abort() { _transfer->Abort(); }
bool WebRequest::IsDone() const { return _transfer->IsDone(); }
double WebRequest::Progress() const { return _transfer->Progress(); }
const WebAnswer& WebRequest::Answer() const { return _transfer->Answer(); }

}  // namespace Engine
