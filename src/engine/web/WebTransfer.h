/*
 * Holds the state of one exchange: the call, the growing answer and the curl handle that works on
 * both. The answer's Outcome alone says whether it is done.
 */
#pragma once

#include <curl/curl.h>

#include <fstream>
#include <string_view>

#include "engine/web/WebCall.h"

namespace Engine {

// One exchange through curl; WebRequest and WebClient differ only in who drives it.
class WebTransfer {
 public:
  explicit WebTransfer(WebCall call);
  ~WebTransfer();
  // Not to be copied or moved: curl keeps pointers to this object, to _detail and to the body in
  // _call.
  WebTransfer(const WebTransfer&) = delete;
  WebTransfer& operator=(const WebTransfer&) = delete;

  CURL* Handle() const { return _handle; }
  void End(CURLcode result);
  void Abort();

  bool IsDone() const { return _answer.Outcome != WebOutcome::Running; }
  double Progress() const;
  const WebAnswer& Answer() const { return _answer; }

 private:
  static size_t OnHeader(char* bytes, size_t one, size_t count, void* self);
  static size_t OnBody(char* bytes, size_t one, size_t count, void* self);
  void TakeHeader(std::string_view line);
  bool TakeBody(std::string_view piece);
  bool TellHead();
  void OpenFile();
  void Finish(WebOutcome outcome, std::string error);

  WebCall _call;
  WebAnswer _answer;
  CURL* _handle;
  curl_slist* _headers = nullptr;
  // Curl writes its error text here; empty when it has none.
  char _detail[CURL_ERROR_SIZE] = {};
  std::string _statusLine;
  std::ofstream _file;
  bool _isHeadTold = false;
  // Counts pieces that were refused, too.
  int64_t _bodyBytes = 0;
};

}  // namespace Engine
