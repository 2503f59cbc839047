/*
 * Sets up a curl handle for one call and gathers the answer from curl's callbacks. Header lines go
 * to TakeHeader and pieces of the body to TakeBody, which calls TellHead before it takes the first
 * one. Whoever drives the handle passes curl's result to End, which picks the outcome. End and
 * Abort both close the exchange through Finish, and only the first of them counts.
 */
#include "engine/web/WebTransfer.h"

#include <stdexcept>

#include "engine/base/Invariant.h"
#include "engine/base/Log.h"
#include "engine/web/WebClient.h"

namespace Engine {

namespace {

constexpr long PieceBytes = 512 * 1024;
constexpr long MostRedirections = 10;
constexpr long ConnectSeconds = 15;  // even slow servers take a connection sooner

CURL* MakeHandle() {
  static const CURLcode ready = curl_global_init(CURL_GLOBAL_DEFAULT);
  CURL* handle = ready == CURLE_OK ? curl_easy_init() : nullptr;
  if (!handle) throw std::runtime_error("The web client cannot start");
  return handle;
}

}  // namespace

WebTransfer::WebTransfer(WebCall call) : _call(std::move(call)), _handle(MakeHandle()) {
  curl_easy_setopt(_handle, CURLOPT_URL, _call.Url.c_str());
  // Asked once, here: a later SetOnline does not change this transfer.
  curl_easy_setopt(_handle, CURLOPT_PROTOCOLS_STR, WebClient::IsOnline() ? "http,https,file" : "file");
  // Without "file", so that no server's redirection leads to a file of this device.
  curl_easy_setopt(_handle, CURLOPT_REDIR_PROTOCOLS_STR, "http,https");
  curl_easy_setopt(_handle, CURLOPT_FOLLOWLOCATION, 1L);
  curl_easy_setopt(_handle, CURLOPT_MAXREDIRS, MostRedirections);
  curl_easy_setopt(_handle, CURLOPT_NOSIGNAL, 1L);
  curl_easy_setopt(_handle, CURLOPT_BUFFERSIZE, PieceBytes);
  if (!_call.Proxy.empty()) curl_easy_setopt(_handle, CURLOPT_PROXY, _call.Proxy.c_str());
  curl_easy_setopt(_handle, CURLOPT_CONNECTTIMEOUT, ConnectSeconds);
  // 2.5 seconds become 2500. Anything below a millisecond becomes 0, which curl takes as no limit.
  curl_easy_setopt(_handle, CURLOPT_TIMEOUT_MS, static_cast<long>(_call.TimeoutSeconds * 1000));
  curl_easy_setopt(_handle, CURLOPT_ERRORBUFFER, _detail);
  curl_easy_setopt(_handle, CURLOPT_HEADERFUNCTION, &WebTransfer::OnHeader);
  curl_easy_setopt(_handle, CURLOPT_HEADERDATA, this);
  curl_easy_setopt(_handle, CURLOPT_WRITEFUNCTION, &WebTransfer::OnBody);
  curl_easy_setopt(_handle, CURLOPT_WRITEDATA, this);

  if (_call.Method == "HEAD") {
    curl_easy_setopt(_handle, CURLOPT_NOBODY, 1L);
  } else if (_call.Method != "GET") {
    curl_easy_setopt(_handle, CURLOPT_POST, 1L);
    curl_easy_setopt(_handle, CURLOPT_POSTFIELDSIZE_LARGE, static_cast<curl_off_t>(_call.Body.size()));
    // Curl does not copy these bytes; they stay in _call for as long as the handle lives.
    curl_easy_setopt(_handle, CURLOPT_POSTFIELDS, _call.Body.data());
    // Any other method is sent like a POST, with only its name replaced.
    if (_call.Method != "POST") curl_easy_setopt(_handle, CURLOPT_CUSTOMREQUEST, _call.Method.c_str());
  }
  for (const auto& [name, value] : _call.Headers) {
    _headers = curl_slist_append(_headers, (name + ": " + value).c_str());
  }
  curl_easy_setopt(_handle, CURLOPT_HTTPHEADER, _headers);
}

WebTransfer::~WebTransfer() {
  // Takes away a file that is only partly written.
  if (!IsDone()) Abort();
  curl_easy_cleanup(_handle);
  curl_slist_free_all(_headers);
}

size_t WebTransfer::OnHeader(char* bytes, size_t, size_t count, void* self) {
  static_cast<WebTransfer*>(self)->TakeHeader({bytes, count});
  return count;
}

size_t WebTransfer::OnBody(char* bytes, size_t, size_t count, void* self) {
  bool isTaken = false;  // an exception must not pass through curl
  Guarded("web answer", [&] { isTaken = static_cast<WebTransfer*>(self)->TakeBody({bytes, count}); });
  // A count other than the given one makes curl stop with CURLE_WRITE_ERROR.
  return isTaken ? count : 0;
}

void WebTransfer::TakeHeader(std::string_view line) {
  line = Invariant::Trim(line);
  if (line.starts_with("HTTP/")) {  // a redirection begins anew
    _statusLine = line;
    _answer.Headers.clear();
    return;
  }
  const size_t colon = line.find(':');
  // Drops the blank line that ends the head.
  if (colon == std::string_view::npos) return;
  _answer.Headers.emplace_back(line.substr(0, colon), Invariant::Trim(line.substr(colon + 1)));
}

bool WebTransfer::TellHead() {
  if (_isHeadTold) return true;
  // Set before OnHead is called, so that it is asked once at most. End comes here too, for answers
  // without a body.
  _isHeadTold = true;
  long status = 0;
  curl_easy_getinfo(_handle, CURLINFO_RESPONSE_CODE, &status);
  _answer.Status = static_cast<int>(status);
  return _answer.Status >= 400 || !_call.OnHead || _call.OnHead(_answer);
}

bool WebTransfer::TakeBody(std::string_view piece) {
  // Counted before the check, so that End sees the excess as well: with a limit of 100, a piece of
  // 20 after 90 gives 110 and is refused whole.
  _bodyBytes += static_cast<int64_t>(piece.size());
  if (_bodyBytes > _call.LargestBody || IsDone() || !TellHead()) return false;
  if (_answer.Status < 400) {
    if (_call.OnPiece) return _call.OnPiece(_answer, piece);
    if (!_call.File.empty()) {
      OpenFile();
      // Also false when the file could not be opened.
      return static_cast<bool>(_file.write(piece.data(), static_cast<std::streamsize>(piece.size())));
    }
  }
  _answer.Body += piece;
  return true;
}

void WebTransfer::OpenFile() {
  if (_file.is_open()) return;
  std::error_code ignored;
  std::filesystem::create_directories(_call.File.parent_path(), ignored);
  _file.open(_call.File, std::ios::binary | std::ios::trunc);
}

void WebTransfer::End(CURLcode result) {
  // After an Abort, what curl reports later is ignored.
  if (IsDone()) return;
  if (result == CURLE_OK && !TellHead()) result = CURLE_WRITE_ERROR;
  if (result == CURLE_OK && _answer.Status >= 400) {
    Finish(WebOutcome::ProtocolError, _statusLine);
    return;
  }
  if (result == CURLE_OK && !_call.File.empty()) {
    // Does nothing if a piece has already opened it.
    OpenFile();  // an empty body
    _file.close();
    // What was still buffered is written on closing, so a full disk may show only now.
    if (!_file) result = CURLE_WRITE_ERROR;
  }
  if (result == CURLE_OK) {
    Finish(WebOutcome::Success, {});
    return;
  }
  // Before the other cases, because curl calls this a write error too.
  if (_bodyBytes > _call.LargestBody) return Finish(WebOutcome::DataError, "The answer is too large");
  const bool isData = result == CURLE_WRITE_ERROR || result == CURLE_BAD_CONTENT_ENCODING;
  // Offline, curl refuses http as an unknown protocol; callers get the same beginning of the error
  // as for a server that does not answer.
  const bool isOffline = result == CURLE_UNSUPPORTED_PROTOCOL && !WebClient::IsOnline();
  const bool isNobodyThere = isOffline || result == CURLE_COULDNT_CONNECT || result == CURLE_COULDNT_RESOLVE_HOST;
  Finish(isData ? WebOutcome::DataError : WebOutcome::ConnectionError,
         std::string(isNobodyThere ? WebAnswer::NobodyThere : "") + (*_detail ? _detail : curl_easy_strerror(result)));
}

void WebTransfer::Abort() {
  if (!IsDone()) Finish(WebOutcome::ConnectionError, "Request aborted");
}

void WebTransfer::Finish(WebOutcome outcome, std::string error) {
  _answer.Outcome = outcome;
  _answer.Error = std::move(error);
  if (outcome == WebOutcome::Success || _call.File.empty()) return;
  // Closed first, since some systems do not remove an open file.
  _file.close();
  std::error_code ignored;
  std::filesystem::remove(_call.File, ignored);
}

double WebTransfer::Progress() const {
  if (_answer.IsSuccess()) return 1;
  curl_off_t total = 0;
  curl_off_t done = 0;
  curl_easy_getinfo(_handle, CURLINFO_CONTENT_LENGTH_DOWNLOAD_T, &total);
  curl_easy_getinfo(_handle, CURLINFO_SIZE_DOWNLOAD_T, &done);
  // Curl gives -1 for an unknown length. 256 of 1024 bytes give 0.25.
  return total > 0 ? static_cast<double>(done) / static_cast<double>(total) : 0;
}

}  // namespace Engine
